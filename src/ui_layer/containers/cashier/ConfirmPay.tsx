import type { CashierOrder } from "@app/services/order/CashierOrder";
import { TitleBar } from "@components/bars/TitleBar";
import { MainButton } from "@components/buttons/MainButton";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, HelperUtils, isRecord, LogErr, prepareScenes } from "@globals";
import { Refusal } from "@network/read";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { LaunchFailure, switchPayMethod } from "@platform/native/PaymentLauncher";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { CashierEnding, type CashierParams } from "./CashierEnding";
import { CashierSheet, cashierLook, MethodRow, NoMethods } from "./CashierSheet";
import { CASHIER_TITLE, DEFAULT_ORDER } from "./cashierTypes";
import {
  APPLE_PAY,
  askForFee,
  askForMethods,
  askForPayload,
  createPayment,
  type PayMethod,
  type PaymentRequest,
} from "./paymentRequests";

const ACCOUNT_SUSPECT = "APGDS15004";
const TICK_MS = 1000;
/** A longer gap between two ticks: the app was in the background. */
const AWAY_MS = 1500;

interface State {
  reqStatus: "loading" | "ready" | "failed";
  methods: PayMethod[];
  methodIndex: number;
  fee: number | undefined;
}

/** One press of the button. */
interface Attempt {
  /** "abandoned": the user is back before the payment app has answered, and may press again. */
  step: "prepay" | "handedOff" | "abandoned";
}

/** The cashier, where every paid road ends. */
export default class ConfirmPay extends Screen<CashierParams, State> {
  private readonly order: CashierOrder = isRecord(this.props.order) ? this.props.order : DEFAULT_ORDER;
  private readonly fee = this.order.fee === "" ? 0 : amountOf(this.order.fee);
  override state: State = { reqStatus: "loading", methods: [], methodIndex: 0, fee: this.fee };
  private readonly ending = new CashierEnding(this.order, this.props, this.closeScene);
  private request: PaymentRequest | undefined;
  /** The newest one. No state, which would follow a moment too late for a second tap. */
  private attempt: Attempt | undefined;
  private handedOff = false;
  private lastTick = clock.now();

  override componentDidMount() {
    this.every(TICK_MS, this.tick);
    this.until(prepareScenes("PayResult"));
    // It then closes, and a caller that heard of it would open the next page over another user's.
    this.until(
      events.on("userChanged", ({ formerLeft }) => {
        if (formerLeft) this.ending.over = true;
      }),
    );
    this.onBack(() => {
      if (this.handedOff) this.ending.unpaid();
      else this.askToLeave();
      return true;
    });
    if (this.fee === undefined) this.giveUp("数据错误");
    else if (this.fee === 0) this.ending.nothingOwed();
    else this.load();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.ending.unpaid();
  }

  private load = async () => {
    this.setState({ reqStatus: "loading" });
    try {
      this.request ??= await this.latest("methods", createPayment(this.order));
      const asked = Promise.all([askForMethods(this.request), askForFee(this.order)]);
      const [methods, fee = this.fee] = await this.latest("methods", asked);
      this.setState({ reqStatus: "ready", methods, methodIndex: 0, fee });
    } catch (error) {
      if (this.ending.over) return;
      this.setState({ reqStatus: "failed" });
      if (this.request || !(error instanceof Refusal)) showToast(whyFailed(error));
      else if (error.answer.code === ACCOUNT_SUSPECT) showToast("您的账户异常操作，请您重新操作！");
      else this.giveUp(whyFailed(error));
    }
  };

  private giveUp(message: string): void {
    this.setState({ reqStatus: "failed" });
    const buttons = [{ text: "确定", onPress: this.ending.unpaid }];
    showAlert({ title: "提示", message, buttons, dismissable: false });
  }

  private get paying(): boolean {
    return this.attempt !== undefined && this.attempt.step !== "abandoned";
  }

  private show(attempt: Attempt | undefined): void {
    this.attempt = attempt;
    this.forceUpdate();
  }

  private choose(methodIndex: number): void {
    if (this.attempt?.step !== "prepay") this.setState({ methodIndex });
  }

  private pay = async () => {
    if (this.paying || this.ending.over) return;
    HelperUtils.uploadAction("P1");
    const method = this.state.methods[this.state.methodIndex];
    if (!method || !this.request) return showToast("数据错误");
    const attempt: Attempt = { step: "prepay" };
    this.show(attempt);
    try {
      const payload = await askForPayload(method, this.request, { ...this.order, fee: this.state.fee });
      if (!this.ending.over) void this.handOff(attempt, payload, String(method.methodCode));
    } catch (error) {
      this.show(undefined);
      if (!this.ending.over) showToast(whyFailed(error));
    }
  };

  /** Goes on after the screen has closed: whoever listens must hear of a late payment too. */
  private async handOff(attempt: Attempt, payload: string, methodCode: string): Promise<void> {
    attempt.step = "handedOff";
    this.handedOff = true;
    const outcome = await switchPayMethod(payload, methodCode).then(
      (data) => ({ payStatus: true, data }),
      (error: unknown) => ({ payStatus: false, data: error }),
    );
    const { payStatus, data } = outcome;
    const isNewest = this.attempt === attempt;
    if (isNewest) this.show(undefined);
    if (data instanceof LaunchFailure) return showToast(`网络异常 ${data.message}`);
    events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order: this.order, payStatus });
    if (payStatus) this.ending.paid(methodCode === APPLE_PAY, data);
    else if (isNewest) this.ending.failed(methodCode === APPLE_PAY);
  }

  private tick = () => {
    const wasAway = clock.now() - this.lastTick > AWAY_MS;
    this.lastTick = clock.now();
    if (!wasAway) return;
    if (this.attempt?.step === "handedOff") this.attempt.step = "abandoned";
    this.setState({ reqStatus: "ready" });
  };

  private askToLeave = () =>
    HelperUtils.confirmToLeave({
      title: "确定要离开收银台?",
      message: `下单${this.request?.paymentTimeLimit || "1小时"}后未支付成功,订单将被取消,请尽快支付`,
      cancleText: "继续支付",
      sureText: "确定离开",
      sureAction: this.ending.left,
    });

  override render() {
    const { reqStatus, methods, methodIndex } = this.state;
    const button = (
      <MainButton
        text={this.paying ? "请求中" : "确认支付"}
        busy={this.paying || reqStatus === "loading"}
        disabled={reqStatus === "failed"}
        onPress={this.pay}
      />
    );
    return (
      <Box style={cashierLook.page}>
        <TitleBar title={CASHIER_TITLE} pressLeft={this.askToLeave} />
        <CashierSheet
          amount={<PriceText inline yuan={this.state.fee} />}
          heading="选择支付方式"
          button={button}
          timeLimit="30分钟"
        >
          {methods.map((method, place) => (
            <MethodRow
              key={method.methodCode}
              method={method}
              checked={place === methodIndex}
              onPress={() => this.choose(place)}
            />
          ))}
          {methods.length === 0 && reqStatus !== "loading" && Boolean(this.fee) && (
            <NoMethods onReload={this.load} />
          )}
        </CashierSheet>
      </Box>
    );
  }
}

function whyFailed(error: unknown): string {
  LogErr("ConfirmPay", error);
  return (error instanceof Refusal && error.answer.msg) || "网络异常";
}
