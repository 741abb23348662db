/*
 * Opens the app in a browser as if inside its native shell, and checks what crosses the border
 * between the two. A test describes the shell by its system, the modules it lacks or the state of
 * its key chain, and `phoneIn` returns one set of helpers for the page and the shell. Inside
 * `page.evaluate` and `page.waitForFunction`, `phone` and `phoneShell` are globals of the page,
 * where a payment or picture that the app has asked for waits until the test answers it. The tests
 * share one running app, while each opens its own phone.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";
import { inShell, shellOf } from "./shell.js";

const app = runningApp();

async function phoneIn(shell) {
  const phone = await app.phone(inShell(shell));
  // The shell's helpers are spread last, so they win over one of the phone's with the same name.
  return { ...phone, ...shellOf(phone.page) };
}

/**
 * Without this record, an iPhone must still report its token, while an Android phone is expected
 * to send an empty one.
 */
const NO_RECORD = ["DeviceInfoModule.getAllDeviceInfo"];
it.each([
  [{ os: "ios" }, "apns-1"],
  [{ os: "ios", lacks: NO_RECORD }, "apns-1"],
  [{ os: "android", lacks: NO_RECORD }, ""],
])("in %j, messages for the user reach the phone", async (shell, devicetoken) => {
  const { page, signIn } = await phoneIn(shell);
  const bound = [];
  // Listening has to begin before the sign-in, or the request that binds the device could pass
  // unheard.
  page.on("request", (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith("/bindAppDevice")) bound.push(Object.fromEntries(searchParams));
  });
  await signIn();
  const device = { customerId: "10001", deviceId: "shell-1", devicetoken };
  // The request may come some time after the sign-in, hence the poll. Further parameters and
  // further bindings do no harm.
  await expect.poll(() => bound).toContainEqual(expect.objectContaining(device));
});

it("signs in by WeChat on an iPhone, whose shell tells by its payment module that it is there", async () => {
  const { page, press, calls } = await phoneIn({ os: "ios" });
  await openScene(page, "UserLogin");
  await press("微信");
  await expect.poll(() => calls("MyWXLogin.login")).toHaveLength(1);
});

it.each(["DeviceInfoModule.getAppIsInstall", "MyWXLogin"])(
  "says that WeChat is missing without %s",
  async (lack) => {
    const { page, press, pressNamed } = await phoneIn({ lacks: [lack] });
    await press("发现");
    await pressNamed("问答");
    await page.getByText("没有安装微信").waitFor();
  },
);

