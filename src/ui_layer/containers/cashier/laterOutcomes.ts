// The service may learn late what came of a payment. It is asked for that, wherever the user is by then.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { inView } from "@platform/device";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import { unchanged } from "@platform/unchanged";
import { whatCameOf } from "./cashierTypes";

/** After 3 seconds, 6 more, 9 more and so on: for ten minutes of looking at the app. */
const LOOK_MS = 3000;
const MOST_LOOKS = 20;

export interface Teller {
  hearLater: (outcome: PaymentOutcome) => void;
}

/** By payment. Of several cashiers for one, the last one tells what comes out. */
const searches = new Map<string, { teller: Teller }>();
const nameOf = ({ type, targetId }: CashierOrder): string => `${type} ${targetId}`;

/** Asks until the service knows of a payment. Called again, it begins anew with short pauses. */
export async function followPayment(order: CashierOrder, cashier: Teller): Promise<void> {
  const name = nameOf(order);
  const search = { teller: searches.get(name)?.teller ?? cashier };
  searches.set(name, search);
  const isSameUser = unchanged(SessionStore.session);
  const isWanted = () => searches.get(name) === search && isSameUser();
  for (let looks = 1; looks <= MOST_LOOKS; looks += 1) {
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

/** A new cashier tells from now on what an earlier one has asked for. */
export function takeOver(order: CashierOrder, cashier: Teller): void {
  const search = searches.get(nameOf(order));
  if (search) search.teller = cashier;
}

/** Nothing is asked for any more. Answers who was to tell of it. */
export function stopFollowing(order: CashierOrder): Teller | undefined {
  const name = nameOf(order);
  const teller = searches.get(name)?.teller;
  searches.delete(name);
  return teller;
}
