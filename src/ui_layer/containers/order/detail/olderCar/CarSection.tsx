/*
 * Shows the ordered car with its price, the place where it is picked up, and the ways to reach the
 * seller. The car comes from the order's first line, while two parties come from the order itself:
 * the chat is opened with `merchant`, and the phone call and address belong to `performMerchant`.
 * The order's type decides which scene a tap on the car opens, and a type without a scene leaves
 * the row untappable.
 */
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { OrderType } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { StringUtil } from "@components/basics/StringUtil";
import { CommonStyle } from "@components/order/CommonStyle";
import { ContactCallRow, callStore, openChatOn } from "@components/order/contactButtons";
import { DetailBlock } from "@components/order/detailRows";
import { attributesOf, SnapshotPicture } from "@components/order/OrderGoodsItemRow";
import { ShopNavigationBar } from "@components/order/StoreContactCell";
import { HelperUtils, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { firstLineOf, type OfOrder } from "../sections";
import { HeadStrip } from "./HeadStrip";

const T = OrderType;

/** Opens the page on which the car was offered. That of a sale can't be found without its activity. */
function wayToPageOf(order: OrderDetail): (() => void) | undefined {
  // An order without lines or without a merchant gives undefined ids here instead of an error.
  const { spuId, skuId: goodsSkuId, itemExtendinfo } = firstLineOf(order) ?? {};
  const { id: merchantId, name: merchantName } = order.merchant ?? {};
  const sale = itemExtendinfo?.activityModel;
  // Built anew for each order, as the closures hold its ids. Being partial, the table makes
  // callers reckon with a type that has no entry.
  const ways: Partial<Record<number, () => void>> = {
    [T.NEW_CAR_FLOOR_PRICE]: () => openScene("FloorPriceDetailPage", { productId: spuId }),
    [T.NEW_CAR_FIX_PRICE]: () => openScene("BuyItNowPage", { goodsId: spuId, merchantId, merchantName }),
    ...(sale && {
      // Each sale is found by different ids: the group purchase by applyId and sku, the auction by
      // the activity's id alone, the rush sale by all three.
      [T.NEW_CAR_GROUP_BUY]: () =>
        openScene("GroupPurchaseDetail", { activityApplyId: sale.applyId, goodsSkuId }),
      [T.NEW_CAR_AUCTION]: () => openScene("AuctionNewCarDetail", { activityId: sale.id }),
      [T.NEW_CAR_RUSH_BUY]: () =>
        openScene("SecKillNewCarDetail", { activityId: sale.id, applyId: sale.applyId, goodsSkuId }),
    }),
  };
  // Gives undefined for a type that isn't listed, and for the three activity sales when the line
  // carries no activityModel. CarRow then disables itself.
  return ways[order.type ?? 0];
}

/** The car, and the store that hands it over. */
export function CarSection({ order }: OfOrder) {
  // The section is drawn even for an order without lines. The car's fields are all undefined then,
  // but the store and its buttons remain.
  const car = firstLineOf(order) ?? {};
  const store = order.performMerchant;
  // `mid` is the id of order.merchant, not of the store that is shown below and called by `call`.
  // Mixing up the two would open the chat with the wrong party.
  const chat = () => {
    HelperUtils.uploadAction(95);
    openChatOn({ goodsSkuId: car.skuId, mid: order.merchant?.id, price: car.salePrice });
  };
  const call = () => {
    HelperUtils.uploadAction(96);
    callStore(store?.phone);
  };
  // A missing address is replaced by an empty string, whereas the store's name and distance are
  // passed on even when undefined.
  return (
    <>
      <HeadStrip icon={OrderIcons.car} title="车辆信息" />
      <DetailBlock>
        <CarRow car={car} onPress={wayToPageOf(order)} />
        <Box style={[CommonStyle.row, look.priceRow]}>
          <Text style={look.label}>车价:</Text>
          <Text style={look.price}>{StringUtil.formatPrice(car.salePrice)}</Text>
        </Box>
        <Text style={[look.label, look.pickUp]}>提车地址:</Text>
        <ShopNavigationBar
          shopName={store?.name}
          address={store?.address?.address ?? ""}
          distance={store?.address?.distance}
        />
        <ContactCallRow buttonTitle="联系卖家" onItemPress={chat} onCallPhone={call} />
      </DetailBlock>
    </>
  );
}

/**
 * Shows at most the first two attributes, to keep the row about as high as the picture. Their
 * names serve as keys, so those two must differ. Without onPress the row is still drawn, only
 * disabled.
 */
const CarRow = ({ car, onPress }: { car: OrderItem; onPress: (() => void) | undefined }) => (
  <Touch style={look.car} feedback="underlay" disabled={!onPress} onPress={onPress}>
    <SnapshotPicture item={car} style={look.picture} />
    <Box style={look.words}>
      <Text lines={2} style={look.name}>
        {car.itemExtendinfo?.snapshootInfo?.spuName}
      </Text>
      {attributesOf(car)
        .slice(0, 2)
        .map(([name, value]) => (
          <Text key={name} style={look.attribute}>{`${name}: ${value}`}</Text>
        ))}
    </Box>
  </Touch>
);

const look = styles({
  car: { padding: `${space.edge}px ${space.edge}px 0`, flexDirection: "row", gap: scale(36) },
  picture: { width: scale(380) },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: scale(44), lineHeight: "1.35em", color: ink.main },
  attribute: { fontSize: scale(38), color: ink.note },
  priceRow: { justifyContent: "flex-end" },
  label: { fontSize: scale(42), color: ink.second },
  price: { fontSize: scale(58), fontWeight: 600, color: ink.red },
  pickUp: { padding: `${space.block}px ${space.edge}px`, borderTop: CommonStyle.hairline },
});
