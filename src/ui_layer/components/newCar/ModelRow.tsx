/*
 * Draws one model as a row: a mark if it is the chosen one, its name and gearbox, and a price at
 * the right. An offer takes the place of the guide price, and a model with neither shows no price.
 * The row's height is shared with the list that holds it.
 */
import { icons } from "@assets/icons";
import type { CarModel } from "@components/myCar/carPicker";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { f36, f46, ink, lightLine, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export type ListedModel = Pick<CarModel, "id" | "name" | "gearbox" | "officialPrice">;

/** What is sold for a model; it stands in place of the guide price. */
export interface Offered {
  name: string;
  price: number | string;
}

interface ModelRowProps {
  offer?: Offered | undefined;
  model: ListedModel;
  /** The caller's own model. */
  chosen: boolean;
  /** A line above it parts it from the model before. */
  parted: boolean;
  onPress: () => void;
}

/**
 * The mark's box is drawn even when empty, so names line up in chosen and other rows. An empty
 * `officialPrice` counts as none.
 */
export const ModelRow = ({ model, offer, chosen, parted, onPress }: ModelRowProps) => (
  <Touch style={[look.row, parted && look.parted]} feedback="underlay" onPress={onPress}>
    <Box style={look.mark}>
      {chosen && <Icon source={icons.done} size={MARK} color={ink.red} label="当前车型" />}
    </Box>
    <Box style={look.words}>
      <Text lines={2} style={look.name}>
        {model.name}
      </Text>
      <Text lines={1} style={look.grey}>
        {model.gearbox}
      </Text>
    </Box>
    {offer ? (
      <NamedPrice {...offer} />
    ) : (
      model.officialPrice && <NamedPrice name="指导价" price={model.officialPrice} sign={SPACED} />
    )}
  </Touch>
);

/**
 * `offer` is spread into this without a `sign`, so only the guide price asks for `SPACED`.
 */
export const NamedPrice = ({ name, price, sign }: Offered & { sign?: string }) => (
  <Box style={look.price}>
    <Text style={look.grey}>{name}</Text>
    <PriceText yuan={price} asGiven sign={sign} p={44} />
  </Box>
);

/**
 * `ModelsByYear` gives its list this same value as the row height, so change it here and not in
 * the style alone.
 */
export const MODEL_ROW_HEIGHT = scale(220);
const MARK = scale(60);
/**
 * The styles read `MARK` while the module loads, so it has to be declared above them. The mark's
 * negative margin takes 16 off the row's gap of 40, leaving 24 design pixels between mark and
 * words.
 */
const look = styles({
  row: {
    minHeight: MODEL_ROW_HEIGHT,
    margin: `0 ${scale(50)}px`,
    padding: `${scale(30)}px 0`,
    ...inRow,
    gap: scale(40),
  },
  parted: { borderTop: `1px solid ${lightLine}` },
  mark: { width: MARK, marginRight: scale(-16) },
  words: { flex: 1, gap: scale(16) },
  name: { fontSize: f46, color: textNormal },
  grey: { fontSize: f36, color: ink.note },
  price: { alignItems: "flex-end", gap: scale(16) },
});
