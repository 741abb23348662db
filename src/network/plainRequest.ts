/*
 * Sends one request and turns its failures into envelopes. `plainRequest` decides whether a lost
 * reading gets a second try, while `sendOnce` puts address, headers and body together and tells
 * both halves to the hook that `setRequestLog` holds.
 */
import { LogInfo } from "@globals";
import { countAnswer, maySendAgain, pauseAfter } from "@platform/askingAgain";
import { clock } from "@platform/clock";
import { isConnected } from "@platform/device";
import { errorText } from "@platform/faults";
import { PATIENCE_MS } from "@platform/patience";
import { headerTexts, momentHeaders } from "./commonHeaders";
import { encodeQuery } from "./encoding";
import { type ApiEnvelope, isLost, isOutage, isSuccess } from "./envelope";
import { exchange } from "./exchange";
import { requestBody } from "./requestBody";
import { followRequest, type RequestLogHook } from "./requestLog";

export interface PlainRequest {
  url: string;
  method: "get" | "post" | "put";
  /** The fields of a GET's query, else what is posted. */
  body?: unknown;
  headers?: object;
  /** Post a record as a form instead of JSON. */
  isFormData?: boolean;
  /** It changes nothing, so it may be asked twice. */
  isReading?: boolean;
}

let logRequest: RequestLogHook | undefined;
export function setRequestLog(hook: RequestLogHook | undefined): void {
  logRequest = hook;
}

/** Sends one request as it is, and resolves in every outcome. A reading that was lost at once may be asked again. */
export async function plainRequest<T>(request: PlainRequest): Promise<ApiEnvelope<T>> {
  const askedAt = clock.now();
  const answer = await sendOnce<T>(request);
  if (!isLost(answer)) countAnswer();
  // A 404 or an offline failure is no outage, so it goes back at once, and so does one that took
  // longer than the user's patience.
  if (!request.isReading || !isOutage(answer) || clock.now() - askedAt > PATIENCE_MS) return answer;
  // The longer wait wins: a service that asks for 3000 ms gets them even if the usual pause is
  // 500.
  const pause = Math.max(answer.restMs ?? 0, pauseAfter(0));
  if (pause > PATIENCE_MS || !maySendAgain()) return answer;
  await clock.wait(pause);
  // The second outcome is final, even if it is lost too.
  return sendOnce<T>(request);
}

async function sendOnce<T>({
  url,
  method,
  body,
  headers,
  isFormData,
  isReading,
}: PlainRequest): Promise<ApiEnvelope<T>> {
  // Only the names of the fields: the values may be private.
  if (body instanceof FormData) LogInfo("isFormData====", [...body.keys()]);
  const log = followRequest(logRequest, method, isFormData);
  let address = url;
  let trouble = "代码异常";
  // Noted before the attempt, as the connection may be back by the time it fails. It stops
  // nothing; it only marks a failure.
  const isUnsent = !isConnected();
  try {
    const query = method === "get" ? encodeQuery(body) : "";
    const content = requestBody(method === "get" ? undefined : body, isFormData);
    if (query) address += `?${query}`;
    // Later entries win: the body's headers replace the caller's of the same name, and those of
    // the moment replace both.
    const sent = headerTexts({ ...headers, ...content.headers, ...momentHeaders() });
    log.sent(address, sent, content.text);

    const answering = exchange<T>({
      url: address,
      method: VERBS[method],
      headers: sent,
      body: content.body,
      isReading,
    });
    // From here on a failure is put down to the network; what threw earlier came from building the
    // request.
    trouble = "网络异常";
    const answer = await answering;
    log.ended(address, statusOf(answer), answer);
    return answer;
  } catch (error) {
    const failure = { code: -1, errmsg: errorText(error), ...(isUnsent && { isUnsent }) };
    log.ended(address, trouble, failure);
    return failure;
  }
}

const VERBS = { get: "GET", post: "POST", put: "PUT" } as const;

/**
 * Goes by the code, so "200" beside `success: true` is logged as refused.
 */
function statusOf(answer: ApiEnvelope): string {
  if (isSuccess(answer)) return "请求成功";
  return isLost(answer) ? "请求异常" : "请求失败";
}
