/*
 * Lets the user choose a day and a slot for a booking and opens the payment scene that fits it.
 * The cart comes with the params, or, for an advert, is loaded through `cartOfAdvert`; `booking`
 * lays the loaded cart over the props, so drawing and tapping read both kinds the same way. The
 * chosen day is the only state kept here. Time goes on while the screen is open, so `isClosed` is
 * asked when a row is drawn and again when it is tapped.
 */
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import { type Day, today } from "@app/services/times";
import { TitledPage } from "@components/bars/TitledPage";
import type { CardBooking } from "@components/maintenance/card/cardBooking";
import { bespeakTimeOf } from "@components/maintenance/days";
import {
  type BookingSlot,
  hasExpired,
  isPast,
  isTooSoonForCard,
  SLOT_IS_OVER,
} from "@components/maintenance/slots";
import { type SprayChoice, sprayDraftOf } from "@components/maintenance/sprayDraft";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenText, HelperUtils, type Id, isRecord, openScene } from "@globals";
import { Refusal, textsOf } from "@network/read";
import { events } from "@platform/events";
import type { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { cartOfAdvert } from "./advertCart";
import { SlotRow } from "./SlotRow";
import { DayTabs, ShopInfo } from "./slotViews";

declare module "@platform/events" {
  interface EventPayloads {
    /** Open maintenance pages let the user pick another car. */
    ON_EXCHANGE_CAR: undefined;
  }
}

export interface SelectTimeParams extends SprayChoice {
  data?: CardBooking;
  /** A maintenance that lies in the cart. Without it and without `yearCard`: a paint job. */
  sever?: boolean;
  carModeId?: Id;
  /** "AD": the screen fills the cart itself, with what `jsonData` or else `obj` names. */
  from?: string;
  obj?: unknown;
  jsonData?: unknown;
  yearCard?: boolean;
  annualcardId?: Id | undefined;
  merchantLogo?: string;
}

function getbespeakInfo(data: CardBooking | undefined): BookingSlot[] {
  const slots = data?.bespeakInfo?.reserveSchedule;
  // Anything but an array counts as no slots, and `renderSlots` then shows the empty view.
  return Array.isArray(slots) ? textsOf(slots) : [];
}

function offerAnotherCar(failure: LoadFailure): void {
  // Only a refusal with this code leads to the dialog. Other failures, such as the `LoadFailure`
  // for an advert without matching packages, pass by here.
  if (!(failure instanceof Refusal) || failure.answer.code !== "maint_temp_carmodel_error") return;
  HelperUtils.confirmToLeave({
    message: "很抱歉，暂无该车型的保养数据哦！我们会尽快录入滴！",
    sureText: "更换车型",
    sureAction: () => events.emit("ON_EXCHANGE_CAR", undefined),
  });
}

/** The day and the slot of whatever is booked at one store. */
export default class SelectTime extends Screen<SelectTimeParams, { day: Day }> {
  /**
   * `jsonData` comes first and so wins when both are records. If neither is one, this is undefined
   * and an advert's screen closes itself after mounting.
   */
  private readonly advert = [this.props.jsonData, this.props.obj].find(isRecord);
  private readonly advertCart = this.loads(() => cartOfAdvert(this.advert ?? {}), {
    onFailure: (failure) => this.whenShown(() => offerAnotherCar(failure)),
  });
  /**
   * At 18:00 a schedule that ends with 16:30-17:30 starts on tomorrow. A card starts there in
   * either case. An advert has no slots in its props yet, so it starts on `firstDay`.
   */
  override state = { day: this.isOverForToday ? today() + 1 : this.firstDay };

  private get firstDay(): Day {
    return today() + (this.props.yearCard ? 1 : 0);
  }

  private get isOverForToday(): boolean {
    // The last slot speaks for the whole day, which holds only while the schedule is in order of
    // time.
    const last = getbespeakInfo(this.props.data).at(-1);
    return last !== undefined && hasExpired(last);
  }

  /** An advert's cart goes the way of any other one. */
  private get booking(): SelectTimeParams {
    const cart = this.advertCart.data;
    // The cart is spread after the props so that its `data` and `carlogo` win. Its `carModelId` is
    // passed on under the name that `tapBuyButton` reads, and `sever` sends it to MaintainPayment.
    return cart ? { ...this.props, ...cart, carModeId: cart.carModelId, sever: true } : this.props;
  }

  override componentDidMount() {
    this.followClock();
    if (this.props.from !== "AD") return;
    // A cart that is filled stays: its user may be about to pay for it.
    if (this.advert) this.forUser(() => this.advertCart.data ?? this.advertCart.load());
    else this.whenIdle(this.closeScene);
  }

  private touchMenu = (day: Day) => {
    HelperUtils.uploadAction(164);
    this.setState({ day });
  };

  /**
   * A card has a rule of its own, stricter than "not yet past": it refuses slots of today and, in
   * the evening, tomorrow's morning.
   */
  private isClosed = (day: Day, slot: BookingSlot): boolean =>
    this.props.yearCard ? isTooSoonForCard(day, slot) : isPast(day, slot);

  private tapBuyButton(day: Day, slot: BookingSlot) {
    const { data = {}, sever, yearCard, from, carModeId, annualcardId } = this.booking;
    const visit = { day, slot };
    const bespeakTime = bespeakTimeOf(day, slot);
    // The row may have been drawn before its slot closed, so the answer is worked out anew. No
    // state changes in that case, hence the forced redraw that shows the row as closed.
    if (this.isClosed(day, slot)) {
      HelperUtils.alert(SLOT_IS_OVER);
      this.forceUpdate();
    } else if (data.shoppingType === StoreShoppingType.WASH) {
      // A wash is booked on its store's own page.
    } else if (sever) {
      // `sever` is tested before `yearCard`, so params that set both end up here.
      openScene("MaintainPayment", { from, carModelId: carModeId ?? "", data, bespeakTime, visit });
    } else if (yearCard) {
      const { maintenanceTemplates, car, merchant } = data;
      HelperUtils.uploadAction(276);
      openScene("YearCarMaintainPayment", {
        maintenanceTemplates,
        car,
        merchant,
        bespeakTime,
        visit,
        annualcardId,
      });
    } else {
      openScene("SprayPayment", { data: sprayDraftOf(data, this.booking, bespeakTime), visit });
      HelperUtils.uploadAction(163);
    }
  }

  override render() {
    const fromAdvert = this.props.from === "AD";
    return (
      <TitledPage title={this.advertCart.busy ? "正在加载" : "选择时段"}>
        {fromAdvert ? <Loaded from={this.advertCart}>{this.renderSlots}</Loaded> : this.renderSlots()}
      </TitledPage>
    );
  }

  /**
   * An arrow property keeps `this` bound when `Loaded` receives it as its child and calls it
   * later.
   */
  private renderSlots = () => {
    const { data, yearCard, merchantLogo, carlogo } = this.booking;
    const slots = getbespeakInfo(data);
    // The chosen day may be over.
    const day = Math.max(this.state.day, this.firstDay);
    return (
      <>
        <ShopInfo cart={data ?? {}} picture={givenText(yearCard ? merchantLogo : carlogo)} />
        <DayTabs first={this.firstDay} chosen={day} onChoose={this.touchMenu} />
        <Scroll>
          {slots.map((slot) => (
            <SlotRow
              key={slot}
              slot={slot}
              closed={this.isClosed(day, slot)}
              onBook={() => this.tapBuyButton(day, slot)}
            />
          ))}
          {slots.length === 0 && <EmptyListView contextText="暂无可预约时段" />}
        </Scroll>
      </>
    );
  };
}
