/*
 * Drives the favourites page as a user would: it ticks and removes rows, changes tabs, and meets
 * empty, failed and late answers. Most tests draw the page with open() and wait for a text before
 * they act, since the lists arrive asynchronously. Where an answer has to differ, bend replaces it
 * and hold keeps it back until the returned function is called.
 */
import { removeFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { openScene } from "@globals";
import { events } from "@platform/events";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";
import CollectionList from "./CollectionList";

async function open(initialIndex?: string) {
  const view = await drawScreen(<CollectionList initialIndex={initialIndex} />);
  // Settles the page before each look and tries again until the text is there.
  const shows = (text: string) =>
    vi.waitFor(async () => {
      await settle();
      expect(view.text()).toContain(text);
    });
  // Places count the checkboxes of the page from 0, in document order.
  const tick = (place: number) =>
    settle(() => view.place.querySelectorAll<HTMLElement>("[role=checkbox]")[place]?.click());
  return { ...view, shows, tick };
}

beforeEach(signInDemoUser);

it("removes the ticked favourites with one request, and tells the app once", async () => {
  const changed = vi.fn();
  events.on("YJ_UPDATE_USER_INFO_NOTIFY", changed);
  const { tap, tick, told, shows, text } = await open();
  await shows("【车系】 云棹E3");
  await tap("编辑");
  // Nothing is ticked yet, so this must end in the hint and not in the question whether to remove.
  await tap("取消收藏");
  expect(await told()).toBe("提示");

  await tick(0);
  await tick(2);
  // The first load is over by now, so the record holds only what the removal causes.
  const sent = watchRequests();
  await tap("取消收藏");
  expect(await told()).toBe("确定取消收藏？");
  // One removal for both rows and one reload. The page hears the event of its own removal as well,
  // but ignores it while it is seen; otherwise there would be a third request.
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  const [removal, reload] = sent.map(({ url }) => url.split("?")[1]);
  expect(removal).toMatch(/^favItemId=\d+,\d+$/);
  // The types stand in the order in which the newCar shelf lists them.
  expect(reload).toBe("itemType=101&itemType=102&itemType=106&itemType=103&itemType=104&pageSize=100");
  await shows("【车型】");
  expect([text().includes("【一口价】"), text().includes("【车系】")]).toEqual([false, false]);
  expect(changed).toHaveBeenCalledTimes(1);
});

it("drops what a page above it takes off the favourites", async () => {
  const { shows, text } = await drawScene("CollectionList");
  await shows("【车系】 云棹E3");
  // With another scene above it the list is no longer seen, and only then does news of a change
  // make it load again.
  await settle(() => openScene("CommonProblem"));
  await settle(() => removeFavorite({ itemType: FavoriteItemType.carSerial, itemId: 303 }));
  await vi.waitFor(() => expect(text()).not.toContain("【车系】"));
});

it("takes all for ticked only while every listed favourite is", async () => {
  // Answers the next list request with these ids, but with a count of 5, as if more were kept than
  // sent. The id is also the goods name, so id 2 reads "【车系】 2".
  const list = (...ids: number[]) => {
    const favorites = ids.map((id) => ({
      id,
      itemType: 103,
      itemId: id,
      itemSnapshot: `{"goodsName":"${id}"}`,
    }));
    const data = { count: 5, favorites };
    bend({ path: "findFavoriets", data, times: 1 });
  };
  const { tap, tick, told, shows, place } = await open();
  const boxes = () =>
    [...place.querySelectorAll("[role=checkbox]")].map((box) => box.getAttribute("aria-checked")).join();
  await shows("【车系】 云棹E3");
  list(1, 2);
  await tap("车生活");
  await shows("【车系】 2");
  await tap("编辑");
  await tick(0);
  await tick(1);
  // The third box belongs to 全选. It stays empty although both rows are ticked by hand; only the
  // tap on 全选 itself ticks it.
  expect(boxes()).toBe("true,true,false");
  await tap("全选");
  expect(boxes()).toBe("true,true,true");
  // Meant for the reload that follows the removal. Its rows are new, so no tick may be carried
  // over to them.
  list(3, 4);
  await tap("取消收藏");
  await told();
  await shows("【车系】 4");
  expect(boxes()).toBe("false,false,false");
});

it("goes on with the editing of another tab while a removal is answered late", async () => {
  const { tap, shows, told, text } = await open();
  await shows("【车系】 云棹E3");
  await tap("编辑");
  await tap("全选");
  // The removal stays unanswered while the tab is changed, so its answer comes when another shelf
  // is on screen.
  const release = hold({ path: "removeById", times: 1 });
  await tap("取消收藏");
  await told();
  await tap("车生活");
  await shows("行车记录仪");
  await settle(release);
  // 取消 right after the two tabs is the edit button, which shows that editing is still on.
  expect(text()).toMatch(/^商品内容取消新车/);
});

it("shows an empty list to who has no favourites, though the service sends none at all", async () => {
  // favorites is null here, not an empty list.
  bend({ path: "findFavoriets", data: { count: 0, favorites: null } });
  const { shows } = await open();
  await shows("您暂无商品收藏记录");
});

it("never shows the rows of one tab under another", async () => {
  const { tap, shows, text } = await open();
  await shows("【车系】 云棹E3");
  bend({ path: "findFavoriets", status: 500, times: 2 });
  await tap("内容");
  await shows("加载失败");
  // Each shelf is drawn under its own key, so a failed one has no rows left from the one before.
  expect(text()).not.toContain("云棹E3");
  await tap("重新加载");
  await shows("最近7天内沿着海岸线");
});

it("ignores the late answer of a list that was left", async () => {
  // Only the first list is held back; the one of the next tab is answered as usual and must stay
  // when the first arrives.
  const release = hold({ path: "findFavoriets", times: 1 });
  const { tap, shows, text } = await open();
  await tap("车生活");
  await shows("行车记录仪");
  await settle(release);
  expect(text()).not.toContain("云棹E3");
});

it("opens on the articles where the opener asks for them", async () => {
  const { shows, text } = await open("内容");
  await shows("沿着海岸线");
  // 车生活 is the title of a goods tab, and those tabs are not drawn above the articles.
  expect(text()).not.toContain("车生活");
});
