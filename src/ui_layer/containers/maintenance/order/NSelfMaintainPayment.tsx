/*
 * Confirms and orders a maintenance put together item by item. The params already hold a
 * settlement, from which `JobBill` makes the first bill; picking a coupon has it ask for a new
 * one. Sending has two steps in a fixed order: the plate is stored with the user's car, then the
 * order goes out with the same plate and the bill's coupon. Store, time and part groups stay those
 * of the params, whereas coupons and total follow the bill.
 */
import { MAINTENANCE } from "@app/services/coupon/couponUse";
import { submitOrder } from "@app/services/order/OrderApi";
import { OrderType } from "@app/services/order/OrderModel";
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
import { announced, hasRecord, type ServicedCar } from "@components/maintenance/car";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { backMany, callGiven, givenList, type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, messageOf } from "@network/envelope";
import { asSent } from "@network/read";
import { Text } from "@platform/view/Text";
import { JobBill } from "./JobBill";
import { JobSection } from "./JobSection";
import type { MaintainSettlement, SettlementQuestion } from "./settlement";

interface Params
  extends MaintainSettlement,
    Pick<SettlementQuestion, "partGroupIds" | "carModelId" | "cityName"> {
  car?: ServicedCar | undefined;
  /**
   * Told as soon as the plate is stored, before the order is sent, so it is called even if the
   * order is then refused.
   */
  onCarSaved?: (car: ServicedCar) => void;
}

/** The confirmation of a maintenance that was chosen item by item. */
export default class NSelfMaintainPayment extends ServiceOrderScreen<Params> {
  /**
   * Without a car an empty object stands in, which the form's rules and the order can read. It
   * must be initialised before `form`, whose rules are built from it.
   */
  private readonly car = this.props.car ?? {};
  protected readonly form = new Form(this, contactRules(this.car));
  protected readonly orderType = OrderType.CAR_LIFE_MAINTAIN;
  protected readonly shown = new JobBill(this.props, this);
  protected override readonly cashierAfterMs = 0;

  /**
   * Read from the current bill each time, so the list and its ticks change with every new pricing.
   */
  private get coupons() {
    return givenList(this.shown.data.availableCoupons);
  }

  private pickCoupon = () => {
    // While sending or pricing is under way, the codes and coupons handed to the picker might no
    // longer match the bill.
    if (this.form.busy || this.shown.pricing) return;
    openScene("CouponUsePage", {
      // The picker writes its ticks into them.
      coupons: this.coupons.map((coupon) => ({ ...coupon })),
      shoppingType: MAINTENANCE,
      usedCouponCodes: this.shown.codes,
      // The picked code replaces the whole list, since this order takes a single coupon. No code
      // means an empty list and a price without any.
      callback: (code: string | undefined) => this.shown.use(code ? [code] : []),
    });
  };

  /** A car without a record has no place for it: the order alone tells the plate. */
  private async savePlate({ plateNumP, plateNumC, plateNum }: ServiceUserInfoValues) {
    const { car } = this;
    const plate = { plateNumP, plateNumC, plateNum };
    if (!hasRecord(car)) return true;
    // A refused plate ends the sending here, so no order goes out for a car whose record doesn't
    // match it.
    if (!(await this.answer(updateCarPlateNumber(car.id, plate)))) return false;
    // The caller gets the car with the new plate, so that it need not load the car again to show
    // it.
    callGiven(this.props.onCarSaved, announced(car, plate));
    return true;
  }

  protected override async send(values: ServiceUserInfoValues) {
    // Undefined tells that no order was submitted, as opposed to an answer that refuses one.
    if (!(await this.savePlate(values))) return undefined;
    const { merchantId = 0, performTime = "", partGroupList = [], cityName = null } = this.props;
    // The coupon is the first code of the bill, or null without one. The car's level is added
    // beside the customer's details, and the part groups are passed through `asSent` one by one.
    return submitOrder<Id>(ApiEndpoints.MAINTAINCOMMITORDER, {
      shoppingType: MAINTENANCE,
      customerInfo: { ...customerInfoOf(values, this.car), carLevelName: this.car.carLevelName },
      merchantId,
      performTime,
      partGroupList: partGroupList.map(asSent),
      cityName,
      selectedCoupon: this.shown.codes[0] ?? null,
    });
  }

  protected refusalOf = (answer: ApiEnvelope) => messageOf(answer);

  /**
   * Leaves this page and the one before it, so the user doesn't return to the steps that led to
   * the finished order.
   */
  protected override leaveOrdered() {
    backMany(2);
  }

  override render() {
    const { merchantName = "", performTime = "" } = this.props;
    const { coupons, shown } = this;
    // Undefined where the settlement told no total and no coupon explains it, because `JobBill`
    // then keeps an empty bill.
    const { settlementAmount: total } = shown.data;
    // The bill's own mark decides which coupon is named. With three coupons and none marked, the
    // row shows "3张优惠券" instead.
    const applied = coupons.find(({ selected }) => selected);
    // Each chosen group yields two lines: one at 200 with labour at 50 appears as a part for 200
    // and again under labour for 50. The count is therefore that of the groups, not of the lines.
    const options = givenList(this.props.partGroupList);
    return (
      <ServiceOrderPage
        title="提交订单"
        label="总计:"
        total={total}
        busy={shown.pricing}
        sending={this.form.busy}
        onPay={() => shown.pricing || this.submit()}
      >
        <ServiceUserInfoForm form={this.form} colon=":" plateHint="请输入车牌号码">
          <InfoRow title="车型:" inForm>
            <Text lines={1} style={rowText.entry}>
              {this.car.carModelName}
            </Text>
          </InfoRow>
        </ServiceUserInfoForm>
        <JobSection
          storeName={merchantName}
          time={performTime}
          count={options.length}
          parts={options.map(({ itemCheckedImg: icon, partGroupName: name, partGroupSellingPrice }) => ({
            icon,
            name,
            price: partGroupSellingPrice ?? 0,
          }))}
          labour={options.map(({ itemCheckedImg: icon, itemName: name, timeSellingPrice }) => ({
            icon,
            name,
            price: timeSellingPrice ?? 0,
          }))}
        />
        <Section>
          <InfoRow title="优惠券" onPress={coupons.length > 0 ? this.pickCoupon : undefined}>
            {applied?.name ?? (coupons.length > 0 ? `${coupons.length}张优惠券` : "无可用优惠券")}
          </InfoRow>
          <InfoRow title="">
            <Text style={rowText.entry}>{"总计:   "}</Text>
            <PriceText yuan={total} sign={SPACED} w="b" />
          </InfoRow>
        </Section>
      </ServiceOrderPage>
    );
  }
}
