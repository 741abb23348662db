/*
 * Shows an order for a last check, lets the buyer change the store and coupon, submits it and
 * hands the deposit to the cashier. The draft comes in through the parameters, while the store and
 * coupon picked here live in the state and are merged with it when the order is made. Whether the
 * draft is a flash sale decides the endpoint, the coupons, the order type and the way out. Coupons
 * come from the opener or, failing that, are loaded once the page is mounted.
 */
import { NEW_CAR, type NewCarCoupon } from "@app/services/coupon/couponUse";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { carIcons } from "@assets/buyItNow";
import { TitleBar } from "@components/bars/TitleBar";
import type { BookOrderParams } from "@components/booking/draft";
import { askForCoupons } from "@components/booking/fixedPrice";
import { BOOKING_TITLE, BookingPage } from "@components/booking/order/BookingPage";
import { BookedCar, CarColours, CarPrices } from "@components/booking/order/parts";
import { bookNewCarOrder, type PlacedOrder, tellOrderError } from "@components/booking/order/submission";
import type { RegistrantFormValues } from "@components/booking/registrant/values";
import { grouped } from "@components/prices/figures";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { EmptyListView } from "@components/states/EmptyListView";
import {
  type Amount,
  amountOf,
  backTo,
  givenList,
  isRecord,
  LogErr,
  LogInfo,
  openScene,
  reducedBy,
} from "@globals";
import { isDone } from "@network/envelope";
import { events } from "@platform/events";
import { LoadFailure } from "@platform/Load";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import type { PickupStore } from "@store/slices/fourShop";
import {
  bookNewCarSecKillOrder,
  couponCarOf,
  discountOf,
  isFlashSale,
  orderCarTypeOf,
  orderOf,
  type Picks,
} from "./bookingOrder";

const FIXED_PRICE_CLICKS = { submit: 16, leave: 17 };
const FLASH_SALE_CLICKS = { submit: 69, leave: 70 };

/** The last screen before the cashier, at a fixed price and in a flash sale. */
export default function BookOrder(params: BookOrderParams) {
  // Confirmation reads orderData while its fields are being set, so a call without one has to be
  // caught before it is created.
  if (isRecord(params.orderData)) return <Confirmation {...params} />;
  return (
    <>
      <TitleBar title={BOOKING_TITLE} />
      <EmptyListView contextText="暂无订单信息" />
    </>
  );
}

class Confirmation extends Screen<BookOrderParams, Picks> {
  /**
   * Starts with the store chosen on the page before. Changes stay in the state, and the draft
   * keeps its own store until the page is left for the cashier.
   */
  override state: Picks = { store: this.props.orderData.addressObj, coupon: null };

  /** For an opener that could not have them. */
  private readonly asked = this.loads(async () => {
    const { goodsId, mid, skuId } = couponCarOf(this.props);
    // Without goods there is nothing to ask for, and the list is empty. An undefined answer means
    // that the request failed; it is thrown so that the page shows a row to try again.
    const coupons = goodsId ? await askForCoupons(goodsId, mid, skuId) : [];
    if (!coupons) throw new LoadFailure("加载失败，点击重试");
    return coupons;
  });

  override componentDidMount() {
    // An empty list from the opener is an answer too and is not asked for again; a missing one is.
    if (!this.props.availableCoupons && !isFlashSale(this.props.orderData)) this.asked.load();
  }

  /** None in a flash sale, whose orders redeem none. */
  private get coupons(): NewCarCoupon[] {
    if (isFlashSale(this.props.orderData)) return [];
    // The opener's list goes first. Until something is loaded the result is an empty list, which
    // hides the coupon row.
    return givenList(this.props.availableCoupons ?? this.asked.data);
  }

  private get payable(): Amount {
    const deposit = amountOf(this.props.orderData.orderPrice);
    // A deposit that is missing or 0 is returned as it is. Otherwise the coupon's discount comes
    // off: 999 with a coupon of 500 gives 499.
    return deposit && reducedBy(deposit, discountOf(this.props, this.state.coupon));
  }

  private pickStore = () => {
    const { orderData, brandId } = this.props;
    const { merchantId: mid, cityId } = orderData;
    // The store list is given the callback as commitFun and passes the picked store to it.
    openScene("ShoppeList", { mid, isGroup: true, cityId, brandId, commitFun: this.getAddressFun });
  };

  /**
   * Keeps three fields of the store, and these are what is later merged into the opener's address.
   */
  private getAddressFun = ({ id, name, address }: PickupStore) =>
    this.setState({ store: { id, name, address } });

  private onPressCoupon = () => {
    const chosen = this.state.coupon?.couponCode;
    // The list is copied with the current choice marked by its code, so the coupons held here stay
    // unchanged. The page answers with a coupon, or with null to use none.
    openScene("CouponUsePage", {
      ...couponCarOf(this.props),
      shoppingType: NEW_CAR,
      coupons: this.coupons.map((coupon) => ({ ...coupon, selected: coupon.couponCode === chosen })),
      callback: (coupon: NewCarCoupon | null) => this.setState({ coupon }),
    });
  };

