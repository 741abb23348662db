export const DEMO_USER = { mobile: "13800138000", password: "yunju2026" };
/** Whom a new car is registered to. */
export const OWNER = { name: "林晓", mobile: "13900139000", idCard: "44010619920308002X" };

/** Pulls a list down from its start. */
export async function pullDown(page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type, y) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await touch("touchStart", 300);
  for (let y = 320; y < 620; y += 20) await touch("touchMove", y);
  await touch("touchEnd");
}

/** The hand and the eye of a user on the shown screen. */
export function handOf(page) {
  const shown = () => page.locator("[data-scene]:not([inert])").last();
  const inView = (found) => found.locator("visible=true");
  const fill = (placeholder, text) => inView(shown().getByPlaceholder(placeholder)).last().fill(text);
  /** Types as an input method does: the last word stands unfinished, as on many phones until a blank. */
  async function compose(field, word, before = "") {
    await field.fill(before);
    await field.focus();
    const keyboard = await page.context().newCDPSession(page);
    for (let length = 1; length <= word.length; length++)
      await keyboard.send("Input.imeSetComposition", {
        text: word.slice(0, length),
        selectionStart: length,
        selectionEnd: length,
      });
  }
  const press = (text) =>
    inView(shown().getByText(text, { exact: true }))
      .last()
      .tap();
  const inSheet = (text) => page.getByRole("dialog").getByText(text, { exact: true }).last().tap();
  const tab = (name) => shown().getByRole("tab", { name }).tap();
  const closed = (key) => page.locator(`[data-scene=${key}]`).waitFor({ state: "detached" });
  const back = () => shown().getByLabel("返回").tap();

  /** On the sign-in screen. */
  async function signInWhenAsked({ mobile, password } = DEMO_USER) {
    await press("账号登录");
    await fill("请输入手机号码", mobile);
    await fill("请输入密码", password);
    await press("登 录");
    await closed("UserLogin");
  }

  return {
    shown,
    press,
    fill,
    compose,
    inSheet,
    tab,
    closed,
    back,
    signInWhenAsked,
    /** Taps a picture or an icon by its name. */
    pressNamed: (label) =>
      inView(shown().getByLabel(label, { exact: true }))
        .first()
        .tap(),
    see: (...texts) => Promise.all(texts.map((text) => inView(shown().getByText(text)).first().waitFor())),
    answer: (button) => page.getByRole("alertdialog").getByText(button, { exact: true }).tap(),
    /** By the back arrows and the "取消" of searches, down to the main screen. */
    async goHome() {
      const scenes = () => page.locator("[data-scene]").count();
      for (let open = await scenes(); open > 1; open = await scenes()) {
        await inView(
          shown()
            .getByLabel("返回")
            .or(shown().getByText("取消", { exact: true })),
        )
          .first()
          .tap();
        await page
          .locator("[data-scene]")
          .nth(open - 1)
          .waitFor({ state: "detached" });
      }
    },
    /** From the home page. The mall's first channel stays for a moment after the tap on another. */
    async openMall(channel) {
      await press("新车特卖");
      const first = await shown().getByText("剩余：").first().elementHandle();
      await tab(channel);
      await first.waitForElementState("hidden");
    },
    /** In the cashier. The answer comes to lie under the finger, where a quick tap would count as a double one. */
    async pay(outcome = "成功") {
      await press("确认支付");
      await page.getByRole("alertdialog").getByText(outcome, { exact: true }).click();
    },
    /** From the main screen; it ends in the user centre. */
    async signIn(user) {
      await tab("我的");
      await press("登录/注册");
      await signInWhenAsked(user);
    },
    /** In the order form of a new car. */
    async enterOwner() {
      await fill("请输入上牌人姓名", OWNER.name);
      await fill("请输入手机号码", OWNER.mobile);
      await press("请输入身份证号码");
      for (const key of [...OWNER.idCard, "确定"]) await inSheet(key);
    },
  };
}
