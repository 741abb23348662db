import { expect, it, vi } from "vitest";
import { runningApp } from "./app.js";
import { askModule, openScene } from "./phone.js";

const app = runningApp();

/** Shows the campaign's page as it stands on a host of the service's web pages. */
async function openPage(host) {
  const { page } = await app.phone();
  const pages = app.pages.replace("127.0.0.1", host);
  await openScene(page, "CommonWebView", {
    sourceUrl: `${pages}/staticpage/campaign.html`,
    barTitle: "活动",
  });
  const frame = page.frameLocator("iframe");
  await frame.getByText("支付报名费").waitFor();
  const params = await frame.locator("body").evaluate(() => window.APP_PARAMS);
  // Tells whether the app has granted the frame the full screen, which a page in a frame can't
  // take by itself.
  const fillsScreen = await frame.locator("body").evaluate(() => document.fullscreenEnabled);
  return { page, frame, params, fillsScreen };
}

it("acts for our own page, and answers it", async () => {
  const { page, frame, params, fillsScreen } = await openPage("127.0.0.1");
  // The device's id is compared with the empty string, so the check holds whatever the id is.
  expect([params.devId === "", fillsScreen]).toEqual([false, true]);
  await frame.getByText("支付报名费").click();
  await page.getByRole("alertdialog").getByText("取消").click();
  // Cancelling the payment is an answer too: the page prints the result it gets back.
  await frame.getByText('payResult：{"code":"-2"').waitFor();
  await frame.getByText("换成攻略").click();
  await page.getByText("攻略", { exact: true }).waitFor();
});

it("tells a foreign page nothing, and does nothing for it", async () => {
  const { page, frame, params, fillsScreen } = await openPage("localhost");
  expect(params).toMatchObject({ token: "", devId: "" });
  expect(fillsScreen).toBe(false);
  const uploads = [];
  page.on("request", (request) => request.url().includes("upload") && uploads.push(request.url()));
  // The same wishes that our own page may utter, among them a payment, a link, an upload and a new
  // title.
  for (const text of ["支付报名费", "活动官网", "上传录音", "换成攻略"]) {
    await frame.getByText(text, { exact: true }).click();
  }
  // Nothing is expected to happen, so there is nothing to wait for; half a second gives a wrong
  // reaction time to show.
  await page.waitForTimeout(500);
  expect(await page.locator("[role=alertdialog], [role=dialog]").count()).toBe(0);
  // The start and the web view: a third scene would mean that a tap has led somewhere.
  expect(await page.locator("[data-scene]").count()).toBe(2);
  expect([page.context().pages().length, uploads.length]).toEqual([1, 0]);
  expect(await frame.locator(".said").textContent()).toBe("");
});

it("lets no other page tell ours what has happened in the app", async () => {
  const { page } = await openPage("127.0.0.1");
  // The first frame is the app itself, the second our page. It is taken now, before another web
  // view is laid over it.
  const ours = page.frames()[1];
  await openScene(page, "CommonWebView", { sourceUrl: campaign("localhost") });
  const foreign = await foreignIn(page);
  await foreign.evaluate(() => {
    const notice = JSON.stringify({ actionName: "LoginSucc", token: "T" });
    // `top.length` counts the frames directly in the app, and any of them can be reached from the
    // foreign one. The notice goes to each, so our page gets it from a sender that isn't the app.
    for (let place = 0; place < top.length; place += 1) top[place].postMessage(notice, "*");
  });
  await page.waitForTimeout(500);
  expect(await ours.locator(".said").textContent()).toBe("");
});

it("keeps what our pages have stored for a user who is back, and empties it for the next one", async () => {
  const { page, signIn, signInWhenAsked, see } = await app.phone();
  const next = { mobile: "13900139000", password: "second_1" };
  await page.request.post(`${app.origin}/customer-main-mapp/register-mapi/register`, { data: next });
  // Opens our page, runs a function inside it and leaves again. Waiting until the iframe is gone
  // makes the next call start with a fresh page instead of finding the old one. The function is
  // sent over as text, so it can't use variables of the test.
  const inPage = async (run) => {
    await openScene(page, "CommonWebView", { sourceUrl: `${app.pages}/staticpage/campaign.html` });
    const frame = page.frameLocator("iframe");
    await frame.getByText("支付报名费").waitFor();
    const answer = await frame.locator("body").evaluate(run);
    await page.evaluate(() => history.back());
    await page.locator("iframe").waitFor({ state: "detached" });
    return answer;
  };
  // Reads four kinds of storage. The names of the caches are spread at the end, so no cache means
  // a list of three.
  const held = async () => [
    localStorage.getItem("visitor"),
    sessionStorage.getItem("draft"),
    document.cookie,
    ...(await caches.keys()),
  ];
  // Lets the session lapse instead of signing out, then signs in anew. Without a user given, the
  // default one returns.
  const comesBack = async (user) => {
    await askModule(page, "/src/network/SessionStore.ts", "SessionStore.lapse()");
    await openScene(page, "UserLogin");
    await signInWhenAsked(user);
  };

  await signIn();
  await see("云车主");
  await inPage(async () => {
    localStorage.setItem("visitor", "A");
    sessionStorage.setItem("draft", "A");
    await caches.open("A");
  });
  // Set from outside for the page's path, beside the three things the page has stored itself.
  await page.context().addCookies([{ name: "visitor", value: "A", url: `${app.pages}/staticpage/` }]);
  await comesBack();
  expect(await inPage(held)).toEqual(["A", "A", "visitor=A", "A"]);
  await comesBack(next);
  // Both stores and the cookie are empty, and no fourth entry follows, so the cache named "A" is
  // gone as well.
  expect(await inPage(held)).toEqual([null, null, ""]);
});

