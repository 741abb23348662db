/*
 * Draws one line of an order as picture, title, quantity, notes and, if asked, a price. The order
 * type picks a function from `FACES` that turns the item into a `Face`; a type without an entry
 * goes through `asOrdered`, which reads the snapshot taken with the order. The row then renders
 * that `Face` without caring where it came from. A tap goes to the caller's handler or, for goods,
 * to their page.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import type { OrderItem } from "@app/services/order/OrderDetail";
import { OrderType, SMALL_PACKAGE } from "@app/services/order/OrderModel";
import { servicePictures } from "@assets/order";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { PriceText } from "@components/prices/PriceText";
import { givenText, ground, type Id, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { CommonStyle } from "./CommonStyle";

interface OrderGoodsItemRowProps {
  item: OrderItem;
  orderType?: number | undefined;
  paymentMethodId?: number | undefined;
  merchantId?: Id | undefined;
  showPrice?: boolean | undefined;
  /** Without it only goods lead anywhere: to their page. */
  onItemPress?: (() => void) | undefined;
  /** Buttons of their own, in the free corner beside the picture. */
  children?: ReactNode;
}

/** What a line shows. Without a `picture` it shows the goods as they were ordered. */
interface Face {
  /**
   * May be a fixed service name instead of the name of the item.
   */
  title: string;
  picture?: string;
  /**
   * Undefined and empty entries are allowed: the row filters them out before drawing.
   */
  attributes: (string | undefined)[];
}

const { wash_car, maintain, od_6, spray, gasoline_card, chajiao } = servicePictures;

/**
 * With `||`, an empty name gets the fallback text as well as a missing one.
 */
const nameOf = (item: OrderItem) => item.skuName || "产品名称-后端没有数据";
/**
 * Gives an empty object when any level of the snapshot is missing, so callers can read or list
 * attributes without a check.
 */
const attrsOf = (item: OrderItem) => item.itemExtendinfo?.snapshootInfo?.attrs ?? {};

/** The attributes that can be written out, as pairs of name and value. */
export const attributesOf = (item: OrderItem): [name: string, value: string][] =>
  Object.entries(attrsOf(item)).flatMap(([name, given]) => {
    // An entry without writable text becomes an empty array, which `flatMap` drops; the others
    // keep their order.
    const value = givenText(given);
    return value === undefined ? [] : [[name, value]];
  });

/**
 * Keyed by order type. `paymentMethodId` is passed to whichever function is chosen, but only the
 * maintenance entry reads it.
 */
const FACES: Partial<Record<number, (item: OrderItem, paymentMethodId?: number) => Face>> = {
  [OrderType.CAR_LIFE_MAINTAIN]: (_item, paymentMethodId) =>
    paymentMethodId === SMALL_PACKAGE
      ? { title: "小保养套餐", picture: od_6, attributes: [] }
      : { title: "汽车保养服务", picture: maintain, attributes: ["自助保养"] },
  // Only the exact value "全车翻新" gives "全车喷漆"; any other value, or none, gives "部位喷漆".
  [OrderType.CAR_LIFE_SPRAY]: (item) => ({
    title: "钣喷服务",
    picture: spray,
    attributes: [attrsOf(item).钣喷部位 === "全车翻新" ? "全车喷漆" : "部位喷漆"],
  }),
  [OrderType.CAR_LIFE_WASH_CAR]: (item) => ({
    title: "美容洗车服务",
    picture: wash_car,
    attributes: [`${nameOf(item)}  `],
  }),
  [OrderType.CAR_LIFE_GASOLINE_CARD]: () => ({
    title: "中石化加油卡代充值",
    picture: gasoline_card,
    attributes: ["不提供发票"],
  }),
  // `carNumber` may be missing; the row then shows just the title.
  [OrderType.CAR_LIFE_PUNISHMENT]: (item) => ({
    title: "违章代缴",
    picture: chajiao,
    attributes: [item.carNumber],
  }),
  // Has no picture of its own, so the snapshot picture is drawn, but unlike `asOrdered` it leaves
  // the attributes out.
  [OrderType.CAR_LIFE_YEAR_CARD]: (item) => ({ title: nameOf(item), attributes: [] }),
};

