// The service may learn late what came of a payment. It is asked for that, wherever the user is by then.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { inView } from "@platform/device";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import { unchanged } from "@platform/unchanged";
import { kindOf, whatCameOf } from "./cashierTypes";
import { fromItsOrder } from "./paymentOutcome";

/** After 3 seconds, 6 more, 9 more and so on: for ten minutes of looking at the app. */
const LOOK_MS = 3000;
const MOST_LOOKS = 20;

export interface Teller {
  /** The payment app has said so, or could not tell. */
  readonly mayBePaid: boolean;
  hearLater: (outcome: PaymentOutcome) => void;
}

interface Search {
  teller: Teller;
  /** The payment for all that was ordered together with it. */
  whole: string;
}

/** By user and payment. Of several cashiers for one, the last one tells what comes out. */
const searches = new Map<string, Search>();

/** An order's number is enough: its own page calls it by another type than its checkout. */
function nameOf(order: CashierOrder, number = order.targetId): string {
  const book = kindOf(order).askOutcome === fromItsOrder ? "order" : order.type;
  return [SessionStore.session(), book, number].join();
}

/**
 * Asks until the service knows of a payment, for which it may need time when the payment app says that it `isMade`.
 * Called again, it begins anew with short pauses.
 */
export async function followPayment(order: CashierOrder, cashier: Teller, isMade: boolean): Promise<void> {
  const name = nameOf(order);
  const search = { teller: searches.get(name)?.teller ?? cashier, whole: nameOf(order, order.tradeCode) };
  searches.set(name, search);
  const isSameUser = unchanged(SessionStore.session);
  const isWanted = () => searches.get(name) === search && isSameUser();
  const isKnown = isMade && (await whatCameOf(order)) === "paid";
  for (let looks = 1; !isKnown && looks <= MOST_LOOKS; looks += 1) {
    await clock.wait(looks * LOOK_MS);
    await inView();
    if (!isWanted()) break;
    const outcome = await whatCameOf(order);
    if (!isWanted()) break;
    if (outcome === "paid") searches.delete(name);
    search.teller.hearLater(outcome);
  }
  if (searches.get(name) === search) searches.delete(name);
}

/**
 * A new cashier tells from now on what an earlier one has asked for, also if that was for more. Answers whether any of
 * it may have been paid.
 */
export function takeOver(order: CashierOrder, cashier: Teller): boolean {
  const name = nameOf(order);
  const search = searches.get(name) ?? searches.get(nameOf(order, order.tradeCode));
  const parts = [...searches.values()].filter(({ whole }) => whole === name);
  const mayBePaid = [search, ...parts].some((one) => one?.teller.mayBePaid);
  if (search) search.teller = cashier;
  return mayBePaid;
}

/** Nothing is asked for any more. Answers who was to tell of it. */
export function stopFollowing(order: CashierOrder): Teller | undefined {
  const name = nameOf(order);
  const teller = searches.get(name)?.teller;
  searches.delete(name);
  return teller;
}
