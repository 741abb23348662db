/*
 * Gathers the account pages' pictures under one name. Those imported with ?raw are SVG markup as
 * text, to be put inline; logo and loginFail lack that suffix and come as the bundler's usual
 * import, so the two kinds can't be drawn the same way.
 */
import alipay from "@tabler/icons/outline/brand-alipay.svg?raw";
import wechat from "@tabler/icons/outline/brand-wechat.svg?raw";
import phone from "@tabler/icons/outline/device-mobile.svg?raw";
import passwordShown from "@tabler/icons/outline/eye.svg?raw";
import passwordHidden from "@tabler/icons/outline/eye-off.svg?raw";
import about from "@tabler/icons/outline/info-circle.svg?raw";
import kapo from "@tabler/icons/outline/letter-k.svg?raw";
import password from "@tabler/icons/outline/lock.svg?raw";
import smsCode from "@tabler/icons/outline/message-dots.svg?raw";
import captcha from "@tabler/icons/outline/shield-check.svg?raw";
import logo from "./logo.svg";
import loginFail from "./sign-in-failed.svg";

export const accountPictures = {
  phone,
  captcha,
  smsCode,
  password,
  passwordShown,
  passwordHidden,
  wechat,
  alipay,
  kapo,
  about,
  logo,
  loginFail,
} as const;
