/*
 * Draws one goods card: a touchable face with picture, name and prices, and a cart button in its
 * corner when `cart` is given. The button stands beside the `Touch`, not inside it, so a tap on it
 * does not open the goods as well.
 */
import { widgetPictures } from "@assets/widgets";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { f44, fc1, globalstyles, m50, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { AddToCart, type AddToCartProps } from "./AddToCart";

interface GoodsCardProps {
  /**
   * Missing or empty, it gives way to the placeholder picture.
   */
  picture: string | undefined;
  name: string | undefined;
  /** Its prices. */
  children: ReactNode;
  onPress: () => void;
  /** Gives it an `AddToCart`. */
  cart?: AddToCartProps;
  /** Its size and frame: it needs 556 by 760 design pixels. */
  style: Style;
}

/** Goods in a grid of two columns. */
export const GoodsCard = ({ picture, name, children, onPress, cart, style }: GoodsCardProps) => (
  <Box style={style}>
    <Touch style={look.face} onPress={onPress}>
      <ThumbnailImage
        source={picture ? { uri: picture } : widgetPictures.noPicture}
        imgType="i240"
        fit="contain"
        style={look.picture}
      />
      <Text lines={2} style={look.name}>
        {name}
      </Text>
      <Box style={[look.prices, cart && look.besideCart]}>{children}</Box>
    </Touch>
    {cart && <AddToCart {...cart} />}
  </Box>
);

const { m20 } = globalstyles;
/**
 * `prices` takes up the free height above it and so stays at the foot, whether the name fills one
 * line or two. `besideCart` keeps 88 design pixels free at the right, because the cart icon is 68
 * wide and stands behind 20 of padding.
 */
const look = styles({
  face: { flex: 1, padding: m20, paddingTop: m50 },
  picture: { alignSelf: "center", width: scale(440), height: scale(440) },
  name: {
    flexShrink: 0,
    marginTop: scale(46),
    fontSize: f44,
    lineHeight: scale(58),
    wordBreak: "keep-all",
    color: fc1,
  },
  prices: { marginTop: "auto", flexDirection: "row", alignItems: "baseline", gap: scale(16) },
  besideCart: { marginRight: scale(88) },
});
