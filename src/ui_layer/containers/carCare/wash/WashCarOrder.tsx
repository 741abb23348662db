/*
 * Confirms and sends the order for a single wash: contact form, time, coupons, totals and the pay
 * button. The base class works with the form, order type and settlement declared here; a tap on
 * pay goes through `goPay` to the inherited `postPay`, and `send` puts the request together. The
 * chosen time is component state, while prices and coupons are read from `shown`. The user's
 * default car fills in the plate, gives the model name for the order, and has its own plate number
 * updated on sending.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import type { AdItem } from "@app/services/adverts/adverts";
import type { ServiceSku } from "@app/services/city/ServiceStore";
import { OrderType } from "@app/services/order/OrderModel";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import { goodsIn } from "@app/services/order/settlement";
import { dataForThisUser } from "@app/services/user/forThisUser";
import { checkoutIcons } from "@assets/checkout";
import { sendOrder } from "@components/checkout/ordering";
import { ShownSettlement } from "@components/checkout/ShownSettlement";
import {
  contactRules,
  plateIn,
  type ServiceUserInfoValues,
  updateCarPlateNumber,
} from "@components/checkout/service/contact";
import { ServiceOrderPage } from "@components/checkout/service/ServiceOrderPage";
import { ServiceOrderScreen } from "@components/checkout/service/ServiceOrderScreen";
import { ServiceUserInfoForm } from "@components/checkout/service/ServiceUserInfoForm";
import { customerOf } from "@components/checkout/service/serviceOrder";
import { Form } from "@components/forms/Form";
import type { StoreCart } from "@components/maintenance/storeCart";
import { PriceLines } from "@components/prices/PriceLines";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { currentCityName, givenList, givenText, HelperUtils, openScene, sameId, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { textsOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { MyCar } from "@store/slices/mycar";
import { createRef } from "react";
import { ANY_TIME, BookingSheet, type WashTime, wordsOf } from "./BookingSheet";
import { Notice } from "./Notice";

export interface WashCarOrderParams {
  /** The cart with the one wash. */
  order: StoreCart;
  goods: ServiceSku;
  cityName?: string;
  /** Their texts stand under the title bar, and under the choice of any time. */
  adv1?: AdItem;
  adv2?: AdItem;
}

/**
 * An answer without a car becomes an empty record, so that `onData` has fields to read even for a
 * user who has no default car.
 */
const askForDefaultCar = async (): Promise<Partial<MyCar>> =>
  (await dataForThisUser(() => HttpClient.get<MyCar | undefined>(ApiEndpoints.GETDEFAULTCAR))) ?? {};

/** The confirmation of a wash. */
export default class WashCarOrder extends ServiceOrderScreen<WashCarOrderParams, { time: WashTime }> {
  override state: { time: WashTime } = { time: ANY_TIME };
  protected readonly form = new Form(this, contactRules());
  protected readonly orderType = OrderType.CAR_LIFE_WASH_CAR;
  /**
   * The order of these fields matters, as they are initialised from top to bottom: `purchase`
   * reads `store`, and `shown` is built from `purchase`. Moved above them, it would be handed
   * undefined.
   */
  private readonly store = givenList(this.props.order.cartTmerchantList)[0];
  private readonly cityName = this.props.cityName || currentCityName;
  private readonly purchase = {
    shoppingType: StoreShoppingType.WASH,
    merchantId: this.store?.merchantId ?? "",
  };
  protected readonly shown = new ShownSettlement(this.props.order, this.purchase, this);
  private readonly car = this.opensWith(askForDefaultCar, {
    ofUser: true,
    // A number that the user has typed belongs to the province and letter beside it.
    onData: (car) => this.form.isTouched("plateNum") || this.form.fill(plateIn(car)),
  });
  private readonly sheet = createRef<BookingSheet>();

  override componentDidMount() {
    super.componentDidMount();
    this.followClock();
    // A change of the user's details loads the default car again; the check in `onData` still
    // keeps a plate number that has been touched.
    this.listen("YJ_UPDATE_USER_INFO_NOTIFY", this.car.load);
  }

  protected override send(values: ServiceUserInfoValues) {
    const { id, carModelName = "" } = this.car.data ?? {};
    // Without an id there is no saved car to update, and the plate goes into the order alone. The
    // result is not awaited, so the order does not wait for the car.
    if (id) updateCarPlateNumber(id, values);
    // The time is sent as the words the user sees, such as "明天 (6月6日) 08:00-09:00", not as a date.
    const bespeakInfo = wordsOf(this.state.time);
    const customerInfo = { ...customerOf(values), carModelName };
    return sendOrder({ ...this.purchase, cityName: this.cityName, bespeakInfo, customerInfo });
  }

