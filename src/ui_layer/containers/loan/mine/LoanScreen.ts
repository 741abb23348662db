/*
 * Gives loan screens a shared tap handler: it shows the spinner, waits for `wayToOrder` to answer
 * a step, and then takes that step. A subclass must render a `BusyIndicator` with `spinner` as its
 * ref, or the wait stays invisible.
 */
import type { BusyIndicator } from "@components/states/BusyIndicator";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { LoanOrder } from "./LoanOrder";
import { type WayOptions, wayToOrder } from "./wayToOrder";

/** A screen that shows how loans stand, and leads on to their orders. */
export abstract class LoanScreen<Params = object> extends Screen<Params> {
  protected readonly spinner = createRef<BusyIndicator>();

  protected readonly goToOrder = this.once(async (loan: LoanOrder, options?: WayOptions) => {
    this.spinner.current?.showBusy();
    const step = await this.unlessReplaced(wayToOrder(loan, options));
    if (!step) return;
    this.spinner.current?.hideBusy();
    // Only an explicit false holds the step back; without a context it is taken.
    if (this.context?.isShown() !== false) step();
  });
}