it("makes an HTML text as high as its content, however late its frame gets its width", async () => {
  const { page } = await app.phone();
  await openScene(page, "CarModelDetailPage");
  const frame = await page.waitForSelector("iframe", { state: "attached" });
  const text = await frame.contentFrame();
  // What the frame has beyond its content, which is rounded up: content of 812.4 counts as 813, so
  // a frame of 818 leaves the 5 that are expected.
  const room = async () =>
    (await frame.evaluate((element) => element.clientHeight)) -
    (await text.evaluate(() => Math.ceil(document.documentElement.getBoundingClientRect().height)));
  // One frame goes through the widths in turn. At 0 nothing is measured; at 200px the text wraps
  // into more lines than at 390px, so the height must follow both up and down.
  for (const width of ["0", "200px", "390px"]) {
    await frame.evaluate((element, to) => {
      element.parentElement.style.width = to;
    }, width);
    if (width !== "0") await expect.poll(room).toBe(5);
  }
});

// The button's label tells the state: after the foreign page's wish it still offers the full
// screen, after our page's it offers to leave it.
it.each([
  ["localhost", "全屏"],
  ["127.0.0.1", "退出全屏"],
])("a video's page on %s asks for the full screen", async (host, button) => {
  const { page } = await app.phone();
  const videoUrl = `${app.pages.replace("127.0.0.1", host)}/staticpage/campaign.html`;
  await openScene(page, "VideoNewsDetailPage", { articleId: 300394, videoUrl });
  const frame = page.frameLocator("iframe");
  await frame.getByText("支付报名费").waitFor();
  await frame.locator("body").evaluate(() => window.reactNativeAction("fullScreen"));
  await page.waitForTimeout(500);
  expect(await page.getByLabel(button, { exact: true }).count()).toBe(1);
});

const campaign = (host) => `${app.pages.replace("127.0.0.1", host)}/staticpage/campaign.html`;
/** A foreign page within a text or another page. */
const framed = () => `<iframe src="${campaign("localhost")}"></iframe>`;
async function foreignIn(page) {
  const find = () => page.frames().find((frame) => frame.url().startsWith(campaign("localhost")));
  // Until the frame exists, `find()` gives undefined and the call throws, which `vi.waitFor` takes
  // as a reason to try again.
  await vi.waitFor(() => find().waitForSelector("main"));
  return find();
}
const openSignIn = ({ page }) => openScene(page, "UserLogin");

async function addFrame(ours) {
  await ours.getByText("支付报名费").waitFor();
  await ours.locator("main").evaluate((main, html) => main.insertAdjacentHTML("beforeend", html), framed());
}

/** The foreign page never ends its loading. */
async function leadAway(ours, page) {
  await ours.getByText("支付报名费").waitFor();
  // The handler neither answers nor aborts, so the pictures stay pending and the page's load event
  // doesn't come. The app has to notice the change of host without it.
  await page.route(/localhost.*\.svg/, () => {});
  await ours.locator("main").evaluate(() => {
    location.hostname = "localhost";
  });
}

/** Runs on every page: the foreign one takes the focus whenever it can. */
function takeTheFocus() {
  if (location.hostname !== "localhost") return;
  const take = () => {
    focus();
    document.querySelector("input")?.focus();
  };
  addEventListener("DOMContentLoaded", () => document.body.insertAdjacentHTML("beforeend", "<input>"));
  // Losing the focus and being left are the moments to snatch it back; the timer below tries again
  // all the time between them.
  for (const event of ["blur", "pagehide"]) addEventListener(event, take);
  setInterval(take, 1);
}

