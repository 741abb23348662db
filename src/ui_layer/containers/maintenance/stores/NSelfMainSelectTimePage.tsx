/*
 * Offers bookable slots store by store and leads from a tapped slot to the payment scene. Two
 * paged lists, one for today and one shared by the other days, load through loadPage; the first
 * page of each leaves its count in the state, from which shownDays decides which list is visible.
 * A tap runs through buy, which checks sign-in and time, and then settle, which asks for the price
 * and opens the payment. The car lives in a field that keepCar, takeCar and the payment scene keep
 * up to date.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { type Day, today } from "@app/services/times";
import { PagedList } from "@components/lists/PagedList";
import { addCar, hasRecord, type ServicedCar } from "@components/maintenance/car";
import { performDayOf } from "@components/maintenance/days";
import { cityToStartIn, type MaintenanceEntryParams } from "@components/maintenance/entry";
import { CityButton, NightBar, pickCarLifeCity } from "@components/maintenance/NightBar";
import { type BookingSlot, isPast, SLOT_IS_OVER } from "@components/maintenance/slots";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { callGiven, givenList, ground, HelperUtils, type Id, openScene, prepareScenes } from "@globals";
import { isDone, isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { askSettlement } from "../order/settlement";
import { AssemNMainSelectTimeHead } from "./AssemNMainSelectTimeHead";
import { StoreSlotCard } from "./StoreSlotCard";
import { askStores, type PerformStore, type StorePage, slotsOf } from "./stores";

interface Params
  extends Pick<MaintenanceEntryParams, "car" | "cityName" | "merchantId" | "fromAgencyDetail"> {
  partGroupIds?: readonly number[];
  carModelId?: Id | undefined;
  /** Hears when the car has got its record, or a plate. */
  onCarSaved?: (car: ServicedCar) => void;
}

/**
 * Names the two lists and also the two counts in the state.
 */
type Days = "today" | "others";

interface State extends Record<Days, number> {
  cityName: string;
  /** None until the service has told what day it is. */
  day?: Day;
  /**
   * While set, today's slots are not treated as over, and today's list can stand in for the other
   * days.
   */
  isNoBusinessMerchant: boolean;
}

/** How many stores the first page of each list has brought. */
const NO_STORES = { today: 0, others: 0, isNoBusinessMerchant: false };

/** The stores that can do the chosen items, each with its slots on the chosen day. */
export default class NSelfMainSelectTimePage extends Screen<Params, State> {
  override state: State = { ...NO_STORES, cityName: cityToStartIn(this.props.cityName) };
  private readonly sending = new Sending(this);
  /**
   * Kept out of the state because nothing drawn depends on it; settle reads it after its wait and
   * so gets the newest one.
   */
  private car = this.props.car;
  /**
   * Set while a car is being added, so that login notices and taps share one request.
   */
  private adding: Promise<void> | undefined;

  override componentDidMount() {
    this.listen("HAS_LOGIN_NOTIFY", this.keepCar);
    this.until(prepareScenes("NSelfMaintainPayment"));
    this.followClock();
  }

  /**
   * Also handed to the payment scene, so a plate entered there comes back here. When adding
   * brought no car, the old one stays and the cleared field lets the next keepCar try again.
   */
  private takeCar = (car: ServicedCar | undefined) => {
    this.adding = undefined;
    if (!car) return;
    this.car = car;
    callGiven(this.props.onCarSaved, car);
  };

  /** A model that was picked as a guest becomes the user's car, once. */
  private keepCar = () => {
    // The assignment is skipped while an earlier adding is under way. A car that has its record
    // starts nothing, and undefined is returned unless an adding is pending.
    if (this.car && !hasRecord(this.car)) this.adding ??= addCar(this.car).then(this.takeCar);
    return this.adding;
  };

  /**
   * Picking the same city changes nothing. Another one resets the counts but keeps the chosen day,
   * which NO_STORES does not contain.
   */
  private pickCity = () =>
    pickCarLifeCity(
      (cityName) => cityName !== this.state.cityName && this.setState({ ...NO_STORES, cityName }),
    );

  private async loadPage(days: Days, page: number) {
    const { partGroupIds = [], carModelId, merchantId } = this.props;
    const { cityName } = this.state;
    const question = { partGroupIds, carModelId, cityName, merchantId, isToday: days === "today" };
    const answer = await this.answer(askStores(question, page));
    // Later pages would overwrite the count of the first, and an answer for a city that has been
    // left would describe the wrong stores.
    if (isSuccess(answer) && page === 1 && cityName === this.state.cityName)
      this.note(days, answer.data ?? {});
    // A failure without a message is thrown as a load failure; one with a message goes back to the
    // list as an answer.
    if (!isSuccess(answer) && !answer.msg) throw new LoadFailure("请求出错,请检查网络");
    return answer;
  }

