// The sign-in screen opens over any scene when a ticket has run out, and somebody else may sign in there.
import { RouterScenes } from "@app/root/RouterScenes";
import { finishSignIn } from "@app/services/account/finishSignIn";
import { CashierType } from "@app/services/order/CashierOrder";
import { followUser } from "@app/services/user/followUser";
import { back, openScene } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { hold, straighten } from "@service/control";
import { signIn, state, type User } from "@service/state";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { settle, write } from "./draw";
import { drawScene } from "./drawScene";
import { recordOf, records, rest } from "./sceneRecords";
import { demoUser } from "./signIn";

const NEXT: User = { id: "20002", mobile: "13911112222", password: "", nickname: "新人" };
/** The demo user's number, plate and ID card, and what a test has typed for him. */
const OWN = /13800138000|8K62Q|440106199005120012|7777/;

/** What is typed here belongs to nobody: words to search, limits of a filter, the sign-in itself, developers' tools. */
const FOR_ANYBODY = [
  ...["HomePageSearch", "SearchReact", "DiscoverSearch", "MsgSearchReact", "SearchBrands"],
  ...["SelectCarSearchPage", "SearchCarBrandResult", "SelectCityV2", "AgencySelectCity", "CommidithSiftView"],
  ...["UserLogin", "MobileBind", "UserRegister", "UserRegisterPhone", "UserRegisterCode"],
  ...["UserRegisterPassword", "ForgetPassword", "ForgetPasswordStep2", "ForgetPasswordStep3"],
  ...["Setup", "DevSetting", "RequestLogDetails", "NewCarOrderManage", "NewCartEnquiryPage", "Profile"],
];

const fields = () => [
  ...document.querySelectorAll<HTMLInputElement>(
    "input:not([readonly], [type=checkbox], [type=file], [type=range]), textarea",
  ),
];
const shown = () => [document.body.textContent, ...fields().map(({ value }) => value)].join(" ");
const open = () => router.stack.map(({ key }) => key);

/** Answers come only after the sign-in, so that what was asked for the former user is late. */
async function enter(user: User) {
  const release = hold({ path: "/" });
  await settle(() => finishSignIn(signIn(user), { mobile: user.mobile }));
  release();
  straighten();
  await rest();
}

async function fillIn(key: string) {
  await drawScene(key, recordOf(key));
  await rest();
  for (const field of fields()) await write(field, "7777");
}

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  return followUser();
});
afterAll(() => void vi.useRealTimers());

const keys = RouterScenes.map(([key]) => key);
it.each(keys.filter((key) => records[key] !== null && !FOR_ANYBODY.includes(key)))(
  "%s closes or forgets what it holds of a user when another one signs in",
  async (key) => {
    state.users.push(NEXT);
    await enter(demoUser());
    await fillIn(key);
    await settle(SessionStore.lapse);
    await enter(NEXT);
    expect(shown()).not.toMatch(OWN);
  },
);

it.each([
  "SelectTime",
  "CouponDetailPage",
  "CouponToOutdatePage",
  "CarLifeGoodsOrderDetailRemark",
  "MyDuoBaoNumber",
  "CommonLoanPageOld",
])("%s closes too: it goes on with what was loaded for the former user", async (key) => {
  state.users.push(NEXT);
  await enter(demoUser());
  await drawScene(key, recordOf(key));
  await settle(SessionStore.lapse);
  await enter(NEXT);
  expect(open()).toEqual(["Opener"]);
});

it("closes a sheet about a former user's things on a page that stays", async () => {
  state.users.push(NEXT);
  await enter(demoUser());
  const page = await drawScene("AddressListPage", recordOf("AddressListPage"));
  await rest();
  await page.tap("删除");
  expect(shown()).toContain("确定删除该地址?");
  await settle(SessionStore.lapse);
  await settle(() => openScene("UserLogin"));
  await enter(NEXT);
  await settle(back);
  await rest();
  expect(open()).toEqual(["Opener", "AddressListPage"]);
  expect(shown()).not.toContain("确定删除该地址?");
});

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
