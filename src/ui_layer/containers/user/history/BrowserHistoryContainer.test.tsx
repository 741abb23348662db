/*
 * Drives the browsing history screen with a store of its own, the history store and a clock under
 * control. Each test starts from three car visits on two days, A and B on 9 May and C on 10 May.
 * It opens the screen through open, acts with the helpers that open returns, and compares what is
 * stored, counted and shown.
 */
import { BrowseHistoryStore as history } from "@app/services/user/BrowseHistoryStore";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { hold } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import BrowserHistoryContainer from "./BrowserHistoryContainer";

async function open() {
  const store = createAppStore({});
  const view = await drawScreen(
    <Provider store={store}>
      <BrowserHistoryContainer />
    </Provider>,
  );
  // The wait ends once something stands after the parent of the tabs, so the helpers below have
  // content to act on.
  await vi.waitFor(async () => {
    await settle();
    expect(view.place.querySelector("[role=tab]")?.parentElement?.nextSibling).toBeTruthy();
  });
  // The last match counts: an enclosing button comes earlier in document order, and its text
  // includes that of the buttons inside it.
  const row = (name: string) =>
    [...view.place.querySelectorAll<HTMLElement>("[role=button]")]
      .filter((button) => button.textContent?.includes(name))
      .at(-1);
  return {
    ...view,
    count: () => store.getState().getcount.historyCount,
    boxes: () => [...view.place.querySelectorAll<HTMLElement>("[role=checkbox]")],
    tick: (place: number) =>
      settle(() => view.place.querySelectorAll<HTMLElement>("[role=checkbox]")[place]?.click()),
    async holdDown(name: string) {
      await settle(() => row(name)?.dispatchEvent(new PointerEvent("pointerdown", { bubbles: true })));
      // No pointerup is sent, so 600 ms pass on the fake clock with the pointer still down, which
      // lets a long press fire.
      await settle(() => vi.advanceTimersByTime(600));
    },
  };
}

const cars = async () => (await history.getNewCarList()).map(({ goodsName }) => goodsName);

beforeEach(async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await Promise.all([history.removeAllList("NEWCAR"), history.removeAllList("CARLIFE")]);
  const visits = ["2026-05-09T08:00", "2026-05-09T20:00", "2026-05-10T09:00"];
  // Saved one by one, because the clock is set anew before each save. Product ids 0, 1 and 2
  // belong to A, B and C.
  for (const [place, time] of visits.entries()) {
    vi.setSystemTime(new Date(`${time}+08:00`));
    await history.saveHistory("NEWCAR", { pageId: "0903", productId: place, goodsName: "ABC"[place] ?? "" });
  }
});
afterEach(() => {
  vi.useRealTimers();
});

it("shows the newest day and the newest visit first", async () => {
  const { text } = await open();
  expect(text()).toMatch(/5月10日C.*5月9日B.*A/);
});

it("removes exactly what is ticked, also when one row went by itself meanwhile", async () => {
  const { tap, tick, holdDown, count, boxes, text } = await open();
  await tap("编辑");
  await tick(0);
  // C is ticked, yet goes by the long press instead, so the count falls from 3 to 2 with its tick
  // still set.
  await holdDown("C");
  await tap("确定");
  expect([await cars(), count()]).toEqual([["A", "B"], 2]);

  // With C gone, place 0 is B. A leftover tick of C counted along with it would make two, as many
  // as there are rows.
  await tick(0);
  expect(boxes().map((box) => box.getAttribute("aria-checked"))).toEqual(["true", "false", "false"]);
  await tap("删 除");
  expect([await cars(), count(), text().includes("全选")]).toEqual([["A"], 1, false]);
});

it("keeps what was looked at since the list was read", async () => {
  await Promise.all([0, 1].map((id) => history.removeList("NEWCAR", id)));
  const { holdDown, tap, count, shows } = await open();
  // D is saved after the screen read its list. Removing C must take that one visit and then read
  // again, which brings D into view.
  await history.saveHistory("NEWCAR", { pageId: "0803", productId: 7, goodsName: "D" });
  await holdDown("C");
  await tap("确定");
  await shows("D");
  expect([await cars(), count()]).toEqual([["D"], 1]);
});

it("ticks all rows at once, and offers no editing of an empty list", async () => {
  const { tap, tick, count, text } = await open();
  await tap("编辑");
  await tap("全选");
  // The rows stand as C, B, A, so place 1 takes the tick off B, and B is what stays.
  await tick(1);
  await tap("删 除");
  expect(await cars()).toEqual(["B"]);
  await tap("编辑");
  await tick(0);
  await tap("删 除");
  expect([await cars(), count()]).toEqual([[], 0]);
  expect(text()).toBe("浏览历史新车车生活您暂无商品浏览记录");
});

it("shows another user who signs in over it his own history", async () => {
  SessionStore.saveCustomerId("10001");
  const { text } = await open();
  expect(text()).toContain("5月10日");
  SessionStore.saveCustomerId("10002");
  // The id is changed before the event goes out, so what is read in answer to it belongs to 10002.
  await settle(() => events.emit("userChanged", { signedIn: true }));
  await vi.waitFor(async () => {
    await settle();
    expect(text()).toContain("您暂无商品浏览记录");
  });
  SessionStore.saveCustomerId("");
});

it("forgets the ticks when the tab changes", async () => {
  const { tap, tick } = await open();
  await tap("编辑");
  await tick(0);
  // Going to the other tab and back must drop the tick on C, so the removal finds nothing and
  // three visits stay.
  await tap("车生活");
  await tap("新车");
  await tap("编辑");
  await tap("删 除");
  expect(await cars()).toHaveLength(3);
});

it("puts goods into the cart once while the answer is out, and again after it was lost", async () => {
  signInDemoUser();
  await history.saveHistory("CARLIFE", { pageId: "0901", goodsId: 1, merchantId: 1, skuId: 1 });
  const view = await open();
  await view.tap("车生活");
  const sent = watchRequests();
  // The cart's answer stays out until release is called, and then it is a failure.
  const release = hold({ path: "cart-mapi", status: 500 });
  const add = async () => {
    await view.tap("加入购物车");
    // A second passes after each tap, so the totals of 1 and 1 come from the unanswered request
    // and not from tapping too quickly.
    await settle(() => vi.advanceTimersByTime(1000));
    return sent.filter(({ method }) => method === "POST").length;
  };
  expect([await add(), await add()]).toEqual([1, 1]);
  await settle(release);
  expect(await add()).toBe(2);
});
