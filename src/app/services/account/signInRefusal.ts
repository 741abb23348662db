const refusals: Readonly<Record<string, string>> = {
  CBCSS12003: "该子账号被禁用，暂时无法登陆",
  CBCSS12004: "账号已失效",
  CBCSS12005: "验证码已失效,请重新获取",
  CBCSS12006: "验证码错误,请重新输入",
};

/** What to tell a user whose sign-in was refused with this code, or got no answer. */
export const signInRefusal = (code: string | number): string => refusals[code] ?? "账号或密码错误";
