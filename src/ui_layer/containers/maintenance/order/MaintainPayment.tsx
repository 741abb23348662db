/*
 * Confirms and orders a maintenance whose parts already lie in the cart. The cart from the params
 * starts a settlement that is priced anew when coupons change, while the user's car is loaded
 * alongside to fill in the plate. Paying goes from `goPay` through the inherited `postPay`, with
 * `send` building the order and `leaveOrdered` choosing where the user ends up. Coupon lists and
 * counts come from the cart as it was given; totals, lines and applied names come from
 * `shown.data`.
 */
import { MAINTENANCE } from "@app/services/coupon/couponUse";
import { MaintainLine, OrderType } from "@app/services/order/OrderModel";
import { sendOrder } from "@components/checkout/ordering";
import { ShownSettlement } from "@components/checkout/ShownSettlement";
import type { ServiceUserInfoValues } from "@components/checkout/service/contact";
import { ServiceOrderPage } from "@components/checkout/service/ServiceOrderPage";
import { ServiceOrderScreen } from "@components/checkout/service/ServiceOrderScreen";
import { customerInfoOf } from "@components/checkout/service/serviceOrder";
import { Form } from "@components/forms/Form";
import { askCarOfModel, askDefaultCar, type ServicedCar } from "@components/maintenance/car";
import type { Visit } from "@components/maintenance/slots";
import { type StoreCart, storeOf } from "@components/maintenance/storeCart";
import { PriceLines } from "@components/prices/PriceLines";
import { SPACED } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { backMany, backTo, centsOf, codeOf, givenList, HelperUtils, type Id, openScene } from "@globals";
import { type ApiEnvelope, messageOf } from "@network/envelope";
import type { SelectableCoupon } from "@store/slices/buycar";
import { CouponRow, couponsOf, type Issuer } from "./CouponRow";
import { JobSection } from "./JobSection";
import { PaymentUserInfo, PRESENCE } from "./PaymentUserInfo";

interface Params {
  data?: StoreCart;
  bespeakTime?: string;
  visit?: Visit;
  /** "MaintainCenter" or "AD": where the user stands after the order. */
  from?: string | undefined;
  hasYearCard?: boolean;
  cityName?: string;
  /** Without it: the user's car of the model that the parts are for, or else his current one. */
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

const NOBODY: ServiceUserInfoValues = {
  contact: "",
  phoneNum: "",
  plateNumP: "",
  plateNumC: "",
  plateNum: "",
};

/** The confirmation of a maintenance that lies in the cart. */
export default class MaintainPayment extends ServiceOrderScreen<Params> {
  /**
   * Initialised before `purchase` and `shown`, which both read it while the screen is being
   * constructed.
   */
  private readonly cart = this.props.data ?? {};
  /**
   * The settlement, the coupon picker and the order all get these same facts, so a coupon is
   * priced for the very purchase that is sent.
   */
  private readonly purchase = {
    shoppingType: MAINTENANCE,
    merchantId: storeOf(this.cart).merchantId ?? "",
    cityName: this.props.cityName || "广州市",
  } as const;
  protected readonly shown = new ShownSettlement(
    { ...this.cart, usedCouponCodes: this.codesAtFirst },
    this.purchase,
    this,
  );
  protected readonly form = new Form(this, { start: NOBODY, checks: PRESENCE });
  protected readonly orderType = OrderType.CAR_LIFE_MAINTAIN;
  private readonly car = this.opensWith(() => this.askCar(), {
    ofUser: true,
    // With no car, the three plate parts are handed to the form as undefined.
    onData: (car) => {
      const { plateNumP, plateNumC, plateNum } = car ?? {};
      this.form.fill({ plateNumP, plateNumC, plateNum });
    },
  });

  /**
   * `null` stands for a user without a fitting car, and `goPay` asks him before ordering.
   */
  private async askCar(): Promise<ServicedCar | null> {
    const { carInfo, carModelId } = this.props;
    return carInfo ?? (carModelId ? askCarOfModel(carModelId) : askDefaultCar());
  }

  /**
   * A single code in the params is enough to set the cart's own codes aside. The platform's code
   * comes before the store's, the order that `pickCoupon` keeps as well.
   */
  private get codesAtFirst() {
    const { couponOtherCode, couponShopCode } = this.props;
    const given = [couponOtherCode, couponShopCode].filter((code) => code !== undefined);
    return given.length > 0 ? given : this.cart.usedCouponCodes;
  }

  protected override send(values: ServiceUserInfoValues) {
    // Without a car the order still names the model that the parts are for.
    const customerInfo = customerInfoOf(values, this.car.data ?? { carModelId: this.props.carModelId });
    return sendOrder({ ...this.purchase, bespeakInfo: this.props.bespeakTime ?? "", customerInfo });
  }

