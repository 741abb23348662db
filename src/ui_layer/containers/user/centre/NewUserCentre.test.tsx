/*
 * Draws the user's tab against a service whose answers can be bent or held, and checks the text
 * shown, the store and the requests sent. A test signs the demo user in where it needs him, draws
 * the page through open, and then emits app notices or changes what the service says. Time is
 * faked: the page reloads up to 500 ms after the notices used here, which is why the tests move on
 * by 600.
 */
import { changeOrder } from "@app/services/order/OrderApi";
import { followUser } from "@app/services/user/followUser";
import { currentYearCardId, setCurrentYearCardId, userYearCarInfo } from "@app/services/user/yearCard";
import { setUser } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { lookAgain } from "@platform/askingAgain";
import { events } from "@platform/events";
import { SceneContext, type SceneHandle } from "@platform/router/SceneContext";
import { setTransport } from "@platform/transport";
import { bend, hold, straighten } from "@service/control";
import { markUsed, usableCoupons } from "@service/data/wallet/wallet";
import { ok } from "@service/types";
import { updateMyCar } from "@store/actions/MyCarActions";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { inProcess } from "@test/inProcess";
import { watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import NewUserCentre from "./NewUserCentre";

/**
 * A guest counts as known, with an empty summary and card, hence the offer and 0 coupons; only his
 * mileage is "--".
 */
const GUEST = ["登录/注册", "添加爱车", "--", "vu年卡499元立即加入", "0张未使用"];
const USER = ["云车主", "VIP", "驰岳X5", "12600km", "2张可用年/次卡我的预约", "8张未使用"];

/**
 * With this scene the page counts as not looked at, the case in which its own list of lost loads
 * has to ask again.
 */
const ON_ANOTHER_TAB: SceneHandle = {
  key: "MainScreen",
  close() {},
  isShown: () => true,
  isTurnedAway: () => true,
  overlay: () => null,
};

/**
 * Does nothing until open has drawn a page, so that the clean-up also works for a test that failed
 * before that.
 */
let close = async () => {};

async function open(scene: SceneHandle | null = null) {
  const store = createAppStore({});
  const view = await draw(
    <Provider store={store}>
      <SceneContext value={scene}>
        <NewUserCentre />
      </SceneContext>
    </Provider>,
  );
  close = view.close;
  return { ...view, store, pass: (ms: number) => settle(() => vi.advanceTimersByTimeAsync(ms)) };
}

beforeEach(() => {
  // The fake clock also runs along with real time, so waiting for a text does not hang; pass jumps
  // ahead on top of that.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  SessionStore.clearLoginInfo();
});
afterEach(async () => {
  await close();
  vi.useRealTimers();
});

it("asks nothing about a guest, and invites him to sign in", async () => {
  const sent = watchRequests();
  const unread = vi.fn();
  events.on("YJ_UNREDCOUNT_NOTICE", unread);
  const { shows } = await open();
  await shows(...GUEST);
  expect([sent, unread.mock.lastCall]).toEqual([[], [0]]);
});

it("greets a user by his last known name while the service is away", async () => {
  signInDemoUser();
  SessionStore.saveCustInfo(JSON.stringify({ nickName: "云车主" }));
  bend({ path: "custcenter-mapi/info", status: 502 });
  const { shows } = await open();
  await shows("云车主");
});

it.each([
  ["is away", { status: 502 }],
  ["answers in another shape", { data: "云车主" }],
])("makes no offer and counts nothing while the service %s", async (_, answer) => {
  signInDemoUser();
  bend({ path: "custcenter-mapi/info", ...answer });
  bend({ path: "myAnnualcard-mapi/entry", ...answer });
  const { shows, pass } = await open();
  await pass(100);
  // The texts run on without gaps, which ties each "--" to its own title: no invitation, no price
  // and no 0 coupons.
  await shows("我的爱车--行驶里程--vu年卡--", "优惠券--");
});

it("asks for a lost car and a paid card whatever tab is open, and takes neither for none till then", async () => {
  signInDemoUser();
  bend({ path: "custcenter-mapi/info", status: 502 });
  const { shows, store, pass } = await open(ON_ANOTHER_TAB);
  await shows("2张可用年/次卡");
  // The card has loaded by now. The paid order of type 14 below outdates it and asks again after
  // 500 ms, and that request fails.
  bend({ path: "myAnnualcard-mapi/entry", status: 502 });
  events.emit("YJ_ORDER_CONFIRM_CONPLETE", {
    order: { targetId: "1", fee: 1, type: 14 },
    payStatus: true,
  });
  await pass(600);
  await shows("vu年卡--");
  expect([store.getState().mycar.known, userYearCarInfo]).toEqual([false, {}]);
  straighten();
  // Both failed loads were put on the page's list of lost things, and this has them asked for
  // again.
  lookAgain(true);
  await shows(...USER);
});

it("forgets all of a user who signs out", async () => {
  signInDemoUser();
  const { shows, store, pass } = await open();
  await shows(...USER);
  setCurrentYearCardId(7);
  onTestFinished(followUser());

  const sent = watchRequests();
  SessionStore.clearLoginInfo();
  await settle(() => events.emit("HAS_LOGOUT_NOTIFY", {}));
  await shows(...GUEST);
  expect([store.getState().mycar.data, userYearCarInfo, currentYearCardId]).toEqual([{}, {}, undefined]);
  // Longer than the 500 ms after which the page unbinds the device. The customer is gone by then,
  // so customerId is empty in the request.
  await pass(600);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(sent[0]?.url).toMatch(
    /unbindAppDevice\?customerId=&deviceId=\w+&deviceType=1&clientId=&devicetoken=&/,
  );
});

it("shows nothing of a user whose token is refused", async () => {
  signInDemoUser();
  const { shows, text } = await open();
  await shows(...USER);
  // Only the token goes. The notice then redraws the page, whose user getter falls back to the
  // guest.
  setUser({ token: "" });
  await settle(() => events.emit("USER_LOGIN_NOTIFY", {}));
  await shows(...GUEST);
  expect(text()).not.toMatch(/云车主|VIP/);
});

it("drops what the service says of a former user, and binds the device to nobody", async () => {
  signInDemoUser();
  let answer = () => {};
  const held = new Promise<void>((done) => {
    answer = done;
  });
  const sent: string[] = [];
  setTransport(async (request) => {
    sent.push(request.url);
    // Answered before the wait, so what arrives late is about the user who has left by then.
    const answered = await inProcess(request);
    await held;
    return answered;
  });
  const { text, shows, store, pass } = await open();
  // Both the summary and the card must be under way before the sign-out, or there would be nothing
  // late to drop.
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  SessionStore.clearLoginInfo();
  await settle(() => events.emit("HAS_LOGOUT_NOTIFY", {}));
  answer();
  await pass(100);
  await shows(...GUEST);
  expect(text()).not.toContain("云车主");
  expect([store.getState().mycar.data, sent.filter((url) => url.includes("/bindAppDevice"))]).toEqual([
    {},
    [],
  ]);
});

it("empties the car of a user who has none any more, and keeps all when the service refuses", async () => {
  signInDemoUser();
  const { shows, pass } = await open();
  await shows(...USER);
  bend({ path: "custcenter-mapi/info", refuse: { code: "5000", msg: "", success: false }, times: 1 });
  await settle(() => events.emit("YJ_YJB", {}));
  await pass(600);
  await shows(...USER);
  // Unlike the refusal before it, this is a real answer, and it has no myCar: the default car is
  // set to undefined and the tile invites again.
  bend({
    path: "custcenter-mapi/info",
    data: { customerName: "新名" },
  });
  await settle(() => events.emit("YJ_YJB", {}));
  await pass(600);
  await shows("新名", "添加爱车");
});

it("keeps what has been saved of the car while an older summary was on its way", async () => {
  signInDemoUser();
  const { shows, store, pass } = await open();
  await shows(...USER);
  const { id = 0, ...car } = store.getState().mycar.data;
  const older = { customerName: "云车主", myCar: { ...car, id } };
  const release = hold({ path: "custcenter-mapi/info", data: older, times: 1 });
  await settle(() => events.emit("messagesRead", {}));
  // Lets the reload leave first, so that its held answer, still with 12600 km, is older than the
  // save of 13000.
  await pass(10);
  await settle(() => store.dispatch(updateMyCar({ ...car, id, mileage: 13000 })));
  await shows("13000km");
  await settle(release);
  await pass(100);
  await shows("13000km");
});

it("asks for the card again only when one was paid for", async () => {
  signInDemoUser();
  const { shows, pass } = await open();
  await shows(...USER);
  await pass(4000);
  const sent = watchRequests();
  const pay = async (type: number | string, payStatus: boolean) => {
    events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order: { targetId: "1", fee: 1, type }, payStatus });
    await pass(600);
    return sent.filter(({ url }) => new URL(url).pathname === "/life-main-mapp/myAnnualcard-mapi/entry");
  };
  expect([await pay(14, false), await pay(3, true)]).toEqual([[], []]);
  // The list of requests keeps growing, so 1 here and 2 below each stand for one new request.
  expect(await pay(14, true)).toHaveLength(1);
  // Its order's page says it as text.
  expect(await pay("14", true)).toHaveLength(2);
});

const order = { targetId: "1", fee: 1, type: 7 };
it.each<[string, () => unknown]>([
  ["is paid", () => events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order, payStatus: true })],
  ["is placed or cancelled", () => changeOrder(Promise.resolve(ok("1")))],
  ["may have been", () => changeOrder(Promise.resolve({ code: 502, errmsg: "" }))],
])("counts the coupons anew when an order %s", async (_, happen) => {
  signInDemoUser();
  const { shows, pass } = await open();
  await shows("8张未使用");
  // The service now has 7 usable coupons, but the page goes on showing 8 until something makes it
  // ask again.
  markUsed(demoUser(), [usableCoupons(demoUser())[0]?.code ?? ""]);
  await settle(happen);
  await pass(600);
  await shows("7张未使用");
});