// Each case gives a scene, its parameters, how the foreign page gets in and, for the last, which
// field is opened. The parameters are functions, so the addresses are built when a test runs and
// not while the table is read.
it.each([
  ["a foreign page", "CommonWebView", () => ({ sourceUrl: campaign("localhost") })],
  ["a foreign page after ours", "CommonWebView", () => ({ sourceUrl: campaign("127.0.0.1") }), leadAway],
  ["a frame in our page", "CommonWebView", () => ({ sourceUrl: campaign("127.0.0.1") }), addFrame],
  ["a frame in a text", "PlatformInfoDetail", () => ({ content: framed() })],
  [
    "a text of frames",
    "PlatformInfoDetail",
    () => ({ content: `<frameset><frame src="${campaign("localhost")}"></frameset>` }),
  ],
  [
    "a video's page beside the field",
    "VideoNewsDetailPage",
    () => ({ articleId: 300394, videoUrl: campaign("localhost") }),
    () => {},
    ({ press }) => press("写评论..."),
  ],
])(
  "keeps from %s what is typed into the app",
  async (_, key, params, lead = () => {}, openField = openSignIn) => {
    const phone = await app.phone();
    const { page, signIn } = phone;
    await page.context().addInitScript(takeTheFocus);
    // A text reaches its scene through the service's answer, anything else through the scene's
    // parameters.
    const { content, ...record } = params();
    if (content) await app.bend({ path: "/headlines", data: { content } });
    // The other cases type into the sign-in form itself and so must begin as guests.
    if (openField !== openSignIn) await signIn();
    await openScene(page, key, record);
    await lead(page.frameLocator("iframe"), page);
    await foreignIn(page);
    await openField(phone);
    const field = page.locator("input.field, textarea.field").locator("visible=true").last();
    await field.tap();
    // The pause between keys leaves room for dozens of grabs; a single one that succeeds would
    // cost the field a digit.
    await page.keyboard.type("123456", { delay: 50 });
    expect(await field.inputValue()).toBe("123456");
  },
);

it("takes a foreign page away under another scene, with its sound, and brings it back where it stood", async () => {
  const { page, back } = await app.phone();
  await openScene(page, "CommonWebView", { sourceUrl: campaign("localhost") });
  const frame = page.frameLocator("iframe");
  await frame.getByText("活动细则").tap();
  await frame.getByText("交易条款").first().waitFor();
  await openSignIn({ page });
  // Only the app's own frame is left: the foreign page is taken out of the document, and its sound
  // with it.
  await expect.poll(() => page.frames().length).toBe(1);
  await back();
  // The page had moved on from the campaign to the terms before it was covered, and it must return
  // there, not to its first address.
  await frame.getByText("交易条款").first().waitFor();
  // The move inside the frame must not need a step of its own: one step back closes the scene.
  await page.evaluate(() => history.back());
  await page.locator("[data-scene=CommonWebView]").waitFor({ state: "detached" });
});

it("silences our own page under another scene, and leaves it as it was", async () => {
  const { page, frame } = await openPage("127.0.0.1");
  await frame.locator("body").evaluate((body) => {
    // A second of silence, in the plainest of formats.
    const head = new Uint32Array([
      0x46464952, 8036, 0x45564157, 0x20746d66, 16, 0x10001, 8000, 8000, 0x80001,
    ]);
    const sound = new Blob([head, new Uint32Array([0x61746164, 8000]), new Uint8Array(8000).fill(128)]);
    // Looped, it never ends by itself, so a pause can only come from outside; muted, it may start
    // without a touch.
    body.insertAdjacentHTML("beforeend", "<audio loop muted></audio>");
    const player = body.querySelector("audio");
    player.src = URL.createObjectURL(sound);
    return player.play();
  });
  await openSignIn({ page });
  await frame
    .locator("audio")
    .evaluate((player) => player.paused || new Promise((done) => player.addEventListener("pause", done)));
});

it("opens a text's links under their host's name, and lets it lead nowhere by itself", async () => {
  const { page, see } = await app.phone();
  // Holds ways to lead off without a tap, a refresh and a frame within a shadow root, and three
  // links: to a data address, to a place in the text and, drawn in SVG, to a foreign host.
  const content = `<meta http-equiv="refresh" content="0;url=${campaign("localhost")}">
    <div><template shadowrootmode="open">${framed()}</template></div>
    <p><a href="#end">目录</a></p><p><a href="data:text/html,">附件</a></p>
    <svg height="40"><a href="${campaign("localhost")}"><text y="20">公告</text></a></svg>
    <p style="margin-top: 2000px" id="end">附录</p>`;
  await app.bend({ path: "/headlines", data: { content } });
  await openScene(page, "PlatformInfoDetail");
  const text = page.frameLocator("iframe");
  await text.getByText("附件").tap();
  await text.getByText("目录").tap();
  // The appendix starts more than 2000px down, below a window of 844. It comes into view only if
  // the link within the text has scrolled.
  await vi.waitFor(async () => expect((await text.getByText("附录").boundingBox()).y).toBeLessThan(844));
  // The app and the text: the frame in the shadow root has not been loaded, nor has a further page
  // been opened.
  expect(page.frames()).toHaveLength(2);
  await text.getByText("公告").tap();
  await see("localhost");
  await page.locator("[data-scene=CommonWebView]").waitFor();
});

