/*
 * Draws the brand list as a loan's caller would, taps a brand, and checks what the caller hears
 * and that no brands are requested.
 */
import { createAppStore } from "@store/createAppStore";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { BrandIndexList } from "./BrandIndexList";

it("for a loan shows the caller's brands and hands one back, without a search or a request", async () => {
  // Watching starts before the screen is drawn, so that a request made on mount would be caught.
  const sent = watchRequests();
  const brand = { id: 3, name: "驰岳" };
  const picked = vi.fn();
  const screen = await drawScreen(
    <Provider store={createAppStore({})}>
      <BrandIndexList from="SelectCarForLoan" brands={{ C: [brand] }} isReturnBrandFun={picked} />
    </Provider>,
  );
  await screen.tap("驰岳");
  // Exactly one call, with the brand as its sole argument.
  expect(picked.mock.calls).toEqual([[brand]]);
  expect(screen.text()).not.toContain("请输入品牌");
  expect(sent.filter(({ url }) => url.includes("brand-mapi"))).toEqual([]);
});
