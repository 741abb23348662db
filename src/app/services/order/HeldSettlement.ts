import { type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import type { CartData } from "@store/slices/buycar";
import { ShoppingType } from "./ShoppingType";
import { codesIn, goodsIn } from "./settlement";

/** What a settlement is made of, each part as a text to compare. A missing one is unknown. */
type Part = "goods" | "coupons" | "address";
type Holding = { readonly [part in Part]?: string | undefined };

export const couponsText = (codes: readonly string[]): string => [...codes].sort().join();

/** What an answer tells of the settlement. */
function toldBy(data: unknown): Holding {
  if (!isRecord(data)) return {};
  const settlement: CartData = data;
  const codes = codesIn(settlement);
  const goods = goodsIn(settlement);
  return {
    ...(goods !== undefined && { goods }),
    ...(codes && { coupons: couponsText(codes) }),
  };
}

/**
 * The settlement that the service holds for one shopping type. An order names neither goods nor coupons: it is
 * made from this. So all changes go through here, one after the other, and what has come of them is known.
 */
export class HeldSettlement {
  holding: Holding = {};
  /** Changes that were refused, failed or lost since the last purchase or checkout began. */
  failures = 0;
  /** Rises with each purchase that begins, and each checkout that opens: they wait for nothing older. */
  visit = 0;
  private readonly underWay = new Set<Promise<unknown>>();
  private last: Promise<unknown> | undefined;
  private readonly newest: { [part in Part]?: { visit: number } | undefined } = {};
  /** Answers that came after their purchase had been given up. */
  private strays = 0;

  get isIdle(): boolean {
    return this.underWay.size === 0;
  }

  /** Whether a choice of this checkout is on its way. */
  isChanging(part: Part): boolean {
    return this.newest[part]?.visit === this.visit;
  }

  async idle(): Promise<void> {
    while (!this.isIdle) await Promise.all(this.underWay);
  }

  enter(): number {
    this.last = undefined;
    this.visit += 1;
    return this.visit;
  }

  /** A purchase takes the place of the last one of its type. */
  async begin<T>(send: () => Promise<ApiEnvelope<T>>): Promise<ApiEnvelope<T>> {
    const visit = this.enter();
    const { strays } = this;
    this.holding = {};
    const answer = await send();
    if (visit !== this.visit) this.stray("goods");
    else if (strays === this.strays && isDone(answer)) this.holding = { coupons: "", ...toldBy(answer.data) };
    return answer;
  }

  /** Answers nothing once a newer choice of the same part has been made. */
  change<T>(
    part: Part,
    value: string,
    send: () => Promise<ApiEnvelope<T>>,
  ): Promise<ApiEnvelope<T> | undefined> {
    const choice = { visit: this.visit };
    this.newest[part] = choice;
    const answer = this.inTurn(part, value, send, this.last);
    // Whoever has asked takes the answer before anything else goes on.
    const over = Promise.allSettled([answer]).then(() => clock.wait(0));
    this.last = over;
    this.underWay.add(over);
    over.then(() => {
      this.underWay.delete(over);
      if (choice === this.newest[part]) this.newest[part] = undefined;
    });
    return answer.then((answered) => (choice === this.newest[part] ? answered : undefined));
  }

  private async inTurn<T>(
    part: Part,
    value: string,
    send: () => Promise<ApiEnvelope<T>>,
    before: Promise<unknown> | undefined,
  ): Promise<ApiEnvelope<T> | undefined> {
    const { visit } = this;
    await before;
    if (visit !== this.visit) return undefined;

    const { strays } = this;
    const former = this.holding[part];
    this.holding = { ...this.holding, [part]: undefined };
    const answer = await send();
    if (!isDone(answer) && visit === this.visit) this.failures += 1;
    if (visit !== this.visit || strays !== this.strays) this.stray(part);
    else if (isDone(answer)) this.holding = { ...this.holding, [part]: value, ...toldBy(answer.data) };
    else if (!("errmsg" in answer)) this.holding = { ...this.holding, [part]: former };
    return answer;
  }

  /** Nobody knows whether the service did this before or after what it was asked since. */
  private stray(part: Part): void {
    this.strays += 1;
    this.holding = { ...this.holding, [part]: undefined };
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

/** Nobody knows what an order leaves of its settlement, and whose coupons it has spent. */
export function forgetHoldings(): void {
  for (const one of held.values()) one.holding = {};
}

/** Begins a purchase past the cart. */
export const beginSettlement = <T extends CartData | null>(
  body: { shoppingType: Id } & Readonly<Record<string, unknown>>,
  address = ApiEndpoints.CARLIVE_BUY_GOODS,
) => heldSettlement(body.shoppingType).begin(() => HttpClient.post<T>(address, body));
