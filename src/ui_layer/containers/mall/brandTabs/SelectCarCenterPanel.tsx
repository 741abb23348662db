/*
 * Lays out two tab pages, one of brands and one of price and level chips, and reports a tap in
 * either through a single onPress. The frame is told each page's height in advance, worked out
 * from the same lists that the grids draw.
 */
import { givenList, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { SelectCarTabFrame } from "./SelectCarTabFrame";
import {
  BrandGrid,
  ChipGrid,
  ChipRule,
  type ConditionChip,
  type HotBrand,
  heightOfBrands,
  heightOfChips,
} from "./selectCarGrids";

interface SwitchCatItems {
  searchPrice?: readonly ConditionChip[];
  searchLevel?: readonly ConditionChip[];
}

/**
 * The kind settles the type of the item, so a receiver that checks the kind first gets the
 * matching item.
 */
export type SelectCarPress<Brand> =
  [kind: "hotBrand", item: Brand] | [kind: "priceChoose" | "labelChoose", item: ConditionChip];

interface SelectCarCenterPanelProps<Brand> {
  hotBrandItems?: readonly Brand[] | undefined;
  switchCatItems?: SwitchCatItems | undefined;
  onPress: (...press: SelectCarPress<Brand>) => void;
}

/** Hot brands, price bands and levels, from which a channel starts a search. */
export function SelectCarCenterPanel<Brand extends HotBrand>(props: SelectCarCenterPanelProps<Brand>) {
  const { hotBrandItems, switchCatItems, onPress } = props;
  // Missing lists become empty ones, so heights and grids need no case for them.
  const brands = givenList(hotBrandItems);
  const prices = givenList(switchCatItems?.searchPrice);
  const levels = givenList(switchCatItems?.searchLevel);
  // The heights follow the order of the children: brands first, then both chip grids together.
  return (
    <SelectCarTabFrame
      underlineColor={themeColor}
      heights={[heightOfBrands(brands), heightOfChips(prices) + heightOfChips(levels) + 1]}
    >
      <BrandGrid items={brands} onPress={(brand) => onPress("hotBrand", brand)} />
      <Box>
        <ChipGrid items={prices} onPress={(chip) => onPress("priceChoose", chip)} />
        <ChipRule />
        <ChipGrid items={levels} onPress={(chip) => onPress("labelChoose", chip)} />
      </Box>
    </SelectCarTabFrame>
  );
}
