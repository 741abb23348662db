/*
 * Shows what a year card covers and lets the user pick the store and the time slot for the work.
 * The offer is loaded for the card and the current city, and each answer settles which store is
 * chosen. Picking another city changes cCity and asks for the offer again; picking a store or a
 * tab changes the state alone. The button leads through commit, which checks store and mileage, to
 * openSlots, which asks for the store's slots and opens SelectTime with the finished booking. The
 * entered mileage lives in the header, not in the state, and is read from there at the moment of
 * the tap.
 */
import { YEAR_CARD_CITIES } from "@app/services/city/yearCardCities";
import { TitleBar } from "@components/bars/TitleBar";
import { MainButton } from "@components/buttons/MainButton";
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { complaintAbout } from "@components/myCar/MileageField";
import { Loaded } from "@components/states/Loaded";
import {
  givenId,
  givenText,
  ground,
  type Id,
  ink,
  openScene,
  prepareScenes,
  sameId,
  scale,
  space,
} from "@globals";
import { isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import type { Load } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { BarredHeading } from "../BarredHeading";
import { cityToStartIn } from "../entry";
import { MaintainCarHeader } from "../MaintainCarHeader";
import { CityButton } from "../NightBar";
import { StoreTiles, storesOfKind } from "../StoreTiles";
import { askCardOffer, askCardSlots, type CardOffer, type CardStore, cardBookingOf } from "./cardBooking";
import { YearMaintainTemplates } from "./YearMaintainTemplates";

interface Params {
  annualcardId?: Id | undefined;
  from?: string | undefined;
}

interface State {
  /** The tab of the 4S stores is shown. The chosen store may stand behind the other one. */
  dealers: boolean;
  /**
   * Undefined when a loaded city has no store under the open tab; commit then asks the user to
   * pick one.
   */
  targetShop: CardStore | undefined;
}

const CARD_CITIES = 3;

function complaintAboutMileage(mileage: string, lastBooked: Id | undefined): string | undefined {
  // Number turns an empty entry into 0 and a text that is no number into NaN, so both end here, as
  // does a plain 0.
  if (!Number(mileage)) return "请填写行驶里程";
  // Without an earlier booking Number(undefined) is NaN, the comparison is false, and the entry
  // goes straight on to complaintAbout.
  return Number(lastBooked) >= Number(mileage) ? "行驶里程不能小于上次预约行驶里程" : complaintAbout(mileage);
}

/** What a card covers, and the store that is to do it: a tab of the maintenance centre, or a scene. */
export default class NYearMaintainPage extends Screen<Params, State> {
  override state: State = { dealers: true, targetShop: undefined };
  /**
   * The two refs join header and keypad, which don't know each other: the header opens the keypad
   * with its text, and the keypad writes each change back and ends the editing.
   */
  private readonly header = createRef<MaintainCarHeader>();
  private readonly keypad = createRef<NumericKeyboard>();
  /**
   * Not part of the state, so a change draws nothing by itself. The heading shows offer.cityName,
   * which askCardOffer hands back with its answer, so the city's name and the stores change
   * together.
   */
  private cCity = cityToStartIn();
  private readonly offer: Load<CardOffer> = this.opensWith(
    () => askCardOffer(givenId(this.props.annualcardId) ?? "", this.cCity),
    {
      ofUser: true,
      // A chosen store survives a new answer by its id, and is replaced by the new list's own
      // object. Otherwise the first store under the open tab is taken. If that tab is empty, the
      // first store of the whole list stands in, but just while the load holds no data yet; later
      // the choice is left open.
      onData: ({ merchants }) => {
        const { dealers, targetShop } = this.state;
        const chosen = merchants.find(({ id }) => sameId(targetShop?.id, id));
        const [first] = storesOfKind(merchants, dealers);
        this.setState({ targetShop: chosen ?? first ?? (this.offer.data ? undefined : merchants[0]) });
      },
    },
  );

  override componentDidMount() {
    this.until(prepareScenes("SelectTime"));
  }

  private pickCity = () =>
    openScene("SelectCityV2", {
      cityType: CARD_CITIES,
      yearCardIds: YEAR_CARD_CITIES,
      // The city has to be set before the refresh, because the request reads cCity when it runs.
      callback: ({ name }) => {
        this.cCity = name;
        this.offer.refresh();
      },
    });

  /**
   * The order of the checks decides what the user is told: an empty list also leaves no store
   * chosen, so it must be tested first to get its own message.
   */
  private commit(offer: CardOffer) {
    const { targetShop } = this.state;
    const mileage = this.header.current?.getMileage() ?? "";
    if (offer.merchants.length === 0) return showToast("暂无符合条件的店铺");
    if (!targetShop) return showToast("请选择店铺");
    const complaint = complaintAboutMileage(mileage, offer.carInfo.mileage);
    return complaint ? showToast(complaint) : this.openSlots(offer, targetShop, mileage);
  }

  /**
   * Store and mileage come as arguments, so the booking holds what was valid at the tap, even if
   * the user types on while the slots are being fetched.
   */
  private async openSlots(offer: CardOffer, store: CardStore, mileage: string) {
    const answer = await this.unlessReplaced(askCardSlots(store));
    // Another store has been picked since, or another page opened.
    if (!answer || store.id !== this.state.targetShop?.id) return;
    // A refusal is told in a toast and the page stays as it is, ready for another try.
    if (!isSuccess(answer)) return toastRefusal(answer);
    const { brandImgUrl, brandName = "", carModelName = "" } = offer.carInfo;
    return openScene("SelectTime", {
      yearCard: true,
      annualcardId: this.props.annualcardId,
      data: cardBookingOf(offer, store, mileage, answer.data ?? {}),
      carlogo: brandImgUrl,
      carName: `${brandName}-${carModelName}`,
      merchantLogo: givenText([store.image].flat()[0]) ?? "",
    });
  }

  override render() {
    return (
      <Box style={look.page}>
        {this.context?.key === "NYearMaintainPage" && <TitleBar title="vu年/次卡" />}
        <Loaded from={this.offer}>{this.renderOffer}</Loaded>
        <NumericKeyboard
          ref={this.keypad}
          maxLength={6}
          callbackFun={(text) => this.header.current?.setText(text)}
          hideKeyboard={() => this.header.current?.closeEdit()}
        />
      </Box>
    );
  }

  /**
   * StoreTiles is keyed by the city and the button by the chosen store, so React builds them anew
   * when these change and nothing they keep inside carries over to the next city or store.
   */
  private renderOffer = (offer: CardOffer) => {
    // The zero stands for a card without an earlier booking and keeps the hint about the last
    // mileage away.
    const { mileage = 0, brandImgUrl = "", brandName = "", carModelName = "" } = offer.carInfo;
    return (
      <>
        <MaintainCarHeader
          ref={this.header}
          carInfo={{ mileage, brandImgUrl, brandName, carModelName }}
          isYearCard
          showKeyboard={(text) => this.keypad.current?.show(text)}
        />
        <Scroll contentStyle={look.content}>
          {Number(mileage) > 0 && (
            <Text style={look.hint}>{`上次预约里程${mileage}km，请点击上方里程填写当前里程`}</Text>
          )}
          <YearMaintainTemplates templates={offer.maintenanceTemplates} />
          <BarredHeading title="请选择保养门店">
            <CityButton name={offer.cityName} color={ink.second} onPress={this.pickCity} />
          </BarredHeading>
          <StoreTiles
            key={offer.cityName}
            stores={offer.merchants}
            dealers={this.state.dealers}
            chosen={this.state.targetShop}
            unit="km"
            onKind={(dealers) => this.setState({ dealers })}
            onPick={(targetShop) => this.setState({ targetShop })}
          />
        </Scroll>
        <Box style={look.bar}>
          <MainButton
            key={this.state.targetShop?.id}
            text="选时段"
            pinned
            busy={this.offer.busy}
            style={look.button}
            onPress={() => this.commit(offer)}
          />
        </Box>
      </>
    );
  };
}

const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  hint: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: scale(40),
    color: ink.orange,
    background: ground.orangeTint,
  },
  content: { paddingBottom: space.block },
  bar: { alignItems: "flex-end", background: ground.card, boxShadow: "0 -1px 3px rgba(0,0,0,.08)" },
  button: { minWidth: scale(420) },
});
