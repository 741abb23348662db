import alipay from "@tabler/icons/outline/brand-alipay.svg";
import wechat from "@tabler/icons/outline/brand-wechat.svg";
import phone from "@tabler/icons/outline/device-mobile.svg";
import passwordShown from "@tabler/icons/outline/eye.svg";
import passwordHidden from "@tabler/icons/outline/eye-off.svg";
import about from "@tabler/icons/outline/info-circle.svg";
import kapo from "@tabler/icons/outline/letter-k.svg";
import password from "@tabler/icons/outline/lock.svg";
import smsCode from "@tabler/icons/outline/message-dots.svg";
import captcha from "@tabler/icons/outline/shield-check.svg";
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
