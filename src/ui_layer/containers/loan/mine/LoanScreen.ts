import type { BusyIndicator } from "@components/states/BusyIndicator";
import { router } from "@platform/router/Router";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { LoanOrder } from "./LoanOrder";
import { type WayOptions, wayToOrder } from "./wayToOrder";

/** A screen that shows how loans stand, and leads on to their orders. */
export abstract class LoanScreen<Params = object> extends Screen<Params> {
  protected readonly spinner = createRef<BusyIndicator>();

  private get isShown(): boolean {
    return this.context?.isShown() !== false;
  }

  /** A scene above may have booked a car, or cancelled its order. */
  protected onReturn(reload: () => void): void {
    let wasCovered = false;
    const follow = () => {
      if (wasCovered && this.isShown) reload();
      wasCovered = !this.isShown;
    };
    this.until(router.watch(follow));
  }

  protected readonly goToOrder = this.once(async (loan: LoanOrder, options?: WayOptions) => {
    this.spinner.current?.showBusy();
    const step = await this.answer(wayToOrder(loan, options));
    this.spinner.current?.hideBusy();
    if (this.isShown) step();
  });
}
