/*
 * Draws the sheet of purchase options and walks through it as a buyer would, for a fixed price,
 * other buy types and an inquiry. drawSheet supplies an offer and collects what the sheet reports,
 * while two mocks take the calls that lead on from it. The tests check the order of the alerts,
 * which mock is called and what the selection holds.
 */
import type { BuyOptionsParams, BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { NO_STOCK } from "@components/buyOptions/colors";
import { HelperUtils } from "@globals";
import { clock } from "@platform/clock";
import { bend, straighten } from "@service/control";
import { offerById } from "@service/data/carSales/offers";
import { colorsOf } from "@service/data/carSales/offersRecords";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, describe, expect, it, vi } from "vitest";
import NormalSelectCity from "./NormalSelectCity";

const offer = offerById("fixed", 60201);
const colors = offer && colorsOf(offer);
const STORE = { id: 27846111, name: "天河店", address: { address: "迎宾大道1号" } };
const CHOSEN = { currentCityId: 27846, currentShop: STORE, exteriorColorIndex: 0, interiorsColorIndex: 0 };

async function drawSheet(params: BuyOptionsParams) {
  // Each report is copied, because the sheet hands over one object and goes on changing it;
  // without the copy, earlier entries would show later choices.
  const reports: BuyOptionsSelection[] = [];
  const calls = { jumpToBook: vi.fn(), goloan: vi.fn() };
  const sheet = await drawScreen(
    <NormalSelectCity
      {...colors}
      {...calls}
      merchantId={21}
      price={999}
      currentCityId={-1}
      carInfo={{ brandId: 1 }}
      callback={(selection) => reports.push({ ...selection })}
      {...params}
    />,
  );
  await settle();
  return { ...sheet, ...calls, reports };
}

beforeEach(() => {
  allowQuickTaps();
  return () => void vi.restoreAllMocks();
});

describe("at a fixed price", () => {
  it("asks for one thing after the other, and hands over what was chosen", async () => {
    const sheet = await drawSheet({});
    const submit = () => sheet.tap("立即预定 ￥999");
    // The colour picker reports on its own before anything is tapped, with -1 for no choice. The
    // cities have not arrived by then, so the record has no place.
    expect(sheet.reports).toEqual([
      {
        selectPayIndex: 0,
        exteriorColor: {},
        interiorsColor: {},
        exteriorColorIndex: -1,
        interiorsColorIndex: -1,
      },
    ]);
    await submit();
    // The default place has already set the city, so the store is the first thing missing.
    expect(await sheet.told()).toBe("请选择4S店地址");
    await sheet.tap("请选择提车地址");
    await sheet.shows("400-");
    await submit();
    expect(await sheet.told()).toBe("请选择车身颜色");
    await sheet.tap("珍珠白");
    await submit();
    expect(await sheet.told()).toBe("请选择内饰颜色");
    await sheet.tap("米驼色");
    await submit();
    // White with beige is a complete pair but cannot be had, so booking is held back.
    expect(await sheet.told()).toBe(NO_STOCK);
    expect(sheet.jumpToBook).not.toHaveBeenCalled();
    await sheet.tap("深空黑");
    await submit();
    expect(sheet.jumpToBook.mock.calls).toEqual([[true]]);
    // The steps reported only their own parts, yet the last report holds them all, since they are
    // merged into one record.
    expect(sheet.reports.at(-1)).toMatchObject({
      exteriorColor: { displayName: "珍珠白" },
      interiorsColor: { displayName: "深空黑" },
      currentProvince: "广东省",
      currentCity: "广州市",
      currentCityId: 27846,
      shop: { id: 27846110 },
    });
  });

  it("says at once that a pair is not made", async () => {
    // null is not replaced by the sample skus, so no sku fits the chosen pair and the toast comes
    // without a tap.
    const sheet = await drawSheet({ ...CHOSEN, skus: null });
    await sheet.shows(NO_STOCK);
  });
});

