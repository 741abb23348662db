/*
 * Settles which car and which mileage a maintenance is for, then leads on to the item list or the
 * card centre. The car in state comes from the default-car load, from a picker's callback or from
 * a report that a later scene sends back. Changes that need an answer run through `save`, which
 * keeps the newest in `saving`; `goOn` waits for that one before it reads the state. What the user
 * holds in cards is asked only at that last step, and only for a signed-in user.
 */
import { carNameOf } from "@app/services/user/carNameOf";
import { askYearCard, userYearCarInfo } from "@app/services/user/yearCard";
import { icons } from "@assets/icons";
import { maintenancePictures } from "@assets/maintenance";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import {
  addCar,
  askDefaultCar,
  carOfModel,
  hasRecord,
  isModel,
  mileageOf,
  type ServicedCar,
  saveMileage,
} from "@components/maintenance/car";
import { CarChange, type CarReport, type MaintenanceEntryParams } from "@components/maintenance/entry";
import type { CarModel } from "@components/myCar/carPicker";
import { MileageEditor } from "@components/myCar/MileageEditor";
import { isReading, type MileageField } from "@components/myCar/MileageField";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { RowArrow } from "@components/rows/RowArrow";
import { f40, HelperUtils, ink, openScene, prepareScenes, scale, space } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { CarLines } from "../CarLines";

interface Params
  extends Pick<MaintenanceEntryParams, "merchantId" | "title" | "cityName" | "fromAgencyDetail"> {
  /** The given store takes the user's card. */
  shopHaveYearCard?: boolean;
}

const FROM = "BeforeMainterance";
const [TO_CENTRE, TO_ITEMS] = [1, 2];

/** Makes sure of the car and its mileage, and leads card holders to the centre, all others to the items. */
export default class BeforeMainterance extends Screen<Params, { car?: ServicedCar | undefined }> {
  override state: { car?: ServicedCar | undefined } = {};
  private readonly editor = createRef<MileageField>();
  private readonly keypad = createRef<NumericKeyboard>();
  /** The newest change of the car shown, and whether it is taken. "去保养" waits for it. */
  private saving: Promise<boolean> | undefined;
  private readonly defaultCar = this.loads(askDefaultCar, {
    // A car already in state wins over the loaded one, so a slow answer can't replace what the
    // user has picked meanwhile.
    onData: (car) => this.setState((state) => ({ car: state.car ?? car ?? undefined })),
    onFailure: ({ message }) => message && showToast(message),
  });

  override componentDidMount() {
    this.listen("userChanged", ({ formerLeft }) => {
      // A guest's model stays his; a record was the former user's.
      if (formerLeft) this.setState(({ car }) => ({ car: car && !hasRecord(car) ? car : undefined }));
      // Loading comes after the clearing above: a former user's recorded car is gone by the time
      // the answer fills the state. A model without a record stays and wins over the new user's
      // default car.
      this.loadCar();
    });
    this.loadCar();
    this.until(prepareScenes("NSelfMainTainPage"));
  }

  /**
   * Nothing is asked for a guest, so `pickCar` and `goOn` have to test the login besides looking
   * at `defaultCar`.
   */
  private loadCar() {
    if (HelperUtils.isLogin()) this.defaultCar.load();
  }

  private show = (car: ServicedCar | undefined) => {
    if (!car) return;
    // Another id drops the pending change, so a `save` still running finds itself replaced and
    // doesn't put its car over this one. The same id keeps it, and "去保养" goes on waiting.
    if (car.id !== this.state.car?.id) this.saving = undefined;
    this.setState({ car });
  };

  /**
   * Resolves to whether the newest change was taken, which need not be the one passed in here.
   */
  private save(answer: Promise<ServicedCar | undefined>) {
    const saving: Promise<boolean> = this.answer(answer).then(async (car) => {
      // Overtaken by a later change, this one passes on that one's result and leaves the state
      // alone. Where `show` or a finished later change has cleared the field, the result is false.
      if (saving !== this.saving) return this.saving ?? false;
      this.saving = undefined;
      // Waits until the car is really in state, because `goOn` reads `this.state` as soon as this
      // promise resolves.
      if (car) await new Promise<void>((shown) => this.setState({ car }, shown));
      return car !== undefined;
    });
    // Set in the same turn, before the `then` callback can run, so the comparison in there finds
    // this very promise unless something newer came.
    this.saving = saving;
    return saving;
  }

  /**
   * A signed-in user's model becomes a car through a request and is shown once that is answered. A
   * guest's model is shown at once, with no promise to wait for.
   */
  private takeModel = (model: CarModel) =>
    HelperUtils.isLogin() ? this.save(addCar(carOfModel(model))) : this.show(carOfModel(model));

  private pickCar = () => {
    // Who can't be told his car may have one all the same: a picked model would be added to it.
    const hasNone = !this.state.car && this.defaultCar.data === null;
    // Only `null` counts as having no car. Any other value without a car shown still leads a
    // signed-in user to his list.
    if (hasNone || !HelperUtils.isLogin())
      return openScene("SelectBrands", { from: FROM, callBack: this.takeModel });
    return openScene("MyCarList", {
      from: FROM,
      bottomShow: "0",
      // The list may hand back a bare model instead of a car; it then takes the same path as one
      // picked from the brands.
      callBack: (...[car]) => (isModel(car) ? this.takeModel(car) : this.show(car)),
    });
  };

