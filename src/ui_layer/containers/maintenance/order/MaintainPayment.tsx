import { type CouponPricingResult, MAINTENANCE } from "@app/services/coupon/couponUse";
import { PRICING_FAILED, priceWithCoupons } from "@app/services/coupon/pricing";
import { MaintainLine, OrderType } from "@app/services/order/OrderModel";
import type { ServiceUserInfoValues } from "@components/checkout/service/contact";
import { ServiceOrderPage } from "@components/checkout/service/ServiceOrderPage";
import { ServiceOrderScreen } from "@components/checkout/service/ServiceOrderScreen";
import { Form } from "@components/forms/Form";
import { askDefaultCar, type ServicedCar } from "@components/maintenance/car";
import { type StoreCart, storeOf } from "@components/maintenance/storeCart";
import { PriceLines } from "@components/prices/PriceLines";
import { SPACED } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { type Amount, backMany, backTo, centsOf, givenList, HelperUtils, type Id, openScene } from "@globals";
import { type ApiEnvelope, isSuccess, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Sending } from "@platform/Sending";
import { CouponRow, couponsOf, type Issuer, type UsedCoupon } from "./CouponRow";
import { customerInfoOf } from "./customer";
import { JobSection } from "./JobSection";
import { PaymentUserInfo, PRESENCE } from "./PaymentUserInfo";

interface Params {
  data?: StoreCart;
  bespeakTime?: string;
  /** "MaintainCenter" or "AD": where the user stands after the order. */
  from?: string | undefined;
  hasYearCard?: boolean;
  cityName?: string;
  /** Without it: the user's current car. */
  carInfo?: ServicedCar;
  carModelId?: Id;
  carName?: string;
  partsGoodsSkuIds?: readonly Id[];
  /** The coupons that are in use from the start. */
  couponShopCode?: string;
  shopCouponName?: string;
  couponOtherCode?: string;
  otherCouponName?: string;
  promotoServiceTimeRules?: { advertisement?: string };
}

interface State extends Record<Issuer, UsedCoupon> {
  totalPayAmount: Amount;
  totalDiscountAmount: Amount;
}

const NOBODY: ServiceUserInfoValues = {
  contact: "",
  phoneNum: "",
  plateNumP: "",
  plateNumC: "",
  plateNum: "",
};

/** The confirmation of a maintenance that lies in the cart. */
export default class MaintainPayment extends ServiceOrderScreen<Params, State> {
  private readonly cart = this.props.data ?? {};
  private readonly purchase = {
    shoppingType: MAINTENANCE,
    merchantId: storeOf(this.cart).merchantId ?? "",
    cityName: this.props.cityName || "广州市",
  } as const;
  override state: State = {
    totalPayAmount: this.cart.settlementAmount,
    totalDiscountAmount: this.cart.couponAmount,
    shop: { couponCode: this.props.couponShopCode, name: this.props.shopCouponName },
    other: { couponCode: this.props.couponOtherCode, name: this.props.otherCouponName },
  };
  protected readonly form = new Form(this, { start: NOBODY, checks: PRESENCE });
  protected readonly orderType = OrderType.CAR_LIFE_MAINTAIN;
  /** The editor writes the plate. */
  protected readonly carId = undefined;
  private readonly pricing = new Sending(this);
  private hasPriced = false;
  private readonly car = this.loads(async () => this.props.carInfo ?? (await askDefaultCar()) ?? {}, {
    onData: ({ plateNumP, plateNumC, plateNum }: ServicedCar) =>
      this.form.fill({ plateNumP: plateNumP ?? "", plateNumC: plateNumC ?? "", plateNum: plateNum ?? "" }),
  });

  override componentDidMount() {
    super.componentDidMount();
    this.forUser(this.car);
  }

  override componentWillUnmount() {
    // Another slot opens this screen anew without a coupon: the service must not keep it.
    if (this.hasPriced && !this.form.busy && HelperUtils.isLogin()) priceWithCoupons(this.purchase, []);
    super.componentWillUnmount();
  }

  protected get fee() {
    return this.state.totalPayAmount;
  }

  protected orderOf(values: ServiceUserInfoValues) {
    const customerInfo = customerInfoOf(values, this.car.data ?? {});
    return { ...this.purchase, bespeakInfo: this.props.bespeakTime ?? "", customerInfo };
  }

