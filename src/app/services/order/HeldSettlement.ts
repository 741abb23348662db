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
type Holding = { [part in Part]?: string | undefined };

interface Change {
  part: Part;
  visit: number;
  over: Promise<unknown>;
}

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
  /** Rises with each purchase that begins, and each checkout that opens: they wait for nothing older. */
  visit = 0;
  private underWay: readonly Change[] = [];
  private failures = 0;
  /** A lost change may still be made, whenever the service gets it. From then on nothing is known for long. */
  private hasLost = false;

  private get ofThisVisit(): readonly Change[] {
    return this.underWay.filter(({ visit }) => visit === this.visit);
  }

  enter(): number {
    this.visit += 1;
    return this.visit;
  }

  /** Whether a choice of this checkout is on its way. */
  isChanging(part: Part): boolean {
    return this.ofThisVisit.some((change) => change.part === part);
  }

  get isIdle(): boolean {
    return this.underWay.length === 0;
  }

  /** Waits for all that is on its way. False: a choice of this checkout has failed. */
  async settled(): Promise<boolean> {
    const { failures } = this;
    while (!this.isIdle) await Promise.all(this.underWay.map(({ over }) => over));
    if (this.hasLost) this.holding = {};
    return failures === this.failures;
  }

  /** A purchase takes the place of the last one of its type. */
  begin<T>(send: () => Promise<ApiEnvelope<T>>): Promise<ApiEnvelope<T>> {
    this.enter();
    this.holding = {};
    const answer = this.send("coupons", "", send);
    this.follow("goods", answer);
    return answer;
  }

  /** Answers nothing once the same has been chosen anew, or if another checkout has come before its turn. */
  async change<T>(
    part: Part,
    value: string,
    send: () => Promise<ApiEnvelope<T>>,
  ): Promise<ApiEnvelope<T> | undefined> {
    const { visit } = this;
    const former = Promise.resolve(this.ofThisVisit.at(-1)?.over);
    const isWanted = () => visit === this.visit;
    const sent = former.then(() => (isWanted() ? this.send(part, value, send) : undefined));
    const change = this.follow(part, sent);
    const answer = await sent;
    if (answer && !isDone(answer) && isWanted()) this.failures += 1;
    const newest = this.underWay.findLast((other) => other.part === part && other.visit === visit);
    return newest === change ? answer : undefined;
  }

  private follow(part: Part, sent: Promise<unknown>): Change {
    // Whoever has asked takes the answer before anything else goes on.
    const over = Promise.allSettled([sent]).then(() => clock.wait(0));
    const change = { part, visit: this.visit, over };
    this.underWay = [...this.underWay, change];
    over.then(() => {
      this.underWay = this.underWay.filter((other) => other !== change);
    });
    return change;
  }

  private async send<T>(
    part: Part,
    value: string,
    send: () => Promise<ApiEnvelope<T>>,
  ): Promise<ApiEnvelope<T>> {
    const former = this.holding;
    const meanwhile = { ...former, [part]: undefined };
    this.holding = meanwhile;
    const answer = await send();
    this.hasLost ||= "errmsg" in answer;
    // Nobody knows which of two changes that were under way together the service has made last.
    if (this.holding !== meanwhile) this.holding = {};
    else if (isDone(answer)) this.holding = { ...meanwhile, [part]: value, ...toldBy(answer.data) };
    else if (!("errmsg" in answer)) this.holding = { ...meanwhile, [part]: former[part] };
    return answer;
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
