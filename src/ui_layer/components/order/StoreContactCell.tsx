/*
 * Draws the row that names a place, with its phone, address and distance, and opens the map from
 * it. Two exported components feed the same private `PlaceRow`: one decides from the order's type
 * what may be shown and whether a press navigates, the other shows a given shop and can always be
 * pressed. `PlaceRow` knows nothing of orders; an undefined `way` or `onPress` is how its callers
 * switch the arrow or the press off.
 */
import { isOneOf, OrderType } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CommonStyle } from "./CommonStyle";

export type StoreCellVisibility = Record<
  "showName" | "showPhone" | "showAddress" | "showDistance" | "canNavigation",
  boolean
>;

/**
 * Orders of these types get no cell at all, since every flag in their visibility is false.
 */
const WITHOUT_PLACE = [
  OrderType.CAR_LIFE_YEAR_CARD,
  OrderType.CAR_LIFE_THIRD_COUPON,
  OrderType.CAR_LIFE_MESSAGE,
  OrderType.CAR_LIFE_GASOLINE_CARD,
  OrderType.CAR_LIFE_PUNISHMENT,
];

/** @public */
export function getStoreCellVisibility(type: number | undefined): StoreCellVisibility {
  const hasPlace = !isOneOf(WITHOUT_PLACE, type);
  // Actual goods keep name, phone and address but lose distance and navigation: the address is
  // then the receiver's, not a store to travel to.
  const isVisited = hasPlace && type !== OrderType.CAR_LIFE_ACTUAL_GOODS;
  return {
    showName: hasPlace,
    showPhone: hasPlace,
    showAddress: hasPlace,
    showDistance: isVisited,
    canNavigation: isVisited,
  };
}

interface StoreContactCellProps {
  type?: number | undefined;
  contacts?: string | undefined;
  phoneNum?: string | undefined;
  address?: string | undefined;
  /** Kilometres; "" for none. */
  naviDistance?: number | "" | undefined;
  /**
   * Has to be set for a press to open the map, and the order's type must allow it as well. The
   * arrow doesn't depend on this: it follows from the distance.
   */
  needBaiduNav?: boolean;
}

/**
 * 0.4 gives "<1km" and 3.26 gives "<3.3km".
 */
const distanceText = (km: number) => (km < 1 ? "<1km" : `<${km.toFixed(1)}km`);

/** Where an order is carried out: its store, or who receives its parcel. */
export function StoreContactCell(props: StoreContactCellProps) {
  const { type, contacts = "", phoneNum, address = "", naviDistance, needBaiduNav } = props;
  const { showName, showPhone, showAddress, showDistance, canNavigation } = getStoreCellVisibility(type);
  // Must come after the flags are known; returning null leaves no empty row behind for orders
  // without a place.
  if (!(showName || showPhone || showAddress || showDistance)) return null;
  const navigate = () => openScene("BaiduMapNavigator", { shopName: contacts, address });
  return (
    <PlaceRow
      name={contacts}
      phone={phoneNum}
      address={address}
      way={showDistance && typeof naviDistance === "number" ? distanceText(naviDistance) : undefined}
      onPress={needBaiduNav && canNavigation ? navigate : undefined}
    />
  );
}

interface ShopNavigationBarProps {
  shopName?: string | undefined;
  address?: string | undefined;
  cityName?: string;
  /**
   * Written as it comes, without rounding: 3.26 reads "<3.26km". Both 0 and undefined give "导航"
   * instead, so the arrow is always there.
   */
  distance?: number | undefined;
}

/** A store that always leads to its map. */
export function ShopNavigationBar(props: ShopNavigationBarProps) {
  // These defaults replace undefined alone; an empty string is kept and shows as a blank.
  const { shopName = "店铺名称", address = "地址", cityName = "", distance } = props;
  return (
    <PlaceRow
      name={shopName}
      address={address}
      addressLines={2}
      way={distance ? `<${distance}km` : "导航"}
      onPress={() => openScene("BaiduMapNavigator", { shopName, city: cityName, address })}
      style={look.ruled}
    />
  );
}

interface PlaceRowProps {
  name: string;
  phone?: string | undefined;
  address: string;
  addressLines?: number;
  /** Stands under the arrow at the right end. */
  way: string | undefined;
  /**
   * Undefined disables the whole row, which is then plain information.
   */
  onPress: (() => void) | undefined;
  style?: Style;
}

/**
 * The name is cut to one line, and the head wraps, so a long name pushes the phone to the next
 * line instead of squeezing it. Without `addressLines` no limit is passed for the address.
 */
const PlaceRow = ({ name, phone, address, addressLines, way, onPress, style }: PlaceRowProps) => (
  <Touch style={[look.row, style]} feedback="underlay" disabled={!onPress} onPress={onPress}>
    <Icon source={OrderIcons.shoplocation} size={scale(58)} color={ink.red} />
    <Box style={look.words}>
      <Box style={look.head}>
        <Text lines={1} style={look.name}>
          {name}
        </Text>
        {phone && <Text style={look.note}>{phone}</Text>}
      </Box>
      <Text lines={addressLines} style={look.note}>
        {address}
      </Text>
    </Box>
    {way && (
      <Box style={look.way}>
        <Icon source={OrderIcons.navi} size={scale(54)} color={ink.link} />
        <Text style={look.distance}>{way}</Text>
      </Box>
    )}
  </Touch>
);

const look = styles({
  row: { padding: `${scale(44)}px ${space.edge}px`, ...inRow, gap: space.near, background: ground.card },
  ruled: { borderTop: "1px solid #efefef" },
  words: { flex: 1, gap: scale(16) },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", gap: `0 ${space.block}px` },
  name: { maxWidth: "100%", fontSize: scale(46), fontWeight: 600, color: ink.main },
  note: { fontSize: scale(40), lineHeight: "1.4em", color: ink.second },
  way: { paddingLeft: scale(36), alignItems: "center", gap: scale(8), borderLeft: CommonStyle.hairline },
  distance: { fontSize: scale(36), color: ink.second },
});
