import { cityIcons } from "@assets/city";
import { icons } from "@assets/icons";
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { List } from "@platform/view/List";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useState } from "react";
import { ENTRY_HEIGHT, SelectCityShopPageStyle as look } from "./SelectCityShopPageStyle";
import type { Region, RegionLevel, RegionRecord } from "./shops";

interface RegionFilterProps {
  region: Region;
  lists: Record<RegionLevel, readonly RegionRecord[]>;
  onPick: (level: RegionLevel, entry: RegionRecord) => void;
  /** What the region filters; the open list drops down over it. */
  children: ReactNode;
}

const LEVELS = ["province", "city", "county"] as const;
const MOST_SHOWN = 10;

/** Province, city and county, each with a list that drops down from it. */
export function RegionFilter({ region, lists, onPick, children }: RegionFilterProps) {
  const [open, setOpen] = useState<RegionLevel>();
  const entries = open ? lists[open] : [];
  const shown = Math.min(entries.length, MOST_SHOWN);
  const pick = (entry: RegionRecord) => {
    setOpen(undefined);
    if (open) onPick(open, entry);
  };
  return (
    <>
      <Box style={look.tabs} role="tablist">
        {LEVELS.map((level) => (
          <Tab
            key={level}
            name={region[level].name}
            open={open === level}
            onPress={() => setOpen(open === level ? undefined : level)}
          />
        ))}
      </Box>
      <Box style={look.body}>
        {children}
        {open && <Touch style={look.shade} feedback="none" label="关闭" onPress={() => setOpen(undefined)} />}
        <Box style={[look.window, { height: open ? shown * ENTRY_HEIGHT + exchange(20) : 0 }]}>
          <List
            key={open}
            items={entries}
            rowKey={(entry) => entry.id}
            row={(entry) => <Entry entry={entry} onPress={() => pick(entry)} />}
            rowHeight={ENTRY_HEIGHT}
          />
        </Box>
      </Box>
    </>
  );
}

interface TabProps {
  name: string;
  open: boolean;
  onPress: () => void;
}

const Tab = ({ name, open, onPress }: TabProps) => (
  <Touch style={look.tab} role="tab" checked={open} onPress={onPress}>
    <Text lines={1} style={[look.tabName, open && look.red]}>
      {name}
    </Text>
    <Icon source={open ? cityIcons.up : icons.down} size={exchange(48)} color={open ? themeColor : fc3} />
  </Touch>
);

const Entry = ({ entry, onPress }: { entry: RegionRecord; onPress: () => void }) => (
  <Touch style={look.entry} feedback="underlay" onPress={onPress}>
    <Text lines={1} style={look.entryName}>
      {entry.name}
    </Text>
  </Touch>
);

const { exchange, themeColor, fc3 } = globalstyles;
