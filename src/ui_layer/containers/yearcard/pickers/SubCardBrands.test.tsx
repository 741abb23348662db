/*
 * Follows the pick of a car for the sub card from brand to model, and checks the variant that only
 * shows prices.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { hold } from "@service/control";
import { drawScene } from "@test/drawScene";
import { expect, it, onTestFinished, vi } from "vitest";

it("shows no brand before its series are known, and tells the web page of the picked car", async () => {
  const heard = vi.fn();
  onTestFinished(events.on("GET_SELECT_CAR", heard));
  // Only the series are held back. The brands alone must not bring a name onto the screen.
  const release = hold({ path: "getsupportcarinfo" });
  const page = await drawScene("SubCardBrands");
  expect(page.text()).not.toContain("安澜");
  release();
  const carModelName = "安澜L7 2025款 2.0T 豪华型";
  // One tap each for the brand, the series and the model.
  for (const step of ["安澜", "安澜L7", carModelName]) {
    await page.shows(step);
    await page.tap(step);
  }
  const car = { brandId: 1, brandName: "安澜", carSeriesId: 302, carSeriesName: "安澜L7", carModelId: 30202 };
  // The event is sent once and carries all three levels of the pick.
  expect(heard.mock.calls).toEqual([[{ selectCarObj: { ...car, carModelName } }]]);
  expect(router.shown?.key).toBe("Opener");
});

it("with actType 1 the series only tell their prices", async () => {
  const page = await drawScene("SubCardBrands", { actType: "1" });
  await page.shows("安澜");
  await page.tap("安澜");
  await page.shows("安澜L5超值小保养¥199");
  // The row is disabled here, so the tap must leave the user on this screen.
  await page.tap("安澜L5");
  expect(router.shown?.key).toBe("SubCardBrands");
});
