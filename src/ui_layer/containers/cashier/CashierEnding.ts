import type { CashierOrder, PayStatus } from "@app/services/order/CashierOrder";
import { callGiven, HelperUtils, LogErr, openScene } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import type { PaymentEnd, PaymentOutcome } from "@platform/native/PaymentLauncher";
import { showToast } from "@platform/overlay/toast";
import { unchanged } from "@platform/unchanged";
import { afterClosing, type CashierKind, kindOf } from "./cashierTypes";
import { followPayment, stopFollowing, takeOver } from "./laterOutcomes";

export interface CashierParams {
  order?: CashierOrder;
  /** For the types whose callers are told. Only `false` means unpaid. */
  callBack?: ((paid?: boolean) => void) | undefined;
  /** The user has left without paying. */
  clickbackFun?: (() => void) | undefined;
  /** A group purchase of a web page, which ends in the result page. */
  isFromH5?: boolean | undefined;
}

const PAID = "支付成功！";

/** The ways in which a cashier ends. The first one counts, and its caller hears of it once. */
export class CashierEnding {
  over = false;
  private readonly kind: CashierKind;
  private readonly isSameUser = unchanged(SessionStore.session);
  /** What the payment app has said of each attempt, if anything. */
  private readonly attempts: (PaymentOutcome | undefined)[] = [];
  /** What the pages have been told. */
  told: PayStatus | undefined;

  constructor(
    private readonly order: CashierOrder,
    readonly params: CashierParams,
    private readonly close: () => void,
  ) {
    this.kind = kindOf(order);
  }

  /** From then on he may have paid. */
  get handedOff(): boolean {
    return this.attempts.length > 0;
  }

  /** The payment app's word. What it still deals with may be paid, whatever has come of a later attempt. */
  get word(): PaymentOutcome | undefined {
    return this.attempts.includes("unknown") ? "unknown" : this.attempts.at(-1);
  }

  async hear(attempt: Promise<PaymentEnd>): Promise<PaymentEnd> {
    const place = this.attempts.push(undefined) - 1;
    this.kind.begins?.(this.order, this);
    const end = await attempt;
    this.attempts[place] = end.outcome;
    this.correct();
    return end;
  }

  /** The user may have come back to pay what an earlier cashier still asks for: not before anybody knows. */
  takeOver(): void {
    if (!takeOver(this.order, this)) return;
    this.attempts.push("unknown");
    this.unknown();
  }

  get mayBePaid(): boolean {
    return this.attempts.some((outcome) => outcome === "paid" || outcome === "unknown");
  }

  /** From now on the service is asked what has come of it, also when the cashier has closed. */
  watch = (isMade = false): void => void followPayment(this.order, this, isMade);

  /** What comes out of that. The pages look again, too, that have known of a payment before the service did. */
  hearLater(outcome: PaymentOutcome): void {
    if (outcome === "paid") this.tellPaid();
    else this.correct(outcome);
  }

  paid(isApplePay = false, data: unknown = {}): void {
    const teller = stopFollowing(this.order) ?? this;
    if (teller !== this) teller.hearLater("paid");
    else if (this.told !== true) this.tellPaid(isApplePay, data);
  }

  private tellPaid(isApplePay = false, data: unknown = {}): void {
    const isNews = this.told !== true;
    this.tellPages(true);
    if (!this.end()) {
      this.kind.paidLate?.();
      if (isNews && this.kind.tellsLate) this.tellLate();
      return;
    }
    const { tellsPaid, resultForPages } = this.kind;
    if (!tellsPaid || (resultForPages && this.params.isFromH5))
      openScene("PayResult", { order: this.order, payStatus: true, isApplePay, data });
    else if (typeof this.params.callBack === "function") this.tell(...tellsPaid);
    else showToast(PAID);
  }

  /** Its caller would sell the same again. */
  private tellLate(): void {
    if (!this.isSameUser()) return;
    this.tell(true);
    // No result page follows from this one.
    if (this.kind.tellsPaid) showToast(PAID);
  }

  failed(isApplePay: boolean): void {
    this.tellPages(false);
    if (!this.end()) return;
    if (this.kind.countsFailure) HelperUtils.uploadAction("P2");
    if (this.kind.tellsFailure) this.tell(false);
    else openScene("PayResult", { order: this.order, payStatus: false, isApplePay, data: {}, cashier: this });
  }

  /** Nobody knows yet whether he has paid. */
  unknown = (): void => {
    if (this.over) return;
    this.tellPages("unknown");
    this.unpaid();
    openScene("PayResult", { order: this.order, payStatus: "unknown", cashier: this });
  };

  nothingOwed(): void {
    if (!this.end()) return;
    if (this.kind.tellsAlways) this.tell();
    afterClosing(() => openScene("PayResult", { order: { ...this.order, fee: 0 }, payStatus: true }));
  }

  /** The user has confirmed that he leaves. */
  left = (): void => {
    if (this.over) return;
    this.unpaid();
    HelperUtils.uploadAction("P2");
    callGiven(this.params.clickbackFun);
    this.kind.afterLeaving?.(this.order);
  };

  /** Any other end. */
  unpaid = (): void => {
    if (this.end() && this.kind.tellsAlways) this.tell(false);
  };

  private end(): boolean {
    if (this.over) return false;
    this.over = true;
    this.close();
    return true;
  }

  /** He may pay again once he is known not to have paid, but not while the payment app deals with it after all. */
  private correct(outcome?: PaymentOutcome): void {
    if (this.told === "unknown" && (this.word ?? outcome) === "unpaid") this.tellPages(false);
    if (this.told === false && this.word === "unknown") this.tellPages("unknown");
  }

  private tellPages(payStatus: PayStatus): void {
    this.told = payStatus;
    events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order: this.order, payStatus });
  }

  /** A caller that breaks changes nothing of what was paid. */
  private tell(...told: [] | [boolean]): void {
    try {
      callGiven(this.params.callBack, ...told);
    } catch (error) {
      LogErr("ConfirmPay callBack", error);
    }
  }
}
