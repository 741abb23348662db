/*
 * Shows the user's car as a strip with its mileage and the number of maintenance items due, or an
 * invitation where no car is known. The car comes from the store's `mycar`; the count is asked of
 * the service when the screen opens and again when the car's record changes. Taps pass through
 * `forOwner`, which sends the user to sign-in, to his list or to the brands until there is a car
 * to open. A car picked there returns through `pick` to the store, whose change redraws the strip
 * and renews the count.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { carNameOf } from "@app/services/user/carNameOf";
import { homeIcons } from "@assets/home";
import { f40, HelperUtils, openScene, sc1, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type NewCar, saveMyCar, updateMyCar } from "@store/actions/MyCarActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { AppState } from "@store/rootReducer";

/** How many items of maintenance are due. */
async function countDue({
  carModelId,
  mileage,
  purchaseTime,
}: AppState["mycar"]["data"]): Promise<number | null> {
  // The service counts by model, so without one nothing is asked, and null is drawn as "--".
  if (!carModelId) return null;
  const car = { carModelId, mileage: mileage || 0, purchaseTime: purchaseTime || "" };
  // An answer that is no number becomes 0, which reads as nothing due, unlike the "--" of a count
  // not known.
  return Number(dataOf(await HttpClient.ask<number>(ApiEndpoints.GET_MAINTAIN_NUMBER, car))) || 0;
}

const bind = bindStore(["mycar"], { saveMyCar, updateMyCar });

/** The user's car over the top of the car-life page, and the way to its maintenance. */
class MyCar extends Screen<BoundTo<typeof bind>> {
  /**
   * Reads the props at the time of each call, so a repeated load asks for the car then shown.
   */
  private readonly due = this.opensWith(() => countDue(this.props.mycar.data));

  override componentDidMount() {
    // `render` asks `HelperUtils.isLogin()`, which is neither prop nor state, so a sign-in has to
    // force the redraw.
    this.listen("userChanged", () => this.forceUpdate());
  }

  /** Another user brings another car, and with it another count. */
  override componentDidUpdate({ mycar }: BoundTo<typeof bind>) {
    const { data } = this.props.mycar;
    // A redraw with the same record stops here; without this, the redraw that shows a count could
    // ask for the next one.
    if (mycar.data === data) return;
    // A restart drops the old count and any answer still on its way. From 12000 to 13000 km on the
    // same car only `load` runs; from car 1 to car 2 the strip falls back to "--".
    if (mycar.data.id !== data.id || mycar.data.carModelId !== data.carModelId) this.due.restart();
    else this.due.load();
  }

  private tapAddCar = () => {
    const { data } = this.props.mycar;
    this.forOwner(() => openScene("CarInfo", { carInfo: data }));
  };

  private takeCarPrintInfo = () => this.forOwner(() => openScene("NSelfMainTainPage", {}));

  /** Who has no car on the service yet picks one first. */
  private forOwner(open: () => void) {
    // Sign-in comes first, since `data` and `known` say nothing of a user who isn't signed in. The
    // tap ends here and isn't resumed afterwards.
    if (!demandSignIn()) return;
    const { data, known } = this.props.mycar;
    if (data.id) open();
    // He may have one all the same: a picked model would be added to it.
    else if (!known) openScene("MyCarList", { from: "MainScreen", callBack: this.pick });
    else openScene("SelectBrands", { from: "CarLiveHome", callBack: this.pick });
  }

  /**
   * A car saved already is only made the default; saving it again is left to the other branch.
   */
  private pick = (car: NewCar, isSaved?: boolean) => {
    if (isSaved) this.props.updateMyCar(car, { myDefault: true });
    else this.props.saveMyCar(car);
  };

  override render() {
    const { data, known } = this.props.mycar;
    // What is drawn goes by `carSerialId`, while the taps go by `id`.
    if (!data.carSerialId) {
      return (
        <Touch style={[look.strip, look.empty]} onPress={this.tapAddCar}>
          <Icon source={homeIcons.edit} size={18} color="#fff" />
          <Text style={look.text}>{known || !HelperUtils.isLogin() ? "添加您的爱车" : "我的爱车"}</Text>
        </Touch>
      );
    }
    return (
      <Touch style={look.strip} onPress={this.tapAddCar}>
        <Picture source={data.brandImgUrl} fit="contain" style={look.logo} />
        <Text lines={1} style={[look.text, look.name]}>
          {carNameOf(data, "-")}
        </Text>
        <Text style={look.text}>当前里程 {data.mileage || 0}km</Text>
        <Icon source={homeIcons.edit} size={scale(48)} color="#fff" />
        <Touch style={look.button} hitSlop={6} onPress={this.takeCarPrintInfo}>
          <Text style={look.text}>
            您有<Text style={look.count}>{this.due.data ?? "--"}</Text>项需要保养
          </Text>
        </Touch>
      </Touch>
    );
  }
}
export default bind<object>(MyCar);

/**
 * The name alone takes up the free width and gives way when it is long; the other texts keep their
 * full width.
 */
const look = styles({
  strip: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: scale(120),
    padding: `0 ${scale(50)}px 0 ${scale(40)}px`,
    gap: scale(14),
    ...inRow,
    background: "rgba(0,0,0,.2)",
  },
  empty: { justifyContent: "center", gap: 4 },
  text: { flexShrink: 0, fontSize: f40, color: "#fff", textShadow: "0 0 3px rgba(0,0,0,.35)" },
  logo: { width: scale(56), height: scale(56) },
  name: { flex: 1 },
  button: { marginLeft: scale(26) },
  /** Legible on any picture. */
  count: {
    margin: "0 3px",
    padding: "0 5px",
    borderRadius: scale(30),
    background: "#fff",
    fontWeight: 600,
    color: sc1,
    textShadow: "none",
  },
});
