// The sign-in screen opens over any scene when a ticket has run out, and somebody else may sign in there.
import { RouterScenes } from "@app/root/RouterScenes";
import { finishSignIn } from "@app/services/account/finishSignIn";
import { CashierType } from "@app/services/order/CashierOrder";
import { searchHistoryKeys } from "@app/services/search/SearchHistoryKeys";
import { changeSearchHistory, readSearchHistory } from "@app/services/search/searchHistory";
import { followUser } from "@app/services/user/followUser";
import { back, openScene } from "@globals";
import { SIGN_IN_MARK } from "@network/otherPages";
import { SessionStore } from "@network/SessionStore";
import { addToCameraRoll, readCameraRoll } from "@platform/cameraRoll";
import { router } from "@platform/router/Router";
import { hold, straighten } from "@service/control";
import { signIn, state, type User } from "@service/state";
import { afterAll, beforeAll, describe, expect, it, vi } from "vitest";
import { settle, write } from "./draw";
import { drawScene } from "./drawScene";
import { signInElsewhere } from "./otherPage";
import { recordOf, records, rest } from "./sceneRecords";
import { demoUser } from "./signIn";

const NEXT: User = { id: "20002", mobile: "13911112222", password: "", nickname: "新人" };
/** The demo user's number, plate and ID card, and what a test has typed for him. */
const OWN = /13800138000|8K62Q|440106199005120012|7777/;

/** What is typed here belongs to nobody: cities, limits of a filter, the sign-in itself, developers' tools. */
const FOR_ANYBODY = [
  "SelectCityV2",
  "AgencySelectCity",
  "CommidithSiftView",
  "UserLogin",
  "MobileBind",
  "UserRegister",
  "UserRegisterPhone",
  "UserRegisterCode",
  "UserRegisterPassword",
  "ForgetPassword",
  "ForgetPasswordStep2",
  "ForgetPasswordStep3",
  "Setup",
  "DevSetting",
  "RequestLogDetails",
  "NewCarOrderManage",
  "NewCartEnquiryPage",
  "Profile",
];

const fields = () => [
  ...document.querySelectorAll<HTMLInputElement>(
    "input:not([readonly], [type=checkbox], [type=file], [type=range]), textarea",
  ),
];
const shown = () => [document.body.textContent, ...fields().map(({ value }) => value)].join(" ");
/** What is read and what the fields hold. Counts and prices change by themselves, phone numbers and plates don't. */
const words = () => [
  ...document.body.innerHTML.split(/<[^>]*>|\b\d{1,9}\b/),
  ...fields().map(({ value }) => value),
];
const open = () => router.stack.map(({ key }) => key);

/** Answers come only after the sign-in, so that what was asked for the former user is late. */
async function enter(user: User) {
  const release = hold({ path: "/" });
  await settle(() => finishSignIn(signIn(user), { mobile: user.mobile }));
  release();
  straighten();
  await rest();
}

async function fillIn(key: string, params = recordOf(key)) {
  const page = await drawScene(key, params);
  await rest();
  for (const field of fields()) await write(field, "7777");
  return page;
}

/** Signs in as a user whose ticket has run out is led to, over the page that stands open. */
async function enterOver(user: User) {
  await settle(SessionStore.lapse);
  await settle(() => openScene("UserLogin"));
  await enter(user);
  await settle(back);
  await rest();
}

/** The app's page in another tab has led him in, and this one stands as it was. */
async function enterElsewhere(user: User) {
  await settle(() => signInElsewhere(signIn(user)));
  await settle(() => window.dispatchEvent(new StorageEvent("storage", { key: SIGN_IN_MARK })));
  await rest();
}
const WAYS = [
  ["over it", enterOver],
  ["in another tab", enterElsewhere],
] as const;

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  return followUser();
});
afterAll(() => void vi.useRealTimers());

const keys = RouterScenes.map(([key]) => key);
it.each(keys.filter((key) => records[key] !== null && !FOR_ANYBODY.includes(key)))(
  "%s closes or keeps only what another user would find there too",
  async (key) => {
    state.users.push(NEXT);
    await enter(demoUser());
    const opened = Date.now();
    const page = await fillIn(key);
    const former = words();
    await settle(SessionStore.lapse);
    await enter(NEXT);
    const left = words().filter((word) => former.includes(word));
    await page.close();
    // A sale that has begun meanwhile would make a difference.
    vi.setSystemTime(opened);
    await drawScene(key, recordOf(key));
    await rest();
    const own = words();
    expect(left.filter((word) => !own.includes(word))).toEqual([]);
  },
);

