/*
 * Confirms a paint job: shows what was chosen, takes contact and coupon, and places the order. The
 * draft in the props stays untouched, while the amounts that a coupon can change live in the
 * settlement. The coupon scene reports to that settlement, and the drawing reads the total, the
 * discount and the panels' prices from it. Paying runs through the base class, which uses the
 * form, the order type, send, refusalOf and leaveOrdered given here.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import { sprayIcons } from "@assets/carSprayPrint";
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { sendOrder } from "@components/checkout/ordering";
import { ShownSettlement } from "@components/checkout/ShownSettlement";
import {
  contactRules,
  type ServiceUserInfoValues,
  updateCarPlateNumber,
} from "@components/checkout/service/contact";
import { ServiceOrderPage } from "@components/checkout/service/ServiceOrderPage";
import { ServiceOrderScreen } from "@components/checkout/service/ServiceOrderScreen";
import { ServiceUserInfoForm } from "@components/checkout/service/ServiceUserInfoForm";
import { customerInfoOf } from "@components/checkout/service/serviceOrder";
import { Form } from "@components/forms/Form";
import type { Visit } from "@components/maintenance/slots";
import { panelsIn, type SprayOrderDraft } from "@components/maintenance/sprayDraft";
import { PriceLines } from "@components/prices/PriceLines";
import { SPACED } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { LinkRow } from "@components/rows/LinkRow";
import { Section } from "@components/rows/Section";
import { amountOf, backTo, centsOf, givenList, HelperUtils, openScene } from "@globals";
import { type ApiEnvelope, messageOf } from "@network/envelope";

/** The confirmation of a spray painting. */
export default class SprayPayment extends ServiceOrderScreen<{ data: SprayOrderDraft; visit?: Visit }> {
  protected readonly form = new Form(this, contactRules(this.props.data.carInfo));
  protected readonly orderType = OrderType.CAR_LIFE_SPRAY;
  /**
   * Names the purchase in the same way for the settlement, the coupon scene and the order. It must
   * stand above the settlement, since fields are set in the order they are written and that one
   * reads it.
   */
  private readonly purchase = {
    shoppingType: StoreShoppingType.SPRAY,
    merchantId: this.props.data.merchant.merchantId,
  };
  /**
   * Starts from the cart, with the draft's coupons and payable total laid over it; they come after
   * the spread and therefore win. A draft without a cart works too, as spreading undefined adds
   * nothing.
   */
  protected readonly shown = new ShownSettlement(
    {
      ...this.props.data.cart,
      availableCoupons: this.props.data.coupons,
      settlementAmount: amountOf(this.props.data.priceSummery.totalPayAmount),
    },
    this.purchase,
    this,
  );

  /**
   * Until a coupon has been chosen on this visit the draft's figure counts, afterwards the
   * settlement's: "0.0" at first, then 60 with a coupon of 60.
   */
  private get discount() {
    const { isChosen, data } = this.shown;
    return isChosen ? data.totalDiscount : this.props.data.priceSummery.noncashAmount;
  }

  /**
   * A draft without a car is sent with an empty one. The plate number is saved when the car has an
   * id, but the order doesn't wait for that.
   */
  protected override send(values: ServiceUserInfoValues) {
    const { bespeakInfo, carInfo = {} } = this.props.data;
    const customerInfo = customerInfoOf(values, carInfo);
    if (carInfo.id) updateCarPlateNumber(carInfo.id, values);
    HelperUtils.uploadAction(166);
    return sendOrder({ ...this.purchase, bespeakInfo, cityName: "广州市", customerInfo });
  }

  protected refusalOf = (answer: ApiEnvelope) => messageOf(answer, "提交失败");

  /**
   * Normally returns to the painting page, which takes this page off the stack. If that page isn't
   * there to return to, just this one is closed.
   */
  protected override leaveOrdered() {
    if (!backTo("PrintDetail")) this.closeScene();
  }

  /**
   * Blocked while the order is being sent, so that the coupon can't change under it.
   */
  private onPressCoupon = () => {
    if (this.form.busy) return;
    HelperUtils.uploadAction(165);
    openScene("CouponUsePage", {
      ...this.purchase,
      coupons: this.shown.data.availableCoupons,
      callback: this.shown.choose,
    });
  };

  /**
   * Before a choice it tells how many coupons there are. After one it names the last selected
   * coupon, provided that it takes something off; a choice that brings no discount leaves the row
   * empty. So "1张可用" becomes "钣金喷漆券" once 60 is deducted.
   */
  private get couponText(): string {
    const { isChosen, data } = this.shown;
    if (!isChosen) return `${this.props.data.couponCount}张可用`;
    const used = givenList(data.availableCoupons).findLast(({ selected }) => selected);
    return (centsOf(this.discount) > 0 && used?.name) || "";
  }

  override render() {
    const { car, merchant, bespeakInfo, cart, cartTmerchant, couponCount, priceSummery } = this.props.data;
    const { data } = this.shown;
    // With a cart the lines come from the current settlement and so follow a coupon's effect on
    // it. Without one the draft's own specs are shown.
    const panels = (cart ? panelsIn(data) : cartTmerchant.specs).map(({ attributeName, price }) => ({
      label: attributeName,
      amount: price,
    }));
    // The coupon row and the discount line depend on the same count and appear together. The
    // discount is a positive amount with the minus in its sign, so 60 reads as -¥ 60.00. The sum
    // before it falls back on the draft when the settlement has none.
    return (
      <ServiceOrderPage
        title="结算"
        label="需支付："
        total={data.settlementAmount}
        sending={this.form.busy}
        onLeave={this.closeScene}
        onPay={() => this.postPay(this.props.visit)}
      >
        <LinkRow picture={car.carIcon} label={car.carName ?? ""} />
        <ServiceUserInfoForm form={this.form} />
        <Section title={merchant.merchantName} icon={checkoutIcons.shop}>
          <InfoRow icon={icons.clock} title="预约时间: ">
            {bespeakInfo}
          </InfoRow>
          <InfoRow icon={sprayIcons.colour} title="钣喷颜色">
            {cartTmerchant.specsColor ?? ""}
          </InfoRow>
          <InfoRow icon={sprayIcons.panels} title="钣喷部位" />
          <PriceLines sign={SPACED} lines={panels} />
        </Section>
        <Section>
          {couponCount > 0 && (
            <InfoRow title="优惠券" onPress={this.onPressCoupon}>
              {this.couponText}
            </InfoRow>
          )}
          <PriceLines
            sign={SPACED}
            lines={[
              { label: "总计:", amount: data.amount ?? priceSummery.amount },
              ...(couponCount > 0 ? [{ label: "优惠券:", amount: this.discount, sign: `-${SPACED}` }] : []),
            ]}
          />
        </Section>
      </ServiceOrderPage>
    );
  }
}
