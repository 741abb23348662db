/*
 * Holds the pieces that a city picker is built from: the line with the user's location, the grid
 * of hot cities and the row of one city. They keep no state; a press hands the whole record to
 * onPick, and the host decides what follows.
 */
import type { CityRecord } from "@app/services/city/cities";
import { cityIcons } from "@assets/city";
import { icons } from "@assets/icons";
import { SelectableTag } from "@components/forms/SelectableTag";
import { f46, lightLine, sc9, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * Both the visible heading and the key of the hot section, which CityPicker compares in order to
 * show 热 in its index.
 */
export const HOT_CITIES = "热门城市";

/** Where the user is; empty until that is known. */
export const LocatedCity = ({ name }: { name: string }) => (
  <Box style={look.located}>
    <Icon source={cityIcons.location} size={scale(48)} color={themeColor} />
    <Text style={look.text}>当前定位：{name}</Text>
  </Box>
);

interface HotCitiesProps {
  cities: readonly CityRecord[];
  /** Leaves room for the index of the list below. */
  indexed?: boolean;
  onPick: (city: CityRecord) => void;
}

/**
 * The city id is the key of its tag, so ids must not repeat among the hot cities.
 */
export const HotCities = ({ cities, indexed, onPick }: HotCitiesProps) => (
  <Box style={[look.hot, indexed && look.indexed]}>
    <Text style={look.text}>{HOT_CITIES}</Text>
    <Box style={look.tags}>
      {cities.map((city) => (
        <SelectableTag
          key={city.id}
          text={city.name}
          style={look.text}
          containerStyle={look.tag}
          onPress={() => onPick(city)}
        />
      ))}
    </Box>
  </Box>
);

interface CityRowProps {
  city: CityRecord;
  /** A line above it parts it from the city before. */
  parted: boolean;
  /**
   * Puts the name in the theme colour and adds a tick at the right end.
   */
  marked?: boolean;
  onPick: (city: CityRecord) => void;
}

/**
 * The parting line belongs to the inner box, so it stops at the row's side padding and doesn't run
 * across the whole screen.
 */
export const CityRow = ({ city, parted, marked = false, onPick }: CityRowProps) => (
  <Touch style={look.row} feedback="underlay" onPress={() => onPick(city)}>
    <Box style={[look.rowText, parted && look.parted]}>
      <Text lines={1} style={[look.text, marked && look.marked]}>
        {city.name}
      </Text>
      {marked && <Icon source={icons.check} size={scale(60)} color={themeColor} />}
    </Box>
  </Touch>
);

/**
 * One side padding for the location line, the hot cities and the rows, which keeps their left
 * edges aligned.
 */
const EDGE = scale(50);

/**
 * Lists receive this as rowHeight while the row's own style uses it too, so both must stay the
 * same value.
 */
export const ROW_HEIGHT = scale(120);
/**
 * The indexed style follows hot in the style array, so its right padding replaces the one from
 * EDGE.
 */
const look = styles({
  text: { fontSize: f46, color: textNormal },
  located: { height: scale(130), padding: `0 ${EDGE}px`, ...inRow, gap: scale(16) },
  hot: { padding: `${scale(50)}px ${EDGE}px 0` },
  indexed: { paddingRight: scale(130) },
  tags: {
    display: "grid",
    gridTemplateColumns: "repeat(3, 1fr)",
    gap: `${scale(50)}px ${scale(30)}px`,
    padding: `${scale(50)}px 0`,
  },
  tag: { height: ROW_HEIGHT, ...centred, borderRadius: 4, background: sc9 },
  row: { height: ROW_HEIGHT, padding: `0 ${EDGE}px`, background: "#fff" },
  rowText: { flex: 1, ...inRow, justifyContent: "space-between" },
  parted: { borderTop: `1px solid ${lightLine}` },
  marked: { color: themeColor },
});
