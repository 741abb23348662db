import { type Id, sameId } from "@globals";
import { type ApiEnvelope, isDone, type Refused } from "@network/envelope";
import { events } from "@platform/events";

/** `H` is what the service holds of the thing: an order's refunds, the user's shares of a stage. */
interface Try<H, T> {
  look: () => Promise<ApiEnvelope<H>>;
  /** What it held before, where that is known without a look. */
  before?: H;
  request: () => Promise<ApiEnvelope<T>>;
  /** What this request has changed; nothing, if it was not taken. */
  taken: (now: H, before: H) => T | undefined;
}

/** `notice`: must be told in place of the usual words. */
export type Fate<T> = ApiEnvelope<T> & { notice?: string };

const TAKEN_BEFORE = "您上次的提交已成功，本次未再提交";
const IN_DOUBT = "网络异常，暂时无法确认是否提交成功，请查看后再试";
const unsure: Refused & { notice: string } = { code: "IN_DOUBT", msg: IN_DOUBT, notice: IN_DOUBT };

/**
 * Sends what would cost the user twice if it were taken twice. After a lost answer the service is asked what has
 * changed. While it can't tell, nothing more is sent about the same thing, also when its page was left meanwhile.
 */
export class SentOnce<H, T> {
  /** Tells what has come of the last try. Only for those that nobody has heard of yet. */
  private readonly open = new Map<string, () => Promise<Fate<T | undefined>>>();

  constructor() {
    events.on("userChanged", ({ formerLeft }) => formerLeft && this.open.clear());
  }

  async send(about: Id, { look, before, request, taken }: Try<H, T>): Promise<Fate<T>> {
    const thing = String(about);
    const earlier = await this.settle(thing);
    if (earlier) return isDone(earlier) ? { ...earlier, notice: TAKEN_BEFORE } : earlier;

    const held = before === undefined ? await look() : { code: "0000", data: before };
    if (!isDone(held)) return held;
    const sent = request();
    this.open.set(thing, async () => {
      await sent;
      const now = await look();
      return isDone(now) ? { ...now, data: taken(now.data, held.data) } : unsure;
    });
    const answer = await sent;
    if ("errmsg" in answer) return (await this.settle(thing)) ?? answer;
    this.open.delete(thing);
    return answer;
  }

  /** Nothing, if no try is open, or if the last one was not taken. */
  private async settle(thing: string): Promise<Fate<T> | undefined> {
    const fate = await this.open.get(thing)?.();
    if (!fate || !isDone(fate)) return fate;
    this.open.delete(thing);
    return fate.data === undefined ? undefined : { ...fate, data: fate.data };
  }
}

/** The record that has come since. */
export const addedTo = <R>(
  before: readonly R[],
  now: readonly R[],
  idOf: (record: R) => Id | undefined,
): R | undefined => now.find((record) => !before.some((old) => sameId(idOf(old), idOf(record))));
