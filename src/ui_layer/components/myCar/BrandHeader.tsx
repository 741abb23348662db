/*
 * Shows a brand's logo and its name in one row above a thin line. Without a brand the row keeps
 * its height, which the styles set.
 */
import { f46, lightLine, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CarBrand } from "@store/slices/selectbrand";

/** The picked brand over the steps that follow. */
export const BrandHeader = ({ brand }: { brand: Partial<CarBrand> | undefined }) => (
  <Box style={look.header}>
    <Picture source={brand?.logoUrl} fit="contain" style={look.logo} />
    <Text lines={1} style={look.name}>
      {brand?.name}
    </Text>
  </Box>
);

/**
 * The logo's box has a fixed size, so names start at the same place whatever the picture's
 * proportions.
 */
const look = styles({
  header: {
    height: scale(180),
    padding: `0 ${scale(50)}px`,
    ...inRow,
    gap: scale(30),
    borderBottom: `1px solid ${lightLine}`,
  },
  logo: { width: scale(160), height: scale(120) },
  name: { fontSize: f46, fontWeight: 500, color: textNormal },
});