  /**
   * The day is set by the first answer alone, to tomorrow. Later answers keep what is there, so a
   * day the user has picked is not overwritten.
   */
  private note(days: Days, { isNoBusinessMerchant, merchants }: StorePage) {
    this.setState((state) => ({
      ...state,
      [days]: givenList(merchants).length,
      day: state.day ?? today() + 1,
      isNoBusinessMerchant: Boolean(isNoBusinessMerchant),
    }));
  }

  /** On a day without business the service sends the other days' stores for today. */
  private shownDays(day: Day): Days {
    const { others, isNoBusinessMerchant } = this.state;
    // With no business today and nothing in the list for other days, the stores sent for today
    // serve whichever day is chosen.
    const isToday = day === today() || (isNoBusinessMerchant && others === 0);
    // An empty or failed list for today gives way to the other one, even when today is chosen.
    return isToday && this.state.today > 0 ? "today" : "others";
  }

  /**
   * On a day without business, 08:00-09:00 of today is still offered at ten o'clock.
   */
  private isOver = (day: Day, slot: BookingSlot): boolean =>
    isPast(day, slot) && !(day === today() && this.state.isNoBusinessMerchant);

  /**
   * The time is checked again at the tap because the button may have been drawn long before.
   * Closing the alert redraws the page, which drops the slots that are over.
   */
  private buy = (day: Day, store: PerformStore, slot: BookingSlot) => {
    if (!demandSignIn()) return;
    if (this.isOver(day, slot)) return HelperUtils.alert(SLOT_IS_OVER, () => this.forceUpdate());
    // Gives, for example, 2018-03-13(星期二)09:00-10:00.
    const performTime = performDayOf(day) + slot;
    this.sending.run(() => this.settle(store, performTime), [store.id, performTime]);
  };

  private async settle({ id: merchantId }: PerformStore, performTime: string) {
    const { partGroupIds, carModelId } = this.props;
    // Read before the wait, to be compared with the state after it.
    const { cityName, day } = this.state;
    const job = { partGroupIds, carModelId, cityName };
    const asked = askSettlement({ ...job, merchantId, performTime, isUseCoupon: true });
    // Price and car are awaited together: the payment scene is given this.car, so a guest's model
    // must have been added by then. The empty list stands in when there is no result, and the
    // missing answer ends the method.
    const [answer] = (await this.unlessReplaced(Promise.all([asked, this.keepCar()]))) ?? [];
    // Another slot has been tapped since, or another day or city picked.
    if (!answer || day !== this.state.day || cityName !== this.state.cityName) return;
    // A refusal is shown as a toast and the page stays where it is.
    if (!isDone(answer)) return toastRefusal(answer);
    return openScene("NSelfMaintainPayment", {
      ...answer.data,
      ...job,
      car: this.car,
      onCarSaved: this.takeCar,
    });
  }

  /**
   * If the page stands open past midnight, a chosen 3-12 is drawn as 3-13, while the state keeps
   * the old value. Without a day yet, the head is left out.
   */
  override render() {
    const { cityName } = this.state;
    // The chosen day may be over.
    const day = this.state.day && Math.max(this.state.day, today());
    // With fromAgencyDetail set there is no button, and the city stays the one the page started
    // in.
    const city = !this.props.fromAgencyDetail && <CityButton name={cityName} onPress={this.pickCity} />;
    return (
      <Box style={look.page}>
        <NightBar title="选择时段" city={city}>
          {day && <AssemNMainSelectTimeHead chosen={day} callBackFun={(day) => this.setState({ day })} />}
        </NightBar>
        {this.renderStores("today", day)}
        {this.renderStores("others", day)}
        <BusyIndicator busy={this.sending.busy} />
      </Box>
    );
  }

  /** Both lists are held, so that a change of the day asks for nothing. */
  private renderStores(days: Days, day = today() + 1) {
    // The list that is not shown stays mounted but hidden, without rows or foot. The key holds
    // list, city and date, so a new city or a new day starts a fresh list from its first page.
    const isShown = days === this.shownDays(day);
    // Worked out at each drawing, so slots vanish as they pass; a store left with none loses its
    // row. A store that came alone on the first page starts unfolded.
    const usableSlots = (store: PerformStore) => slotsOf(store).filter((slot) => !this.isOver(day, slot));
    return (
      <PagedList<PerformStore, StorePage>
        key={[days, this.state.cityName, today()].join()}
        style={!isShown && look.hidden}
        load={(page) => this.loadPage(days, page)}
        rows={({ merchants }) => merchants}
        rowKey={({ id }, place) => id ?? place}
        shows={(store) => isShown && usableSlots(store).length > 0}
        row={(store) => (
          <StoreSlotCard
            merchatdata={store}
            slots={usableSlots(store)}
            day={day}
            down={this.state[days] !== 1}
            buyFun={(store, slot) => this.buy(day, store, slot)}
          />
        )}
        empty="暂无符合条件的店铺"
        askAgain
        {...(!isShown && { foot: () => null })}
      />
    );
  }
}

const look = styles({ page: { flex: 1, background: ground.page }, hidden: { display: "none" } });
