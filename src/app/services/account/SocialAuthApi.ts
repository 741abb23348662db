import { LogInfo, settings } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { JSON_HEADERS } from "@network/requestBody";
import { maskSecrets } from "@network/secrets";
import { send } from "@platform/transport";

interface WeChatIdentity {
  accessToken: string;
  openID: string;
  unionid: string;
}

/** What the social sign-ins ask of services that know no user of the app yet. */
export const SocialAuthApi = {
  /**
   * Exchanges WeChat's code for an identity. The app's secret isn't here, where anybody could read it:
   * the relay that this goes to puts it in.
   */
  async success(code: string | undefined): Promise<WeChatIdentity> {
    const { appId, exchange } = settings.wechat;
    const query = { appid: appId, secret: "", code: String(code ?? null), grant_type: "authorization_code" };
    const url = addressOf(`${exchange}/sns/oauth2/access_token`, query);
    const answer = await send({ url, method: "GET", headers: {} });
    if (!answer.ok || !answer.text) throw answer;
    LogInfo("获取微信token===", maskSecrets(answer.text));
    const { access_token, openid, unionid } = JSON.parse(answer.text);
    if (!access_token) throw answer;
    return { accessToken: access_token, openID: openid, unionid };
  },

  /** The signed text that the Alipay app asks for. */
  async getAlipayInfo(): Promise<string> {
    const url = ApiEndpoints.GET_ALIPAY_LOGIN_INFO;
    return (await send({ url, method: "POST", headers: JSON_HEADERS })).text;
  },
};
