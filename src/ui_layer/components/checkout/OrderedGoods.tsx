/*
 * Shows what an order takes from one merchant, inside that merchant's card. checkedLinesOf picks
 * the lines, and each is drawn with its picture, name, quantity, specs and price, followed by its
 * gifts. The card and the gifts work from the same promotion rules. Nothing here holds state or
 * changes the group.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { checkedLinesOf, specTexts } from "@app/services/order/settlement";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText } from "@components/prices/PriceText";
import { givenText, globalstyles, ink, reducedBy, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartItemRecord, CartMerchantGroup } from "@store/slices/buycar";
import type { ReactNode } from "react";
import { Gifts } from "./Gifts";
import { MerchantGroup } from "./MerchantGroup";
import type { PromotionRules } from "./promotions";

interface OrderedGoodsProps {
  group: CartMerchantGroup;
  rules: PromotionRules;
  /** How many lines a name may take. */
  nameLines?: number;
  /**
   * Handed on as it is to the price of each line.
   */
  sign?: string | undefined;
  /** Rows below the goods. */
  children?: ReactNode;
}

/** What an order takes from one merchant: his checked lines with their gifts. */
export const OrderedGoods = ({ group, rules, nameLines = 2, sign, children }: OrderedGoodsProps) => (
  <MerchantGroup group={group} rules={rules}>
    {checkedLinesOf(group).map((line) => (
      <Box key={line.cartItemId} style={look.line}>
        <OrderLine line={line} nameLines={nameLines} sign={sign} />
        <Gifts line={line} rules={rules} />
      </Box>
    ))}
    {children}
  </MerchantGroup>
);

type OrderLineProps = { line: CartItemRecord; nameLines: number } & Pick<OrderedGoodsProps, "sign">;

/**
 * A quantity that is missing or 0 is shown as x1. The specs are joined into one text with blanks,
 * so "red" and "XL" read "red XL".
 */
const OrderLine = ({ line, nameLines, sign }: OrderLineProps) => (
  <Box style={look.goods}>
    <LinePicture uri={line.skuImage} />
    <Box style={look.facts}>
      <Box style={look.top}>
        <Text lines={nameLines} style={look.name}>
          {line.skuName}
        </Text>
        <Text style={look.note}>x{line.quantity || 1}</Text>
      </Box>
      <Text style={look.note}>{specTexts(line).join(" ")}</Text>
      <PriceText yuan={reducedBy(line.finalPrice)} sign={sign} p={50} containerStyle={look.price} />
    </Box>
  </Box>
);

/**
 * A uri that is missing or empty gives way to the placeholder, so the frame has a picture to load
 * in either case.
 */
export const LinePicture = ({ uri }: { uri: string | undefined }) => (
  <Thumbnail
    source={{ uri: givenText(uri) || placeholderPicture }}
    imgType="i240"
    fit="contain"
    style={look.picture}
  />
);

const { f40, f44 } = globalstyles;
/**
 * The automatic margin above the price takes up the spare height of the facts, so with a short
 * name the price sits at the bottom beside the picture. With a long name there is no spare height,
 * and it simply follows the specs. The baseline alignment keeps the quantity level with the name.
 */
const look = styles({
  line: { padding: `${scale(36)}px ${space.edge}px` },
  goods: { flexDirection: "row", gap: space.block },
  picture: { width: scale(260), height: scale(260), border: `1px solid ${stroke.divider}`, borderRadius: 4 },
  facts: { flex: 1, gap: space.tight },
  top: { flexDirection: "row", alignItems: "baseline", gap: space.block },
  name: { flex: 1, fontSize: f44, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  price: { marginTop: "auto" },
});
