import { LogInfo } from "@globals";
import { ExpiringStore } from "@platform/storage/expiringStore";
import type { AnswerHalf, RequestHalf, RequestLogHook } from "./requestLog";
import { maskSecrets } from "./secrets";

export interface RequestLogRecord {
  /** Empty: the answer came for a request that was never told of. */
  request: RequestHalf | Record<string, never>;
  /** Missing: the request has not ended. */
  response?: AnswerHalf;
}

const KEY = "requestCache";
const store = new ExpiringStore("request-log", { size: 10_000, expires: null });

/** Requests without an answer yet, by address and start time: several may share both. */
const open = new Map<string, { id: string; request: RequestHalf }[]>();
let count = 0;

/** The developers' record of every request, kept until they clear it. It prints and stores no secrets. */
export const RequestLogStore = {
  handleRequestLog(...[enabled, isRequest, half]: Parameters<RequestLogHook>): void {
    if (!enabled) return;
    if (isRequest) {
      const request = maskRequest(half);
      LogInfo("发起请求=======", request);
      keepRequest(request, localTime(half.time));
    } else {
      const answer = maskAnswer(half);
      LogInfo("收到数据====== ", answer);
      keepAnswer(answer, localTime(half.time));
    }
  },

  /** Oldest first. */
  getAllRequestData: (): Promise<RequestLogRecord[]> => store.loadAll<RequestLogRecord>(KEY).catch(() => []),

  async clearAllRequestInfo(): Promise<string> {
    await store.removeAll(KEY).catch(() => {});
    return "";
  },

  /** Older form: times stay milliseconds, and the store makes the JSON texts. */
  saveRequestInfo(
    enabled: boolean,
    url: string,
    method: string,
    body: unknown,
    isFormData: boolean | string,
    time: number,
    header: unknown,
  ): void {
    if (!enabled) return;
    const half = { url, method, body: jsonText(body), isFormData, time, header: jsonText(header) };
    keepRequest(maskRequest(half), time);
  },
  saveResponseInfo(enabled: boolean, url: string, statusMsg: string, data: unknown, time: number): void {
    if (!enabled) return;
    keepAnswer(maskAnswer({ url, statusMsg, responseData: jsonText(data), time }), time);
  },
};

const nameOf = ({ time, url }: RequestHalf | AnswerHalf): string => `${time} ${url}`;

function keepRequest(half: RequestHalf, time: number | string): void {
  count += 1;
  const asked = { id: `${half.time}-${count}`, request: { ...half, time } };
  open.set(nameOf(half), [...(open.get(nameOf(half)) ?? []), asked]);
  save(asked.id, { request: asked.request });
}

function keepAnswer(half: AnswerHalf, time: number | string): void {
  const [asked, ...others] = open.get(nameOf(half)) ?? [];
  if (others.length > 0) open.set(nameOf(half), others);
  else open.delete(nameOf(half));
  save(asked?.id ?? String(half.time), { request: asked?.request ?? {}, response: { ...half, time } });
}

function save(id: string, data: RequestLogRecord): void {
  store.save({ key: KEY, id, data }).catch((error) => console.warn("request log", error));
}

const maskRequest = (half: RequestHalf): RequestHalf => ({
  ...half,
  url: maskSecrets(half.url),
  header: maskSecrets(half.header),
  body: half.body && maskSecrets(half.body),
});
const maskAnswer = (half: AnswerHalf): AnswerHalf => ({
  ...half,
  url: maskSecrets(half.url),
  responseData: half.responseData && maskSecrets(half.responseData),
});

const jsonText = (value: unknown): string => (value === undefined ? "" : JSON.stringify(value));
const localTime = (time: number | string): string =>
  typeof time === "number" ? new Date(time).toLocaleString("zh-CN", { hour12: false }) : time;
