import { type Holder, type Priced, ShownBill } from "@components/checkout/ShownBill";
import { amountOf } from "@globals";
import { isDone } from "@network/envelope";
import { askSettlement, type MaintainSettlement, type SettlementQuestion } from "./settlement";

/** The bill of a choice of items. Its order names the coupon itself. */
export class JobBill extends ShownBill {
  constructor(
    private readonly job: Omit<SettlementQuestion, "isUseCoupon" | "selectedCoupon">,
    settlement: MaintainSettlement,
    holder: Holder,
  ) {
    super(billOf(settlement), holder);
  }

  protected override async ask([selectedCoupon]: readonly string[]): Priced {
    const answer = await askSettlement({ ...this.job, selectedCoupon, isUseCoupon: Boolean(selectedCoupon) });
    return isDone(answer) ? { ...answer, data: billOf(answer.data) } : answer;
  }
}

const billOf = ({ availableCoupons, totalPrice }: MaintainSettlement) => ({
  availableCoupons: availableCoupons ?? [],
  settlementAmount: amountOf(totalPrice) ?? 0,
});
