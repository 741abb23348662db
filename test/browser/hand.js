/** The hand and the eye of a user on the shown screen. */
export function handOf(page) {
  const shown = () => page.locator("[data-scene]:not([inert])").last();
  const fill = (placeholder, text) =>
    shown().getByPlaceholder(placeholder).locator("visible=true").last().fill(text);
  const press = (text) => shown().getByText(text, { exact: true }).locator("visible=true").last().tap();
  return {
    shown,
    press,
    fill,
    see: (...texts) =>
      Promise.all(texts.map((text) => shown().getByText(text).locator("visible=true").first().waitFor())),
    answer: (button) => page.getByRole("alertdialog").getByText(button, { exact: true }).tap(),
    back: () => shown().getByLabel("返回").tap(),
    /** In the cashier. The answer comes to lie under the finger, where a quick tap would count as a double one. */
    async pay(outcome = "成功") {
      await press("确认支付");
      await page.getByRole("alertdialog").getByText(outcome, { exact: true }).click();
    },
    /** From the user centre. */
    async signIn(mobile, password) {
      await press("登录/注册");
      await press("账号登录");
      await fill("请输入手机号码", mobile);
      await fill("请输入密码", password);
      await press("登 录");
    },
  };
}
