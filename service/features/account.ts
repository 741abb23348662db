/*
 * Answers the requests for registration, login, SMS codes, captchas and new passwords. Users are
 * kept in the shared state, where addUser puts new ones; signIn, issueToken and the deletion of
 * tickets handle the session. Routes that need an SMS code ask wrongSmsCode first, which returns a
 * refusal or nothing, and change users only after that. The time of registration is kept apart,
 * for the gift to new users.
 */
import { MINUTE, now } from "../clock";
import { sendSmsCode, wrongSmsCode } from "../data/users/smsCodes";
import { drawCaptcha, isCaptcha } from "../drawing/captcha";
import { pictureOf } from "../pictures";
import { issueToken, remembered, signIn, state, type User, userOfTicket } from "../state";
import { type AdPositions, ok, type Routes, refuse, signedIn } from "../types";
import { webAddress } from "../webAddresses";

const giftPage = webAddress("/staticpage/gift.html");

export const adverts: AdPositions = {
  "MA-ZCY-01": {
    name: "登录注册页",
    items: [
      {
        imgUrl: pictureOf("scenes/strip-new-user.svg"),
        text: "新人专享礼包",
        jump: { pageId: "3002", sourceUrl: giftPage },
      },
    ],
  },
};

const GIFT_MS = 10 * MINUTE;
/** When who registered today did so, by user id. */
const registered = remembered(() => ({ at: new Map<string, number>() }));

/**
 * The comparison is strict, so a mobile sent as a number doesn't match one stored as text.
 */
const userOf = (mobile: unknown): User | undefined => state.users.find((user) => user.mobile === mobile);

export function addUser(mobile: string, password = ""): User {
  // The id follows from the number of users: with three of them the next is 10004. Removing users
  // from the list would make ids repeat.
  const user = {
    id: String(10_001 + state.users.length),
    mobile,
    password,
    nickname: `车主${mobile.slice(-4)}`,
  };
  state.users.push(user);
  registered.at.set(user.id, now());
  return user;
}

export const routes: Routes = {
  "POST /customer-sso-mapp/api/login": ({ body }) => {
    const user = userOf(body.username);
    // Users who came by quick login have an empty password, so the first test keeps them from
    // logging in by password until they set one. An unknown mobile gets the same answer as a wrong
    // password.
    return user?.password && user.password === body.password
      ? ok(signIn(user))
      : refuse("SSO0002", "手机号或密码不正确");
  },
  "POST /customer-sso-mapp/api/quick-login": ({ body }) => {
    const mobile = String(body.username);
    // The right side runs only if the code is accepted, so a wrong one creates no user. An unknown
    // mobile is registered on the spot.
    return wrongSmsCode(body.verify_code) ?? ok(signIn(userOf(mobile) ?? addUser(mobile)));
  },
  "POST /customer-sso-mapp/api/token": ({ body }) => {
    const user = userOfTicket(String(body.tgt));
    return user ? ok(issueToken(user)) : refuse("SSO0010", "登录已过期");
  },
  "POST /customer-sso-mapp/api/logout": ({ body }) => {
    // An unknown ticket is no error here: logging out twice succeeds both times.
    state.tickets.delete(String(body.tgt));
    return ok();
  },

  "GET /customer-sso-mapp/api/getMessageVerifyCode": ({ query }) => {
    const captcha = query.get("captcha");
    // The captcha goes along as a function, so nothing is compared until sendSmsCode calls it.
    return sendSmsCode(
      query.get("phone") ?? "",
      captcha ? () => isCaptcha(query.get("devid"), captcha) : undefined,
    );
  },
  "POST /customer-sso-mapp/api/checkVerifyCode": ({ body }) => wrongSmsCode(body.verifyCode) ?? ok(),
  "GET /customer-main-mapp/register-mapi/captchaImg": ({ query }) => drawCaptcha(query.get("devid") ?? ""),
  "GET /customer-main-mapp/register-mapi/captcha/verify": ({ query }) =>
    isCaptcha(query.get("devid"), query.get("captcha") ?? "") ? ok() : refuse("APCSM150002", "验证码错误"),

  "GET /customer-main-mapp/register-mapi/checkMobile/:mobile": ({ params }) =>
    userOf(params.mobile) ? refuse("APCSC12501", "该手机号码已注册") : ok(),
  "POST /customer-main-mapp/register-mapi/register": ({ body }) => {
    const mobile = String(body.mobile);
    if (userOf(mobile)) return refuse("APCSC12501", "该手机号码已注册");
    // The older form sends the SMS code itself, and no password.
    const wrong = "smsCode" in body && wrongSmsCode(body.smsCode);
    // False means that no code was sent, undefined that it was accepted; both go on.
    if (wrong) return wrong;
    addUser(mobile, String(body.password ?? ""));
    return ok();
  },
  "POST /customer-main-mapp/register-mapi/updatePasswordByVerifyCode": ({ body }) => {
    const user = userOf(body.mobile);
    if (!user) return refuse("APCSC12502", "该手机号码未注册");
    const wrong = wrongSmsCode(body.verificationCode);
    if (wrong) return wrong;
    // This comes after the code check, so only a request with an accepted code learns whether the
    // password is the old one.
    if (user.password === body.newPassword) return refuse("APCSC12506", "新密码不可与旧密码相同");
    user.password = String(body.newPassword);
    return ok();
  },

  "GET /customer-main-mapp/custcenter-mapi/isNewCustRegisterInMinutes": signedIn(({ user }) => {
    // Users without a recorded time count from 0 and so are not new. The limit itself is outside:
    // exactly ten minutes is too late.
    const isNew = now() - (registered.at.get(user.id) ?? 0) < GIFT_MS;
    return isNew ? ok(giftPage) : refuse("0001", "不是新用户");
  }),
};
