import { LogInfo, setUser, UserLocation } from "@globals";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { commonHeaders, headerTexts, momentHeaders } from "./commonHeaders";
import { encodeQuery } from "./encoding";
import {
  type ApiEnvelope,
  type Done,
  isSuccess,
  type Refused,
  TOKEN_REFUSED,
  VERSION_REFUSED,
} from "./envelope";
import { errorText, exchange } from "./exchange";
import { requestBody } from "./requestBody";
import { followRequest, type RequestLogHook } from "./requestLog";
import { SessionStore } from "./SessionStore";
import { SsoTokenService } from "./SsoTokenService";
import { maskSecrets } from "./secrets";

export type { ApiEnvelope } from "./envelope";

interface Call {
  url: string;
  method: "get" | "post" | "put";
  /** The fields of a GET's query, else what is posted. */
  body?: unknown;
  headers?: object;
  /** Post a record as a form instead of JSON. */
  isFormData?: boolean;
}

let logRequest: RequestLogHook | undefined;

/** Every service call of the app. `get`, `post` and `put` always resolve: test the answer with `isSuccess`. */
export const HttpClient = {
  /** With `checkLogin` false this is `request`. Requests have no time limit, whatever callers give. */
  get<T>(url: string, params?: object, _timeout?: unknown, checkLogin?: boolean): Promise<ApiEnvelope<T>> {
    if (checkLogin === false) return HttpClient.request<T>(url, "get", params);
    return signedCall<T>({ url, method: "get", body: params });
  },

  post<T>(url: string, body?: unknown, isFormData?: boolean): Promise<ApiEnvelope<T>> {
    LogInfo("url==>", maskSecrets(url));
    return signedCall<T>({ url, method: "post", body, isFormData });
  },

  put: <T>(url: string, body?: unknown, isFormData?: boolean): Promise<ApiEnvelope<T>> =>
    signedCall<T>({ url, method: "put", body, isFormData }),

  /** Without a token or the phone's details. Rejects with the answer unless it is a success. */
  async request<T>(
    url: string,
    method: Call["method"],
    body?: unknown,
    headers?: object,
    isFormData?: boolean,
  ): Promise<Done<T>> {
    const answer = await call<T>({ url, method, body, headers, isFormData });
    if (isSuccess(answer)) return answer;
    throw answer;
  },

  setRequestLoger(hook: RequestLogHook | undefined): void {
    logRequest = hook;
  },
};

/**
 * A refused token is renewed and the request sent once more; a second refusal may lead to sign-in. But
 * what a former user asked for is never sent in the name of the next one.
 */
async function signedCall<T>(request: Call): Promise<ApiEnvelope<T>> {
  const { url } = request;
  const session = SessionStore.session();
  const check = await SsoTokenService.checkURL(url);
  if (check.showLoginView) return askForSignIn();
  LogInfo("global.Location====", UserLocation.longitude, UserLocation.latitude);
  const send = (token: string) => call<T>({ ...request, headers: { ...commonHeaders, token } });

  let answer = await send(check.token);
  const refused = () => answer.code === TOKEN_REFUSED && session === SessionStore.session();
  if (refused()) answer = await send((await SsoTokenService.getToken(url)).token);
  if (refused()) {
    const { showLoginView } = await SsoTokenService.getToken(url);
    return showLoginView ? askForSignIn() : { ...answer, showLoginView };
  }
  if (answer.code === VERSION_REFUSED) announceUpdate(answer.msg ?? "");
  return answer;
}

function askForSignIn(): Refused {
  setUser({ token: "" });
  events.emit("USER_LOGIN_NOTIFY", {});
  return { code: TOKEN_REFUSED, msg: "授权失败，请重新登录", data: {} };
}

function announceUpdate(msg: string): void {
  clock.frame(() => {
    LogInfo("USER_NEED_UPDATE====", msg);
    events.emit("USER_NEED_UPDATE", { msg });
  });
}

/** Sends one request as it is, and resolves in every outcome. */
async function call<T>({ url, method, body, headers, isFormData }: Call): Promise<ApiEnvelope<T>> {
  if (body instanceof FormData) LogInfo("isFormData====", [...body.keys()]);
  const log = followRequest(logRequest, method, isFormData);
  let address = url;
  let trouble = "代码异常";
  try {
    const content = method === "get" ? requestBody(undefined) : requestBody(body, isFormData);
    const query = method === "get" ? encodeQuery(body) : "";
    if (query) address += `?${query}`;
    const sent = headerTexts({ ...headers, ...content.headers, ...momentHeaders() });
    log.sent(address, sent, content.text);

    const answering = exchange<T>({ url: address, method: VERBS[method], headers: sent, body: content.body });
    trouble = "网络异常";
    const answer = await answering;
    log.ended(address, statusOf(answer), answer);
    return answer;
  } catch (error) {
    const failure = { code: -1, errmsg: errorText(error) };
    log.ended(address, trouble, failure);
    return failure;
  }
}

const VERBS = { get: "GET", post: "POST", put: "PUT" } as const;

function statusOf(answer: ApiEnvelope): string {
  if (isSuccess(answer)) return "请求成功";
  return "errmsg" in answer ? "请求异常" : "请求失败";
}
