import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { unchanged } from "@platform/unchanged";
import type { CartData } from "@store/slices/buycar";
import { ShoppingType } from "./ShoppingType";

/** What the user can choose anew. */
type Part = "goods" | "coupons" | "address";

/**
 * The settlement that the service holds for one shopping type. An order names neither goods nor coupons: it is
 * made from this. So all changes go through here, one after the other.
 */
export class HeldSettlement {
  /** The newest choice of each part that is on its way, of the checkout that was opened last. */
  private choices: { [part in Part]?: object } = {};
  private underWay: readonly Promise<unknown>[] = [];
  private last: Promise<unknown> = Promise.resolve();
  /** A checkout of this purchase has put coupons on it, also if that was not answered. */
  hasCoupons = false;
  /** A purchase that nobody has ordered has made way for this one: its page may be looked at again. */
  hasReplaced = false;
  private isOrdered = true;

  ordered(): void {
    this.isOrdered = true;
  }

  /** A purchase begins, or a checkout opens: it waits for nothing older. */
  enter(): void {
    this.choices = {};
    this.last = Promise.resolve();
  }

  /** Another one after each purchase that has begun, and each checkout that was opened. */
  get visit(): object {
    return this.choices;
  }

  isChanging(part: Part): boolean {
    return this.choices[part] !== undefined;
  }

  /** Waits for all that is on its way. */
  async settled(): Promise<void> {
    while (this.underWay.length > 0) await Promise.all(this.underWay);
  }

  /** A purchase takes the place of the last one of its type. */
  begin<T>(send: () => Promise<ApiEnvelope<T>>): Promise<ApiEnvelope<T>> {
    this.enter();
    this.hasCoupons = false;
    this.hasReplaced = !this.isOrdered;
    this.isOrdered = false;
    const answer = send();
    this.follow(answer);
    return answer;
  }

  /** Answers nothing once the same has been chosen anew, or if another checkout has come before its turn. */
  async change<T>(part: Part, send: () => Promise<ApiEnvelope<T>>): Promise<ApiEnvelope<T> | undefined> {
    const { choices } = this;
    choices[part] = {};
    const isNewest = unchanged(() => choices[part]);
    const sent = this.last.then(() => (isNewest() && choices === this.choices ? send() : undefined));
    const taken = sent.then((answer) => (isNewest() ? answer : undefined));
    this.follow(taken);
    const answer = await taken;
    if (isNewest()) choices[part] = undefined;
    return answer;
  }

  private follow(sent: Promise<unknown>): void {
    // Whoever has asked takes the answer before anything else goes on.
    const over = sent.finally(() => clock.wait(0));
    this.last = over;
    this.underWay = [...this.underWay, over];
    over.then(() => {
      this.underWay = this.underWay.filter((other) => other !== over);
    });
  }
}

let held = new Map<string, HeldSettlement>();
let session = SessionStore.session();

export function heldSettlement(shoppingType: Id = ShoppingType.CART): HeldSettlement {
  if (session !== SessionStore.session()) held = new Map();
  session = SessionStore.session();
  const found = held.get(String(shoppingType)) ?? new HeldSettlement();
  held.set(String(shoppingType), found);
  return found;
}

/** Begins a purchase past the cart. */
export const beginSettlement = <T extends CartData | undefined>(
  body: { shoppingType: Id } & Readonly<Record<string, unknown>>,
  address = ApiEndpoints.CARLIVE_BUY_GOODS,
) => heldSettlement(body.shoppingType).begin(() => HttpClient.post<T>(address, body));
