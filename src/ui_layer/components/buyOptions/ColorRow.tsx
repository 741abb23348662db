/*
 * Draws one titled row of colour swatches under an `Option`, which repeats the chosen colour's
 * name. The row holds no state: `chosen` comes from the owner and a tap goes back as an index.
 * `Disc` paints the swatch itself, in one colour or two.
 */
import { f40, givenText, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ColorValue } from "./NewCarProduct";
import { Option } from "./Option";

interface ColorRowProps {
  title: string;
  colors: readonly ColorValue[];
  /**
   * An index without a colour, such as -1, rings no swatch and leaves the name in the title empty.
   */
  chosen: number;
  /** Hears a tap on another colour than the chosen one. */
  onChoose: (index: number) => void;
  /** Hears every tap, and first. */
  onTap?: (index: number) => void;
}

/** The swatches of one side of a car, four to a line. */
export const ColorRow = ({ title, colors, chosen, onChoose, onTap }: ColorRowProps) => (
  <Option title={title} chosen={givenText(colors[chosen]?.displayName) ?? ""}>
    <Box style={look.swatches}>
      {colors.map(({ value, displayName }, index) => (
        <Touch
          key={index}
          role="radio"
          checked={index === chosen}
          style={look.swatch}
          onPress={() => {
            onTap?.(index);
            // Keeps a second tap on the same swatch from making the owner set and report an
            // unchanged choice.
            if (index !== chosen) onChoose(index);
          }}
        >
          <Box style={[look.ring, index === chosen && look.chosenRing]}>
            <Disc value={givenText(value) ?? ""} />
          </Box>
          <Text lines={2} style={[look.name, index === chosen && look.chosenName]}>
            {givenText(displayName)}
          </Text>
        </Touch>
      ))}
    </Box>
  </Option>
);

/** Near-whites get an edge, to show on the white ground. */
function Disc({ value }: { value: string }) {
  // "#2C190B/#FFFFFF" gives two halves side by side, and anything after a second slash is dropped.
  // An empty value still gives one half, without a colour. The edge is for single colours from
  // "#FFFFF0" to "#FFFFFF".
  const halves = value.split("/", 2);
  return (
    <Box style={[look.disc, halves.length === 1 && value.includes("#FFFFF") && look.edged]}>
      <Box style={{ flex: 1, backgroundColor: halves[0] }} />
      {halves.length === 2 && <Box style={{ flex: 1, backgroundColor: halves[1] }} />}
    </Box>
  );
}

/**
 * Rounding the half and then doubling makes both sizes even: a scaled half of 15.4 gives 30. The
 * disc then sits in the ring with a whole number of pixels on each side.
 */
const RING = 2 * Math.round(scale(45));
const DISC = 2 * Math.round(scale(32));
/**
 * The rings are inset shadows, which take no room in the layout, so going from 1px to 2px moves
 * nothing.
 */
const look = styles({
  swatches: { flexDirection: "row", flexWrap: "wrap" },
  swatch: { width: "25%", minHeight: 44, ...inRow, gap: space.tight },
  ring: {
    width: RING,
    height: RING,
    ...centred,
    borderRadius: "50%",
    boxShadow: `inset 0 0 0 1px ${stroke.outline}`,
    transition: "box-shadow .15s",
  },
  chosenRing: { boxShadow: `inset 0 0 0 2px ${ink.red}` },
  disc: { width: DISC, height: DISC, flexDirection: "row", borderRadius: "50%", overflow: "hidden" },
  edged: { border: "1px solid rgb(200, 199, 199)" },
  name: { flex: 1, fontSize: f40, color: ink.main },
  chosenName: { color: ink.red },
});