  /** The promise lets the editor show the car's own mileage again where the entry was not taken. */
  private takeMileage = async (entry: number | string) => {
    const { car } = this.state;
    const mileage = String(entry).trim();
    // Text that is no reading, or that repeats the present mileage, ends here without a request: "
    // 12600 " typed for a car at "12600" changes nothing.
    if (!isReading(mileage) || mileage === mileageOf(car)) return;
    if (car) await this.save(saveMileage(car, mileage));
    else showToast("请选择您的爱车");
  };

  private beforMainteCallback = (...[record, kind]: CarReport) => {
    // In a mileage report the record is the bare value and is merged into the car shown. In the
    // other reports it is a model or a whole car. Neither way sends a request.
    if (kind === CarChange.MILEAGE) this.setState(({ car }) => ({ car: { ...car, mileage: record } }));
    else this.show(isModel(record) ? carOfModel(record) : record);
  };

  /**
   * The state is read only after the wait, so the entry carries the car as the last change left
   * it. The button is keyed by the car, so another car gets a fresh button even while a press for
   * the former one still waits.
   */
  private goOn = async () => {
    if (!(await this.unlessReplaced(this.saving ?? Promise.resolve(true)))) return;
    const { car } = this.state;
    // A press after a failed load tries the load again instead of asking a signed-in user to pick
    // a car he may already have.
    if (!car && this.defaultCar.failure && HelperUtils.isLogin()) return this.defaultCar.load();
    if (!car) return showToast("请选择您的爱车");
    if (!mileageOf(car)) return showToast("请输入里程");
    const { merchantId, title, cityName, fromAgencyDetail, shopHaveYearCard } = this.props;
    const entry = {
      from: FROM,
      car,
      merchantId,
      title,
      cityName,
      fromAgencyDetail,
      beforMainteCallback: this.beforMainteCallback,
    };
    if (!HelperUtils.isLogin()) return openScene("NSelfMainTainPage", entry);
    if (!(await this.unlessReplaced(knowsCards()))) return;
    // A given store must take the card, while without a store the card alone decides. With
    // merchantId 5 and no `shopHaveYearCard`, a card holder is still led to the items.
    const card = userYearCarInfo.hasCard && (!merchantId || shopHaveYearCard) && userYearCarInfo.defalutCard;
    if (card) return openScene("MaintainCenter", { ...entry, jumpType: TO_CENTRE, annualcardId: card.id });
    return openScene("NSelfMainTainPage", { ...entry, jumpType: TO_ITEMS });
  };

  override render() {
    const { car } = this.state;
    return (
      <TitledPage title="请填写爱车信息">
        <Scroll>
          <Touch style={look.car} onPress={this.pickCar}>
            <CarLines
              logo={car?.brandImgUrl}
              title={car ? carNameOf(car, "-") : "您的爱车"}
              note={car ? car.carModelName : "请选择您的爱车"}
            >
              <RowArrow size={scale(50)} />
            </CarLines>
          </Touch>
          <InfoRow
            title="行驶里数"
            icon={icons.mileage}
            end={false}
            onPress={() => this.editor.current?.onPressMileage()}
          >
            <MileageEditor
              ref={this.editor}
              mileage={mileageOf(car)}
              textStyle={rowText.entry}
              showKeyboard={(text) => this.keypad.current?.show(text)}
              callback={this.takeMileage}
            />
          </InfoRow>
          <Text style={look.advice}>完善爱车信息，可获取更精确，更便捷的davo服务</Text>
          <Picture source={maintenancePictures.bay} style={look.picture} />
          <MainButton
            key={car?.id ?? car?.carModelId}
            text="去保养"
            busy={this.defaultCar.busy}
            onPress={this.goOn}
          />
        </Scroll>
        <NumericKeyboard
          ref={this.keypad}
          maxLength={6}
          callbackFun={(text) => this.editor.current?.setText(text)}
          hideKeyboard={() => this.editor.current?.closeEdit()}
        />
      </TitledPage>
    );
  }
}

/** Whether `userYearCarInfo` can be relied on. A failure is told. */
async function knowsCards(): Promise<boolean> {
  // An object without keys means that nothing is known yet, so the request is made only then.
  if (Object.keys(userYearCarInfo).length > 0) return true;
  const answer = await askYearCard();
  const failure = answer && !isSuccess(answer) && messageOf(answer);
  if (failure) showToast(failure);
  // No answer at all counts as not known, just like a refusal, and `goOn` then stays on this page.
  return answer !== undefined && isSuccess(answer);
}

const look = styles({
  car: { marginTop: space.block },
  advice: {
    padding: `${scale(70)}px ${space.edge}px 0`,
    fontSize: f40,
    color: ink.note,
    textAlign: "center",
  },
  picture: { height: scale(720), margin: `${space.edge}px ${scale(60)}px ${scale(80)}px`, borderRadius: 10 },
});
