import { back, HelperUtils, openScene, settings } from "@globals";
import type { LoginResult } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { router } from "@platform/router/Router";
import { signOnHost } from "../web/isSignOnAnswer";
import type { OutsideIdentity } from "./AccountApi";
import { decode, readFields } from "./readFields";

const PAGE = "YJWebPage";
const HAND_OVER_MS = 500;

/** The sign-on of the partner KAPO, which runs in a web page and ends on an address of our own. */
export const KapoSignOn = {
  /** Hears that address, once. Whoever leaves the page is not heard of. */
  kapoLogin(onResult: (address: string) => void): void {
    const host = signOnHost();
    if (!host) {
      HelperUtils.alert("暂不支持卡坡登录");
      return;
    }
    let running = true;
    openScene(PAGE, {
      sourceUrl: pageAddress(host),
      barTitle: "卡坡登录...",
      isKapoLoginNotShowQQ: false,
      yjcfFun(address) {
        if (!running) return;
        running = false;
        if (router.shown?.key === PAGE) back();
        clock.after(HAND_OVER_MS, () => onResult(address));
      },
    });
  },

  /** What the address holds: a sign-in, or the identity that a phone number must be bound to. */
  read(address: string): { result?: LoginResult; identity?: OutsideIdentity } {
    const fields = [address, decode(address)].map(readFields).find(({ token, openId }) => token || openId);
    if (!fields) return {};
    const { token, tgt, sessionKey, access_token = "", openId = "" } = fields;
    if (!token) return { identity: { access_token, openId, authType: "6" } };
    return {
      result: {
        token,
        tgt,
        session_key: sessionKey,
        tgt_exp_secs: seconds(fields.tgtExpSecs),
        token_exp_secs: seconds(fields.tokenExpSecs),
      },
    };
  },
};

const seconds = (text = ""): number => Number.parseInt(text, 10) || 0;

function pageAddress(host: string): string {
  const query = new URLSearchParams({
    force_login: "1",
    client_id: settings.kapo.clientId,
    redirect_uri: `${host}/kp/callback/m?service=${settings.mobileSite}`,
    response_type: "code",
    display: "mobile",
    scope: "user_basic_show",
  });
  return `${settings.kapo.address}/oauthopen/authorize?${query}`;
}
