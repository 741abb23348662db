import type { CashierOrder } from "@app/services/order/CashierOrder";
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { PriceText } from "@components/prices/PriceText";
import { Coming } from "@components/states/Coming";
import { amountOf, HelperUtils, isRecord, LogErr, prepareScenes } from "@globals";
import { Refusal } from "@network/read";
import { clock } from "@platform/clock";
import { onAppState } from "@platform/device";
import { events } from "@platform/events";
import { LaunchFailure, type PaymentEnd, switchPayMethod } from "@platform/native/PaymentLauncher";
import { type AlertButton, showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { CashierEnding, type CashierParams } from "./CashierEnding";
import { CashierSheet, MethodRow, NoMethods } from "./CashierSheet";
import { CASHIER_TITLE, DEFAULT_ORDER, whatCameOf } from "./cashierTypes";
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
/** Until then the payment app tells the user's return and its outcome in one. */
const SILENT_MS = 1000;
/** The service may hear of a payment that much later than the user is back. */
const NOTICE_MS = 1500;

interface State {
  reqStatus: "loading" | "ready" | "failed";
  methods: PayMethod[];
  methodIndex: number;
  fee: number | undefined;
}

/** The cashier, where every paid road ends. */
export default class ConfirmPay extends Screen<CashierParams, State> {
  private readonly order: CashierOrder = isRecord(this.props.order) ? this.props.order : DEFAULT_ORDER;
  private readonly fee = this.order.fee === "" ? 0 : amountOf(this.order.fee);
  override state: State = { reqStatus: "loading", methods: [], methodIndex: 0, fee: this.fee };
  private readonly ending = new CashierEnding(this.order, this.props, this.closeScene);
  private request: PaymentRequest | undefined;
  /** What the button is busy with. No state, which would follow a moment too late for a second tap. */
  private step: object | undefined;
  private needsUser = false;

  override componentDidMount() {
    this.ending.takeOver();
    this.until(onAppState((state) => state === "active" && this.comeBack()));
    this.until(prepareScenes("PayResult"));
    // It then closes, and a caller that heard of it would open the next page over another user's.
    this.until(
      events.on("userChanged", ({ formerLeft }) => {
        if (formerLeft) this.ending.over = true;
      }),
    );
    this.onBack(() => {
      if (this.ending.handedOff) this.unlessPaid(this.ending.unpaid);
      else this.askToLeave();
      return true;
    });
    if (this.ending.over) return;
    if (this.fee === undefined) this.giveUp("数据错误");
    else if (this.fee === 0) this.ending.nothingOwed();
    else this.load();
    this.awaitUser(() => this.needsUser, this.load);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.ending.unpaid();
  }

  private load = async () => {
    this.needsUser = false;
    this.setState({ reqStatus: "loading" });
    try {
      this.request ??= await this.latest("methods", createPayment(this.order));
      const asked = Promise.all([askForMethods(this.request), askForFee(this.order)]);
      const [methods, fee = this.fee] = await this.latest("methods", asked);
      this.setState({ reqStatus: "ready", methods, methodIndex: 0, fee });
    } catch (error) {
      if (this.ending.over) return;
      this.setState({ reqStatus: "failed" });
      this.needsUser = error instanceof Refusal && error.needsUser;
      if (this.request || !(error instanceof Refusal)) showToast(whyFailed(error));
      else if (error.answer.code === ACCOUNT_SUSPECT) showToast("您的账户异常操作，请您重新操作！");
      else {
        // Whoever has led here still shows it as unpaid.
        events.emit(OrderDeviceEventKey, undefined);
        // Who goes back has no way here but his orders, and might order again.
        this.giveUp(whyFailed(error), { text: "重试", onPress: this.load });
      }
    }
  };

  private giveUp(message: string, ...more: AlertButton[]): void {
    const buttons = [...more, { text: "确定", onPress: this.ending.unpaid }];
    const tell = () => showAlert({ title: "提示", message, buttons, dismissable: false });
    // He may first have to sign in, after which it is asked for again.
    this.setState({ reqStatus: "failed" }, () =>
      this.whenShown(() => this.state.reqStatus === "failed" && tell()),
    );
  }

  private show(step: object | undefined): void {
    this.step = step;
    this.forceUpdate();
  }

  private rest = (): void => this.show(undefined);

  /** Keeps the button busy. Answers whether this is still what counts: the next step makes it void. */
  private begin(): () => boolean {
    const step = {};
    this.show(step);
    return () => this.step === step && !this.ending.over;
  }

  private choose(methodIndex: number): void {
    if (!this.step) this.setState({ methodIndex });
  }

  private pay = async () => {
    if (this.step || this.ending.over) return;
    HelperUtils.uploadAction("P1");
    const method = this.state.methods[this.state.methodIndex];
    if (!method || !this.request) return showToast("数据错误");
    const counts = this.begin();
    try {
      const payload = await askForPayload(method, this.request, { ...this.order, fee: this.state.fee });
      if (!counts()) return;
      const methodCode = String(method.methodCode);
      void this.follow(switchPayMethod(payload, methodCode), methodCode === APPLE_PAY, counts);
    } catch (error) {
      if (!counts()) return;
      showToast(whyFailed(error));
      this.unlessPaid(this.rest);
    }
  };

  /** Goes on after the screen has closed: whoever listens must hear of a late payment too. */
  private async follow(
    attempt: Promise<PaymentEnd>,
    isApplePay: boolean,
    counts: () => boolean,
  ): Promise<void> {
    const { outcome, data } = await this.ending.hear(attempt);
    if (outcome === "unknown") return this.unlessPaid(this.rest);
    if (outcome === "paid") this.ending.paid(isApplePay, data);
    else if (counts()) this.ending.failed(isApplePay);
    else return; // He was back before that, and the service is being asked ever since.
    this.ending.watch(outcome === "paid");
  }

  private comeBack(): void {
    this.setState({ reqStatus: "ready" });
    if (this.ending.handedOff) this.later(SILENT_MS, () => this.unlessPaid(this.rest));
  }

  /** Once he was handed over, the service says whether he has paid, before anything else may follow. */
  private async unlessPaid(go: () => void): Promise<void> {
    if (!this.ending.handedOff) return go();
    const counts = this.begin();
    const outcome = await this.askOutcome().catch(() => undefined);
    if (outcome === "paid") return this.ending.paid();
    this.ending.watch();
    if (!counts()) return;
    if ((this.ending.word ?? outcome) === "unpaid") go();
    else this.ending.unknown();
  }

  /** Asked too early, or refused, the service is asked once more. One that takes its time keeps nobody here. */
  private async askOutcome() {
    const ask = () => inTime(whatCameOf(this.order));
    const outcome = await ask();
    return outcome === "paid" ? outcome : clock.wait(NOTICE_MS).then(ask);
  }

  private askToLeave = () =>
    HelperUtils.confirmToLeave({
      title: "确定要离开收银台?",
      message: `下单${this.request?.paymentTimeLimit || "1小时"}后未支付成功,订单将被取消,请尽快支付`,
      cancleText: "继续支付",
      sureText: "确定离开",
      sureAction: () => this.unlessPaid(this.ending.left),
    });

  override render() {
    const { reqStatus, methods, methodIndex } = this.state;
    const button = (
      <MainButton
        text={this.step ? "请求中" : "确认支付"}
        busy={this.step !== undefined || reqStatus === "loading"}
        disabled={reqStatus === "failed"}
        onPress={this.pay}
      />
    );
    return (
      <TitledPage title={CASHIER_TITLE} pressLeft={this.askToLeave}>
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
          {methods.length === 0 && reqStatus === "loading" && <Coming />}
          {methods.length === 0 && reqStatus !== "loading" && Boolean(this.fee) && (
            <NoMethods onReload={this.load} />
          )}
        </CashierSheet>
      </TitledPage>
    );
  }
}

function whyFailed(error: unknown): string {
  LogErr("ConfirmPay", error);
  if (error instanceof LaunchFailure) return `网络异常 ${error.message}`;
  return (error instanceof Refusal && error.answer.msg) || "网络异常";
}
