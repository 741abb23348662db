/*
 * Drives the whole main screen with a real store and the overlay root. Tabs are chosen through
 * events rather than taps, and the results are read from the uploaded codes, the store's flags and
 * the visible text.
 */
import { hideLoading, showLoading } from "@app/services/AppSpinner";
import { cityRobot } from "@app/services/city/CityRobot";
import { HelperUtils } from "@globals";
import { events } from "@platform/events";
import { RootLayer } from "@platform/overlay/rootLayer";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import MainScreen from "./MainScreen";

async function show() {
  const store = createAppStore({});
  const view = await draw(
    <Provider store={store}>
      <MainScreen />
      <RootLayer />
    </Provider>,
  );
  // The flags are read through a function, so each call sees the store as it is then.
  return { ...view, flags: () => store.getState().mainScreenRedu.mainLoadBoo };
}

it("counts every choice of a tab, and tells the pages of its first one", async () => {
  const codes: unknown[] = [];
  vi.spyOn(HelperUtils, "uploadAction").mockImplementation((code) => codes.push(code));
  const view = await show();
  stopTimers();
  const choose = async (index: number) => {
    await settle(() => events.emit("mainScreenSelect", index));
    // Longer than the 100 ms that the screen waits before it tells the store of a first choice.
    await pass(150);
  };
  await choose(1);
  // The tab bar hears the event too, and then shows the tab by itself.
  expect([codes, view.flags()[1], view.flags()[0]]).toEqual([[301, 301], false, undefined]);
  // Choosing the shown tab again adds one more 301, while 7 has no page and adds nothing.
  await choose(1);
  await choose(7);
  expect(codes).toEqual([301, 301, 301]);
  // Home is visible from the start, yet its flag stays undefined until it is chosen for the first
  // time.
  await choose(0);
  expect(view.flags()[0]).toBe(false);
  await view.close();
});

it("offers the located city, and makes it the new-car city", async () => {
  const beijing = { id: 2, name: "北京市", isNewCar: true };
  // A code of 0 and support for new cars are both needed, or no question would be asked.
  vi.spyOn(cityRobot, "location").mockResolvedValue({
    ...beijing,
    extra_code: 0,
    extra_ifSupportNewCar: true,
    extra_ifSupportCarLife: false,
    extra_type: 1,
  });
  const change = vi.spyOn(cityRobot, "cacheNewCarCity").mockResolvedValue(true);
  const view = await show();
  expect(view.text()).toContain("davo定位到你在北京市,是否切换到北京市?");
  await view.tap("确定");
  expect(change).toHaveBeenCalledWith(expect.objectContaining(beijing));
  await view.close();
});

it("hides the spinner however often it was shown", async () => {
  const view = await show();
  await settle(showLoading);
  // Shown twice but hidden once below: the screen keeps a flag and not a count.
  await settle(showLoading);
  // The spinner's code is imported on first use, so its text appears only after that import has
  // settled.
  await settle(vi.dynamicImportSettled);
  expect(view.text()).toContain("拼命处理中...");
  await settle(hideLoading);
  expect(view.text()).not.toContain("拼命处理中...");
  await view.close();
});
