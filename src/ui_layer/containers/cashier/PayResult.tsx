import type { CashierOrder, PayStatus } from "@app/services/order/CashierOrder";
import { cashierPictures } from "@assets/cashier";
import { ResultPage } from "@components/states/ResultPage";
import { backTo, isRecord, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import type { CashierEnding } from "./CashierEnding";
import { CASHIER_TITLE, DEFAULT_ORDER, kindOf } from "./cashierTypes";
import { UnionPayBlock } from "./UnionPayBlock";

interface PayResultParams {
  order?: CashierOrder;
  payStatus?: PayStatus;
  isApplePay?: boolean;
  /** What the payment app has answered. */
  data?: unknown;
  /** Of a payment that was not made, as far as anybody knew: what has come out since, and what the cashier was opened with. */
  cashier?: Pick<CashierEnding, "told" | "params">;
}

const FAILED_LINES = ["您的付款处理出现异常，", "请重新支付或拨打客服热线咨询。"];
const UNKNOWN_LINES = ["支付待确认，请您耐心等待", "请勿重复支付，稍后即可查看结果。"];
const textBottomLabel = "注意：davo不会以订单异常、系统升级为由，要求您点击任何链接进行退款操作。";

/** Tells how a payment has ended, and leads on by its type. */
export default class PayResult extends Screen<PayResultParams, { payStatus: PayStatus }> {
  override state = { payStatus: this.props.cashier?.told ?? this.props.payStatus ?? true };
  private readonly order: CashierOrder = isRecord(this.props.order) ? this.props.order : DEFAULT_ORDER;
  private readonly kind = kindOf(this.order);
  private gone = false;

  override componentDidMount() {
    this.skipIfPaid();
    this.onBack(() => {
      this.back();
      return true;
    });
    // What was told of a payment may turn out otherwise, but one that has arrived stays paid.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ order, payStatus }) => {
      if (order === this.order && this.state.payStatus !== true)
        this.setState({ payStatus }, this.skipIfPaid);
    });
  }

  private skipIfPaid = () => {
    if (this.state.payStatus === true && this.kind.skipsResult) this.view();
  };

  /** Every way leads off this page, and only the first is taken. */
  private way = (go: () => void) => () => {
    if (this.gone) return;
    this.gone = true;
    go();
  };

  private view = this.way(() => {
    this.closeScene();
    this.kind.view(this.order);
  });

  private exit = this.way(() => {
    const { exit = () => backTo("MainScreen") } = this.kind;
    if (!exit(this.order)) this.closeScene();
  });

  private back = this.way(() => {
    if (!this.kind.back?.(this.order)) this.closeScene();
  });

  private payAgain = this.way(() => {
    this.closeScene();
    openScene("ConfirmPay", this.props.cashier?.params ?? { order: this.order });
  });

  private tell() {
    const { paidLines, viewText, exitText, viewFailedText } = this.kind;
    const viewing = (text: string) => ({ text, onPress: this.view });
    switch (this.state.payStatus) {
      case true:
        return {
          picture: cashierPictures.paid,
          pictureLabel: "支付成功",
          lines: paidLines ?? [],
          otherButton: viewing(viewText),
          mainButton: { text: exitText, onPress: this.exit },
        };
      case "unknown":
        return {
          picture: cashierPictures.unknown,
          pictureLabel: "支付待确认",
          lines: UNKNOWN_LINES,
          mainButton: viewing(viewFailedText || viewText),
        };
      default:
        return {
          picture: cashierPictures.failed,
          pictureLabel: "支付失败",
          lines: paidLines ? FAILED_LINES : [],
          otherButton: viewing(viewFailedText),
          mainButton: { text: "重新支付", onPress: this.payAgain },
        };
    }
  }

  override render() {
    return (
      <ResultPage title={CASHIER_TITLE} pressLeft={this.back} notice={textBottomLabel} {...this.tell()}>
        {this.state.payStatus === true && this.props.isApplePay === true && (
          <UnionPayBlock fee={this.order.fee} data={this.props.data} />
        )}
      </ResultPage>
    );
  }
}
