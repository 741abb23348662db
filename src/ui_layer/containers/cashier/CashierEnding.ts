import type { CashierOrder, PayStatus } from "@app/services/order/CashierOrder";
import { callGiven, HelperUtils, LogErr, openScene } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { oneAtATime } from "@platform/patience";
import { unchanged } from "@platform/unchanged";
import { afterClosing, type CashierKind, kindOf, whatCameOf } from "./cashierTypes";

/** The service is asked for a late payment after 3 seconds, 6 more, 9 more and so on: for ten minutes. */
const LOOK_MS = 3000;
const MOST_LOOKS = 20;

export interface CashierParams {
  order?: CashierOrder;
  /** For the types whose callers are told. Only `false` means unpaid. */
  callBack?: ((paid?: boolean) => void) | undefined;
  /** The user has left without paying. */
  clickbackFun?: (() => void) | undefined;
  /** A group purchase of a web page, which ends in the result page. */
  isFromH5?: boolean | undefined;
}

/** The ways in which a cashier ends. The first one counts, and its caller hears of it once. */
export class CashierEnding {
  over = false;
  private readonly kind: CashierKind;

  constructor(
    private readonly order: CashierOrder,
    private readonly params: CashierParams,
    private readonly close: () => void,
  ) {
    this.kind = kindOf(order);
  }

  paid(isApplePay = false, data: unknown = {}): void {
    this.tellPages(true);
    if (!this.end()) {
      this.kind.paidLate?.();
      return;
    }
    const { tellsPaid, resultForPages } = this.kind;
    if (tellsPaid && !(resultForPages && this.params.isFromH5)) this.tell(...tellsPaid);
    else openScene("PayResult", { order: this.order, payStatus: true, isApplePay, data });
  }

  /** The service may hear of a payment late. Then the pages are told, wherever the user is by then. */
  watch = oneAtATime(async () => {
    const isSameUser = unchanged(SessionStore.session);
    for (let looks = 1; looks <= MOST_LOOKS; looks += 1) {
      await clock.wait(looks * LOOK_MS);
      if (!isSameUser()) return;
      if ((await whatCameOf(this.order)) === "paid") return this.paid();
    }
  });

  failed(isApplePay: boolean): void {
    this.tellPages(false);
    if (!this.end()) return;
    if (this.kind.countsFailure) HelperUtils.uploadAction("P2");
    if (this.kind.tellsFailure) this.tell(false);
    else openScene("PayResult", { order: this.order, payStatus: false, isApplePay, data: {} });
  }

  /** Nobody knows yet whether he has paid. */
  unknown = (): void => {
    if (this.over) return;
    this.tellPages("unknown");
    this.unpaid();
    openScene("PayResult", { order: this.order, payStatus: "unknown" });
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

  private tellPages(payStatus: PayStatus): void {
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
