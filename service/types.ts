import type { User } from "./state";

/** The answer of every service call. */
export interface Envelope {
  code: string;
  msg: string;
  data?: unknown;
  success: boolean;
}

/** A picture or a page in place of an envelope. */
export interface Content {
  type: string;
  text: string;
}

export interface ServiceRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: Record<string, string | undefined>;
  /** The JSON body, or the fields of a form. */
  body: Record<string, unknown>;
}

export interface Call extends ServiceRequest {
  /** The values of the path's ":name" parts, decoded. */
  params: Record<string, string>;
  /** Who holds the request's token; a guest has none. */
  user: User | undefined;
}

export type Handler = (call: Call) => Envelope | Content | Promise<Envelope | Content>;
/** Handlers by "METHOD /path", with ":name" for a part that varies. One table a feature. */
export type Routes = Record<string, Handler>;

export interface Advert {
  imgUrl: string;
  jump: Record<string, unknown>;
  subCode?: string;
  id?: number;
  name?: string;
  title?: string;
  text?: string;
  /** Yuan, for goods. */
  ecPrice?: number;
}

/** Adverts by the code of their position. A feature's file exports its own as `adverts`. */
export type AdPositions = Record<string, { name: string; items?: Advert[]; subTemplates?: Advert[] }>;

/** What a file in `features` exports. The service finds each by itself. */
export interface Feature {
  routes?: Routes;
  adverts?: AdPositions;
}

export const ok = (data: unknown = {}, msg = "成功"): Envelope => ({
  code: "0000",
  msg,
  data,
  success: true,
});
export const refuse = (code: string, msg: string, data: unknown = null): Envelope => ({
  code,
  msg,
  data,
  success: false,
});
/** For what only a signed-in user may ask. The app renews its token, then leads to sign-in. */
export const signInFirst = (): Envelope => refuse("APBAE3003", "授权失败，请重新登录");
/** Wraps a handler that needs a signed-in user. */
export const signedIn =
  (handler: (call: Call & { user: User }) => Envelope): Handler =>
  (call) =>
    call.user ? handler({ ...call, user: call.user }) : signInFirst();
