/*
 * Draws one white row for a car: price, name and stock, side by side. The price and the stock each
 * appear only when `amountOf` makes something of the given value, so a record without them leaves
 * just the name. The name keeps to one line.
 */
import { PriceText } from "@components/prices/PriceText";
import { amountOf, globalstyles, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { RenderData } from "./CmsPage";

/** A car's price in units of ten thousand yuan, its name and how many there are. */
export default function CarBar({ price, name, inventory }: RenderData) {
  return (
    <Box style={look.bar}>
      {amountOf(price) !== undefined && (
        <PriceText wan={price} asGiven p={54} w="b" containerStyle={look.price} />
      )}
      <Text lines={1} style={look.name}>
        {name}
      </Text>
      {amountOf(inventory) !== undefined && (
        <Text style={look.stock}>
          库存：<Text style={look.count}>{inventory}辆</Text>
        </Text>
      )}
    </Box>
  );
}

const { fc1, sc1, f36 } = globalstyles;
/**
 * Only the name grows; price and stock never shrink, so a long name is cut before it can squeeze
 * the figures.
 */
const look = styles({
  bar: {
    width: "100%",
    height: scale(110),
    padding: `0 ${scale(40)}px`,
    gap: scale(24),
    flexDirection: "row",
    alignItems: "center",
    background: "#fff",
  },
  price: { flexShrink: 0 },
  name: { flex: 1, fontSize: scale(42), color: fc1 },
  stock: { flexShrink: 0, fontSize: f36, color: ink.note },
  count: { color: sc1 },
});
