/*
 * Gives the goods sheets a common frame: picture, price and chosen values at the head, the
 * caller's children below, and its buttons at the foot. The frame keeps no state; new props redraw
 * the head. `QuantityRow` is not part of the frame, so callers place it among the children
 * themselves.
 */
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { QuantityStepper, type QuantityStepperProps } from "@components/forms/QuantityStepper";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { type Amount, f44, f46, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode, Ref } from "react";

interface GoodsSheetProps {
  picture: string;
  price: Amount;
  /** Struck through beside it. */
  formerPrice?: Amount;
  /** The chosen values, as text. */
  chosen: string;
  foot: ReactNode;
  /**
   * Passed straight to the `BottomSheet`, so the caller that owns the reference also does the
   * opening and closing.
   */
  sheetRef: Ref<BottomSheet>;
  children: ReactNode;
}

/** The frame of every sheet in which goods are picked: what is chosen, at which price. */
export function GoodsSheet(props: GoodsSheetProps) {
  const { picture, price, formerPrice, chosen, foot, sheetRef, children } = props;
  // The head goes in as the sheet's title, apart from the children. `role="status"` lets screen
  // readers announce a new price or choice when a tap on a value changes them. The former price is
  // compared with undefined, so a price of 0 would still be drawn.
  const head = (
    <Box style={look.head}>
      <Thumbnail source={{ uri: picture }} imgType="i400" style={look.picture} />
      <Box role="status" style={look.words}>
        <Box style={look.prices}>
          <PriceText yuan={price} sign={SPACED} p={66} w="b" small />
          {formerPrice !== undefined && <PriceText yuan={formerPrice} sign={SPACED} p={40} line />}
        </Box>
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

/**
 * Takes out `label` and hands everything else to the stepper unchanged, so the stepper's own props
 * can be set from here.
 */
export const QuantityRow = ({ label = "数量", ...stepper }: QuantityStepperProps & { label?: string }) => (
  <Box style={look.quantity}>
    <Text style={look.name}>{label}</Text>
    <QuantityStepper {...stepper} />
  </Box>
);

/**
 * The words are aligned to the bottom of the picture, and a former price that doesn't fit beside
 * the current one wraps below it.
 */
const look = styles({
  head: { padding: space.edge, paddingRight: 0, flexDirection: "row", gap: scale(36) },
  picture: { width: scale(280), height: scale(280), borderRadius: 6 },
  words: { flex: 1, alignItems: "flex-start", justifyContent: "flex-end", gap: space.tight },
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: space.near },
  chosen: { fontSize: f44, color: ink.second },
  quantity: { padding: `16px ${space.edge}px 36px`, ...inRow, justifyContent: "space-between" },
  name: { fontSize: f46, fontWeight: 600, color: ink.main },
});