  /**
   * With an empty message and the code 9999 the user reads "提交失败，9999".
   */
  protected refusalOf = (answer: ApiEnvelope) =>
    messageOf(answer, textsOf(["提交失败", answer.code]).join("，"));

  /**
   * Any time has no `day` and is passed on as undefined; only a slot with a day is given to
   * `postPay`. If `demandSignIn` returns false, nothing is sent.
   */
  private goPay = () => {
    const { time } = this.state;
    return demandSignIn() && this.postPay("day" in time ? time : undefined);
  };

  /** What has been sent stays as it is. */
  private mayChange = () => !this.form.busy && HelperUtils.checkQuick();

  private couponRow(title: string, ofStore: boolean) {
    // The settlement lists both kinds of coupon together. Those with this store's id belong to the
    // row 店铺优惠, the others to the second row, so a coupon is offered in one of them only.
    const coupons = givenList(this.shown.data.availableCoupons).filter(
      ({ merchantId }) => sameId(this.purchase.merchantId, merchantId) === ofStore,
    );
    // Both rows hand over the same `usedCouponCodes` and the same `choose`, since the two choices
    // change one settlement. Only the row for coupons from outside the store adds the city.
    const choose = () =>
      this.mayChange() &&
      openScene("CouponUsePage", {
        ...this.purchase,
        coupons,
        usedCouponCodes: this.shown.codes,
        ...(!ofStore && { cityName: this.cityName }),
        callback: this.shown.choose,
      });
    // A selected coupon's name takes precedence over this text. With two coupons and none selected
    // the row reads "2张可用".
    const offer = coupons.length > 0 ? `${coupons.length}张可用` : "暂无可用优惠券";
    return (
      <InfoRow title={title} onPress={choose}>
        {givenText(coupons.findLast(({ selected }) => selected)?.name) ?? offer}
      </InfoRow>
    );
  }

  private serviceRow() {
    // The name of the tapped wash is used as long as the shown settlement holds the same goods as
    // the original order; otherwise the line's own `skuName` is. Without a line the row is left
    // out.
    const [line] = givenList(givenList(this.shown.data.cartTmerchantList)[0]?.cartItemRecordList);
    const { goods, order } = this.props;
    const name = goodsIn(this.shown.data) === goodsIn(order) ? goods.name : line?.skuName;
    return (
      line && (
        <InfoRow title={givenText(name) ?? ""}>
          <Box style={look.cost}>
            <PriceText yuan={line.finalPrice} sign="￥" />
            <Text style={rowText.hint}>x{line.quantity}</Text>
          </Box>
        </InfoRow>
      )
    );
  }

  override render() {
    const { order, adv1, adv2 } = this.props;
    // Amounts come from the settlement as it now stands, so they follow the coupons, while the
    // booking sheet gets its `bespeakInfo` from the order the screen was opened with.
    const { data } = this.shown;
    const { time } = this.state;
    return (
      <ServiceOrderPage
        title="提交订单"
        notice={<Notice text={adv1?.text} />}
        label="需支付: "
        sign="￥"
        total={data.settlementAmount}
        sending={this.form.busy}
        onLeave={this.closeScene}
        onPay={this.goPay}
      >
        <ServiceUserInfoForm form={this.form} />
        <Section title={givenText(this.store?.merchantName) ?? ""} icon={checkoutIcons.shop}>
          <InfoRow title="预约时间" onPress={() => this.mayChange() && this.sheet.current?.open()}>
            {wordsOf(time)}
          </InfoRow>
          {this.serviceRow()}
          {this.couponRow("店铺优惠", true)}
          {this.couponRow("优惠劵", false)}
        </Section>
        <Section>
          <PriceLines
            sign="￥"
            lines={[
              { label: "总计:", amount: data.mTotalAmount },
              { label: "优惠:", amount: data.couponAmount ?? 0, sign: "-￥" },
            ]}
          />
        </Section>
        <BookingSheet
          ref={this.sheet}
          bespeakInfo={order.bespeakInfo}
          note={adv2?.text}
          chosen={time}
          onChoose={(chosen) => this.setState({ time: chosen })}
        />
      </ServiceOrderPage>
    );
  }
}

const look = styles({ cost: { padding: `${space.near}px 0`, alignItems: "flex-end" } });
