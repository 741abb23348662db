/*
 * Checks the car search from the params it is opened with to the requests it sends and the scenes
 * it opens. Most tests go through open, which draws the scene, waits for given texts and returns
 * helpers for menus, the search box and the last request. Answers can be replaced with bend or
 * held back with hold, to bring about failures and late arrivals.
 */
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { HelperUtils } from "@globals";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import { firstQuery, type SearchCarListParams, searchCars } from "./carQuery";

const SEARCH = "car-search-mapi/ncar/search";

/**
 * Only the paging of a first page of ten is cut out, so a request for any other page would not
 * match the expected text. Without a url there is no part after "?", and the result is undefined.
 */
const conditionsOf = (url = "") => decodeURI(url).split("?")[1]?.replace("pageNumber=1&pageSize=10&", "");

/**
 * The requests are watched before the scene is drawn, so that its very first query is caught as
 * well.
 */
async function open(params: SearchCarListParams, ...shown: string[]) {
  const sent = watchRequests();
  const screen = await drawScene("SearchCarList", { ...params });
  await screen.shows(...shown);
  return {
    ...screen,
    lastQuery: () => conditionsOf(sent.findLast(({ url }) => url.includes(`${SEARCH}?`))?.url),
    // Loan conditions travel in the body, not in the url. Before any loan request the body reads
    // "undefined", which JSON.parse rejects; vi.waitFor takes that throw as a reason to try again.
    lastLoan: () => JSON.parse(String(sent.findLast(({ url }) => url.endsWith("/result"))?.body)),
    async choose(tab: string, option: string) {
      await screen.tap(tab);
      await screen.shows(option);
      await screen.tap(option);
    },
    async searchFor(box: string, text: string) {
      await screen.tap(box);
      await screen.shows("热门搜索");
      await screen.type(text, true);
    },
  };
}

// The rows show which param wins. A series id shuts out the title, level and price. The menu's
// place is turned into a sales model: "3" gives 5, and none gives 2. A lowest price of 49999.6 is
// rounded to 50000, and an empty highest price becomes 0.
it.each<[SearchCarListParams, string]>([
  [{}, "salesModel=2"],
  [{ selecrSeverItemIndex: "3", searchTitleStr: "SUV" }, "salesModel=5&searchCond=SUV"],
  [{ carSerialId: 301, searchTitleStr: "SUV", levelId: 4, priceId: 2 }, "salesModel=2&serailIds=301"],
  [{ levelId: 4, priceId: 2 }, "levelIds=4&price=2&salesModel=2"],
  [{ CarTypeStr: "&brandIds=&levelIds=8" }, "levelIds=8&salesModel=2"],
  [{ CarTypeStr: "levelIds=8", leasrPrice: 50000 }, "salesModel=2"],
  [{ leasrPrice: "49999.6", maxPrice: "" }, "price=50000_0&salesModel=2"],
])("opened with %j it asks for %s", async (params, conditions) => {
  // No scene is drawn here: the query is built from the params and sent directly.
  const sent = watchRequests();
  await searchCars(firstQuery(params), 1);
  expect(conditionsOf(sent.at(-1)?.url)).toBe(`${conditions}&sortType=1`);
});

// Each row gives the place in the menu, the series to search for, the line to tap, its price text,
// and the scene with its params. The auction's line includes a colour, because an auction is
// listed by SKU and shows the SKU's own name.
it.each([
  [0, "安澜L7", "2025款 2.0T 豪华型", "指导价: ￥18.48万", "FloorPriceDetailPage", { productId: 60202 }],
  [
    1,
    "安澜L7",
    "2025款 1.5T 舒适型",
    "一口价: ￥14.68万指导价: ￥16.0万",
    "BuyItNowPage",
    { merchantId: 21, goodsId: 60201, skuId: 16020101, merchantName: "穗通汽车城", brandId: 1 },
  ],
  [
    2,
    "驰岳X5",
    "2025款 1.5T 舒适型",
    "抢购价: ￥13.88万指导价: ￥16.98万",
    "SecKillNewCarDetail",
    { activityId: 10300100, applyId: 10300100, goodsSkuId: 46010101 },
  ],
  [
    3,
    "安澜L7",
    "2025款 1.5T 舒适型",
    "团购价: ￥13.78万指导价: ￥15.98万",
    "GroupPurchaseDetail",
    { activityApplyId: 20100100, goodsSkuId: 56020101 },
  ],
  [
    4,
    "安澜S1",
    "2025款 1.5T 舒适型 赤霞红",
    "起拍价: ￥13.78万",
    "AuctionNewCarDetail",
    { activityId: 30000100 },
  ],
])("way %i shows its price, and opens the tapped car", async (way, series, line, price, scene, params) => {
  const screen = await open({ selecrSeverItemIndex: way, searchTitleStr: series }, price);
  const opened = catchOpenings();
  const counted = vi.spyOn(NewCarProductDetailsMessage, "action");
  await screen.tap(line);
  expect(opened).toHaveBeenCalledWith(scene, params);
  // The counted clickUrl must be the JSON of the very params that opened the scene. As text is
  // compared, the order of the keys matters too.
  expect(counted.mock.lastCall?.[0].clickUrl).toBe(JSON.stringify(params));
});

