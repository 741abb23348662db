/*
 * Draws one car brand, its logo and name, as a touchable element in one of two shapes. `isHot`
 * alone chooses between them, and in the cell shape `index` and `style` have no effect. The
 * component keeps no state and knows no brand object, so the caller binds the brand into
 * `onPress`.
 */
import { f40, f50, globalstyles, lightLine, scale, textNormal } from "@globals";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface BrandRowProps {
  /** A cell of the hot brands in place of a row. */
  isHot?: boolean;
  carName?: string | undefined;
  logoUrl?: string | undefined;
  /** The brand's place in its section: a line parts it from the one before. */
  index?: number;
  style?: Style;
  onPress: () => void;
}

export const BrandRow = ({ isHot = false, carName, logoUrl, index = 0, style, onPress }: BrandRowProps) => (
  <Touch
    style={isHot ? look.cell : [look.row, index > 0 && look.parted, style]}
    feedback="underlay"
    underlayColor={globalstyles.sc5}
    onPress={onPress}
  >
    <Picture source={logoUrl} fit="contain" style={isHot ? look.hotLogo : look.logo} />
    <Text lines={1} style={isHot ? look.hotName : look.name}>
      {carName}
    </Text>
  </Touch>
);

/**
 * Exported so that a list can be told the height of its rows without measuring them. The row style
 * below uses the same constant, which keeps the two equal. Where scale(160) comes out below 44,
 * the row stays at 44.
 */
export const BRAND_ROW_HEIGHT = Math.max(scale(160), 44);
const look = styles({
  row: { height: BRAND_ROW_HEIGHT, margin: `0 ${scale(50)}px`, ...inRow, gap: scale(36) },
  parted: { borderTop: `1px solid ${lightLine}` },
  logo: { width: scale(150), height: scale(100) },
  name: { fontSize: f50, color: textNormal },
  cell: {
    width: scale(230),
    height: scale(250),
    ...centred,
    gap: scale(24),
    borderRadius: scale(20),
  },
  hotLogo: { width: scale(150), height: scale(110) },
  hotName: { fontSize: f40, color: textNormal },
});
