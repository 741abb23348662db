/*
 * Draws one car model as a row to press: name and gearbox on the left, official price on the
 * right. The row's height is exported because the list that shows the rows is told it as well.
 */
import type { CarModel } from "@components/myCar/carPicker";
import { PriceText } from "@components/prices/PriceText";
import { globalstyles, ink } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ModelRowProps {
  model: CarModel;
  /** A line above it parts it from the model before. */
  parted: boolean;
  onPress: () => void;
}

/**
 * The name may take two lines, the gearbox one. A model without an official price gets no price
 * block, and the words then take the whole width.
 */
export const ModelRow = ({ model, parted, onPress }: ModelRowProps) => (
  <Touch style={[look.row, parted && look.parted]} feedback="underlay" onPress={onPress}>
    <Box style={look.words}>
      <Text lines={2} style={look.name}>
        {model.name}
      </Text>
      <Text lines={1} style={look.grey}>
        {model.gearbox}
      </Text>
    </Box>
    {model.officialPrice && (
      <Box style={look.price}>
        <Text style={look.grey}>指导价</Text>
        <PriceText yuan={model.officialPrice} asGiven sign="¥ " p={44} />
      </Box>
    )}
  </Touch>
);

const { exchange, f36, f46, textNormal, lightLine } = globalstyles;
/**
 * Used both as the row's least height and as the list's `rowHeight`. Change it here, so that the
 * two stay equal.
 */
export const MODEL_ROW_HEIGHT = exchange(220);
/**
 * Declared below the component that uses it, which works because `look` is read only when a row is
 * drawn.
 */
const look = styles({
  row: {
    minHeight: MODEL_ROW_HEIGHT,
    margin: `0 ${exchange(50)}px`,
    padding: `${exchange(30)}px 0`,
    flexDirection: "row",
    alignItems: "center",
    gap: exchange(40),
  },
  parted: { borderTop: `1px solid ${lightLine}` },
  words: { flex: 1, gap: exchange(16) },
  name: { fontSize: f46, color: textNormal },
  grey: { fontSize: f36, color: ink.note },
  price: { alignItems: "flex-end", gap: exchange(16) },
});
