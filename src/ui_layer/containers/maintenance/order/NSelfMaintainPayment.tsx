import { MAINTENANCE } from "@app/services/coupon/couponUse";
import { submitOrder } from "@app/services/order/OrderApi";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { GOODS_CHANGED } from "@components/checkout/ShownSettlement";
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
import {
  backMany,
  callGiven,
  centsOf,
  givenList,
  HelperUtils,
  type Id,
  openScene,
  prepareScenes,
} from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess, messageOf } from "@network/envelope";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Sending, STAY_BUSY } from "@platform/Sending";
import { Text } from "@platform/view/Text";
import { customerInfoOf } from "./customer";
import { JobSection } from "./JobSection";
import {
  askSettlement,
  type MaintainSettlement,
  type SettlementQuestion,
  SettlementRefusal,
} from "./settlement";

interface Params
  extends MaintainSettlement,
    Pick<SettlementQuestion, "partGroupIds" | "carModelId" | "cityName"> {
  car?: ServicedCar | undefined;
  onCarSaved?: (car: ServicedCar) => void;
}

type State = Pick<MaintainSettlement, "availableCoupons" | "totalPrice">;

/** The confirmation of a maintenance that was chosen item by item. */
export default class NSelfMaintainPayment extends Screen<Params, State> {
  override state: State = {
    availableCoupons: this.props.availableCoupons,
    totalPrice: this.props.totalPrice ?? 0,
  };
  private readonly car = this.props.car ?? {};
  private readonly form = new Form(this, contactRules(this.car));
  private readonly pricing = new Sending(this);

  private get coupons() {
    return givenList(this.state.availableCoupons);
  }

  private get applied() {
    return this.coupons.find(({ selected }) => selected);
  }

  private get busy(): boolean {
    return this.form.busy || this.pricing.busy;
  }

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
  }

  private pickCoupon = () => {
    if (this.busy) return;
    openScene("CouponUsePage", {
      // The picker writes its ticks into them.
      coupons: this.coupons.map((coupon) => ({ ...coupon })),
      shoppingType: MAINTENANCE,
      usedCouponCodes: this.applied && [this.applied.couponCode],
      callback: (code: string | undefined) => void this.pricing.run(() => this.reprice(code || undefined)),
    });
  };

  /** A failure is told. */
  private async reprice(selectedCoupon: string | undefined): Promise<MaintainSettlement | LoadFailure> {
    const { partGroupIds, merchantId, performTime, carModelId, cityName } = this.props;
    const job = { partGroupIds, merchantId, performTime, carModelId, cityName };
    const asked = askSettlement({ ...job, selectedCoupon, isUseCoupon: Boolean(selectedCoupon) });
    const priced = await this.answer(asked);
    if (!(priced instanceof LoadFailure)) {
      this.setState({ availableCoupons: priced.availableCoupons, totalPrice: priced.totalPrice });
    } else if (priced.message) showToast(priced.message);
    return priced;
  }

  /** Whether the order would still cost what the buyer sees; else he is told, and taps again. */
  private async isCurrent(): Promise<boolean> {
    const { applied } = this;
    const seen = centsOf(this.state.totalPrice);
    const priced = await this.reprice(applied?.couponCode);
    // It is spent.
    if (priced instanceof SettlementRefusal && applied) await this.reprice(undefined);
    if (priced instanceof LoadFailure) return false;
    const isSame = centsOf(priced.totalPrice) === seen;
    if (!isSame) showToast(GOODS_CHANGED);
    return isSame;
  }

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
    if (!(await this.isCurrent())) return;
    if (!(await this.savePlate(values))) return;
    const { merchantId = 0, performTime = "", partGroupList = [], cityName = null } = this.props;
    const answer = await this.answerHere(
      submitOrder<Id>(ApiEndpoints.MAINTAINCOMMITORDER, {
        shoppingType: MAINTENANCE,
        customerInfo: { ...customerInfoOf(values, this.car), carLevelName: this.car.carLevelName },
        merchantId,
        performTime,
        partGroupList,
        cityName,
        selectedCoupon: this.applied?.couponCode ?? null,
      }),
    );
    if (!isSuccess(answer)) {
      const message = messageOf(answer);
      return message && HelperUtils.alert(message);
    }
    const { totalPrice: fee } = this.state;
    const order = { targetId: answer.data, fee, type: String(OrderType.CAR_LIFE_MAINTAIN) };
    return openCashier(order, { leave: () => backMany(2) }) && STAY_BUSY;
  };

  override render() {
    const { merchantName = "", performTime = "" } = this.props;
    const { totalPrice } = this.state;
    const { coupons, applied } = this;
    const options = givenList(this.props.partGroupList);
    return (
      <ServiceOrderPage
        title="提交订单"
        label="总计:"
        total={totalPrice}
        busy={this.pricing.busy}
        sending={this.form.busy}
        onPay={() => this.pricing.busy || this.form.submit(this.order)}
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
            <PriceText yuan={totalPrice} sign={SPACED} w="b" />
          </InfoRow>
        </Section>
      </ServiceOrderPage>
    );
  }
}
