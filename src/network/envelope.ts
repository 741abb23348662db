import { HelperUtils } from "@globals";

/** The service did what it was asked. Some services are tested on `success` instead of `code`. */
export interface Done<T> {
  code: string;
  msg?: string;
  data: T;
  success?: true;
}

export interface Refused {
  code: string;
  msg?: string;
  data?: unknown;
  success?: false;
  /** Set when the token was refused twice. */
  showLoginView?: boolean;
}

/** Stands in for an answer that never came: the HTTP status, or -1, and what went wrong. */
export interface Failed {
  code: number;
  errmsg: string;
  /** The phone was offline: it has sent nothing. */
  isUnsent?: true;
  /** The service has said that it wants to be left alone for so long. */
  restMs?: number | undefined;
  msg?: undefined;
  data?: undefined;
  success?: undefined;
}

/** The answer of every service call. `T` is what the caller expects as `data` of a success. */
export type ApiEnvelope<T = unknown> = Done<T> | Refused | Failed;

export const TOKEN_REFUSED = "APBAE3003";
export const VERSION_REFUSED = "APBAE3004";

/** The clients' own answer when the user has to sign in again. */
export const signInAnswer = (): Refused => ({ code: TOKEN_REFUSED, msg: "授权失败，请重新登录", data: {} });

/** `success` outvotes the code, which counts where the flag is missing. */
export const isDone = <T>(answer: ApiEnvelope<T>): answer is Done<T> =>
  answer.success ?? answer.code === "0000";

/** For services that refuse by their code, even beside `success: true`. */
export const isSuccess = <T>(answer: ApiEnvelope<T>): answer is Done<T> =>
  isDone(answer) && answer.code === "0000";

/** No answer came. */
export const isLost = (answer: ApiEnvelope): answer is Failed => "errmsg" in answer;

/** No answer came, and it is no fault of the client's: whatever that has done wrong, it would do wrong again. */
export const isOutage = (answer: ApiEnvelope): answer is Failed =>
  isLost(answer) && !answer.isUnsent && !(answer.code >= 400 && answer.code < 500);

/** No answer came, and nobody knows what the service has done. */
export const isInDoubt = (answer: ApiEnvelope): boolean => isLost(answer) && !answer.isUnsent;

/** `notice`: must be told in place of the usual words. */
export type Fate<T> = ApiEnvelope<T> & { notice?: string };

/** What to tell the user of a refusal or failure; nothing when the client has already reacted to it. */
export const messageOf = (
  answer: Pick<ApiEnvelope, "code" | "msg">,
  fallback = "网络异常",
): string | undefined => (HelperUtils.ignoreErrorCode(answer.code) ? undefined : answer.msg || fallback);

/** For screens that have words of their own: `alertRefusal(wordless(answer), "提交失败")`. */
export const wordless = ({ code, notice }: Fate<unknown>) => ({ code, msg: notice });
