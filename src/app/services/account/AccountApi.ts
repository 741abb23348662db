import { currentCityName, HelperUtils } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import type { LoginResult } from "@network/SessionStore";
import { newCarChannel } from "../statistics/PageFlowTracker";

/** What an SMS code is asked for. */
export type SmsCodeKind = "verification" | "register" | "getpassword";

/** Who somebody is at another service, as the sign-on service names it. */
export interface OutsideIdentity {
  access_token: string;
  openId: string;
  /** "1" WeChat, "4" Alipay, "6" KAPO. */
  authType: string;
}

const IOS_CHANNEL = "DODU_DIZ";
const deviceId = () => HelperUtils.getDeviceInfo().devid;

/** The sign-on service takes forms, and expects two fixed values in each. */
const signOn = (url: string, fields: object) =>
  HttpClient.post<LoginResult | undefined>(
    url,
    { device_id: "1111", seq_num: "4835932225312966944880", ...fields },
    true,
  );

/** The requests of the account screens. */
export const AccountApi = {
  /** A success: the number has no account yet. */
  checkPhone: (mobile: string) => HttpClient.get(addressOf(ApiEndpoints.REGISTER_CHECK_PHONE, mobile)),

  sendSmsCode: (phone: string, type: SmsCodeKind, captcha: string) =>
    HttpClient.getOnce(ApiEndpoints.MESSAGE_VERIFY_CODE, { phone, type, captcha, devid: deviceId() }),
  checkSmsCode: (key: string, verifyCode: string) =>
    HttpClient.post(ApiEndpoints.VERIFY_REGIST_PHONE_CODE, { key, verifyCode }, true),
  checkCaptcha: (captcha: string) =>
    HttpClient.getOnce(ApiEndpoints.VERIFY_PIC_CODE, { devid: deviceId(), captcha }),

  register(mobile: string, password: string) {
    const fields = { mobile, password, cityId: 86, cityName: currentCityName, channelId: IOS_CHANNEL };
    return HttpClient.post(ApiEndpoints.USER_REGISTER, fields);
  },
  updatePassword: (mobile: string, newPassword: string, verificationCode: string) =>
    HttpClient.post(ApiEndpoints.UPDATE_PASSWORD, { mobile, newPassword, verificationCode }),

  /** By SMS code. Who has no account gets one. */
  quickLogin(username: string, verify_code: string) {
    const fields = { username, verify_code, channel: newCarChannel, cityName: currentCityName };
    return signOn(ApiEndpoints.QUICK_LOGIN, fields);
  },
  login(username: string, password: string) {
    const fields = { username, password, channel: newCarChannel, cityName: currentCityName };
    return signOn(ApiEndpoints.USER_LOGIN, { ...fields, device_id: deviceId() });
  },
  /** The first sign-in of an account that was just made. */
  firstLogin: (username: string, password: string) =>
    signOn(ApiEndpoints.USER_LOGIN, { username, password, channel: newCarChannel }),

  /** The sign-in of the user that an outside identity is bound to; no data when there is none. */
  findBoundUser(identity: OutsideIdentity) {
    const fields = { ...identity, channel: IOS_CHANNEL, cityName: currentCityName };
    return signOn(ApiEndpoints.VERIFY_BIND_PHONE, fields);
  },
  bindPhone(identity: OutsideIdentity, username: string, verify_code: string) {
    const fields = { ...identity, username, verify_code, channel: IOS_CHANNEL, cityName: currentCityName };
    return signOn(ApiEndpoints.BIND_PHONE, { ...fields, servcie: "yjcf://" });
  },
};
