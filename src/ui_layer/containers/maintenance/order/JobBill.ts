import { codesIn } from "@app/services/order/settlement";
import { type Holder, type Priced, ShownBill } from "@components/checkout/ShownBill";
import { amountOf } from "@globals";
import { isDone } from "@network/envelope";
import { askSettlement, type MaintainSettlement, type SettlementQuestion } from "./settlement";

/** The bill of a choice of items. Its order names the coupon itself. */
export class JobBill extends ShownBill {
  constructor(
    private readonly job: MaintainSettlement &
      Pick<SettlementQuestion, "partGroupIds" | "carModelId" | "cityName">,
    holder: Holder,
  ) {
    super(billOf(job), holder);
  }

  protected override async ask([selectedCoupon]: readonly string[]): Priced {
    const { partGroupIds, merchantId, performTime, carModelId, cityName } = this.job;
    const job = { partGroupIds, merchantId, performTime, carModelId, cityName };
    const answer = await askSettlement({ ...job, selectedCoupon, isUseCoupon: Boolean(selectedCoupon) });
    return isDone(answer) ? { ...answer, data: billOf(answer.data) } : answer;
  }
}

function billOf({ availableCoupons = [], totalPrice }: MaintainSettlement) {
  // The 0 may be left out where a coupon takes off everything. Any other missing total is unknown.
  const isCovered = codesIn({ availableCoupons }).length > 0;
  return { availableCoupons, settlementAmount: amountOf(totalPrice) ?? (isCovered ? 0 : undefined) };
}
