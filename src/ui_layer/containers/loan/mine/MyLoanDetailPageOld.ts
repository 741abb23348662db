import { type LoanDetailParams, LoanDetailScreen } from "./LoanDetailScreen";
import type { JumpBookOrder } from "./wayToOrder";

interface Params extends LoanDetailParams {
  jumpBookOrder?: JumpBookOrder;
}

/** A loan for a fixed price, a flash sale or a group buy. Its car is checked when the user settles it. */
export default class MyLoanDetailPageOld extends LoanDetailScreen<Params> {
  protected readonly carName = "productName";

  protected get settlement() {
    const { jumpBookOrder } = this.props;
    return { bookOrder: typeof jumpBookOrder === "function" ? jumpBookOrder : undefined };
  }
}
