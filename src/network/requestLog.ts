import { clock } from "@platform/clock";

/** What was sent. Both halves of a request carry its address and start time. */
export interface RequestHalf {
  /** With the query. */
  url: string;
  method: string;
  /** JSON text of the body as it was sent. */
  body?: string;
  isFormData: boolean | string;
  /** Milliseconds since the epoch. */
  time: number | string;
  /** JSON text of all headers. */
  header: string;
}

export interface AnswerHalf {
  url: string;
  statusMsg: string;
  /** JSON text. */
  responseData?: string;
  time: number | string;
}

export type RequestLogHook = (
  ...told:
    | [enabled: boolean, isRequest: true, half: RequestHalf]
    | [enabled: boolean, isRequest: false, half: AnswerHalf]
) => void;

/** Tells a hook, if there is one, of one request that starts now. */
export function followRequest(hook: RequestLogHook | undefined, method: string, isFormData?: boolean) {
  const time = clock.now();
  let told = false;
  const sent = (url: string, headers: object, body?: string): void => {
    told = true;
    hook?.(true, true, {
      url,
      method,
      body,
      isFormData: isFormData ?? "",
      time,
      header: JSON.stringify(headers),
    });
  };
  return {
    sent,
    ended(url: string, statusMsg: string, answer: unknown): void {
      // A request that could not even be put together has both halves too.
      if (!told) sent(url, {});
      hook?.(true, false, { url, statusMsg, responseData: JSON.stringify(answer), time });
    },
  };
}
