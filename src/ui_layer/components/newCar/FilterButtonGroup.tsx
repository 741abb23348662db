/*
 * Draws the options of one filter section as a grid of radio buttons and turns taps into choices.
 * The section's id picks a layout, which gives the number of columns, the look of a cell and
 * perhaps a statistic. The group keeps no state: the parent passes the chosen place down and must
 * store what `buttonAction` reports, or the marking stays as it was.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { f40, ground, HelperUtils, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { BRAND_SECTION, type FilterOption, LEVEL_SECTION } from "./searchConditions";

interface FilterButtonGroupProps {
  /** The section's id, which selects the layout. */
  type: string;
  dataArr: readonly FilterOption[];
  /**
   * A place in `dataArr`, not an option's id; -1 marks none.
   */
  chosen: number;
  /** Hears the new choice: -1 after a tap on the chosen button. */
  buttonAction: (choice: number) => void;
}

interface Layout {
  columns: number;
  /**
   * Sent with each tap in the section; a layout without it reports nothing.
   */
  statistic?: number;
  cell: (option: FilterOption, isChosen: boolean) => ReactNode;
}

/**
 * An empty `logoUrl` falls back to the placeholder just as a missing one does. The choice shows as
 * a tint behind the cell and an orange name.
 */
const BRANDS: Layout = {
  columns: 5,
  statistic: 118,
  cell: ({ name, logoUrl }, isChosen) => (
    <Box style={[look.cell, isChosen && look.tinted]}>
      <Picture source={logoUrl || placeholderPicture} fit="contain" style={look.logo} />
      <Text lines={1} style={[look.label, isChosen && look.orange]}>
        {name}
      </Text>
    </Box>
  ),
};

const LEVELS: Layout = {
  columns: 3,
  statistic: 119,
  // The chosen level swaps its picture for `onImgUrl` instead of tinting the cell.
  cell: ({ value, imgUrl, onImgUrl }, isChosen) => (
    <Box style={look.cell}>
      <Picture source={isChosen ? onImgUrl : imgUrl} fit="contain" style={look.car} />
      <Text lines={1} style={[look.label, isChosen && look.orange]}>
        {value}
      </Text>
    </Box>
  ),
};

const WORDS: Layout = {
  columns: 4,
  cell: ({ value }, isChosen) => (
    <Text lines={1} style={[look.word, isChosen && look.filled]}>
      {value}
    </Text>
  ),
};

const LAYOUTS = new Map([
  [BRAND_SECTION, BRANDS],
  [LEVEL_SECTION, LEVELS],
]);

/** The buttons of one section, of which at most one is chosen. */
export function FilterButtonGroup({ type, dataArr, chosen, buttonAction }: FilterButtonGroupProps) {
  // Sections without an entry in `LAYOUTS` become plain words in four columns, so a new section
  // needs no change here.
  const { columns, statistic, cell } = LAYOUTS.get(type) ?? WORDS;
  // With place 2 chosen, a tap on 2 gives -1 and a tap on 0 gives 0. The statistic goes out in
  // both cases.
  const press = (place: number) => {
    if (statistic) HelperUtils.uploadAction(statistic);
    buttonAction(place === chosen ? -1 : place);
  };
  // `minmax(0, 1fr)` lets a column be narrower than its content, so a long name is cut to its line
  // instead of widening its column.
  return (
    <Box style={[look.grid, { gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }]}>
      {dataArr.map((option, place) => (
        <Touch key={option.id} role="radio" checked={place === chosen} onPress={() => press(place)}>
          {cell(option, place === chosen)}
        </Touch>
      ))}
    </Box>
  );
}

const look = styles({
  grid: { display: "grid", padding: `0 ${space.block}px` },
  cell: { padding: `${space.near}px 0`, alignItems: "center", gap: space.tight, borderRadius: 6 },
  tinted: { background: "#ffefdc" },
  logo: { width: scale(150), height: scale(100) },
  car: { width: scale(300), height: scale(130) },
  label: { fontSize: f40, color: ink.main },
  orange: { color: ink.orange },
  word: {
    margin: "6px 4px",
    borderRadius: 4,
    fontSize: f40,
    lineHeight: 32,
    textAlign: "center",
    color: ink.second,
    background: ground.page,
  },
  filled: { color: ink.onColour, background: ground.orange },
});
