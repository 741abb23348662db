/*
 * Shows advertised brands as a grid of logos and names, closed by a cell that opens the full list
 * of brands. A tapped brand hands its text and picture to jumpTo as brandName and brandLogo, so
 * the next scene can draw its header at once. The advert's own jump is spread after them, so a
 * name or logo given there wins.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { allBrands } from "@assets/loan/home";
import { each } from "@components/newCar/channel/sections";
import { f40, givenText, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** Two rows of five cells. The last leads to all brands, however few stand before it. */
export const BrandGrid = ({ brands = [] }: { brands: readonly AdItem[] | undefined }) => (
  <Box style={look.grid}>
    {each(brands, ({ imgUrl, text, jump }) => (
      <Touch style={look.cell} onPress={() => jumpTo({ brandName: text, brandLogo: imgUrl, ...jump })}>
        <Picture source={givenText(imgUrl)} fit="contain" style={look.logo} />
        <Text lines={1} style={look.name}>
          {givenText(text)}
        </Text>
      </Touch>
    ))}
    <Touch style={[look.cell, look.last]} onPress={() => openScene("BrandSelectForLoan")}>
      <Icon source={allBrands} size={scale(100)} color={ink.note} />
      <Text style={look.name}>更多</Text>
    </Touch>
  </Box>
);

/**
 * The last cell is fixed to row 2, column 5, and the brands flow into the nine places around it.
 * With three brands it still stands at the lower right. minmax(0, …) keeps a long name from
 * widening its column.
 */
const look = styles({
  grid: {
    padding: space.near,
    display: "grid",
    gridTemplate: "1fr 1fr / repeat(5, minmax(0, 1fr))",
    background: ground.card,
  },
  cell: { padding: `${space.near}px 0`, alignItems: "center", gap: space.tight },
  last: { gridArea: "2 / 5" },
  logo: { width: scale(150), height: scale(100) },
  name: { fontSize: f40, color: ink.main },
});
