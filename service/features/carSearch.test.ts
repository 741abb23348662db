/*
 * Checks the car search through the app's own HTTP client: that offered words lead to cars, that
 * each way to buy fills more than one page, and that sorting by price holds across rows.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { expect, test } from "vitest";

interface Found {
  list: { name: string; carModels: { officialPrice: number }[] }[];
}
const search = async (query: object) =>
  dataOf(await HttpClient.get<Found>(ApiEndpoints.NEW_CHACK_CAR_LIST, query)).list;
const pricesOf = (rows: Found["list"]) =>
  rows.flatMap(({ carModels }) => carModels.map((line) => line.officialPrice));

test("each word that the floors and the hot keys offer finds cars", async () => {
  const floors =
    "SUV 轿车 新能源 MPV 掀背车 小型车 皮卡 跑车 十五万元家用车 十万以内 10-15万 35-50万 50万以上";
  // Hot keys are fetched rather than copied, so a newly added one is tested too.
  const hot = dataOf(
    await HttpClient.get<{ text: string }[]>(ApiEndpoints.HOT_SEARCH_KEY, { searchType: 1 }),
  );
  for (const searchCond of [...floors.split(" "), ...hot.map(({ text }) => text)])
    expect(await search({ searchCond }), searchCond).not.toEqual([]);
  // Math.max of no prices is -Infinity and would pass, but the loop has already shown that this
  // word finds cars.
  expect(Math.max(...pricesOf(await search({ searchCond: "十万以内" })))).toBeLessThanOrEqual(100_000);
  expect(await search({ searchCond: "新能源皮卡" })).toEqual([]);
});

test.each([1, 2, 3, 4, 5])("way %i has a second page", async (salesModel) => {
  expect(await search({ salesModel, pageNumber: 2 })).not.toEqual([]);
});

test("rows are ordered by their cheapest line", async () => {
  // Without salesModel the search takes way 2, which sorts by the official price read here.
  const lowest = (await search({ sortType: 2 })).map((row) => Math.min(...pricesOf([row])));
  expect(lowest).toEqual(lowest.toSorted((one, other) => one - other));
});
