/*
 * Draws the single entries of a recommendation strip: goods with a price and a cart button, or
 * cars with either a fixed price or an average saving. The three kinds share one set of props, so
 * the strip can draw whichever its position calls for. A tap on an entry follows its `jump` and is
 * counted under a code. `onSend` matters for goods alone, since cars have no cart button.
 */
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { wanText } from "@components/prices/wan";
import {
  type Amount,
  amountOf,
  deviceWidth,
  f36,
  f40,
  ground,
  HelperUtils,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { plainGoods } from "@store/actions/CartActions";
import type { ReactNode } from "react";
import { AddToCart } from "./AddToCart";
import { GoodsPicture } from "./GoodsPicture";

export interface GuessYouLikeItem {
  imgUrl?: string;
  text?: string;
  /** Of goods, in yuan. */
  priceStr?: string;
  /** Yuan: what a fixed-price car costs, or what a floor-price car saves on average. */
  price?: Amount;
  jump?: JumpRecord;
}

export interface ItemProps {
  item: GuessYouLikeItem;
  onSend: (button: HTMLElement) => void;
}

/**
 * Codes for `uploadAction`. `cart` is handed to `AddToCart`, which counts the tap itself, before
 * it asks whether the user is signed in.
 */
const CLICKS = { goods: 97, cart: 98, fixedPrice: 8, floorPrice: 31 };

/**
 * The cart button lies outside the `Touch`, so putting goods into the cart does not open them too.
 * Without a usable `priceStr` the price reads 0.
 */
export function GoodsItem({ item, onSend }: ItemProps) {
  const open = () => {
    jumpTo(item.jump);
    HelperUtils.uploadAction(CLICKS.goods);
  };
  return (
    <Box style={look.goods}>
      <Touch onPress={open}>
        <GoodsPicture uri={item.imgUrl} imgType="i200" style={look.goodsPicture} />
        <Name item={item} />
      </Touch>
      <Box style={look.goodsFoot}>
        <PriceText yuan={amountOf(item.priceStr) ?? 0} sign={SPACED} p={44} small />
        <AddToCart goods={plainGoods(item.jump)} click={CLICKS.cart} onSend={onSend} />
      </Box>
    </Box>
  );
}

/**
 * `wanText` turns yuan into units of ten thousand: 120000 yuan reads 12.00万.
 */
export const FixedPriceItem = ({ item }: ItemProps) => (
  <CarItem item={item} click={CLICKS.fixedPrice}>
    <PriceText wan={wanText(item.price)} p={48} />
    <Text style={look.badge}>一口价</Text>
  </CarItem>
);

export const FloorPriceItem = ({ item }: ItemProps) => (
  <CarItem item={item} click={CLICKS.floorPrice}>
    <Text lines={1} style={look.saves}>
      平均节省 <PriceText yuan={item.price} asGiven sign={SPACED} p={48} />
    </Text>
  </CarItem>
);

function CarItem({ item, click, children }: { item: GuessYouLikeItem; click: number; children: ReactNode }) {
  const open = () => {
    // Counted before the check for quick taps, so a tap that `checkQuick` refuses still counts but
    // does not jump.
    HelperUtils.uploadAction(click);
    if (HelperUtils.checkQuick()) jumpTo(item.jump);
  };
  return (
    <Touch style={look.car} onPress={open}>
      <GoodsPicture uri={item.imgUrl} style={look.carPicture} />
      <Name item={item} />
      <Box style={look.carFoot}>{children}</Box>
    </Touch>
  );
}

const Name = ({ item }: Pick<ItemProps, "item">) => (
  <Text lines={1} style={look.name}>
    {item.text}
  </Text>
);

/**
 * The width of the goods and both sides of their square picture. `look` reads it while the module
 * loads, so it has to be declared first.
 */
const GOODS = scale(300);
const look = styles({
  goods: { width: GOODS },
  goodsPicture: { width: GOODS, height: GOODS, border: `${hairline}px solid ${stroke.outline}` },
  // The button's own padding lies in the gap to the next goods.
  goodsFoot: { height: 34, marginRight: -scale(20), paddingBottom: scale(24), justifyContent: "flex-end" },
  name: { maxWidth: "100%", marginTop: space.near, fontSize: f40, color: ink.main },
  car: { width: deviceWidth * 0.4, alignItems: "center" },
  carPicture: { width: scale(460), height: scale(270) },
  carFoot: { margin: `${space.tight}px 0`, ...inRow, gap: 4 },
  badge: { padding: "0 4px", borderRadius: 3, fontSize: f36, color: ink.onColour, background: ground.red },
  saves: { fontSize: f36, color: ink.second },
});
