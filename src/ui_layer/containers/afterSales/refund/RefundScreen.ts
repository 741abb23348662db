import { callGiven, type Id } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { Withdrawal } from "./Withdrawal";

/** How the screens of a refund lead back to whoever opened them. */
export interface WayBack {
  /** 1: the detail of a goods order opened them; 2: that of a service order. */
  fromOrderDetail?: number | undefined;
  /** Hears that the list or the detail is left. */
  backBlock?: (() => void) | undefined;
}

/** The list and the detail: both withdraw refunds, and both tell their opener when they are left. */
export abstract class RefundScreen<Params extends WayBack> extends Screen<Params> {
  protected readonly withdrawal = createRef<Withdrawal>();
  private hasTold = false;

  override componentDidMount() {
    this.until(this.tellOpener);
    this.onBack(this.popToBack);
  }

  protected withdraw = (returnId: Id): void => void this.withdrawal.current?.cancelApplyBtnPress(returnId);

  protected popToBack = (): void => {
    this.tellOpener();
    this.leave();
  };

  protected leave(): void {
    this.closeScene();
  }

  private tellOpener = (): void => {
    if (this.hasTold) return;
    this.hasTold = true;
    callGiven(this.props.backBlock);
  };
}
