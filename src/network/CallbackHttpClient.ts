/*
 * Sends GET and POST requests and reports the result through callbacks. The public methods only
 * prepare address, headers and body; `run` settles the sign-in, has `call` send the request, and
 * picks the callback. `call` adds the fixed headers and logs the start and end. A refused token
 * may be renewed for later requests, while the current one still fails. The log hook is the one
 * state shared by all requests.
 */
import { LogInfo } from "@globals";
import { os } from "@platform/device";
import { events } from "@platform/events";
import { errorText } from "@platform/faults";
import { addressOf, type Query } from "./address";
import { encodeRows } from "./encoding";
import { type ApiEnvelope, isLost, isSuccess, signInAnswer, TOKEN_REFUSED } from "./envelope";
import { exchange } from "./exchange";
import { HttpUrlConfig } from "./HttpUrlConfig";
import { FORM_HEADERS, JSON_HEADERS } from "./requestBody";
import { followRequest, type RequestLogHook } from "./requestLog";
import { SessionStore } from "./SessionStore";
import { SsoTokenService } from "./SsoTokenService";
import { maskSecrets } from "./secrets";

/**
 * Gets the answer's `data` alone, without code or message.
 */
type OnSuccess<T> = (data: T) => void;
/** Hears the refusal's `data`, the client's own failure record, or the error of the network. */
type OnFailure = (reason: unknown) => void;

interface Content {
  method: "GET" | "POST";
  headers?: Record<string, string>;
  body?: string;
}

/** The older services know this client by a fixed record. */
const HEADERS = {
  sign: "",
  devid: "1111",
  tsno: "12345678",
  channel: "",
  os,
  osVer: "9.3",
  brand: "iphone6",
  model: "",
  ver: "1.1.5",
  vernm: "beta",
  width: "",
  height: "",
  dpi: "",
  iccid: "12345678",
  network: "wifi",
  longitude: "",
  latitude: "",
};

/**
 * Read when a request starts, so a request under way keeps the hook it began with.
 */
let logRequest: RequestLogHook | undefined;

/** The older client: it answers through callbacks, one of them once, and never sends a request again. */
export const CallbackHttpClient = {
  get<T>(url: string, onSuccess?: OnSuccess<T>, onFailure?: OnFailure): void {
    run(url, { method: "GET" }, onSuccess, onFailure);
  },

  getWithParams<T>(url: string, params: Query, onSuccess?: OnSuccess<T>, onFailure?: OnFailure): void {
    const address = addressOf(url, params);
    // Only the logged text is masked; the request uses the full address.
    LogInfo("resUrl ==> ", maskSecrets(address));
    CallbackHttpClient.get(address, onSuccess, onFailure);
  },

  post<T>(url: string, body: object, onSuccess?: OnSuccess<T>, onFailure?: OnFailure): void {
    const content: Content = { method: "POST", headers: JSON_HEADERS, body: JSON.stringify(body) };
    run(url, content, onSuccess, onFailure);
  },

  postForm<T>(url: string, fields: object, onSuccess?: OnSuccess<T>, onFailure?: OnFailure): void {
    // `encodeRows` escapes the values, so a password "p&q" travels as "p%26q" and stays one field.
    run(url, { method: "POST", headers: FORM_HEADERS, body: encodeRows(fields) }, onSuccess, onFailure);
  },

  setRequestLoger(hook: RequestLogHook | undefined): void {
    logRequest = hook;
  },

  isReadLocalFile: (): boolean => HttpUrlConfig.HTTP_REQUEST_LOCAL_FILE,
};

async function run<T>(
  url: string,
  content: Content,
  onSuccess?: OnSuccess<T>,
  onFailure?: OnFailure,
): Promise<void> {
  // Comes first, as it yields the token to send. Where it calls for sign-in, no request goes out.
  const { showLoginView, token } = await SsoTokenService.checkURL(url);
  if (showLoginView) return askForSignIn(onFailure);
  // Local files are never fetched here; the failure callback gets a text with the address.
  if (url.startsWith("file://")) return onFailure?.(`[FILE NOT EXIST!]${url}`);

  let answer: ApiEnvelope<T>;
  // Only the request stands inside the `try`. An error thrown by `onSuccess` must not lead to
  // `onFailure` as well, or one request would call both.
  try {
    answer = await call<T>(url, content, token);
  } catch (error) {
    return onFailure?.(error);
  }
  if (isSuccess(answer)) return onSuccess?.(answer.data);
  // The renewal is tried for this one code alone, and is told which token was refused. If it
  // works, control falls through to the failure below, and the caller may ask again with the new
  // token.
  if (answer.code === TOKEN_REFUSED && (await SsoTokenService.getToken(url, token)).showLoginView) {
    return askForSignIn(onFailure);
  }
  // A lost answer, such as an HTTP 404, has no data of the service, so its whole record is handed
  // on.
  onFailure?.(isLost(answer) ? answer : answer.data);
}

function askForSignIn(onFailure?: OnFailure): void {
  // The session lapses before the events, so that listeners already find the user signed out.
  SessionStore.lapse();
  events.emit("USER_LOGIN_NOTIFY", {});
  events.emit("HAS_LOGOUT_NOTIFY", {});
  onFailure?.(signInAnswer());
}

async function call<T>(url: string, content: Content, token: string): Promise<ApiEnvelope<T>> {
  // Later entries win: the content's own headers, such as the form's content type, override the
  // fixed ones.
  const headers = { ...HEADERS, token, ...content.headers };
  const log = followRequest(logRequest, content.method.toLowerCase());
  log.sent(url, headers, content.body);
  try {
    // `headers` stands after the content, or the content's own few headers would replace the
    // merged set.
    const answer = await exchange<T>({ url, ...content, headers });
    // A refusal still counts as an answered request. It is logged whole, with its code, while a
    // success logs its data only.
    log.ended(url, isLost(answer) ? "请求失败" : "请求成功", isSuccess(answer) ? answer.data : answer);
    return answer;
  } catch (error) {
    log.ended(url, "请求出错", errorText(error));
    // Thrown on so that `run` can tell the caller; here the error is only logged.
    throw error;
  }
}