  private goPay = () => {
    const pay = () => this.postPay(this.props.visit);
    // Only `null` calls for the question. A car, or a value still undefined, goes straight on to
    // `postPay`.
    if (this.car.data !== null) return pay();
    return (
      this.form.passes() &&
      HelperUtils.confirmToLeave({
        message: "您的爱车中没有此保养套餐适用的车型，是否继续下单？",
        sureText: "继续下单",
        sureAction: pay,
      })
    );
  };

  protected refusalOf = (answer: ApiEnvelope) => messageOf(answer, "提交订单失败");

  /**
   * From "AD" the user goes back two scenes without looking for a start. Otherwise two scenes are
   * the fallback where `backTo` doesn't succeed.
   */
  protected override leaveOrdered() {
    const { from, hasYearCard } = this.props;
    const start = from === "MaintainCenter" || hasYearCard ? "MaintainCenter" : "NSelfMainTainPage";
    if (from === "AD" || !backTo(start)) backMany(2);
  }

  private pickCoupon(issuer: Issuer) {
    const { shown } = this;
    // No picker opens while an order is being sent or a price is awaited, because the codes read
    // below could be outdated by then.
    if (this.form.busy || shown.pricing) return;
    const usedCouponCodes = shown.codes;
    const isUsed = ({ couponCode }: SelectableCoupon) => usedCouponCodes.includes(couponCode);
    const coupons = couponsOf(this.cart, issuer).map((coupon) => ({ ...coupon, selected: isUsed(coupon) }));
    // The other issuer's coupons in use are kept aside, so a pick here replaces only this issuer's
    // own.
    const left = couponsOf(this.cart, issuer === "shop" ? "other" : "shop").filter(isUsed);
    const callback = (picked = "") => {
      const others = left.map(({ couponCode }) => couponCode);
      // With "P1" of the platform and "S1" of the store in use, picking "S2" for the store gives
      // "P1", "S2". Picking nothing leaves "P1" alone, as the empty entry is filtered out.
      shown.use((issuer === "shop" ? [...others, picked] : [picked, ...others]).filter(Boolean));
    };
    openScene("CouponUsePage", { ...this.purchase, usedCouponCodes, coupons, callback });
  }

  private usedName(issuer: Issuer): string | undefined {
    const { shopCouponName, otherCouponName } = this.props;
    // Until the user has chosen, the name comes from the params that brought the first codes.
    // After that it is the last coupon marked as selected in the priced data.
    if (!this.shown.isChosen) return issuer === "shop" ? shopCouponName : otherCouponName;
    return couponsOf(this.shown.data, issuer).findLast(({ selected }) => selected)?.name;
  }

  /**
   * Flattens the items of all merchants in the settlement and keeps one type. Only goods carry a
   * quantity; labour lines leave the count undefined.
   */
  private linesOf(type: number) {
    return givenList(this.shown.data.cartTmerchantList)
      .flatMap(({ cartItemRecordList }) => givenList(cartItemRecordList))
      .filter(({ itemType }) => codeOf(itemType) === type)
      .map(({ skuImage: icon, skuName: name, finalPrice, quantity }) => ({
        icon,
        name,
        price: finalPrice ?? 0,
        count: type === MaintainLine.GOODS ? quantity : undefined,
      }));
  }

  override render() {
    const { bespeakTime = "", carName, partsGoodsSkuIds, promotoServiceTimeRules } = this.props;
    const { isChosen, pricing, data } = this.shown;
    // The first settlement tells its reduction in `couponAmount`; after a choice the figure is
    // `totalDiscount`.
    const discount = isChosen ? data.totalDiscount : data.couponAmount;
    // Without a positive reduction neither the deducted note nor the name of a used coupon is
    // shown, and the coupon rows fall back to their counts.
    const isReduced = centsOf(discount) > 0;
    const parts = this.linesOf(MaintainLine.GOODS);
    return (
      <ServiceOrderPage
        title="结算"
        label="总计："
        total={data.settlementAmount}
        note={[isReduced ? ` (已抵扣${discount}元)` : "", promotoServiceTimeRules?.advertisement]
          .join(" ")
          .trim()}
        busy={pricing || this.car.busy}
        sending={this.form.busy}
        onLeave={this.closeScene}
        onPay={this.goPay}
      >
        <PaymentUserInfo
          form={this.form}
          id={this.car.data?.id}
          carname={carName ?? (this.car.awaited ? "" : this.car.data?.carModelName)}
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
              usedName={isReduced ? this.usedName(issuer) : undefined}
              onPress={() => this.pickCoupon(issuer)}
            />
          ))}
        </Section>
        <Section>
          <PriceLines
            sign={SPACED}
            lines={[
              { label: "总计：", amount: data.mTotalAmount },
              { label: "优惠券：", amount: discount ?? 0 },
            ]}
          />
        </Section>
      </ServiceOrderPage>
    );
  }
}
