/*
 * Opens a fixed stack of pages, leaves the model list for a given caller and checks which page is
 * on top.
 */
import { router } from "@platform/router/Router";
import { expect, it } from "vitest";
import { leaveModelList } from "./leaveModelList";

/**
 * From the last entry, two steps back end on SelectBrands; that is where callers without a page in
 * this stack land.
 */
const OPENED = ["UserCenter", "CarPk", "MyCarList", "SelectBrands", "SearchBrands", "BuyItNowChangeCar"];

it.each([
  ["CarLiveHome", "SelectBrands"],
  ["UserCenter", "MyCarList"],
  ["CarPk", "CarPk"],
  ["a page's own key", "SelectBrands"],
  [undefined, "SelectBrands"],
  ["SelfMaintainPage-home", "NSelfMainTainPage"],
])("a pick for %s ends on %s", (changeType, shown) => {
  const blank = async () => ({ default: () => null });
  router.start(["MainScreen", "NSelfMainTainPage", ...OPENED].map((key) => [key, blank]));
  for (const key of OPENED) router.push(key);
  leaveModelList(changeType, { id: 30102, name: "驰岳X5" });
  expect(router.shown?.key).toBe(shown);
});
