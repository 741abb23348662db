/*
 * Two captions for floors of pictures, each a size in design pixels with a function that draws an
 * item's record as text. Fields that a record lacks leave their part out and don't disturb the
 * rest.
 */
import { PriceText } from "@components/prices/PriceText";
import { amountOf, DESIGN_WIDTH, f36, fc1, ink, sc1, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Caption } from "./pictureFloor";

/** The name of a menu's entry. */
export const menuLabel: Caption = {
  size: [190, 150],
  draw: ({ renderData: { text } }) => (
    <Text lines={1} style={look.label}>
      {text}
    </Text>
  ),
};

/** A car's price in units of ten thousand yuan, its name and how many there are. */
export const carBar: Caption = {
  size: [DESIGN_WIDTH, 620],
  // `amountOf` only decides whether price and stock are drawn; the values are shown as they were
  // sent. A stock of 0 therefore reads "0辆", while an object or a word draws nothing.
  draw: ({ renderData: { price, name, inventory } }) => (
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
  ),
};

/**
 * Price and stock keep their width, so a long name is what gets shortened.
 */
const look = styles({
  label: { marginTop: scale(10), padding: "0 2px", fontSize: scale(42), color: fc1 },
  bar: {
    width: "100%",
    height: scale(110),
    padding: `0 ${scale(40)}px`,
    gap: scale(24),
    ...inRow,
    background: "#fff",
  },
  price: { flexShrink: 0 },
  name: { flex: 1, fontSize: scale(42), color: fc1 },
  stock: { flexShrink: 0, fontSize: f36, color: ink.note },
  count: { color: sc1 },
});
