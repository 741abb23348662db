/*
 * Draws the four entries above a goods list and reports each press to the owner. The chosen entry
 * and the price direction are kept here, starting from the props, while the grid mode belongs to
 * the owner and comes back as a prop. The owner does the sorting and filtering.
 */
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import descending from "@tabler/icons/outline/arrow-narrow-down.svg?raw";
import ascending from "@tabler/icons/outline/arrow-narrow-up.svg?raw";
import unsorted from "@tabler/icons/outline/arrows-sort.svg?raw";
import funnel from "@tabler/icons/outline/filter.svg?raw";
import grid from "@tabler/icons/outline/layout-grid.svg?raw";
import rows from "@tabler/icons/outline/list-details.svg?raw";
import { type ReactNode, useState } from "react";

export const SortEntry = { newest: 0, price: 1, display: 2, filter: 3 } as const;
type SortEntry = (typeof SortEntry)[keyof typeof SortEntry];

export interface SortChoice {
  index: SortEntry;
  /** With the price entry. */
  priceIsAsc?: boolean;
}

interface GoodsSortBarProps {
  press: (choice: SortChoice) => void;
  /** The chosen entry and the price direction at the start. */
  initialType?: SortEntry;
  priceIsAsc?: boolean;
  /** The grid is shown. */
  changeShowType?: boolean;
  /** The goods. */
  children: ReactNode;
}

/**
 * The rest, named start, is read only by the first render; later changes to those props have no
 * effect.
 */
export function GoodsSortBar({ press, changeShowType, children, ...start }: GoodsSortBarProps) {
  const [chosen, setChosen] = useState(start.initialType ?? SortEntry.newest);
  const [isAsc, setIsAsc] = useState(start.priceIsAsc ?? false);

  const entry = (label: string, choice: SortChoice): Filter => ({
    label,
    active: chosen === choice.index,
    onPress() {
      setChosen(choice.index);
      // Entries without a direction leave the last one as it was. From false, the first press on
      // the price sends true for ascending and the next sends false. If another entry is pressed
      // in between, the price still turns round on its next press.
      setIsAsc(choice.priceIsAsc ?? isAsc);
      press(choice);
    },
  });
  const direction = isAsc ? ascending : descending;
  const filters: Filter[] = [
    entry("最新", { index: SortEntry.newest }),
    {
      ...entry("价格", { index: SortEntry.price, priceIsAsc: !isAsc }),
      icon: chosen === SortEntry.price ? direction : unsorted,
    },
    {
      label: "",
      name: changeShowType ? "切换为列表" : "切换为网格",
      icon: changeShowType ? rows : grid,
      // Bypasses entry, so switching the display doesn't take the highlight from the chosen order.
      onPress: () => press({ index: SortEntry.display }),
    },
    { ...entry("筛选", { index: SortEntry.filter }), icon: funnel },
  ];
  return <DropDownFilters filters={filters}>{children}</DropDownFilters>;
}
