/*
 * Checks the finder scenes against the simulated service, and the price and scroll reckoning on
 * its own. Several tests hold an answer back and release it later, to prove that a late one
 * changes nothing on the screen. Others follow taps through to the request sent or the scene
 * opened.
 */
import { globalstyles, HelperUtils, STORAGE, scale } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ok } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { pass, stopTimers } from "@test/time";
import { expect, it, vi } from "vitest";
import { headHeightOf } from "./CatalogueHead";
import { priceBounds } from "./ConditionPane";
import { askForCatalogueAds, letterOffset } from "./catalogue";

it("shows the series of the brand tapped last, however late the other answer comes", async () => {
  const screen = await drawScene("SelectCarCore");
  await screen.shows("热门品牌", "德朗克");
  // Only the first request for series is held, so the second brand's answer arrives before it.
  // Releasing it at the end must not bring the first brand's series into the panel.
  const first = hold({ path: "subBrandAndCarSerial", times: 1 });
  await screen.tap("德朗克");
  await screen.tap("关闭");
  await screen.tap("秋津");
  await screen.shows("广汇秋津", "16.88-23.38万");
  await settle(first);
  expect(screen.text()).not.toContain("华晖德朗克");
});

it("has no late advert push away the brands that a finger is about to tap", async () => {
  stopTimers();
  const adverts = hold({ path: "getAdvPosition" });
  const { place } = await drawScene("SelectCarCore");
  const pictures = () => place.querySelectorAll("img").length;
  // Well past the wait for the letters' rows, so the pictures counted next include those of the
  // brands. Were the late adverts still let in, the count would change and the rows would move
  // under the finger.
  await pass(5000);
  const shown = pictures();
  expect(shown).toBeGreaterThan(0);
  await settle(adverts);
  await pass(100);
  expect(pictures()).toBe(shown);
});

it("shows the swiper of the last visit, and the three rows only together", async () => {
  // With nothing stored, the first call must show the pictures just sent, and store them for the
  // second.
  await STORAGE.remove({ key: "saveScrollImage" });
  const first = await askForCatalogueAds();
  expect(headHeightOf(first)).toBeCloseTo(scale(1670));
  const fresh = [{ imgUrl: "new.png" }];
  // Brands are sent, but price types and series are not, so the brands must come out empty as
  // well.
  bend({
    path: "getAdvPosition",
    refuse: ok({ "MA-SSY-07": { items: fresh }, "MA-SSY-05": { items: fresh } }),
  });
  expect(await askForCatalogueAds()).toMatchObject({ swiper: first.swiper, brands: [] });
  // The call before this one stored the new pictures while showing the old; only now do they
  // appear.
  expect((await askForCatalogueAds()).swiper).toEqual(fresh);
});

it("jumps to a letter, and to the middle for one near the end", () => {
  const letters = [3, 20, 1].map((length, key) => ({
    key: `${key}`,
    items: Array.from({ length }, (_, id) => ({ id })),
  }));
  // One letter and its three brands lie above, 640 before scaling, and the head adds 500.
  expect(letterOffset(letters, 1, 500)).toBeCloseTo(500 + scale(100 + 3 * 180));
  // Above the last letter lie two letters and 23 brands, 4340 before scaling. With a single brand
  // it can't reach the top, so half a screen is taken off.
  const last = 500 + scale(200 + 23 * 180) - globalstyles.deviceHeight / 2 - 64;
  expect(letterOffset(letters, 2, 500)).toBeCloseTo(last);
});

// The rows cover a lower end below the slider's start, a closed range, and both ends open.
it.each([
  [4, "100+", 0, ""],
  [5, 20, 50_000, 200_000],
  ["100+", "100+", 1_000_000, ""],
] as const)("searches from %s to %s in yuan", (lowest, highest, minPrice, maxPrice) => {
  expect(priceBounds(lowest, highest)).toEqual({ minPrice, maxPrice });
});

it("finds the series of a level, from 5 to 100 万 while the slider is untouched", async () => {
  const sent = watchRequests();
  const screen = await drawScene("ScreenCarBrand");
  await screen.shows("跑车");
  await screen.tap("跑车");
  await screen.tap("确定");
  await screen.shows("筛选结果", "安澜S1");
  expect(screen.text()).not.toContain("弗兰诺Vento");
  // The whole query is compared, so the order of its parameters matters too. The prices are those
  // of the untouched slider.
  expect(sent.map(({ url }) => url.split("?")[1])).toContain(
    "carLevelId=8&keyword=&maxPrice=1000000&minPrice=50000&pageNumber=1",
  );
});

it("leads from the selection centre to the cars on offer, and counts the taps", async () => {
  const counted = vi.spyOn(HelperUtils, "uploadAction");
  const screen = await drawScene("SelectCarCenter");
  await screen.shows("鼎岚", "MPV");
  // The first tap is on the tab already shown, which must not count as a turn; hence the check
  // that 113 is never reported.
  for (const text of ["品牌", "鼎岚", "筛选", "MPV", "确定"]) await screen.tap(text);
  expect(counted.mock.calls.flat()).toEqual(expect.arrayContaining([116, 112, 121]));
  expect(counted).not.toHaveBeenCalledWith(113);
  expect(router.shown).toMatchObject({
    key: "SearchCarList",
    params: {
      from: "SelectCarCenter",
      CarTypeStr: "&brandIds=&levelIds=7",
      leasrPrice: 50_000,
      maxPrice: 1_000_000,
    },
  });
});

it("hands the inquiry a model of the latest year as it was sent, and closes", async () => {
  const callback = vi.fn();
  const screen = await drawScene("CarContrastSelectModels", { carSerialId: 301, callback });
  await screen.shows("2025款");
  expect(screen.text()).not.toContain("2024款");
  await screen.tap("驰岳X5 2025款 2.0T 尊享型");
  // The nested lists demand exactly one call with one argument.
  expect(callback.mock.calls).toEqual([[expect.objectContaining({ carModelId: 30103 })]]);
  expect(router.shown?.key).toBe("Opener");
});
