// Where a service wants a sign-in, a guest may take it or leave.
import { RouterScenes } from "@app/root/RouterScenes";
import { finishSignIn } from "@app/services/account/finishSignIn";
import { followUser } from "@app/services/user/followUser";
import { HelperUtils, onBackForAndroid, openScene } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { catchBack, pressBack } from "@platform/backKey";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { type Stop, stopAll } from "@platform/stop";
import { bend, straighten } from "@service/control";
import { signIn } from "@service/state";
import { signInFirst } from "@service/types";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { recordOf, records, rest } from "./sceneRecords";
import { demoUser, signInDemoUser } from "./signIn";

/** No way leads out of the first one, and its later parts ask once it is seen; the others ask for nothing. */
const APART = ["MainScreen", "UserLogin", "NetFailure"];
/** These ask without a token, or don't know why they have nothing: a button asks again. */
const LEFT_TO_HIM = ["ActHelpMain", "ActHelpMainScroll", "SelectCityV2"];

/**
 * The open scenes from the bottom up, so the last one is where the user stands.
 */
const open = () => router.stack.map(({ key }) => key);
/**
 * Cuts the page at its tags and at free-standing numbers of up to nine digits, so that counts and
 * clocks don't tell two drawings apart: "<b>12 cars</b>" leaves " cars" and empty pieces.
 * Attributes go with their tags; longer numbers stay.
 */
const texts = () => document.body.innerHTML.split(/<[^>]*>|\b\d{1,9}\b/);

const refuseAll = () => bend({ path: "/", refuse: signInFirst() });

async function goBack() {
  await settle(pressBack);
  await rest();
}

let stop: Stop;
beforeAll(() => {
  // setImmediate stays real, as drawing waits for it; Date is faked so that a test can turn the
  // clock back.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  HelperUtils.handleAndroidBackAction(router, () => {});
  // One call ends all three. The listener opens the sign-in only if none is on the stack, so many
  // refused requests lead to a single one.
  stop = stopAll(
    followUser(),
    catchBack(() => onBackForAndroid()),
    events.on("USER_LOGIN_NOTIFY", () => void (open().includes("UserLogin") || openScene("UserLogin"))),
  );
});
afterAll(() => {
  stop();
  vi.useRealTimers();
});

/**
 * Null leaves a scene out; a scene without any record stays in.
 */
const keys = RouterScenes.map(([key]) => key).filter((key) => records[key] !== null && !APART.includes(key));
/** Each asks for its own. */
const channels = [2, 3, 4, 5, 6].map((index) => ["NewCarChannel", { index }] as const);
const pages = [...keys.map((key) => [key, {}] as const), ...channels];
// Draws the page twice: first for a guest who signs in on the way, then for a user who is signed
// in from the start. Whatever the second drawing shows, the first must have shown too.
it.each(pages)("%s %o lets a guest out, and has all once he has signed in", async (key, more) => {
  const params = { ...recordOf(key), ...more };
  SessionStore.clearLoginInfo();
  refuseAll();
  // Both drawings have to begin at the same moment, or dates and countdowns would differ by the
  // time that passed in between.
  const opened = Date.now();
  const page = await drawScene(key, params);
  await rest();
  if (open().at(-1) === "UserLogin") await goBack();
  expect(open()).not.toContain("UserLogin");
  // A page that itself asks for the sign-in may speak of the network; the others may not.
  if (!LEFT_TO_HIM.includes(key) && !/请先登录|授权失败/.test(page.text()))
    expect(page.text()).not.toContain("请检查您的网络");

  // The service must answer again before the sign-in, or what the page then asks for would be
  // refused once more.
  straighten();
  await settle(() => openScene("UserLogin"));
  await settle(() => finishSignIn(signIn(demoUser()), { mobile: demoUser().mobile }));
  await goBack();
  const later = texts();
  await goBack();
  // An alert may hold the user back on his way out, so the stack is compared only when none is
  // shown.
  if (!document.querySelector("[role=alertdialog]")) expect(open()).toEqual(["Opener"]);

  // The texts are read from the whole body, so the first drawing has to be gone before the second.
  await page.close();
  vi.setSystemTime(opened);
  await drawScene(key, params);
  await rest();
  // Compares one way: texts that only the former guest saw are let pass.
  if (!LEFT_TO_HIM.includes(key)) expect(texts().filter((text) => !later.includes(text))).toEqual([]);
});

it("leads a user whose ticket has run out to the sign-in once, though an auction goes on asking", async () => {
  signInDemoUser();
  await drawScene("AuctionNewCarDetail", recordOf("AuctionNewCarDetail"));
  await rest();
  // Refusals start after the page has loaded, so it is the later requests that meet them.
  refuseAll();
  await rest();
  expect(open()).toEqual(["Opener", "AuctionNewCarDetail", "UserLogin"]);
  await goBack();
  expect(open()).toEqual(["Opener", "AuctionNewCarDetail"]);
});
