import { HelperUtils } from "@globals";

export const has4to6 = (text: string) => text.length >= 4 && text.length <= 6;

// Each answers what to tell the user; nothing when the entry may be sent.

export function wrongPhone(mobile: string): string | undefined {
  if (mobile === "") return "请输入手机号码";
  return HelperUtils.isPhoneValidate(mobile) ? undefined : "请输入正确的手机号码";
}

export function wrongSmsCode(code: string): string | undefined {
  if (code === "") return "请输入验证码";
  return has4to6(code) ? undefined : "验证码错误,请重新输入";
}

export const wrongCaptcha = (captcha: string): string | undefined =>
  has4to6(captcha) ? undefined : "请输入右侧图形验证码";

export const isPassword = (text: string): boolean => /^\w{6,16}$/.test(text);
export const PASSWORD_RULE = "密码只能是6-16位大小写字母或数字";
