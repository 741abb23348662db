/*
 * Checks the news, dealer and picture lists by drawing each scene against prepared service answers
 * and reading the text it shows. Each test bends an answer first, then draws, then looks at texts,
 * sent requests or the router. Where a later answer must differ, the first is straightened before
 * the next is bent, so the order of those calls matters.
 */
import { router } from "@platform/router/Router";
import { bend, straighten } from "@service/control";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { pass, stopTimers } from "@test/time";
import { expect, it, onTestFinished, vi } from "vitest";

/**
 * Ids start at 1 and visits at 70, so article 2 carries 71 of its own.
 */
const rows = (count: number) =>
  Array.from({ length: count }, (_, place) => ({
    id: place + 1,
    title: `文章${place + 1}`,
    visits: 70 + place,
  }));

it.each([
  [5, false],
  [6, true],
])("embeds five of %i articles with their newest counts", async (count, hasMore) => {
  const sent = watchRequests();
  bend({ path: "queryArticleListByName", data: { data: rows(count) } });
  // One count for five articles: the first shows 900 in place of its 70, the second keeps its own
  // 71, hence the texts 文章1900 and 文章271 below.
  bend({ path: "getMoreNewestVisits", data: [{ visits: 900 }] });
  const list = await drawScene("CarModelNews", { carSerialId: 301, displayTitle: false });
  await list.shows("文章1900", "文章271", "文章5");
  expect(list.text()).not.toContain("文章6");
  expect(list.text().includes("查看更多")).toBe(hasMore);
  // The ids end with a comma, and only the five embedded articles are asked for, even when six
  // came.
  expect(decodeURIComponent(sent.at(-1)?.url ?? "")).toMatch(/ids=1,2,3,4,5,$/);
});

it.each([
  [2, { data: [] }],
  [1, null],
])("reaching the end twice asks %i times for a page that is answered with %j", async (times, data) => {
  onTestFinished(() => void vi.restoreAllMocks());
  // With a height of 300 in a content of 1000, an offset of 700 is exactly the end.
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockReturnValue(300);
  vi.spyOn(HTMLElement.prototype, "scrollHeight", "get").mockReturnValue(1000);
  const sent = watchRequests();
  bend({ path: "queryArticleListByName", data: { data: rows(10) } });
  await (await drawScene("CarModelNews", { carSerialId: 301 })).shows("文章10");
  straighten();
  // Page one is already on show here, so this answer meets the request for page two.
  bend({ path: "queryArticleListByName", data });
  stopTimers();
  // The way back to 0 makes the second 700 a new arrival at the end.
  for (const offset of [700, 0, 700]) {
    for (const area of document.querySelectorAll(".scroll")) {
      area.scrollTop = offset;
      area.dispatchEvent(new Event("scroll"));
    }
    await pass(100);
  }
  expect(sent.filter(({ url }) => url.includes("pageNo=2"))).toHaveLength(times);
});

it("shows a dealer's quote or the guide price, and asks that dealer alone", async () => {
  const dealer = { id: 7, name: "甲店", address: "甲路", merchantType: "1" };
  // Both dealers carry both prices, so hasQuotedPrice alone decides between 17万 and 15万.
  const quoted = {
    hasQuotedPrice: true,
    quotedPriceVo: { barePriceStr: "15万" },
    officialPriceAmountStr: "17万",
  };
  bend({
    path: "getMerchant",
    data: [
      { ...quoted, id: 6, name: "乙店", hasQuotedPrice: false },
      { ...quoted, ...dealer },
    ],
  });
  const list = await drawScene("MerchantList", { carBrand: { id: 3, name: "驰岳" }, carSerial: { id: 301 } });
  await list.shows("乙店17万", "4S店甲店15万");
  await list.tap("询底价");
  expect(router.shown?.params).toMatchObject({ merchant: dealer, carSerialId: 301, isChangeMerchant: false });
});

it.each([
  ["CarModelNews", "该车型暂无相关资讯!", { data: [] }],
  ["MerchantList", "该车型暂无在售经销商！", []],
  ["AssemPicsView", "该车型暂无相关图片!", { size: 0 }],
])("%s tells a failure from an empty list", async (key, empty, data) => {
  bend({ path: "/", status: 500 });
  const failed = await drawScene(key);
  await failed.shows("加载失败");
  expect(failed.text()).not.toContain(empty);
  // The failed scene is closed before the same one is drawn again with an empty answer.
  await failed.close();
  straighten();
  bend({ path: "/", data });
  await (await drawScene(key)).shows(empty);
});
