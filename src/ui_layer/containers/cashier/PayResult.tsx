import type { CashierOrder } from "@app/services/order/CashierOrder";
import { cashierPictures } from "@assets/cashier";
import { ResultPage } from "@components/states/ResultPage";
import { backTo, isRecord, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { CASHIER_TITLE, DEFAULT_ORDER, kindOf } from "./cashierTypes";
import { UnionPayBlock } from "./UnionPayBlock";

interface PayResultParams {
  order?: CashierOrder;
  payStatus?: boolean;
  isApplePay?: boolean;
  /** What the payment app has answered. */
  data?: unknown;
}

const FAILED_LINES = ["您的付款处理出现异常，", "请重新支付或拨打客服热线咨询。"];
const textBottomLabel = "注意：davo不会以订单异常、系统升级为由，要求您点击任何链接进行退款操作。";

/** Tells how a payment has ended, and leads on by its type. */
export default class PayResult extends Screen<PayResultParams, { paid: boolean }> {
  override state = { paid: (this.props.payStatus ?? true) === true };
  private readonly order: CashierOrder = isRecord(this.props.order) ? this.props.order : DEFAULT_ORDER;
  private readonly kind = kindOf(this.order);
  private gone = false;

  override componentDidMount() {
    this.skipIfPaid();
    this.onBack(() => {
      this.back();
      return true;
    });
    // An earlier attempt may go through after the last one has failed.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ order, payStatus }) => {
      if (payStatus && order === this.order) this.setState({ paid: true }, this.skipIfPaid);
    });
  }

  private skipIfPaid = () => {
    if (this.state.paid && this.kind.skipsResult) this.view();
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
    openScene("ConfirmPay", { order: this.order });
  });

  override render() {
    const { paid } = this.state;
    const { paidLines, viewText, exitText, viewFailedText } = this.kind;
    return (
      <ResultPage
        title={CASHIER_TITLE}
        pressLeft={this.back}
        picture={paid ? cashierPictures.paid : cashierPictures.failed}
        pictureLabel={paid ? "支付成功" : "支付失败"}
        lines={paidLines ? (paid ? paidLines : FAILED_LINES) : []}
        otherButton={{ text: paid ? viewText : viewFailedText, onPress: this.view }}
        mainButton={
          paid ? { text: exitText, onPress: this.exit } : { text: "重新支付", onPress: this.payAgain }
        }
        notice={textBottomLabel}
      >
        {paid && this.props.isApplePay === true && (
          <UnionPayBlock fee={this.order.fee} data={this.props.data} />
        )}
      </ResultPage>
    );
  }
}
