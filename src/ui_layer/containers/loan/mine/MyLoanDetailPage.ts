import { HelperUtils } from "@globals";
import { isBookable } from "../bookingCheck";
import { type LoanDetailParams, LoanDetailScreen } from "./LoanDetailScreen";

/** A generic loan. It is settled only while the service says that its car can be booked. */
export default class MyLoanDetailPage extends LoanDetailScreen<LoanDetailParams> {
  protected readonly carName = "name";
  private readonly bookable = this.opensWith(() => isBookable(this.id), { ofUser: true });

  protected get settlement() {
    const { data, failure } = this.bookable;
    if (data) return { checked: true };
    // Where nobody could say, the tap asks again.
    return data === undefined && failure?.message ? {} : undefined;
  }

  override componentDidMount() {
    this.onReturn(() => HelperUtils.isLogin() && this.bookable.restart());
    super.componentDidMount();
  }
}
