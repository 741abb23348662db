import { Cnf, User } from "@globals";
import { pauseAfter } from "@platform/askingAgain";
import { clock } from "@platform/clock";
import { errorText } from "@platform/faults";
import { encodeRows } from "./encoding";
import { type ApiEnvelope, isOutage, isSuccess } from "./envelope";
import { exchange } from "./exchange";
import { follow } from "./otherPages";
import { SessionStore, type TokenInfo } from "./SessionStore";

export interface TokenCheckResult {
  /** The user has to sign in again. Said once for each time it came to that. */
  showLoginView: boolean;
  /** Empty: there is none. */
  token: string;
  url: string;
  /** The token was renewed for another request, after the refused one had been sent. */
  wasHeld?: true;
}

const SIGN_ON_ADDRESS = `${Cnf.API_DOMAIN}/customer-sso-mapp/api/token`;
const MOST_TRIES = 3;

let mustSignIn = false;
let renewal: { session: number; token: Promise<string> } | undefined;

/** Knows the token to send, and renews a refused one with the ticket of the sign-in. */
export const SsoTokenService = {
  /** Before a request is sent. */
  checkURL: async (url: string): Promise<TokenCheckResult> => report(url, await SessionStore.getToken()),

  /** After a request's token was refused. Each renewal may void the token before it, so none is needless. */
  async getToken(url: string, refused?: string): Promise<TokenCheckResult> {
    await follow();
    const token = await SessionStore.getToken();
    const renewable =
      (await SsoTokenService.isLocalExistTGT()) && !(await SsoTokenService.isLocalTGTExpire());
    const held = User.token;
    if (held && refused !== undefined && held !== refused && !renewal) {
      return { showLoginView: false, token: held, url, wasHeld: true };
    }
    if (renewable) return report(url, await SsoTokenService.requestServerToken());
    mustSignIn = true;
    return report(url, token);
  },

  isLocalExistTGT: async (): Promise<boolean> => Boolean(await SessionStore.getTGT()),

  async isLocalTGTExpire(): Promise<boolean> {
    const expiry = Number((await SessionStore.getTGTExpireTime()) || Number.NaN);
    return !(expiry > Math.floor(clock.now() / 1000));
  },

  /** One renewal at a time: whoever asks while it runs gets its token. Empty: it ended without one. */
  requestServerToken(): Promise<string> {
    const session = SessionStore.session();
    if (renewal?.session !== session) {
      const token = requestToken(session).finally(() => {
        if (renewal?.session === session) renewal = undefined;
      });
      renewal = { session, token };
    }
    return renewal.token;
  },
};

/** The tries of one renewal. What comes after a sign-in or sign-out belongs to a former user. */
async function requestToken(session: number): Promise<string> {
  const ticket = await SessionStore.getTGT();
  for (let tries = 1; ticket && tries <= MOST_TRIES; tries += 1) {
    const answer = await tryTicket(ticket);
    await follow();
    // A service that is down for a moment refuses nobody.
    if (isOutage(answer) && tries < MOST_TRIES) await clock.wait(pauseAfter(tries));
    if (session !== SessionStore.session()) return "";
    if (isSuccess(answer) && answer.data?.token) {
      SessionStore.refreshTokenInfo(answer.data);
      return answer.data.token;
    }
  }
  mustSignIn = true;
  return "";
}

function report(url: string, token: string | null): TokenCheckResult {
  const showLoginView = mustSignIn;
  mustSignIn = false;
  return { showLoginView, token: token ?? "", url };
}

async function tryTicket(ticket: string): Promise<ApiEnvelope<TokenInfo | undefined>> {
  try {
    return await exchange<TokenInfo>({
      url: SIGN_ON_ADDRESS,
      method: "POST",
      headers: { "Content-Type": "application/x-www-form-urlencoded" },
      body: encodeRows({ device_id: "1111", seq_num: "4835932225312966944880", tgt: ticket }),
    });
  } catch (error) {
    return { code: -1, errmsg: errorText(error) };
  }
}