/** A sale that asks for its buyers' names. */
const SALE = { activityId: 11100100, applyId: 11100100, goodsSkuId: 46970101 };

describe("what is typed behind a button", () => {
  async function open(key: string, button: string) {
    state.users.push(NEXT);
    await enter(demoUser());
    const page = await fillIn(key, key === "SecKillNewCarDetail" ? SALE : recordOf(key));
    const show = async () => {
      await page.tap(button);
      await rest();
      return fields().filter((field) => field.closest("[role=dialog]") && !field.readOnly);
    };
    for (const field of await show()) await write(field, "7777");
    return { ...page, show };
  }

  it.each([
    ["NewsDetailPage", "写评论..."],
    ["SecKillNewCarDetail", "马上预约"],
    ["MyDuoBaoRecord", "去领奖"],
  ])("%s: %s stays for the user who is back", async (key, button) => {
    await open(key, button);
    await enterOver(demoUser());
    expect(shown()).toContain("7777");
  });

  it.each([
    ["NewsDetailPage", "写评论..."],
    ["VideoNewsDetailPage", "回复"],
    ["SecKillNewCarDetail", "马上预约"],
  ])("%s: %s is gone when another one is there", async (key, button) => {
    for (const [, enterNext] of WAYS) {
      const { tap, show } = await open(key, button);
      await tap("取消");
      await enterNext(NEXT);
      expect((await show()).length).toBeGreaterThan(0);
      expect(shown()).not.toMatch(OWN);
    }
  });
});

it("keeps searches and picked photos while a guest signs in and comes back, not for the next user", async () => {
  state.users.push(NEXT);
  SessionStore.clearLoginInfo();
  for (const key of searchHistoryKeys) await changeSearchHistory(key, () => ["轿跑"]);
  addToCameraRoll([{ uri: "a", fileName: "a", file: new File([], "a") }]);
  const kept = async () => {
    const searches = await Promise.all(searchHistoryKeys.map(readSearchHistory));
    return searches.flat().length + readCameraRoll(9).length;
  };
  const all = await kept();
  await enter(demoUser());
  await enterOver(demoUser());
  expect(await kept()).toBe(all);
  await enterOver(NEXT);
  expect(await kept()).toBe(0);
});

it.each([
  "SelectTime",
  "CouponDetailPage",
  "CouponToOutdatePage",
  "CarLifeGoodsOrderDetailRemark",
  "MyDuoBaoNumber",
  "CommonLoanPageOld",
  "YJWebPage",
  "CommonWebView2",
  "Camera",
])("%s closes too: it goes on with what was loaded for the former user", async (key) => {
  state.users.push(NEXT);
  await enter(demoUser());
  await drawScene(key, recordOf(key));
  await settle(SessionStore.lapse);
  await enter(NEXT);
  expect(open()).toEqual(["Opener"]);
});

it.each(WAYS)(
  "closes a sheet about a former user's things when another one signs in %s",
  async (_, enterNext) => {
    state.users.push(NEXT);
    await enter(demoUser());
    const page = await drawScene("AddressListPage", recordOf("AddressListPage"));
    await rest();
    await page.tap("删除");
    expect(shown()).toContain("确定删除该地址?");
    await enterNext(NEXT);
    expect(open()).toEqual(["Opener", "AddressListPage"]);
    expect(shown()).not.toContain("确定删除该地址?");
  },
);

it("tells no caller of a former user's cashier, who would open a page for him", async () => {
  state.users.push(NEXT);
  await enter(demoUser());
  const callBack = vi.fn();
  await drawScene("ConfirmPay", {
    order: { targetId: 1, fee: "9.90", type: CashierType.INQUIRY_DEPOSIT },
    callBack,
  });
  await settle(SessionStore.lapse);
  await enter(NEXT);
  expect([open(), callBack.mock.calls]).toEqual([["Opener"], []]);
});

it("closes what was opened from a form too, and leaves a form to its user", async () => {
  state.users.push(NEXT);
  SessionStore.clearLoginInfo();
  await fillIn("ChangeName");
  const openAfter = async (user: User) => {
    await settle(() => openScene("UserLogin"));
    await enter(user);
    await settle(back);
    return open().slice(1);
  };
  expect(await openAfter(demoUser()), "a guest signs in").toEqual(["ChangeName"]);
  await settle(SessionStore.lapse);
  expect(await openAfter(demoUser()), "the same user is back").toEqual(["ChangeName"]);
  expect(shown()).toContain("7777");
  await settle(() => openScene("CommonProblem"));
  await settle(SessionStore.lapse);
  expect(await openAfter(NEXT), "somebody else is there").toEqual([]);
});
