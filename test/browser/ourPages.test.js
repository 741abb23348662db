import { expect, it, vi } from "vitest";
import { runningApp } from "./app.js";
import { handOf } from "./hand.js";
import { askModule, openScene, ROUTER } from "./phone.js";

const app = runningApp();
const foreign = () => app.pages.replace("127.0.0.1", "localhost");

/** Small pages on the host of our own ones, by their names. */
async function serve(page, pages) {
  for (const [name, html] of Object.entries(pages)) {
    const body = `<!doctype html><meta charset="utf-8"><script src="/page-bridge.js"></script>${html}`;
    const answer = { contentType: "text/html; charset=utf-8", body };
    await page.route(`${app.pages}/${name}.html*`, (route) => route.fulfill(answer));
  }
}

async function openOurs(page, name, pages) {
  await serve(page, pages);
  await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/${name}.html`, barTitle: "活动" });
  return page.frameLocator("iframe");
}

const pressBackKey = ({ page }) => page.evaluate(() => history.back());
const pressArrow = ({ back }) => back();

/** Opens a scene above the page for a moment. */
const lookElsewhere = (close) => async (phone) => {
  await openScene(phone.page, "UserLogin");
  await phone.see("账号登录");
  await phone.page.waitForTimeout(500);
  await close(phone);
  await phone.closed("UserLogin");
};

async function signInAgainElsewhere({ page, openTab }) {
  // Whoever signs in is known to be the same by this.
  const whoIsIn = () => askModule(page, "/src/network/SessionStore.ts", "SessionStore.getCustInfo()");
  await expect.poll(whoIsIn).toBeTruthy();
  const other = await openTab();
  await other.tab("我的");
  await other.see("云车主");
  await askModule(other.page, "/src/network/SessionStore.ts", "SessionStore.lapse()");
  await openScene(other.page, "UserLogin");
  await handOf(other.page).signInWhenAsked();
  await page.waitForTimeout(1500);
}

const FIELD = '<input aria-label="姓名">';
const twoPages = { first: '<a href="/second.html">下一步</a>', second: FIELD };
const next = (frame) => frame.getByText("下一步").tap();
/** Through the page's own history, and out of it. */
async function goBackThrough(phone, frame) {
  await pressBackKey(phone);
  await frame.getByText("下一步").waitFor();
  await pressBackKey(phone);
  await phone.closed("CommonWebView");
}

it.each([
  [
    "a second page, under a scene that the back key closes",
    twoPages,
    next,
    lookElsewhere(pressBackKey),
    goBackThrough,
  ],
  [
    "a second page, under a scene that its arrow closes",
    twoPages,
    next,
    lookElsewhere(pressArrow),
    goBackThrough,
  ],
  [
    "a frame of our own in our page",
    { first: '<iframe src="/form.html"></iframe>', form: FIELD },
    (frame) => frame.frameLocator("iframe"),
    lookElsewhere(pressArrow),
  ],
  [
    "a frame that our page has written itself",
    { first: `<iframe></iframe><script>frames[0].document.body.innerHTML = '${FIELD}'</script>` },
    (frame) => frame.frameLocator("iframe"),
    lookElsewhere(pressArrow),
  ],
  ["a page, while he signs in again in another tab", { first: FIELD }, () => {}, signInAgainElsewhere],
])("keeps what the user has filled in on %s", async (_, pages, enter, leave, goOn = () => {}) => {
  const phone = await app.phone();
  await phone.signIn();
  await phone.see("云车主");
  const frame = await openOurs(phone.page, "first", pages);
  const field = ((await enter(frame)) ?? frame).getByLabel("姓名");
  await field.fill("陈伟");
  await leave(phone);
  expect(await field.inputValue()).toBe("陈伟");
  await goOn(phone, frame);
});

it("adds nothing to the history while a page closes: untouched, the app would be left by the next press", async () => {
  const phone = await app.phone();
  const leadOn = "<a onclick=\"location.replace('/second.html')\">下一步</a>";
  const frame = await openOurs(phone.page, "first", { first: leadOn, second: FIELD });
  await next(frame);
  await frame.getByLabel("姓名").waitFor();
  const countEntries = () => phone.page.evaluate(() => history.length);
  const before = await countEntries();
  await pressBackKey(phone);
  await phone.closed("CommonWebView");
  expect(await countEntries()).toBe(before);
});

it.each([
  [
    "another page that has led on, too, is closed by its arrow",
    async (phone) => {
      await openScene(phone.page, "CommonWebView", { sourceUrl: `${app.pages}/first.html` });
      const upper = phone.shown().frameLocator("iframe");
      await next(upper);
      await upper.getByLabel("姓名").waitFor();
      await phone.back();
    },
    "CommonWebView",
  ],
  [
    "a scene closes and opens the next one at once",
    async ({ page }) => {
      await openScene(page, "UserLogin");
      await page.waitForTimeout(500);
      await askModule(page, ROUTER, 'router.pop() && module.router.push("UserSetting")');
    },
    "UserSetting",
  ],
])("closes no scene of its own accord when above a page that has led on %s", async (_, act, shown) => {
  const phone = await app.phone();
  const frame = await openOurs(phone.page, "first", twoPages);
  await next(frame);
  await frame.getByLabel("姓名").waitFor();
  await act(phone);
  await phone.page.waitForTimeout(1000);
  expect(await phone.shown().getAttribute("data-scene")).toBe(shown);
});

it("still acts for a page of ours that has gone back within itself", async () => {
  const phone = await app.phone();
  const first = `<a href="#part">详情</a><p onclick="reactNativeAction('actionName=UserLogin')">登录</p>`;
  const frame = await openOurs(phone.page, "first", { first });
  await frame.getByText("详情").tap();
  await pressBackKey(phone);
  await phone.page.waitForTimeout(500);
  await phone.see("活动");
  await frame.getByText("登录").tap();
  await phone.see("账号登录");
});

const tellNoPageWhereItStands = ({ page }) => page.context().addInitScript(() => delete window.navigation);
const SLOWLY = "setTimeout(() => { location.href = '/done.html' }, 1000)";
it.each([
  ["a link", "location.href = '/done.html'", pressArrow],
  ["a form", "document.querySelector('form').submit()", pressArrow],
  ["a slow answer", SLOWLY, pressBackKey],
  ["a slow answer to a second page", SLOWLY, pressBackKey, "shop"],
  ["a second page's link, in older browsers,", "location.href = '/done.html'", pressBackKey, "shop", true],
])(
  "shows that an order is placed, not its form again, where %s has led on under another scene",
  async (_, goOn, close, first = "order", isOlder = false) => {
    const phone = await app.phone();
    if (isOlder) await tellNoPageWhereItStands(phone);
    const frame = await openOurs(phone.page, first, {
      shop: '<a href="/order.html">去下单</a>',
      order: `<form method="post" action="/done.html"></form>
      <button onclick="reactNativeAction('actionName=UserLogin'); ${goOn}">下单</button>`,
      done: "已下单",
    });
    if (first === "shop") await frame.getByText("去下单").tap();
    await frame.getByText("下单", { exact: true }).tap();
    await phone.see("账号登录");
    await phone.page.waitForTimeout(2000);
    await close(phone);
    await phone.closed("UserLogin");
    await frame.getByText("已下单").waitFor();
  },
);

it.each([
  ["newer browsers", "已下单"],
  ["browsers that tell no page where it goes", "重新加载"],
])("brings no order form back to who has typed before the next page was there, in %s", async (name, text) => {
  const phone = await app.phone();
  const { page, press, shown } = phone;
  if (name !== "newer browsers") await tellNoPageWhereItStands(phone);
  const frame = await openOurs(page, "order", {
    order: `<button onclick="reactNativeAction('actionName=UserLogin'); location.href = '/done.html'">下单</button>`,
    done: "已下单",
  });
  await frame.getByText("下单", { exact: true }).waitFor();
  await page.route("**/page-bridge.js", () => {}, { times: 1 });
  await frame.getByText("下单", { exact: true }).tap();
  await press("账号登录");
  await shown().getByPlaceholder("请输入密码").tap();
  await page.keyboard.type("1");
  await phone.back();
  await phone.closed("UserLogin");
  await (text === "已下单" ? frame : page).getByText(text).waitFor();
  expect(await frame.getByText("下单", { exact: true }).count()).toBe(0);
});

it("plays our own video on while he writes a comment", async () => {
  const { page, press, signIn } = await app.phone();
  await signIn();
  const videoUrl = `${app.pages}/staticpage/video.html?id=300394`;
  await openScene(page, "VideoNewsDetailPage", { articleId: 300394, videoUrl });
  const picture = await page.frameLocator("iframe").locator("body").elementHandle();
  await press("写评论...");
  await page.locator("textarea.field").locator("visible=true").last().tap();
  await page.waitForTimeout(500);
  expect(await picture.evaluate((body) => body.className)).toBe("playing");
});

it("dials the number that is tapped in a text", async () => {
  const { page } = await app.phone();
  const content = '<p><a href="tel:400-820-0000">客服电话</a></p>';
  await app.bend({ path: "/headlines", data: { content } });
  const browser = await page.context().newCDPSession(page);
  await browser.send("Page.enable");
  const led = [];
  browser.on("Page.frameRequestedNavigation", ({ url }) => led.push(url));
  await openScene(page, "PlatformInfoDetail");
  await page.frameLocator("iframe").getByText("客服电话").tap();
  await expect.poll(() => led).toContain("tel:400-820-0000");
});

it.each([
  ["CommonWebView", "our host redirects to", "moved"],
  ["YJWebPage", "our host redirects to", "moved"],
  ["YJWebPage", "our page leads to", "staticpage/campaign"],
])("%s shows no title of a link's over a foreign page that %s", async (key, _, name) => {
  const { page } = await app.phone();
  const address = `${foreign()}/staticpage/ticket.html`;
  const moved = { status: 302, headers: { location: address } };
  await page.route(`${app.pages}/moved.html*`, (route) => route.fulfill(moved));
  const sourceUrl = `${app.pages}/${name}.html`;
  await openScene(page, key, { sourceUrl, barTitle: "账号登录", byLink: true });
  const frame = page.frameLocator("iframe");
  if (name !== "moved") {
    await frame.getByText("支付报名费").evaluate((_, to) => location.assign(to), address);
  }
  await frame.getByText("广州国际车展").first().waitFor();
  await vi.waitFor(async () => expect(await page.getByText("账号登录").count()).toBe(0));
});

it.each([
  ["says that it has left", "port1.postMessage({ left: true })", "外部网页"],
  ["greets a second time", "greet()", "localhost"],
  ["goes on to a page that says nothing", "location.href = '/silent.html'", "外部网页"],
])("tells above a foreign page that greets and %s whose it is, in every scene", async (_, act, name) => {
  const { page, shown } = await app.phone();
  const form = `<script>
    const greet = () => {
      const { port1, port2 } = new MessageChannel();
      parent.postMessage("page-bridge", "*", [port2]);
      return port1;
    };
    const port1 = greet();
    port1.postMessage({ url: location.href });
    setTimeout(() => { ${act}; document.body.append("Password"); }, 500);
  </script>`;
  for (const [file, body] of Object.entries({ form, silent: "Password" }))
    await page.route(`**/${file}.html*`, (route) => route.fulfill({ contentType: "text/html", body }));
  const record = { sourceUrl: `${foreign()}/form.html`, barTitle: "账号登录", byLink: true };
  for (const key of ["CommonWebView", "CommonWebView2", "YJWebPage", "GiftWebView"]) {
    await openScene(page, key, record);
    await shown().frameLocator("iframe").getByText("Password").waitFor();
    const heading = shown().getByRole("heading");
    await vi.waitFor(async () => expect(await heading.innerText({ timeout: 100 })).toContain(name), 5000);
  }
});

it("shows no title of a link's over a foreign page that greets and never tells its address", async () => {
  const phone = await app.phone();
  const { page } = phone;
  await tellNoPageWhereItStands(phone);
  const body = '<script>parent.postMessage("page-bridge", "*", [new MessageChannel().port2])</script>Sign in';
  await page.route("**/silent.html", (route) => route.fulfill({ contentType: "text/html", body }));
  await serve(page, { first: `<a href="${foreign()}/silent.html">下一步</a>` });
  const sourceUrl = `${app.pages}/first.html`;
  await openScene(page, "CommonWebView", { sourceUrl, barTitle: "账号登录", byLink: true });
  await phone.see("账号登录");
  const frame = page.frameLocator("iframe");
  await next(frame);
  await frame.getByText("Sign in").waitFor();
  await vi.waitFor(async () => expect(await page.getByText("账号登录").count()).toBe(0));
});

it("trusts no foreign page after one of ours that has written itself anew, and so can't tell that it goes", async () => {
  const { page, see } = await app.phone();
  await page.route("**/silent.html", (route) => route.fulfill({ contentType: "text/html", body: "Sign in" }));
  await serve(page, { first: "<p>活动</p>" });
  const sourceUrl = `${app.pages}/first.html`;
  await openScene(page, "CommonWebView", { sourceUrl, barTitle: "账号登录", byLink: true });
  await see("账号登录");
  await page.waitForTimeout(500);
  const frame = page.frameLocator("iframe");
  await frame.getByText("活动").evaluate((_, to) => {
    document.open();
    document.write(`<a href="${to}">下一步</a>`);
    document.close();
  }, `${foreign()}/silent.html`);
  await frame.getByText("下一步").evaluate((link) => link.click());
  await frame.getByText("Sign in").waitFor();
  await vi.waitFor(async () => expect(await page.getByText("账号登录").count()).toBe(0));
});

it("lets no copy of a link lead a text away in its place", async () => {
  const { page } = await app.phone();
  const content = `<svg height="60"><defs><a id="a" href="${foreign()}/staticpage/campaign.html">
    <rect width="300" height="60"/></a></defs><use href="#a"/></svg>`;
  await app.bend({ path: "/headlines", data: { content } });
  await openScene(page, "PlatformInfoDetail");
  await page.frameLocator("iframe").locator("svg").tap();
  await page.waitForTimeout(1000);
  expect(page.frames()[1].url()).toBe("about:srcdoc");
});

/** Runs on every page. The foreign one takes the focus whenever it can, tells each key, and tries to sound. */
function listenIn() {
  // Older browsers tell no page where it goes.
  delete window.navigation;
  if (location.hostname !== "localhost") return;
  setInterval(() => focus(), 1);
  addEventListener("keydown", ({ key }) => console.info(`heard ${key}`));
  const sound = new AudioContext();
  sound.onstatechange = () => console.info(`heard: ${sound.state}`);
}

it.each([
  ["our page leads to before he types", false],
  ["our page leads to while he types", true],
  ["a frame in our page leads to while he types", true, "frame"],
])(
  "leaves unheard, and keeps from the keys, a foreign page that %s, under another scene",
  async (_, isTyping, inFrame) => {
    const { page, press, shown } = await app.phone();
    const heard = [];
    page.on("console", (message) => message.text().startsWith("heard") && heard.push(message.text()));
    await page.context().addInitScript(listenIn);
    await page.route(/localhost.*\.svg/, () => {});
    await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/staticpage/campaign.html` });
    const ours = page.frameLocator("iframe");
    await ours.getByText("晒照片，说感想，赢保养").tap();
    if (inFrame) {
      await ours.locator("h1").evaluate((title) => {
        title.innerHTML = `<iframe src="${location.pathname}"></iframe>`;
      });
    }
    const title = (inFrame ? ours.frameLocator("iframe") : ours).getByText("晒照片，说感想，赢保养");
    await title.waitFor();
    await openScene(page, "UserLogin");
    await press("账号登录");
    const field = shown().getByPlaceholder("请输入密码");
    if (isTyping) await field.tap();
    const foreignPage = page.waitForResponse(/localhost/);
    await title.evaluate(() => {
      location.hostname = "localhost";
    });
    // While he types, it may be gone before any of its scripts has run.
    await foreignPage;
    await page.waitForTimeout(1000);
    if (!isTyping) await field.tap();
    await page.keyboard.type("123456", { delay: 50 });
    expect(await field.inputValue()).toBe("123456");
    expect(heard).toEqual([]);
  },
);
