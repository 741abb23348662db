/*
 * Uses the developer menu to inspect a logged request and to change settings and environment.
 * Changes are checked after a reload, so they must have been stored, and the test ends by
 * switching back to dev.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { DEMO_USER } from "./hand.js";
import { askModule } from "./phone.js";

const app = runningApp();

const OTHER_SERVER = "http://10.0.0.2:8080";

it("a developer reads a request without its secrets, and switches to production and back", async () => {
  const { page, faults, shown, press, see, answer, back, signIn } = await app.phone({
    permissions: ["clipboard-read", "clipboard-write"],
  });
  const openMenu = () => shown().getByLabel("davo", { exact: true }).locator("visible=true").last().tap();
  const shareHost = () => shown().getByLabel("SHARE_DOMAIN");
  // Reloads after confirming and reads the mode from the menu again, so a choice that was not kept
  // fails here.
  const switchTo = async (mode) => {
    await press("运行环境");
    await press(mode);
    await answer("确定");
    await page.reload();
    await openMenu();
    await press("运行环境");
    await see(`当前环境：${mode}`);
    await back();
  };

  // Listens before signing in and knows the response by the number in its request; its address
  // later finds the row in the log.
  const signedIn = page.waitForResponse((response) => response.request().postData()?.includes("13800138000"));
  await signIn();
  const address = (await signedIn).url();
  await see("云车主");
  const token = await askModule(page, "/src/app/globals/session.ts", "User.token");
  await press("首页");
  await openMenu();

  await press("网络请求log");
  await shown().locator(".row").filter({ hasText: address }).first().getByText("详情>").tap();
  await press("复制");
  await answer("确定");
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  // The number may stay readable in the copied text, while the password and the session's token
  // must not appear.
  expect(copied).toMatch(/; head:.*; body:.*13800138000.*; responseData:.*\*\*\*/);
  for (const secret of [DEMO_USER.password, token]) expect(copied).not.toContain(secret);
  await back();
  await back();

  await press("开发调试设置");
  await shareHost().fill(OTHER_SERVER);
  await press("提交修改");
  await answer("确定");
  await page.reload();
  await openMenu();
  expect(await askModule(page, "/src/app/globals/RunEnvironment.ts", "Cnf.SHARE_DOMAIN")).toBe(OTHER_SERVER);

  await switchTo("prod");
  await press("开发调试设置");
  // In production the host entered above gives way to the build's own, and the field may fill
  // late.
  await expect.poll(() => shareHost().inputValue()).toBe(app.pages);
  // A scene that serves testing must be refused there when asked for from outside.
  expect(await askModule(page, "/src/app/globals/navigation.ts", 'openFromOutside("TestRouter")')).toBe(
    false,
  );
  await back();
  await press("实物详情");
  await see("加入购物车");
  await back();

  await switchTo("dev");
  expect(faults).toEqual([]);
});