// Type 3 has both buttons, and each leads its own way. For 8 and 9 even the loan button ends in
// jumpToBook.
it.each([
  [1, "去分期", "goloan"],
  [5, "申请分期", "goloan"],
  [8, "去分期", "jumpToBook"],
  [3, "支付定金 ￥999", "jumpToBook"],
  [3, "去分期", "goloan"],
  [6, "申请分期", "goloan"],
  [9, "去分期", "jumpToBook"],
] as const)("buy type %i: %s leads to %s", async (buytype, button, goal) => {
  const sheet = await drawSheet({ ...CHOSEN, buytype });
  await sheet.shows("天河店迎宾大道1号");
  await sheet.tap(button);
  expect(sheet[goal]).toHaveBeenCalledOnce();
  expect(sheet[goal === "goloan" ? "jumpToBook" : "goloan"]).not.toHaveBeenCalled();
});

it("takes a hasty second tap for nothing", async () => {
  const sheet = await drawSheet(CHOSEN);
  await sheet.shows("天河店");
  vi.mocked(HelperUtils.checkQuick).mockRestore();
  // Stops the clock, so that both taps fall on the same moment for the guard restored above.
  vi.spyOn(clock, "now").mockReturnValue(clock.now());
  await sheet.tap("立即预定 ￥999");
  await sheet.tap("立即预定 ￥999");
  expect(sheet.jumpToBook).toHaveBeenCalledOnce();
});

it("reports nothing of a flash sale before it has a store", async () => {
  const sheet = await drawSheet({ buytype: 9 });
  await sheet.tap("分期");
  // The way to pay is kept but not reported yet; it goes out with the store below.
  expect(sheet.reports).toEqual([]);
  await sheet.tap("请选择提车地址");
  await sheet.shows("400-");
  expect(sheet.reports).toMatchObject([{ selectPayIndex: 1, shop: { id: 27846110 } }]);
});

it("asks again for cities that couldn't be had", async () => {
  bend({ path: "getCityList", status: 500 });
  const sheet = await drawSheet({ ...CHOSEN, buytype: 3 });
  await sheet.shows("加载失败");
  await sheet.tap("支付定金 ￥999");
  // The store is given, but without cities there is no place, and that is asked for first.
  expect(await sheet.told()).toBe("请选择提车城市");
  straighten();
  await sheet.tap("加载失败，点击重试");
  await sheet.shows("天河店");
});

describe("for an inquiry", () => {
  // 市辖区 stands under two provinces, so a lookup by city name alone could give 11 for 上海市.
  const province = [
    { id: 1, name: "北京市", children: [{ id: 11, name: "市辖区" }] },
    { id: 2, name: "上海市", children: [{ id: 21, name: "市辖区" }] },
    { id: 3, name: "广东省", children: [{ id: 27846, name: "广州市" }] },
  ];
  const placeOf = ({ currentProvince, currentCity, currentCityId }: BuyOptionsSelection) =>
    `${currentProvince} ${currentCity} ${currentCityId}`;

  // Id 5 is in no province and gives the first city. Names chosen before win even over a list that
  // lacks them, and the -1 beside them is the id that drawSheet passes.
  it.each([
    [{}, "广东省 广州市 27846"],
    [{ currentCityId: 21 }, "上海市 市辖区 21"],
    [{ currentCityId: 5 }, "北京市 市辖区 11"],
    [{ currentProvince: "湖南省", currentCity: "长沙市" }, "湖南省 长沙市 -1"],
  ])("starts after %j in %s", async (before, place) => {
    const sheet = await drawSheet({ buytype: 2, province, ...before });
    expect(sheet.reports.map(placeOf)).toEqual([place]);
  });

  it("takes a city's id out of its own province", async () => {
    const sheet = await drawSheet({ buytype: 2, province });
    await sheet.tap("广东省 广州市");
    await sheet.tap("确定");
    // Confirming the unchanged city adds no report to the one made at the start.
    expect(sheet.reports).toHaveLength(1);
    await sheet.tap("广东省 广州市");
    await sheet.tap("上海市");
    await sheet.tap("确定");
    await sheet.tap("获得底价 ￥999");
    expect(placeOf(sheet.jumpToBook.mock.lastCall?.[0])).toBe("上海市 市辖区 21");
  });

  it("says that it has no cities", async () => {
    const sheet = await drawSheet({ buytype: 2, province: null });
    await sheet.tap("提车城市");
    await sheet.shows("暂无城市数据");
  });
});
