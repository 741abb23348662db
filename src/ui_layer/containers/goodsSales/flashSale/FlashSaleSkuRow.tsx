/*
 * Draws one SKU in the flash-sale list and decides whether it counts as sold out. The row's button
 * text, its colours and the sold share follow from that decision together with the period's time
 * status. The list uses isSoldOut as well to choose where a tap leads, so what the row says and
 * where it goes agree.
 */
import { LoadingImage } from "@components/pictures/LoadingImage";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { codeOf, f44, f46, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { saleLook } from "../saleParts";
import {
  buttonStyleOf,
  type FlashSaleSku,
  greyButton,
  SaleState,
  soldShareText,
  type TimeStatus,
} from "./timeStatus";

/**
 * The end of the sale counts like an empty stock: with 7 pieces remaining and the status OVER the
 * result is still true.
 */
export const isSoldOut = ({ remainCount }: FlashSaleSku, { status }: TimeStatus): boolean =>
  codeOf(remainCount) === 0 || status === SaleState.OVER;

interface FlashSaleSkuRowProps {
  sku: FlashSaleSku;
  timeStatus: TimeStatus;
  /**
   * Called for sold-out rows too; where the tap leads is up to the caller.
   */
  onPress: () => void;
}

export function FlashSaleSkuRow({ sku, timeStatus, onPress }: FlashSaleSkuRowProps) {
  const soldOut = isSoldOut(sku, timeStatus);
  // A time status carries a button's text and look itself, so it can stand in directly where no
  // grey button is needed.
  const button = soldOut ? greyButton("已经卖光") : timeStatus;
  return (
    <Touch style={[saleLook.row, look.row]} feedback="underlay" onPress={onPress}>
      <LoadingImage source={{ uri: sku.goodsImg }} imgType="i200" style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {sku.goodsName}
        </Text>
        <Box style={look.prices}>
          <PriceText yuan={sku.activityPrice ?? 0} sign={SPACED} p={62} w="b" small />
          <PriceText yuan={sku.oldPrice ?? 0} sign={SPACED} p={38} line />
        </Box>
        <Box style={look.foot}>
          {!soldOut && <Text style={look.share}>{soldShareText(sku)}</Text>}
          <Text style={[look.button, buttonStyleOf(button)]}>{`${button.buttonText} >`}</Text>
        </Box>
      </Box>
    </Touch>
  );
}

/**
 * The prices take up the free height above them and so sit low beside the picture. The button's
 * automatic left margin keeps it at the right edge even when a sold-out row has no share label in
 * front of it.
 */
const look = styles({
  row: { padding: `${scale(36)}px ${space.edge}px`, flexDirection: "row", gap: scale(36) },
  picture: { width: scale(340), height: scale(340), borderRadius: 8 },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f46, lineHeight: "1.35", fontWeight: 600, color: ink.main },
  prices: { marginTop: "auto", flexDirection: "row", alignItems: "baseline", gap: space.near },
  foot: inRow,
  share: { padding: "1px 8px", borderRadius: 9, fontSize: 11, color: ink.onColour, background: ground.red },
  button: { marginLeft: "auto", padding: "6px 12px", borderRadius: 16, fontSize: f44, fontWeight: "bold" },
});