it("opens a sale by its first SKU that has applied, and nothing without one", async () => {
  const line = (saleName: string, skues: object[]) => ({ goods: { saleName, skues } });
  // The only SKU of 甲 has no activityApplyId, so its tap must open nothing. For 乙, SKU 2 is passed
  // over and SKU 3, with the application 9, is taken.
  const carModels = [line("甲", [{ id: 1 }]), line("乙", [{ id: 2 }, { id: 3, activityApplyId: 9 }])];
  bend({ path: SEARCH, times: 1, data: { list: [{ salesModel: "5", carModels }], totalPage: 1 } });
  const screen = await open({}, "乙");
  const opened = catchOpenings();
  await screen.tap("甲");
  await screen.tap("乙");
  expect(opened.mock.calls.map(([, params]) => params)).toEqual([{ activityApplyId: 9, goodsSkuId: 3 }]);
});

it("narrows and orders the list through its menus, which keep what was chosen", async () => {
  const counted = vi.spyOn(HelperUtils, "uploadAction");
  const screen = await open({ leasrPrice: 0, maxPrice: 300000 }, "安澜L7");
  // The band takes the place of the range that the list was opened with: the query ends up with
  // price=3.
  await screen.choose("价格", "10-15万");
  await screen.choose("推荐", "价格从高到低");
  await screen.choose("筛选", "小型SUV");
  // Closing is not confirming, but the choice is kept: the query below has levelIds=5 from this
  // visit beside brandIds=3 from the next.
  await screen.tap("关闭");
  await screen.choose("筛选", "驰岳");
  await screen.tap("确定");
  const query = "brandIds=3&levelIds=5&price=3&salesModel=2&sortType=3";
  await vi.waitFor(() => expect(screen.lastQuery()).toBe(query));
  // The tabs now carry the chosen order and band, and their labels run together in the page's
  // text.
  await screen.shows("价格从高到低10-15万筛选", "驰岳X3");
  expect(screen.text()).not.toContain("安澜");
  // Both the order and the number of the counted actions are checked.
  expect(counted.mock.calls.flat()).toEqual([110, 109, 119, 118, 111, 111]);
});

it("drops the series for a typed word; a cleared word leaves the list until the next search", async () => {
  const screen = await open({ carSerialId: 301 }, "驰岳X5");
  await screen.searchFor("请输入品牌或车型", "云棹");
  await screen.shows("云棹E3");
  await screen.tap("清空");
  // The series 301 has gone from the query. The word is still there after clearing, as clearing
  // alone sends no search.
  expect(screen.lastQuery()).toBe("salesModel=2&searchCond=云棹&sortType=1");
  await screen.tap("竞拍");
  // Choosing another way is the next search, and it leaves the cleared word out.
  await vi.waitFor(() => expect(screen.lastQuery()).toBe("salesModel=4&sortType=1"));
});

it("shows the answer to the newest way only, and a failure as a failure", async () => {
  const screen = await open({}, "安澜L7");
  // Holds the answer for the first way until the second has been shown. Released late, it must not
  // replace the newer list.
  const release = hold({ path: SEARCH, times: 1 });
  await screen.tap("一口价");
  await screen.tap("竞拍");
  await screen.shows("起拍价");
  await settle(release);
  // The colon and space tell the price label from the menu entry of the same name, which stays on
  // the screen.
  expect(screen.text()).not.toContain("一口价: ");

  bend({ path: SEARCH, status: 500 });
  await screen.tap("团购");
  await screen.shows("重新加载");
  // The text for an empty result would say that nothing matched, when in fact the search had
  // failed.
  expect(screen.text()).not.toContain("没有找到合适的商品");
});

it("asks the loan service in loan mode, without a word that was cleared", async () => {
  const screen = await open({ selecrSeverItemIndex: "6", searchTitleStr: "云棹" }, "云棹E3");
  expect(screen.text()).not.toContain("限时抢购");
  await screen.tap("清空");
  await screen.choose("价格", "10-15万");
  await screen.choose("推荐", "从低到高");
  await screen.choose("筛选", "驰岳");
  await screen.tap("确定");
  // The band of 10-15万 goes out in yuan, as 100000 and 150000, and the brand goes by its name
  // where the car search sends an id.
  const asked = { brand: "驰岳", searchCode: "", sortOrder: 0, carPriceStart: 100000, carPriceEnd: 150000 };
  await vi.waitFor(() => expect(screen.lastLoan()).toMatchObject(asked));
  await screen.shows("驰岳X3");

  const opened = catchOpenings();
  await screen.tap("2025款 1.5L 精英型");
  const ids = { carModelId: 39007, carSerialId: 390, carBrandId: 3, productId: 69007 };
  // The undefined query shows that the car search was not asked at all in loan mode.
  expect([opened.mock.lastCall, screen.lastQuery()]).toEqual([["CommonLoanPage", ids], undefined]);
});
