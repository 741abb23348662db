/*
 * Shows the condition pane under a title bar and turns its answer into a search for series by
 * level and price.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { LEVEL_SECTION } from "@components/newCar/searchConditions";
import { openScene } from "@globals";
import { ConditionPane, type Conditions } from "./ConditionPane";

/** Finds series by price and level. */
export default function ScreenCarBrand() {
  return (
    <>
      <TitleBar title="条件筛选" />
      <ConditionPane onSearch={touchCarTypeItem} />
    </>
  );
}

function touchCarTypeItem({ choices, ...prices }: Conditions): void {
  // The choices read like a query string; get gives null for an absent section, hence the
  // fallback.
  const levelIds = new URLSearchParams(choices).get(LEVEL_SECTION) ?? "";
  openScene("SearchCarBrandResult", { defaultValue: "", ...prices, unShowSearchInput: true, levelIds });
}
