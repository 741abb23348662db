import { type Id, sameId } from "@globals";
import {
  type ApiEnvelope,
  type Done,
  type Fate,
  isDone,
  isInDoubt,
  isLost,
  type Refused,
  signInAnswer,
} from "@network/envelope";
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

interface Ended<H, T> {
  fate: Fate<T>;
  /** What its request has changed by now; missing where it was not sent. */
  taken?: (now: H) => T | undefined;
}

const TAKEN_BEFORE = "您上次的提交已成功，本次未再提交";
const IN_DOUBT = "网络异常，暂时无法确认是否提交成功，请查看后再试";
const done = <T>(data: T): Done<T> => ({ code: "0000", success: true, data });
const unsure: Refused & { notice: string } = { code: "IN_DOUBT", msg: IN_DOUBT, notice: IN_DOUBT };

/** For what is sent without a `SentOnce`: the user is told that nobody knows, and his page looks again. */
export const unsureIfLost = <T>(answer: ApiEnvelope<T>): Fate<T> => (isInDoubt(answer) ? unsure : answer);

/**
 * Sends what would cost the user twice if it were taken twice, and forms that are taken only once. After a lost
 * answer the service is asked what has changed, and once more before the next try: it may act late. Until that
 * is known nothing more is sent about the same thing, also when its page was left meanwhile.
 */
export class SentOnce<H, T> {
  /** This user's last try about each thing, while it is under way or was not answered. */
  private open = new Map<string, Promise<Ended<H, T>>>();

  constructor() {
    events.on("userChanged", ({ formerLeft }) => {
      if (formerLeft) this.open = new Map();
    });
  }

  async send(about: Id, plan: Try<H, T>): Promise<Fate<T>> {
    const thing = String(about);
    const { open } = this;
    // A look may take its time: the next user must not order what the former one has chosen.
    const forHim =
      <A>(ask: () => Promise<ApiEnvelope<A>>) =>
      async () =>
        this.open === open ? ask() : signInAnswer();
    const own = { ...plan, look: forHim(plan.look), request: forHim(plan.request) };
    const trying = this.follow(open.get(thing), own);
    open.set(thing, trying);
    const { fate } = await trying;
    const isAnswered = fate !== unsure && !isLost(fate);
    if (isAnswered && open.get(thing) === trying) open.delete(thing);
    return this.open === open ? fate : signInAnswer();
  }

  private async follow(
    former: Promise<Ended<H, T>> | undefined,
    { look, before, request, taken }: Try<H, T>,
  ): Promise<Ended<H, T>> {
    const earlier = (await former)?.taken;
    const held = before === undefined || earlier ? await look() : done(before);
    if (!isDone(held)) return earlier ? { fate: unsure, taken: earlier } : { fate: held };
    const takenBefore = earlier?.(held.data);
    if (takenBefore !== undefined) return { fate: { ...done(takenBefore), notice: TAKEN_BEFORE } };

    const answer = await request();
    const takenNow = (now: H) => taken(now, held.data);
    if (!isInDoubt(answer)) return { fate: answer, taken: takenNow };
    const now = await look();
    if (!isDone(now)) return { fate: unsure, taken: takenNow };
    const found = takenNow(now.data);
    return { fate: found === undefined ? answer : done(found), taken: takenNow };
  }
}

/** The record that has come since. */
export const addedTo = <R>(
  before: readonly R[],
  now: readonly R[],
  idOf: (record: R) => Id | undefined,
): R | undefined => now.find((record) => !before.some((old) => sameId(idOf(old), idOf(record))));
