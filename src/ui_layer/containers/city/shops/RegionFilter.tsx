/*
 * Builds one drop-down filter per region level around the given content. Region and lists belong
 * to the caller, which hears of a pick with its level and has to pass the new values back.
 */
import type { Region, RegionLevel, RegionRecord } from "@app/services/city/shops";
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { OptionList } from "@components/filters/OptionList";
import type { ReactNode } from "react";

interface RegionFilterProps {
  region: Region;
  lists: Record<RegionLevel, readonly RegionRecord[]>;
  onPick: (level: RegionLevel, entry: RegionRecord) => void;
  children: ReactNode;
}

/**
 * Sets the order in which the filters stand.
 */
const LEVELS = ["province", "city", "county"] as const;

/** Province, city and county, each with a list that drops down from it. */
export function RegionFilter({ region, lists, onPick, children }: RegionFilterProps) {
  const filterOf = (level: RegionLevel): Filter => ({
    label: region[level].name,
    // The current entry is found by name; if the list lacks it, findIndex gives -1. The panel
    // closes before the pick is reported.
    panel: (close) => (
      <OptionList
        options={lists[level]}
        nameOf={({ name }) => name}
        chosen={lists[level].findIndex(({ name }) => name === region[level].name)}
        onPick={(entry) => {
          close();
          onPick(level, entry);
        }}
      />
    ),
  });
  return <DropDownFilters filters={LEVELS.map(filterOf)}>{children}</DropDownFilters>;
}
