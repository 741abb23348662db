/*
 * Draws brands and condition chips in grids of five columns, and works out how tall such a grid
 * will be before it is drawn. The height functions and the styles share their constants, so a
 * caller can size a box from the item count alone. A new padding or row height must go into both.
 */
import { f36, f40, ground, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface HotBrand {
  name?: string | undefined;
  logoUrl?: string | undefined;
}

export interface ConditionChip {
  id?: Id;
  value?: string | undefined;
}

const COLUMNS = 5;
const BRAND_HEIGHT = scale(195) + space.near;
/** A chip that can be tapped needs the height of a finger. */
const CHIP_HEIGHT = 44;

/**
 * A started line counts as a whole one: 12 cells give ceil(12 / 5) = 3 lines, and an empty list
 * gives 0, which leaves just the padding in the heights below.
 */
const linesOf = (cells: readonly unknown[]) => Math.ceil(cells.length / COLUMNS);
export const heightOfBrands = (brands: readonly unknown[]) => linesOf(brands) * BRAND_HEIGHT + 2 * space.near;
/**
 * Holds for chips that can be tapped, as those have `CHIP_HEIGHT`; plain words take their height
 * from `scale(105)` instead. Seven chips need 2 × 44 = 88 plus the padding.
 */
export const heightOfChips = (chips: readonly unknown[]) => linesOf(chips) * CHIP_HEIGHT + 2 * space.tight;

interface GridProps<T> {
  items: readonly T[];
  onPress?: (item: T) => void;
}

/**
 * The name is the key, so names should differ within one list. Without `onPress` a tap does
 * nothing.
 */
export const BrandGrid = <T extends HotBrand>({ items, onPress }: GridProps<T>) => (
  <Box style={[look.grid, look.brands]}>
    {items.map((brand) => (
      <Touch key={brand.name} style={look.brand} onPress={() => onPress?.(brand)}>
        <Picture source={brand.logoUrl} fit="contain" style={look.logo} />
        <Text lines={1} style={look.name}>
          {brand.name}
        </Text>
      </Touch>
    ))}
  </Box>
);

/** Without `onPress` the chips are only words. */
export const ChipGrid = <T extends ConditionChip>({ items, onPress }: GridProps<T>) => (
  <Box style={look.grid}>
    {items.map((chip) =>
      onPress ? (
        <Touch key={chip.value} style={look.chip} onPress={() => onPress(chip)}>
          <Text style={[look.word, look.pill]}>{chip.value}</Text>
        </Touch>
      ) : (
        <Text key={chip.value} style={[look.word, look.plain]}>
          {chip.value}
        </Text>
      ),
    )}
  </Box>
);

export const ChipRule = () => <Box style={look.rule} />;

const look = styles({
  grid: {
    display: "grid",
    gridTemplateColumns: `repeat(${COLUMNS}, minmax(0, 1fr))`,
    padding: `${space.tight}px ${space.edge}px`,
  },
  brands: { padding: `${space.near}px ${space.edge}px` },
  brand: { height: BRAND_HEIGHT, ...centred, gap: space.tight },
  logo: { width: scale(150), height: scale(100) },
  name: { fontSize: f40, color: ink.main },
  chip: { height: CHIP_HEIGHT, padding: "0 2px", justifyContent: "center" },
  word: { fontSize: f36, color: ink.main, textAlign: "center", whiteSpace: "nowrap" },
  pill: { padding: "7px 0", borderRadius: 4, background: ground.page },
  plain: { lineHeight: scale(105) },
  rule: { height: 1, margin: `0 ${space.edge}px`, background: stroke.divider },
});
