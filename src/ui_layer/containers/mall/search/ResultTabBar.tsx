/*
 * Builds three drop-down tabs over the results and passes each choice to the parent, which does
 * the searching. A committed choice closes the panel first and then calls the parent; order and
 * price are also stored in between. Those two are state because they name their tabs, while the
 * filter's choices sit in a ref.
 */
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { OptionList } from "@components/filters/OptionList";
import { SortOptionList } from "@components/filters/SortOptionList";
import { SearchFilterPanel } from "@components/newCar/SearchFilterPanel";
import type { Id } from "@globals";
import funnel from "@tabler/icons/outline/filter.svg?raw";
import { type ReactNode, useRef, useState } from "react";
import type { PriceBand, SearchMenus } from "./carQuery";

interface ResultTabBarProps {
  /** Until they have come, the tabs open empty menus. */
  menus: SearchMenus | undefined;
  /** The price condition that the search has begun with. */
  firstPrice: Id;
  onSort: (id: Id, place: number) => void;
  onPrice: (band: PriceBand) => void;
  onFilter: (conditions: string, brandName: string | undefined) => void;
  children: ReactNode;
}

/** Order, price and filter over the results. It keeps what was chosen in its menus. */
export function ResultTabBar({ menus, firstPrice, onSort, onPrice, onFilter, children }: ResultTabBarProps) {
  const { orderBy = [], price: bands = [], searchFiltrate: sections = [] } = menus ?? {};
  const [tapped, setTapped] = useState(0);
  const [sortPlace, setSortPlace] = useState<number>();
  const [priceId, setPriceId] = useState(firstPrice);
  // A ref, so a choice inside the panel does not redraw the bar; the panel reads it when it is
  // next drawn.
  const choices = useRef<readonly number[]>([]);
  // Compared as text, because an id may be a number on one side and a string on the other: 3
  // matches "3". No match gives -1, which leaves the tab its default label.
  const bandPlace = bands.findIndex(({ id }) => String(id) === String(priceId));

  // Before a choice the place is -1, where an array holds nothing, so the default label is used.
  const sort: Filter = {
    label: orderBy[sortPlace ?? -1]?.value ?? "推荐",
    panel: (close) => (
      <SortOptionList
        recommendData={orderBy}
        cickItem={sortPlace}
        commitFun={(place, id) => {
          close();
          setSortPlace(place);
          onSort(id, place);
        }}
      />
    ),
  };
  const price: Filter = {
    label: bands[bandPlace]?.value ?? "价格",
    panel: (close) => (
      <PriceBandMenu
        resultData={bands}
        chosen={bandPlace}
        commitFun={(band) => {
          close();
          setPriceId(band.id);
          onPrice(band);
        }}
      />
    ),
  };
  const filter: Filter = {
    label: "筛选",
    icon: funnel,
    // The key changes when the sections arrive, say from 0 to 4, so a panel opened on the empty
    // menu is built anew with them.
    panel: (close) => (
      <SearchFilterPanel
        key={sections.length}
        type="sousuo"
        searchFiltrateData={sections}
        selectArr={choices.current}
        onChoose={(chosen) => {
          // Kept at each choice, before it is confirmed, so a panel that is closed and opened
          // again still has it.
          choices.current = chosen;
        }}
        commitSelectStr={(conditions, brandName) => {
          close();
          onFilter(conditions, brandName);
        }}
      />
    ),
  };

  const tabs = [sort, price, filter].map((tab, place) => ({
    ...tab,
    active: place === tapped,
    // Closing a panel does not clear this, so the last tapped tab stays active; at the start it is
    // the first.
    onPress: () => setTapped(place),
  }));
  return <DropDownFilters filters={tabs}>{children}</DropDownFilters>;
}

interface PriceBandMenuProps {
  resultData: readonly PriceBand[];
  chosen: number;
  commitFun: (band: PriceBand) => void;
}

const PriceBandMenu = ({ resultData, chosen, commitFun }: PriceBandMenuProps) => (
  <OptionList options={resultData} nameOf={({ value }) => value} chosen={chosen} onPick={commitFun} />
);
