import { CallbackHttpClient } from "./CallbackHttpClient";
import { HttpUrlConfig } from "./HttpUrlConfig";

type Answer = (answer: unknown) => void;

/** The older sign-in and registration requests. */
export const LegacyAccountApi = {
  postLoginData(
    username: string,
    password: string,
    device_id: string,
    seq_num: string,
    channel: string,
    onSuccess?: Answer,
    onFailure?: Answer,
  ): void {
    const url = `${HttpUrlConfig.HTTP_URL_INDEX}/customer-mobile-sso-app/api/login`;
    const fields = { username, password, device_id, seq_num, channel };
    CallbackHttpClient.postForm(url, fields, onSuccess, onFailure);
  },

  postRegistData(
    mobile: string,
    cityId: number | string,
    smsCode: string,
    captcha: string,
    channelId: string,
    onSuccess?: Answer,
    onFailure?: Answer,
  ): void {
    const url = `${HttpUrlConfig.HTTP_URL_INDEX}/customer-main-mapp/register-mapi/register`;
    const fields = { mobile, cityId, smsCode, captcha, channelId };
    CallbackHttpClient.post(url, fields, onSuccess, onFailure);
  },
};
