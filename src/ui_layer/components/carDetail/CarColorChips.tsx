import { borderColor, deviceWidth, f40, fc3, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export interface CarColor {
  name?: string;
  /** The paint, as a colour value. */
  value?: string;
}

/** Car colours with their names, in one row up to three and in two rows beyond. */
export function CarColorChips({ carColorArray }: { carColorArray?: readonly CarColor[] | undefined }) {
  if (!Array.isArray(carColorArray) || carColorArray.length === 0) return null;
  const colors: readonly CarColor[] = carColorArray;
  return (
    <Scroll horizontal style={look.strip} contentStyle={look.columns}>
      {columnsOf(colors.length).map(([top, bottom]) => (
        <Box key={top}>
          <Chip color={colors[top]} />
          {colors.length > 3 && <Chip color={colors[bottom]} below />}
        </Box>
      ))}
    </Scroll>
  );
}
/** @public */
export default CarColorChips;

/** The first three stand over the next three, the rest over each other in pairs. */
function columnsOf(count: number): [top: number, bottom: number][] {
  const columns: [number, number][] = [
    [0, 3],
    [1, 4],
    [2, 5],
  ];
  for (let place = 6; place < count; place += 2) columns.push([place, place + 1]);
  return columns;
}

function Chip({
  color: { name, value } = {},
  below = false,
}: {
  color?: CarColor | undefined;
  below?: boolean;
}) {
  return (
    <Box style={[look.chip, below && look.below]}>
      {value && <Box style={[look.swatch, { backgroundColor: value }]} />}
      {name && (
        <Text lines={1} style={look.name}>
          {name}
        </Text>
      )}
    </Box>
  );
}

const look = styles({
  strip: { width: deviceWidth },
  columns: centred,
  chip: { width: deviceWidth / 3, height: scale(75), ...inRow },
  below: { marginTop: scale(90) },
  swatch: {
    width: scale(75),
    height: scale(75),
    marginLeft: scale(50),
    marginRight: scale(30),
    borderRadius: scale(37.5),
    border: `${scale(5)}px solid ${borderColor}`,
  },
  // biome-ignore lint/plugin: this pale grey is a part of its design
  name: { flex: 1, paddingRight: 4, fontSize: f40, color: fc3 },
});
