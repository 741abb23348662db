/*
 * Drives the brand search against a real store: typing, picking a brand, closing, then opening it
 * again to find and clear the history.
 */
import type { CarPickerSelection } from "@components/myCar/carPicker";
import { fetchMyCarBrand } from "@store/actions/BrandListActions";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import SearchBrands from "./SearchBrands";

it("finds brands as the user types, and goes on with the picker's selection", async () => {
  const store = createAppStore({});
  // The search looks through brands the store already holds, so they are fetched first.
  await store.dispatch(fetchMyCarBrand({ displayType: "" }));
  // The screen writes into this very object, which is how the test sees the picked brand and the
  // `fromSearch` flag.
  const selectedInfo: CarPickerSelection = {};
  const view = (
    <Provider store={store}>
      <SearchBrands selectedInfo={selectedInfo} />
    </Provider>
  );
  const search = await draw(view);
  expect(selectedInfo.fromSearch).toBe(true);
  await search.type("奔");
  expect(search.text()).toContain("找不到想要的结果");
  await search.type("y");
  expect(search.text()).toContain("云棹逸鲲");
  await search.tap("逸鲲");
  await settle(() => vi.waitFor(() => expect(search.text()).toContain("逸鲲A4")));
  expect(selectedInfo.brand).toMatchObject({ name: "逸鲲" });
  await search.close();
  expect(selectedInfo.fromSearch).toBe(false);

  // A second drawing starts with an empty text, so it shows the stored history; its first word is
  // the brand that was picked.
  const next = await draw(view);
  await settle(() => vi.waitFor(() => expect(next.text()).toContain("历史搜索:逸鲲")));
  await next.tap("清空历史搜索");
  expect(next.text()).not.toContain("逸鲲");
});