/**
 * The pair 颜色 and 红 becomes the line "颜色：红  ".
 */
const asOrdered = (item: OrderItem): Face => ({
  title: nameOf(item),
  attributes: attributesOf(item).map(([name, value]) => `${name}：${value}  `),
});

/**
 * A missing id is sent as 0. The defaults replace undefined only.
 */
export const openGoodsOf = ({ spuId = 0, skuId = 0 }: OrderItem, merchantId: Id = 0) =>
  openScene("GoodsDetailsPage", { goodsId: spuId, merchantId, skuId });

/** One line of an order. */
export function OrderGoodsItemRow(props: OrderGoodsItemRowProps) {
  const { item, orderType = 0, paymentMethodId, merchantId, showPrice, onItemPress, children } = props;
  // An absent order type counts as 0 here, and any type that `FACES` lacks ends in `asOrdered`.
  const { title, picture, attributes } = (FACES[orderType] ?? asOrdered)(item, paymentMethodId);
  const isGoods = orderType === OrderType.CAR_LIFE_ACTUAL_GOODS;
  // The caller's handler wins, even for goods. If there is neither a handler nor goods, `press`
  // stays undefined and the row is disabled.
  const press = onItemPress ?? (isGoods ? () => openGoodsOf(item, merchantId) : undefined);
  return (
    <Box style={look.frame}>
      <Touch style={look.row} feedback="underlay" disabled={!press} onPress={press}>
        {picture ? <Picture source={picture} style={look.picture} /> : <SnapshotPicture item={item} />}
        <Box style={[look.words, !!children && look.aboveCorner]}>
          <Box style={look.head}>
            <Text lines={2} style={look.title}>
              {title}
            </Text>
            {item.quantity != null && <Text style={look.note}>x{item.quantity}</Text>}
          </Box>
          {attributes.filter(Boolean).map((line) => (
            <Text key={line} lines={1} style={look.note}>
              {line}
            </Text>
          ))}
          {showPrice && <PriceText yuan={item.salePrice} p={46} containerStyle={look.price} />}
        </Box>
      </Touch>
      {children && <Box style={look.corner}>{children}</Box>}
    </Box>
  );
}

/**
 * `style` comes after the row's own picture style, so a caller can override the size or border.
 */
export function SnapshotPicture({ item, style }: { item: OrderItem; style?: Style }) {
  const uri = item.itemExtendinfo?.snapshootInfo?.imgUrl || placeholderPicture;
  return <LoadingImage source={{ uri }} imgType="i240" fit="contain" style={[look.picture, style]} />;
}

/**
 * Height in plain pixels, not scaled. The row already has `scale(36)` of padding at the bottom, so
 * `aboveCorner` adds only the rest of the 44, which keeps the words clear of the buttons. `corner`
 * starts at the edge plus `scale(260 + 36)`: the picture's width and the gap after it. It lies
 * outside the `Touch`, and its `pointerEvents` of none lets taps on its free part reach the row.
 */
const CORNER = 44;
const look = styles({
  frame: { position: "relative" },
  row: {
    padding: `${scale(36)}px ${space.edge}px`,
    flexDirection: "row",
    gap: scale(36),
    background: ground.card,
  },
  picture: {
    width: scale(260),
    height: scale(260),
    flexShrink: 0,
    border: CommonStyle.hairline,
    borderRadius: scale(12),
    background: ground.inset,
  },
  words: { flex: 1, gap: space.tight },
  aboveCorner: { paddingBottom: CORNER - scale(36) },
  corner: {
    position: "absolute",
    inset: `auto ${space.edge}px 0 ${space.edge + scale(260 + 36)}px`,
    height: CORNER,
    flexDirection: "row",
    justifyContent: "flex-end",
    gap: space.near,
    pointerEvents: "none",
  },
  head: { flexDirection: "row", alignItems: "baseline", gap: space.block },
  title: { flex: 1, fontSize: scale(44), lineHeight: "1.35em", color: ink.main },
  note: { fontSize: scale(38), color: ink.note },
  price: { marginTop: "auto" },
});
