// Reads answers for a load. What is refused, or has another shape, is thrown as the load's failure:
//   HttpClient.get<Car[]>(address).then(dataOf).then(listOf)
import { givenText, HelperUtils, isRecord } from "@globals";
import { LoadFailure } from "@platform/Load";
import {
  type ApiEnvelope,
  type Failed,
  isDone,
  isLost,
  messageOf,
  type Refused,
  TOKEN_REFUSED,
} from "./envelope";

/** The service said no, or nothing. */
export class Refusal extends LoadFailure {
  constructor(readonly answer: Refused | Failed) {
    const restMs = isLost(answer) ? answer.restMs : undefined;
    super(givenText(messageOf(answer)), { needsUser: answer.code === TOKEN_REFUSED, restMs });
  }
}

/** The service has answered, and its no is about what was asked: neither the network nor the sign-in failed. */
export const isRefusedByService = (answer: Refused | Failed): boolean =>
  !isLost(answer) && !HelperUtils.ignoreErrorCode(answer.code);

/** The service refuses because there is no such thing, or no longer. Only its words tell that from a busy moment. */
export const isGone = (answer: ApiEnvelope): boolean =>
  !isDone(answer) && /不存在|下架|停售|售罄|(商品|活动)已(失效|结束)/.test(givenText(answer.msg) ?? "");

/** A list as it is sent. */
export type SentList<T> = readonly (T | null | undefined)[] | null | undefined;

const otherShape = () => new LoadFailure("数据异常，请稍后重试");

/** The data of a success. */
export function dataOf<T>(answer: ApiEnvelope<T>): T {
  if (isDone(answer)) return answer.data;
  throw new Refusal(answer);
}

/** A record that must be there. Where it may be missing: `recordOf(data ?? {})`. */
export function recordOf<T extends object>(record: T | null | undefined): T {
  if (isRecord(record)) return record;
  throw otherShape();
}

/** The records of a list; a missing list is an empty one. */
export const listOf = <T extends object>(list: SentList<T>): T[] =>
  entriesOf(list).filter((entry): entry is T => isRecord(entry));

/** The texts of a list, numbers among them. */
export const textsOf = (list: SentList<string | number>): string[] =>
  entriesOf(list).flatMap((entry) => givenText(entry) ?? []);

function entriesOf<T>(list: readonly T[] | null | undefined): readonly T[] {
  if (Array.isArray(list)) return list;
  if (list === undefined || list === null) return [];
  throw otherShape();
}

/** For a record that goes back to its service: null again where it was sent. */
export const asSent = <T extends object>(record: T): T =>
  Object.assign({}, record, ...Object.entries(record).map(([name, value]) => ({ [name]: value ?? null })));