  protected refusalOf = (answer: ApiEnvelope) => messageOf(answer, "提交订单失败");

  protected override leaveOrdered() {
    const { from, hasYearCard } = this.props;
    const start = from === "MaintainCenter" || hasYearCard ? "MaintainCenter" : "NSelfMainTainPage";
    if (from === "AD" || !backTo(start)) backMany(2);
  }

  private pickCoupon(issuer: Issuer) {
    if (this.form.busy || this.pricing.busy) return;
    const codesOf = ({ shop, other }: Record<Issuer, UsedCoupon>) =>
      [other, shop].flatMap((one) => one.couponCode ?? []);
    const usedCouponCodes = codesOf(this.state);
    openScene("CouponUsePage", {
      ...{ ...this.purchase, usedCouponCodes },
      coupons: couponsOf(this.cart, issuer).map((coupon) => ({
        ...coupon,
        selected: usedCouponCodes.includes(coupon.couponCode),
      })),
      callback: (couponCode: string | undefined) =>
        void this.pricing.run(() => this.reprice(codesOf({ ...this.state, [issuer]: { couponCode } }))),
    });
  }

  private async reprice(codes: readonly string[]) {
    this.hasPriced = true;
    const answer = await this.answer(priceWithCoupons(this.purchase, codes));
    if (isSuccess(answer) && answer.data) return this.showPricing(answer.data);
    const message = isSuccess(answer) ? PRICING_FAILED : messageOf(answer, PRICING_FAILED);
    if (message) showToast(message);
  }

  private showPricing(priced: CouponPricingResult) {
    const used = (issuer: Issuer) => couponsOf(priced, issuer).findLast(({ selected }) => selected) ?? {};
    this.setState({
      ...{ totalPayAmount: priced.settlementAmount, totalDiscountAmount: priced.totalDiscount },
      ...{ shop: used("shop"), other: used("other") },
    });
  }

  private linesOf(type: number) {
    return givenList(this.cart.cartTmerchantList)
      .flatMap(({ cartItemRecordList }) => givenList(cartItemRecordList))
      .filter(({ itemType }) => Number(itemType) === type)
      .map(({ skuImage: icon, skuName: name, finalPrice, quantity }) => ({
        ...{ icon, name, price: finalPrice ?? 0 },
        count: type === MaintainLine.GOODS ? quantity : undefined,
      }));
  }

  override render() {
    const { bespeakTime = "", carName, partsGoodsSkuIds, promotoServiceTimeRules } = this.props;
    const { totalDiscountAmount: discount } = this.state;
    const isReduced = centsOf(discount) > 0;
    const parts = this.linesOf(MaintainLine.GOODS);
    return (
      <ServiceOrderPage
        title="结算"
        label="总计："
        total={this.fee}
        note={[isReduced ? ` (已抵扣${discount}元)` : "", promotoServiceTimeRules?.advertisement]
          .join(" ")
          .trim()}
        busy={this.form.busy || this.pricing.busy}
        onLeave={this.closeScene}
        onPay={this.postPay}
      >
        <PaymentUserInfo
          form={this.form}
          id={this.car.data?.id}
          carname={carName ?? this.car.data?.carModelName}
        />
        <JobSection
          storeName={this.cart.bespeakInfo?.merchantName ?? ""}
          time={bespeakTime}
          count={(partsGoodsSkuIds ?? parts).length}
          parts={parts}
          labour={this.linesOf(MaintainLine.LABOUR)}
        />
        <Section>
          {(["shop", "other"] as const).map((issuer) => (
            <CouponRow
              key={issuer}
              issuer={issuer}
              count={couponsOf(this.cart, issuer).length}
              usedName={isReduced ? this.state[issuer].name : undefined}
              onPress={() => this.pickCoupon(issuer)}
            />
          ))}
        </Section>
        <Section>
          <PriceLines
            sign={SPACED}
            lines={[
              { label: "总计：", amount: this.cart.mTotalAmount },
              { label: "优惠券：", amount: discount ?? 0 },
            ]}
          />
        </Section>
      </ServiceOrderPage>
    );
  }
}
