import { BottomSheet } from "@components/dialogs/BottomSheet";
import { QuantityStepper, type QuantityStepperProps } from "@components/forms/QuantityStepper";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, globalstyles, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode, Ref } from "react";

interface GoodsSheetProps {
  picture: string;
  price: Amount;
  /** The chosen values, as text. */
  chosen: string;
  foot: ReactNode;
  sheetRef: Ref<BottomSheet>;
  children: ReactNode;
}

/** The frame of every sheet in which goods are picked: what is chosen, at which price. */
export function GoodsSheet({ picture, price, chosen, foot, sheetRef, children }: GoodsSheetProps) {
  const head = (
    <Box style={look.head}>
      <Thumbnail source={{ uri: picture }} imgType="i400" style={look.picture} />
      <Box role="status" style={look.words}>
        <PriceText yuan={price} p={66} w="b" small />
        <Text lines={2} style={look.chosen}>
          已选: {chosen}
        </Text>
      </Box>
    </Box>
  );
  return (
    <BottomSheet ref={sheetRef} animated={false} title={head} foot={foot}>
      {children}
    </BottomSheet>
  );
}

export const QuantityRow = (stepper: QuantityStepperProps) => (
  <Box style={look.quantity}>
    <Text style={look.name}>数量</Text>
    <QuantityStepper {...stepper} />
  </Box>
);

const { f44, f46 } = globalstyles;
const look = styles({
  head: { padding: space.edge, paddingRight: 0, flexDirection: "row", gap: scale(36) },
  picture: { width: scale(280), height: scale(280), borderRadius: 6 },
  words: { flex: 1, alignItems: "flex-start", justifyContent: "flex-end", gap: space.tight },
  chosen: { fontSize: f44, color: ink.second },
  quantity: {
    padding: `16px ${space.edge}px 36px`,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  name: { fontSize: f46, fontWeight: 600, color: ink.main },
});
