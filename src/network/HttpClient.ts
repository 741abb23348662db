import { LogInfo, UserLocation } from "@globals";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { unchanged } from "@platform/unchanged";
import { isChange, upToDate } from "./changes";
import { commonHeaders } from "./commonHeaders";
import {
  type ApiEnvelope,
  type Done,
  isSuccess,
  type Refused,
  signInAnswer,
  TOKEN_REFUSED,
  VERSION_REFUSED,
} from "./envelope";
import { type PlainRequest, plainRequest, setRequestLog } from "./plainRequest";
import { SessionStore } from "./SessionStore";
import { SsoTokenService } from "./SsoTokenService";
import { maskSecrets } from "./secrets";

export type { ApiEnvelope } from "./envelope";

/** Every service call of the app. `get`, `post` and `put` always resolve: test the answer with `isDone`. */
export const HttpClient = {
  /** With `checkLogin` false this is `request`. The time limit is the same for all, whatever callers give. */
  get<T>(url: string, params?: object, _timeout?: unknown, checkLogin?: boolean): Promise<ApiEnvelope<T>> {
    if (checkLogin === false) return HttpClient.request<T>(url, "get", params);
    return signedRequest<T>({ url, method: "get", body: params, isReading: !isChange(url) });
  },

  /** For a GET that changes what `changes.ts` doesn't know: any other may be asked again when its answer was lost. */
  getOnce: <T>(url: string, params?: object): Promise<ApiEnvelope<T>> =>
    signedRequest<T>({ url, method: "get", body: params }),

  /** A function is asked for the body once all that the request waits for has been answered. */
  post<T>(url: string, body?: unknown, isFormData?: boolean): Promise<ApiEnvelope<T>> {
    LogInfo("url==>", maskSecrets(url));
    return signedRequest<T>({ url, method: "post", body, isFormData });
  },

  /** A POST that may come twice, since it only reads or reckons. */
  ask: <T>(url: string, body?: object): Promise<ApiEnvelope<T>> =>
    signedRequest<T>({ url, method: "post", body, isReading: true }),

  put: <T>(url: string, body?: unknown, isFormData?: boolean): Promise<ApiEnvelope<T>> =>
    signedRequest<T>({ url, method: "put", body, isFormData }),

  /** Without a token or the phone's details. Rejects with the answer unless it is a success. */
  async request<T>(
    url: string,
    method: PlainRequest["method"],
    body?: unknown,
    headers?: object,
    isFormData?: boolean,
  ): Promise<Done<T>> {
    const isReading = method === "get" && !isChange(url);
    const answer = await plainRequest<T>({ url, method, body, headers, isFormData, isReading });
    if (isSuccess(answer)) return answer;
    throw answer;
  },

  /** Every later request is told to the hook. */
  setRequestLoger: setRequestLog,
};

/** What a former user asked for is never sent in the name of the next one. */
function signedRequest<T>({ body, ...request }: PlainRequest): Promise<ApiEnvelope<T>> {
  const isSameUser = unchanged(SessionStore.session);
  return upToDate(request.url, async () => {
    if (!isSameUser()) return signInAnswer();
    return sendSigned<T>({ ...request, body: typeof body === "function" ? body() : body }, isSameUser);
  });
}

/** A refused token is renewed and the request sent once more; a second refusal may lead to sign-in. */
async function sendSigned<T>(request: PlainRequest, isSameUser: () => boolean): Promise<ApiEnvelope<T>> {
  const { url } = request;
  const check = await SsoTokenService.checkURL(url);
  if (check.showLoginView) return askForSignIn();
  LogInfo("global.Location====", UserLocation.longitude, UserLocation.latitude);
  const send = (token: string) => plainRequest<T>({ ...request, headers: { ...commonHeaders, token } });

  let { token } = check;
  let answer = await send(token);
  let isRenewed = false;
  while (answer.code === TOKEN_REFUSED && isSameUser()) {
    const next = await SsoTokenService.getToken(url, token);
    if (!isSameUser()) break;
    if (isRenewed && !next.wasHeld) {
      return next.showLoginView ? askForSignIn() : { ...answer, showLoginView: false };
    }
    isRenewed ||= !next.wasHeld;
    token = next.token;
    answer = await send(token);
  }
  if (answer.code === VERSION_REFUSED) announceUpdate(answer.msg ?? "");
  return answer;
}

function askForSignIn(): Refused {
  SessionStore.lapse();
  events.emit("USER_LOGIN_NOTIFY", {});
  return signInAnswer();
}

function announceUpdate(msg: string): void {
  clock.frame(() => {
    LogInfo("USER_NEED_UPDATE====", msg);
    events.emit("USER_NEED_UPDATE", { msg });
  });
}
