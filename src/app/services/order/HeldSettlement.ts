import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { unchanged } from "@platform/unchanged";
import type { CartData } from "@store/slices/buycar";
import { ShoppingType } from "./ShoppingType";
import { goodsIn } from "./settlement";

/**
 * The settlement that the service holds for one shopping type. An order names neither goods nor coupons: it is
 * made from this. So all changes go through here, one after the other.
 */
export class HeldSettlement {
  /** Another one after each purchase that has begun, and each checkout that was opened. */
  visit = Symbol();
  /** Coupons were put on it, or an older purchase came late: until it is priced without coupons, nobody knows. */
  isUnknown = false;
  /** The last purchase that has begun, with its goods once the service has told them. */
  private purchase: { goods?: string } | undefined;
  private last: Promise<unknown> = Promise.resolve();
  private readonly underWay = new Set<Promise<unknown>>();

  /** A purchase begins, or a checkout opens: it waits for nothing older. */
  private enter(): void {
    this.visit = Symbol();
    this.last = Promise.resolve();
  }

  /** A checkout opens with this settlement. Another purchase may have begun since it was answered. */
  open(settlement: CartData): void {
    this.enter();
    if (this.purchase && this.purchase.goods !== goodsIn(settlement)) this.isUnknown = true;
  }

  /** Waits for all that is on its way. */
  async settled(): Promise<void> {
    while (this.underWay.size > 0) await Promise.all(this.underWay);
  }

  /** A purchase takes the place of the last one of its type. */
  begin<T extends CartData | undefined>(send: () => Promise<ApiEnvelope<T>>): Promise<ApiEnvelope<T>> {
    this.enter();
    const purchase: { goods?: string } = {};
    this.purchase = purchase;
    const note = (answer: ApiEnvelope<T>) => {
      if (isDone(answer)) purchase.goods = goodsIn(answer.data ?? {});
      return answer;
    };
    return this.follow(send().then(note));
  }

  /** Answers nothing if another checkout has come before its turn. */
  change<T>(send: () => Promise<T>): Promise<T | undefined> {
    const isSameVisit = unchanged(() => this.visit);
    return this.follow(this.last.then(() => (isSameVisit() ? send() : undefined)));
  }

  private follow<T>(sent: Promise<T>): Promise<T> {
    const isSameVisit = unchanged(() => this.visit);
    const over = sent.finally(() => {
      // A newer purchase leaves open which came last.
      if (!isSameVisit()) this.isUnknown = true;
      // Whoever has asked takes the answer before anything else goes on.
      return clock.wait(0);
    });
    this.last = over;
    this.underWay.add(over);
    over.finally(() => this.underWay.delete(over));
    return sent;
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
