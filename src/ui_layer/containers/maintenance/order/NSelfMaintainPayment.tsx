import { MAINTENANCE } from "@app/services/coupon/couponUse";
import { submitOrder } from "@app/services/order/OrderApi";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import {
  contactRules,
  type ServiceUserInfoValues,
  updateCarPlateNumber,
} from "@components/checkout/service/contact";
import { ServiceOrderPage } from "@components/checkout/service/ServiceOrderPage";
import { ServiceUserInfoForm } from "@components/checkout/service/ServiceUserInfoForm";
import { Form } from "@components/forms/Form";
import { announced, hasRecord, type ServicedCar } from "@components/maintenance/car";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { backMany, callGiven, givenList, HelperUtils, type Id, openScene, prepareScenes } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess, messageOf } from "@network/envelope";
import { asSent } from "@network/read";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Text } from "@platform/view/Text";
import { customerInfoOf } from "./customer";
import { JobBill } from "./JobBill";
import { JobSection } from "./JobSection";
import type { MaintainSettlement, SettlementQuestion } from "./settlement";

interface Params
  extends MaintainSettlement,
    Pick<SettlementQuestion, "partGroupIds" | "carModelId" | "cityName"> {
  car?: ServicedCar | undefined;
  onCarSaved?: (car: ServicedCar) => void;
}

/** The confirmation of a maintenance that was chosen item by item. */
export default class NSelfMaintainPayment extends Screen<Params> {
  private readonly car = this.props.car ?? {};
  private readonly form = new Form(this, contactRules(this.car));
  private readonly bill = new JobBill(this.job, this.props, {
    answer: (answer) => this.answer(answer),
    redraw: () => this.forceUpdate(),
  });

  private get job() {
    const { partGroupIds, merchantId, performTime, carModelId, cityName } = this.props;
    return { partGroupIds, merchantId, performTime, carModelId, cityName };
  }

  private get coupons() {
    return givenList(this.bill.data.availableCoupons);
  }

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
  }

  private pickCoupon = () => {
    if (this.form.busy || this.bill.pricing) return;
    openScene("CouponUsePage", {
      // The picker writes its ticks into them.
      coupons: this.coupons.map((coupon) => ({ ...coupon })),
      shoppingType: MAINTENANCE,
      usedCouponCodes: this.bill.codes,
      callback: (code: string | undefined) => this.bill.use(code ? [code] : []),
    });
  };

  /** A car without a record has no place for it: the order alone tells the plate. */
  private async savePlate({ plateNumP, plateNumC, plateNum }: ServiceUserInfoValues): Promise<boolean> {
    const { car } = this;
    const plate = { plateNumP, plateNumC, plateNum };
    if (!hasRecord(car)) return true;
    if (!(await this.answer(updateCarPlateNumber(car.id, plate)))) return false;
    callGiven(this.props.onCarSaved, announced(car, plate));
    return true;
  }

  private order = async (values: ServiceUserInfoValues) => {
    if ((await this.bill.confirmBill()) !== "asShown") return;
    if (!(await this.savePlate(values))) return;
    const { merchantId = 0, performTime = "", partGroupList = [], cityName = null } = this.props;
    const answer = await this.answerHere(
      submitOrder<Id>(ApiEndpoints.MAINTAINCOMMITORDER, {
        shoppingType: MAINTENANCE,
        customerInfo: { ...customerInfoOf(values, this.car), carLevelName: this.car.carLevelName },
        merchantId,
        performTime,
        partGroupList: partGroupList.map(asSent),
        cityName,
        selectedCoupon: this.bill.codes[0] ?? null,
      }),
    );
    if (!isSuccess(answer)) {
      const message = messageOf(answer);
      return message && HelperUtils.alert(message);
    }
    const { settlementAmount: fee } = this.bill.data;
    const order = { targetId: answer.data, fee, type: String(OrderType.CAR_LIFE_MAINTAIN) };
    return openCashier(order, { leave: () => backMany(2) }) && STAY_BUSY;
  };

  override render() {
    const { merchantName = "", performTime = "" } = this.props;
    const { coupons, bill } = this;
    const { settlementAmount: total } = bill.data;
    const applied = coupons.find(({ selected }) => selected);
    const options = givenList(this.props.partGroupList);
    return (
      <ServiceOrderPage
        title="提交订单"
        label="总计:"
        total={total}
        busy={bill.pricing}
        sending={this.form.busy}
        onPay={() => bill.pricing || this.form.submit(this.order)}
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
