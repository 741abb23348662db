import { TitledPage } from "@components/bars/TitledPage";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { Loaded } from "@components/states/Loaded";
import { givenId, HelperUtils, type Id } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { LoanCarRow } from "../LoanCarRow";
import { LoanFigures, LoanProgress } from "./detailParts";
import { askForLoan, askForLoanLog, carLine, isBooked, type LoanOrder, planLine } from "./LoanOrder";
import { LoanOrderButton } from "./LoanOrderButton";
import { LoanScreen } from "./LoanScreen";
import type { WayOptions } from "./wayToOrder";

export interface LoanDetailParams {
  id: Id;
}

/** One application: how far it has come, its car and its plan. */
export abstract class LoanDetailScreen<Params extends LoanDetailParams> extends LoanScreen<Params> {
  protected readonly id = givenId(this.props.id) ?? "";
  private readonly log = this.loads(() => askForLoanLog(this.id));
  private readonly loan = this.opensWith(() => askForLoan(this.id), { ofUser: true, onData: this.log.load });

  /** Which of the offer's names the car goes by. */
  protected abstract readonly carName: "name" | "productName";
  /** How a loan without an order is settled; nothing while it can't be. */
  protected abstract get settlement(): WayOptions | undefined;

  override componentDidMount() {
    // A scene above may have booked the car, or cancelled its order.
    this.onReturn(() => HelperUtils.isLogin() && this.loan.load());
  }

  private content = (loan: LoanOrder) => {
    const { settlement } = this;
    const lines = { loadName: planLine(loan, "（"), carName: carLine(loan, this.carName) };
    return (
      <Scroll>
        <LoanProgress loan={loan} log={this.log.data} />
        <LoanCarRow carInfo={{ carImage: loan.merchantGoodsSkuVO?.url, ...lines }} />
        <LoanFigures loan={loan} />
        {(isBooked(loan) || settlement) && (
          <LoanOrderButton
            haveReserveCar={isBooked(loan)}
            applyId={loan.id}
            bottomPress={() => this.goToOrder(loan, settlement)}
          />
        )}
      </Scroll>
    );
  };

  override render() {
    return (
      <TitledPage title="分期订单详情">
        <Loaded from={this.loan}>{this.content}</Loaded>
        <BusyIndicator ref={this.spinner} />
      </TitledPage>
    );
  }
}
