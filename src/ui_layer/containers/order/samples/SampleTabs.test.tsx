/*
 * Checks that a tab starts unfiltered and gets its own filter back when the user returns to it.
 */
import { drawScreen } from "@test/drawScreen";
import { expect, it } from "vitest";
import NewCartEnquiryPage from "./NewCartEnquiryPage";

it("keeps a filter for each tab", async () => {
  const screen = await drawScreen(<NewCartEnquiryPage />);
  const rowsAfter = async (choice: string) => {
    await screen.tap(choice);
    // A label that occurs n times cuts the text into n + 1 pieces.
    return screen.text().split("询价单号").length - 1;
  };
  // Four states, each three times, make 12 rows.
  expect(await rowsAfter("已失效订单")).toBe(12);
  expect(await rowsAfter("错过报价")).toBe(0);
  expect(await rowsAfter("已成交订单")).toBe(12);
  // Only the tab is tapped here, so the 0 comes from the remembered filter.
  expect(await rowsAfter("已失效订单")).toBe(0);
});