it("tells a web page that it was paid, whatever word the payment app has for it", async () => {
  const { page } = await phoneIn();
  await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/staticpage/campaign.html` });
  const frame = page.frameLocator("iframe");
  await frame.getByText("支付报名费").click();
  await page.waitForFunction(() => phone.payment);
  // The payment app says "9000", and the web page must be told code "0" instead.
  await page.evaluate(() => phone.payment.paid("9000"));
  await frame.getByText(/payResult：.*"code":"0"/).waitFor();
});

it("takes a picture of a whole web page, which is longer than the screen", async () => {
  const { page, see } = await phoneIn();
  await openScene(page, "CarPkMain", { ids: [39401, 39001] });
  const button = page.frameLocator("iframe").getByText("生成长图");
  await button.waitFor();
  const seen = () => page.screenshot({ clip: { x: 0, y: 60, width: 390, height: 700 } });
  // Two shots in a row that are equal show that the page has come to rest. Otherwise the
  // comparison with `before` could fail for a movement that has nothing to do with the button.
  await expect.poll(async () => (await seen()).equals(await seen())).toBe(true);
  const before = await seen();
  await button.click();
  await page.waitForFunction(() => phone.picture);
  // Compared while the shell still holds the request: whatever lay over the page now would be in
  // the picture.
  expect((await seen()).equals(before), "nothing lies over it").toBe(true);
  const { y, height } = await page.evaluate(() => phone.picture.part);
  expect(height).toBeGreaterThan(844);
  // `elementsFromPoint` finds nothing outside the viewport, so that is stretched down to the end
  // of the part. The point asked about lies in the middle of the 390 px width and 2 px above that
  // end, and the web page must still reach it.
  await page.setViewportSize({ width: 390, height: Math.ceil(y + height) });
  const below = await page.evaluate(
    (end) => document.elementsFromPoint(195, end - 2).map(({ tagName }) => tagName),
    y + height,
  );
  expect(below).toContain("IFRAME");
  await page.evaluate(() => phone.picture.taken("file:///tmp/long.jpg"));
  await see("朋友圈");
});

it("pays though taps can't be counted", async () => {
  await app.bend();
  const { page, press, signIn, see } = await phoneIn({ device: { runtimeEnv: "prod" } });
  await signIn();
  await see("驰岳X5");
  await openScene(page, "MyRecharge");
  await press("立即支付");
  await see("微信支付");
  // Spoilt only once the cashier is open, so that the error strikes at the tap that pays.
  await page.evaluate(() => {
    phoneShell.modules.UmengAgnet.setMobClickAgent = () => {
      throw new Error("not counted");
    };
  });
  await press("确认支付");
  await page.waitForFunction(() => phone.payment);
});

it("hands the installer's address to the shell, though its host lets no page read it", async () => {
  const downloadUrl = "https://installer.example/new.apk";
  await app.bend({ path: "isUpgrade", data: { upgradeType: 1, markedWords: "新版本", downloadUrl } });
  const { page, calls } = await phoneIn();
  const asked = [];
  // Notes and refuses whatever the page itself asks of this address. That `asked` stays empty
  // shows that the shell alone was given it.
  await page.route(downloadUrl, (route) => {
    asked.push(route.request().url());
    return route.abort();
  });
  await page.getByText("立即更新").tap();
  await page.getByText("重试", { exact: true }).tap();
  // Exactly one call with one argument, though two buttons have been tapped.
  await expect.poll(() => calls("DeviceInfoModule.InstallApk")).toEqual([[downloadUrl]]);
  expect(asked).toEqual([]);
  await page.getByText("安装包下载完成后，请按提示安装").waitFor();
});

it("starts though the key chain never answers, and takes both launch pictures away", async () => {
  await app.bend();
  const { page, see, calls } = await phoneIn({ chain: "silent" });
  await see("新车特卖", "更多服务");
  await expect.poll(() => calls("SplashScreen.hide")).toHaveLength(1);
  expect(await page.locator("#splash").count()).toBe(0);
});

it("knows the user again once the phone is unlocked", async () => {
  await app.bend();
  const { page, see, tab, signIn, setKeyChain, lookAway } = await phoneIn();
  await signIn();
  await see("云车主");
  await setKeyChain("locked");
  await page.reload();
  await see("新车特卖");
  // Looks away once while the key chain is still locked: a failed attempt must not keep the app
  // from trying again after it has opened.
  await lookAway();
  await setKeyChain("open");
  await lookAway();
  await tab("我的");
  await see("云车主");
});

it("keeps a user signed out whose secrets the key chain doesn't remove", async () => {
  await app.bend();
  const { page, see, tab, press, answer, signIn, setKeyChain } = await phoneIn();
  await signIn();
  await see("云车主");
  // Set after the sign-in, so that there are secrets to be left behind. The reload then shows that
  // these leftovers sign nobody in.
  await setKeyChain("keeping");
  await openScene(page, "UserSetting");
  await press("退出登录");
  await answer("退出");
  await see("登录/注册");
  await page.reload();
  await see("新车特卖");
  await tab("我的");
  await see("登录/注册");
});

it("takes a link as soon as the page has loaded", async () => {
  const { page } = await phoneIn();
  // Waits for the load event and for no scene, so the link may arrive before the app is ready to
  // open it.
  await page.reload({ waitUntil: "load" });
  await page.evaluate(() => phoneShell.openLink("yjcf://url?actionName=AboutInfo"));
  await page.locator("[data-scene=AboutInfo]").waitFor();
});

it.each(["android", "ios"])("on %s, a message that is told twice opens once", async (os) => {
  const message = { pageId: "1803", goodsId: 7, msgId: 5 };
  const { page, emit } = await phoneIn({ os, launchMessage: message });
  const opened = page.locator("[data-scene=GoodsDetailsPage]");
  await opened.first().waitFor();
  const tap = (message) => emit("pushNotificationOpened", { extras: JSON.stringify(message) });
  // The launch has already opened message 5, so telling it again must add nothing. Message 6
  // differs in its id alone and opens the second scene. The pause gives a wrong third one time to
  // appear before the count.
  await tap(message);
  await tap({ ...message, msgId: 6 });
  await opened.nth(1).waitFor();
  await page.waitForTimeout(1000);
  expect(await opened.count()).toBe(2);
});

it("loads no new package while a payment is open", async () => {
  await app.bend();
  const { page, press, see, signIn, lookAway, calls } = await phoneIn({ bundleWaits: true });
  await signIn();
  await see("驰岳X5");
  await openScene(page, "MyRecharge");
  await press("立即支付");
  await press("确认支付");
  await page.waitForFunction(() => phone.payment);
  await lookAway();
  // Gives a reload time to be asked for, since an empty list right after the return would prove
  // little.
  await page.waitForTimeout(1000);
  expect(await calls("BundleUpdater.setBundleNeedRelaod")).toEqual([]);
});
