/*
 * Walks through the series page as a user would: reading the head, folding a year, comparing,
 * changing the city and asking for a price. Further cases pin down how ranges are written and that
 * a failed load can be repeated.
 */
import { cityRobot } from "@app/services/city/CityRobot";
import { STORAGE } from "@globals";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { expect, it, vi } from "vitest";

it("shows a series by year with its dealers, and hands a model to the comparison and the inquiry", async () => {
  const page = await drawScene("CarSeriesMain", { carSerialId: "301" });
  await page.shows("参考价:15.98-22.08万", "6.4-7.2L", "参考价：20.08万", "广州华盛驰岳海珠店", "相关文章");
  await page.tap("2023款");
  // The models write their price with a wide colon, the head with a narrow one, so the head's
  // price does not disturb this check.
  expect(page.text()).not.toMatch(/参考价：|2025款 1.5T/);

  // Takes the first button with exactly this text. A model's button comes before the one in the
  // foot bar, which is why a carModel is expected below.
  const button = (text: string) =>
    [...page.place.querySelectorAll<HTMLElement>("[role=button]")].find((one) => one.textContent === text);
  await settle(() => button("对比")?.click());
  // The comparison reaches the storage some time after the tap, so the check is repeated until it
  // holds.
  await vi.waitFor(async () =>
    expect(await STORAGE.load({ key: "YJCarPK" })).toMatchObject([{ id: 30107, brandName: "驰岳" }]),
  );
  await settle(() => cityRobot.cacheNewCarCity({ id: 28153, name: "深圳市" }));
  await page.shows("深圳华盛驰岳");
  expect(page.text()).not.toContain("广州华盛");

  await settle(() => button("询底价")?.click());
  expect(router.shown).toMatchObject({
    key: "CarSeriesInquiry",
    params: { carModel: { id: 30107 }, brandId: 3 },
  });
});

it.each([
  [
    { minOfficialPriceAmount: 129800, maxOfficialPriceAmount: 129800, minOilWear: 6.5, maxOilWear: "6.5" },
    "参考价:12.98万6.5L",
  ],
  [{}, "参考价:0.00万-"],
])("writes the ranges of %o as %s", async (data, text) => {
  bend({ path: "getCarSerialDetail", data });
  await (await drawScene("CarSeriesMain", { carSerialId: 301 })).shows(text);
});

it("shows a failed load as one, not as a car without a price", async () => {
  // The failure is used up after two answers, so the reload gets the normal one.
  bend({ path: "getCarSerialDetail", status: 500, times: 2 });
  const page = await drawScene("CarSeriesMain", { carSerialId: 301 });
  await page.shows("加载失败");
  await page.tap("重新加载");
  await page.shows("15.98-22.08万");
});
