/*
 * Tests the favourite mark of a page through taps, faked answers and the store's count. One helper
 * draws the mark and offers ways to read its caption and the count, and to turn the page to
 * another item. Answers are held back or bent for one request at a time, so that a test can act
 * while a request is still under way.
 */
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { RootLayer } from "@platform/overlay/rootLayer";
import { bend, hold } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { expect, it, onTestFinished, vi } from "vitest";
import { PageFavorite } from "./PageFavorite";

/**
 * Each call makes a new store, so no count carries over from one test to the next.
 */
async function open(firstId: number) {
  const store = createAppStore({});
  const view = (itemId: number) => (
    <Provider store={store}>
      <PageFavorite item={{ itemType: 201, itemId, snapshot: { goodsName: "机油" } }} />
      <RootLayer />
    </Provider>
  );
  const page = await draw(view(firstId));
  await settle();
  return {
    ...page,
    caption: () => page.place.querySelector("[role=button]")?.textContent,
    count: () => store.getState().getcount.favoriteCount,
    // Redraws in the same place with the same store, so the mark meets a changed item as an update
    // and not as a new mount.
    show: (id: number) => page.redraw(view(id)),
  };
}

it("adds once for two taps, counts, tells the user centre, and removes", async () => {
  signInDemoUser();
  const told = vi.fn();
  onTestFinished(events.on("YJ_UPDATE_USER_INFO_NOTIFY", told));
  const page = await open(1);
  // Watching starts after the page has settled, so the question asked at opening isn't in the
  // list.
  const sent = watchRequests();
  // Without this hold the first add could finish before the second tap, which would then remove
  // the favourite.
  const release = hold({ path: "favorite-mapi/add", times: 1 });
  await page.tap("收藏");
  await page.tap("收藏");
  release();
  await page.shows("已收藏", "收藏成功");
  expect(sent.map(({ body }) => JSON.parse(String(body)).itemSnapshot)).toEqual(['{"goodsName":"机油"}']);
  expect([page.count(), told.mock.calls.length]).toEqual([1, 1]);
  await page.tap("已收藏");
  await settle();
  expect([page.caption(), page.count()]).toEqual(["收藏", 0]);
});

it("asks nothing for a guest, asks after a sign-in, and forgets at a sign-out", async () => {
  SessionStore.clearLoginInfo();
  const sent = watchRequests();
  const page = await open(2);
  expect(sent).toEqual([]);
  // The guest page has asked nothing so far, so this one bent answer is left for the question that
  // the sign-in sets off.
  bend({ path: "checkFavorite", data: true, times: 1 });
  await settle(signInDemoUser);
  await page.shows("已收藏");
  await settle(SessionStore.clearLoginInfo);
  expect(page.caption()).toBe("收藏");
});

it("marks neither an item that the page has turned to meanwhile, nor one that was refused", async () => {
  signInDemoUser();
  const page = await open(3);
  const release = hold({ path: "favorite-mapi/add", times: 1 });
  await page.tap("收藏");
  await page.show(4);
  release();
  // The add for item 3 did succeed, so it is counted, though the page now shows item 4 and must
  // stay unmarked.
  await vi.waitFor(() => expect(page.count()).toBe(1));
  await settle();
  expect(page.caption()).toBe("收藏");
  bend({ path: "favorite-mapi/add", data: false, times: 1 });
  await page.tap("收藏");
  await page.shows("收藏失败");
  // The count is still the 1 from item 3: a refused add leaves it alone.
  expect([page.caption(), page.count()]).toEqual(["收藏", 1]);
});
