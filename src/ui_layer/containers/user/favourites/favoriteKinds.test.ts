/*
 * Checks which page each type of favourite opens and with which parameters, which records count as
 * available or readable, and where the headings by age go. Records are built by read, which passes
 * them through readFavorite as the list does.
 */
import { router } from "@platform/router/Router";
import { expect, test, vi } from "vitest";
import { ageLabels } from "./ageLabels";
import { isAvailable, kindOf, readFavorite } from "./favoriteKinds";

/**
 * Fields in more come last and so replace the defaults, such as the id.
 */
const read = (itemType: number | string, snapshot: object, more = {}) =>
  readFavorite({ id: 1, itemType, itemId: 9, itemSnapshot: JSON.stringify(snapshot), ...more });

const group = { activityApplyId: 1, activityId: 2, goodsSkuId: 3, goodsSpuId: 4, merchantId: 5 };

// The type may come as a number or as text. Type 101 changes its page with categoryId 2, and an
// article without a status is opened as removed.
test.each([
  [101, {}, {}, "FloorPriceDetailPage", { productId: 9 }],
  ["101", {}, { categoryId: 2 }, "CarModelDetailPage", { spuId: 9 }],
  [102, { goodsId: 1, merchantId: 2 }, {}, "BuyItNowPage", { goodsId: 1, merchantId: 2, skuId: 9 }],
  [103, {}, {}, "CarSeriesMain", { carSerialId: 9 }],
  [104, {}, {}, "CarModelDetailPage", { carModelId: 9 }],
  [106, {}, {}, "CarModelDetailPage", { spuId: 9 }],
  [
    201,
    { goodsId: 1, merchantId: 2, skuId: 3 },
    {},
    "GoodsDetailsPage",
    { goodsId: 1, merchantId: 2, skuId: 3 },
  ],
  [201, { ...group, isGroupPurchase: true }, {}, "CarLiveGroupPurchaseDetail", group],
  [301, { articleId: 7 }, {}, "NewsDetailPage", { articleId: 7, isRemoved: true }],
])("type %s with %o and %o opens %s", (type, snapshot, more, key, params) => {
  router.start([
    ["MainScreen", vi.fn()],
    [key, vi.fn()],
  ]);
  const favorite = read(type, snapshot, more);
  if (favorite) kindOf(favorite)?.open(favorite);
  expect([router.shown?.key, router.shown?.params]).toEqual([key, params]);
});

test("series and models are never off the shelves; what can't be read is left out", () => {
  // None of these has a status, so only the lasting kinds, 103 and 104, are available.
  const available = [101, 103, 104, 201].map((type) => isAvailable({ id: 1, itemType: type, itemId: 1 }));
  expect(available).toEqual([false, true, true, false]);
  // One has an unknown type, the other a snapshot that is no valid JSON.
  expect([read(999, {}), readFavorite({ id: 1, itemType: 101, itemId: 1, itemSnapshot: "{" })]).toEqual([
    undefined,
    undefined,
  ]);
});

test("each age is named once, above its first row", () => {
  // Stops the clock, so that no time passes between the making of the rows and their labelling.
  vi.useFakeTimers({ toFake: ["Date"] });
  const ago = (id: number, days?: number) =>
    read(301, { collectTime: days === undefined ? 0 : Date.now() - days * 24 * 3600_000 }, { id });
  // Row 3 has no time. Row 4, at exactly 7 days, belongs to the month that row 2 has already
  // opened, and row 6 to the band of row 1, so none of the three gets a label.
  const rows = [ago(1, 100), ago(2, 10), ago(3), ago(4, 7), ago(5, 6.9), ago(6, 200), ago(7, 45)];
  const labels = ageLabels(rows.flatMap((row) => row ?? []));
  vi.useRealTimers();
  expect([...labels]).toEqual([
    [1, "三个月前"],
    [2, "最近一个月内"],
    [5, "最近7天内"],
    [7, "最近三个月内"],
  ]);
});