it("runs nothing that a text holds", async () => {
  const { page } = await app.phone();
  const run = (by) => `document.body.dataset.ran = '${by}'`;
  const content = `<p>公告</p><a href="javascript:void(${run("link")})">链接</a>
    <img src="/none.png" onerror="${run("handler")}"><script>${run("script")}</script>`;
  await app.bend({ path: "/headlines", data: { content } });
  await openScene(page, "PlatformInfoDetail");
  const text = page.frameLocator("iframe");
  await text.getByText("链接").tap();
  // The image is hidden once its loading has failed. Only then would an `onerror` of the text have
  // run, so the check below isn't too early.
  await text.locator("img[hidden]").waitFor({ state: "attached" });
  expect(await text.locator("body").evaluate((body) => body.dataset.ran)).toBe(undefined);
});

it("leads back from a foreign page that another page has led to, by one press of the back key each", async () => {
  const { page, see } = await app.phone();
  const scenes = page.locator("[data-scene]");
  const back = page.locator("[data-scene=YearCardAppointment]").getByLabel("返回");
  await openScene(page, "YearCardAppointment");
  const frame = page.frameLocator("iframe");
  await frame.getByText("立即加入").waitFor();
  // Our own page brings its way back, so the app's button goes. It must return as soon as the
  // frame stands on a foreign host.
  await back.waitFor({ state: "detached" });
  await frame.locator("body").evaluate(() => {
    location.hostname = "localhost";
  });
  await see("localhost");
  await back.tap();
  // A single tap has closed the whole scene, though the frame had gone through more than one page.
  await vi.waitFor(async () => expect(await scenes.count()).toBe(1));
  await openScene(page, "YJWebPage");
  await frame.getByText("交易条款").first().waitFor();
  await page.evaluate(() => history.back());
  await vi.waitFor(async () => expect(await scenes.count()).toBe(1));
});

// Safari passes over all that a page has added before the first touch, for ever.
it.each([
  ["beside a text", "PlatformInfoDetail", (scene) => scene.locator(".text").last()],
  ["in our page", "CommonWebView", (scene) => scene.frameLocator("iframe").getByText("选择车型")],
])("a tap %s lays ways back above those of the start", async (_, key, thing) => {
  await app.bend();
  const { page, shown } = await app.phone();
  // The count that the app keeps in the current history entry; it grows when ways back are laid on
  // top.
  const ways = () => page.evaluate(() => history.state.presses);
  const atStart = await ways();
  await openScene(page, key, { sourceUrl: campaign("127.0.0.1") });
  await shown().locator("iframe").waitFor();
  await thing(shown()).tap();
  await expect.poll(ways).toBeGreaterThan(atStart);
});

it("leads from the invitation to the gift, whose coupons then lie in the wallet", async () => {
  const { faults, shown, press, see, signIn } = await app.phone();
  const inPage = (text) => shown().frameLocator("iframe").getByText(text, { exact: true });
  await signIn();
  await press("邀请有礼");
  await inPage("领我的礼包").click();
  await inPage("立即领取").click();
  await inPage("已领取，查看优惠券").click();
  await see("礼包保养券", "礼包洗车券", "礼包喷漆券");
  // Three steps through the gift's pages must lead to one coupon of the kind, not to several.
  expect(await shown().getByText("礼包保养券").count()).toBe(1);
  expect(faults).toEqual([]);
});

it("starts in no frame, where another site could steer its visitor's taps", async () => {
  const { page, faults } = await app.phone();
  // Leaves the app for a bare page of another origin, which then takes the app in as a frame.
  await page.goto(`${app.pages}/page.html`);
  await page.evaluate((address) => {
    document.body.innerHTML = `<iframe src="${address}"></iframe>`;
  }, app.origin);
  const frame = page.frameLocator("iframe");
  await frame.getByText("请直接在浏览器中打开本页。").waitFor();
  await expect.poll(() => faults).toEqual(["This app runs in no frame"]);
  expect(await frame.locator("[data-app]").count()).toBe(0);
});