  /**
   * Builds one order from the draft, the picks and the registrant, sends it, and either tells why
   * it failed or opens the cashier. The return value decides whether the button is released:
   * STAY_BUSY keeps it locked.
   */
  private submit = async (registrant: RegistrantFormValues) => {
    const { orderData } = this.props;
    // Read before the wait, so that the fee and the store used afterwards belong to the order that
    // was sent, even if the state changes in between.
    const { payable, state } = this;
    const order = orderOf(this.props, state, registrant);
    const flashSale = isFlashSale(orderData);
    const answer = await this.answerHere(
      flashSale ? bookNewCarSecKillOrder(order, orderData) : bookNewCarOrder(order),
    );
    if (!isDone(answer)) {
      if (flashSale) LogInfo("bookOrder buy fail");
      // The button is released after this, and the same order may be sent again.
      return tellOrderError(answer);
    }
    const placed = answer.data;
    // At a fixed price even a successful answer can carry a code, which means that the order was
    // refused. A flash sale's answer is not checked for one here.
    if (placed?.code && !flashSale) return this.tellRefused(placed);
    const type = String(flashSale ? OrderType.NEW_CAR_RUSH_BUY : OrderType.NEW_CAR_FIX_PRICE);
    const leave = flashSale ? this.leaveSale : () => this.leaveWith(state.store);
    // The cashier decides when to call leave. Once it has opened, the button stays busy, so an
    // order that exists can't be submitted twice.
    return openCashier({ targetId: placed?.oid, fee: payable, type }, { leave }) && STAY_BUSY;
  };

  /**
   * Goes back to the car's page if that lies below. From a web page's offer, or where backTo finds
   * no such page, the scene closes itself.
   */
  private leave = () => (!this.props.isFromLoad && backTo("BuyItNowPage")) || this.closeScene();

  private tellRefused(placed: PlacedOrder) {
    LogErr("BookOrder", placed);
    // The single button leaves the page, and the dialog can't be dismissed otherwise, so the
    // refused order is not sent again from here.
    const buttons = [{ text: "确定", onPress: this.leave }];
    showAlert({ message: "网络异常", buttons, dismissable: false });
    return STAY_BUSY;
  }

  /** The car's page learns the store that was picked. */
  private leaveWith(store: Picks["store"]) {
    const { addressObj } = this.props.orderData;
    // Written into the existing object on purpose: the opener holds the same one, and a
    // replacement would not reach it. Without an address object there is nothing to write to, and
    // a null store changes nothing.
    if (addressObj) Object.assign(addressObj, store);
    this.leave();
  }

  private leaveSale = () => {
    const fromSale = !this.props.loanApplyNum;
    // The sale page reloads on this event, and it goes out before the navigation. With a loan
    // application the event is skipped and the page simply closes.
    if (fromSale) events.emit("HAS_POPTO_REFRESH", {});
    // A web page's offer has no sale page below it.
    if (!fromSale || !backTo("SecKillNewCarDetail")) this.closeScene();
  };

  /**
   * The total is what remains after the coupon, while the deposit among the prices stays the full
   * amount: 499.00 beside 999. The contract page gets a copy of the draft that holds the picked
   * store. If loading the coupons fails, their row shows the message and a press loads them again.
   */
  override render() {
    const { orderData } = this.props;
    const { store, coupon } = this.state;
    const { coupons, asked } = this;
    const orderCarType = orderCarTypeOf(this.props);
    return (
      <BookingPage
        clicks={isFlashSale(orderData) ? FLASH_SALE_CLICKS : FIXED_PRICE_CLICKS}
        isGenEContract={orderData.isGenEContract}
        carInfo={{
          isGroup: false,
          orderData: { ...orderData, addressObj: store },
          buyTpye: orderData.buyTpye,
          orderCarType,
        }}
        total={this.payable}
        onSubmit={this.submit}
      >
        <Section title="车辆信息" icon={carIcons.car}>
          <BookedCar image={orderData.image} name={orderData.name}>
            <CarColours exterior={orderData.selectCarColor} interior={orderData.selectCarPrColor} />
          </BookedCar>
          <InfoRow title="提车地址" onPress={this.pickStore}>
            {store?.address?.address}
          </InfoRow>
          <InfoRow title="购车方式">{orderCarType}</InfoRow>
          {coupons.length > 0 && (
            <InfoRow title="优惠券" onPress={this.onPressCoupon}>
              {coupon ? coupon.name : `${coupons.length}张可用`}
            </InfoRow>
          )}
          {asked.failure && (
            <InfoRow title="优惠券" onPress={asked.load}>
              {asked.failure.message}
            </InfoRow>
          )}
        </Section>
        <CarPrices
          total={grouped(orderData.totalPrice)}
          deposit={grouped(orderData.orderPrice)}
          balance={grouped(orderData.endPrice)}
        />
      </BookingPage>
    );
  }
}
