import { givenText, type Id, sameId } from "@globals";
import {
  type ApiEnvelope,
  type Done,
  type Fate,
  isDone,
  isInDoubt,
  isLost,
  isSuccess,
  type Refused,
  signInAnswer,
} from "@network/envelope";
import { events } from "@platform/events";
import { inTime } from "@platform/patience";

/** `H` is what the service holds of the thing: an order's refunds, the user's shares of a stage. */
interface Try<H, T> {
  look: () => Promise<ApiEnvelope<H>>;
  /** What it held before, where that is known without a look. */
  before?: H;
  request: () => Promise<ApiEnvelope<T>>;
  /** What this request has changed; nothing, if it was not taken. */
  taken: (now: H, before: H) => T | undefined;
}

/** A request that the service may have taken, with what it held before. */
interface Sent<H, T> extends Pick<Try<H, T>, "taken"> {
  before: ApiEnvelope<H>;
}

interface Ended<H, T> {
  fate: Fate<T>;
  /** Missing where the service can have taken nothing. */
  sent?: Sent<H, T>;
}

const TAKEN_BEFORE = "您上次的提交已成功，本次未再提交";
const IN_DOUBT = "网络异常，暂时无法确认是否提交成功，请查看后再试";
const done = <T>(data: T): Done<T> => ({ code: "0000", success: true, data });
const inDoubt = (notice: string): Refused & { notice: string } => ({ code: "IN_DOUBT", msg: notice, notice });
const unsure = inDoubt(IN_DOUBT);

/** For what is sent without a `SentOnce`: the user is told that nobody knows, and his page looks again. */
export const unsureIfLost = <T>(answer: ApiEnvelope<T>, notice = IN_DOUBT): Fate<T> =>
  isInDoubt(answer) ? inDoubt(notice) : answer;

/** A success that doesn't name what it has made leaves the same doubt as a lost answer. */
export async function lostWithoutId<T>(
  sent: Promise<ApiEnvelope<T>>,
  idOf = (data: T): unknown => data,
): Promise<ApiEnvelope<T>> {
  const answer = await sent;
  const isNamed = !isSuccess(answer) || givenText(idOf(answer.data));
  return isNamed ? answer : { code: -1, errmsg: "the answer names nothing" };
}

/** For services that answer whether it was done, in place of an id. */
export const yesOrNo = (data: unknown): string => String(data ?? "");

/** What there is before a first try, which goes out though nobody can say. */
const lookInTime = <T>(look: () => Promise<ApiEnvelope<T>>) => inTime(look()).catch(() => unsure);

/** What has come of a request whose answer was lost; nothing, if it was not taken. */
function findOut<H, T>(sent: Sent<H, T>, now: ApiEnvelope<H>): Ended<H, T> | undefined {
  if (!isDone(now)) return { fate: unsure, sent };
  // What is there may be older: the user looks himself, and only what comes from now on is his request's.
  if (!isDone(sent.before)) return { fate: unsure, sent: { ...sent, before: now } };
  const found = sent.taken(now.data, sent.before.data);
  return found === undefined ? undefined : { fate: done(found), sent };
}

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
    const earlier = (await former)?.sent;
    const held = earlier ? await look() : before === undefined ? await lookInTime(look) : done(before);
    const known = earlier && findOut(earlier, held);
    if (known)
      return isDone(known.fate) ? { ...known, fate: { ...known.fate, notice: TAKEN_BEFORE } } : known;

    const answer = await request();
    const sent = { taken, before: held };
    if (!isInDoubt(answer)) return { fate: answer, sent: isDone(answer) ? sent : earlier };
    return findOut(sent, await look()) ?? { fate: answer, sent };
  }
}

/** The record that has come since. */
export const addedTo = <R>(
  before: readonly R[],
  now: readonly R[],
  idOf: (record: R) => Id | undefined,
): R | undefined => now.find((record) => !before.some((old) => sameId(idOf(old), idOf(record))));
