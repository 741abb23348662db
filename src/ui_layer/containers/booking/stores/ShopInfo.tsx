/*
 * Draws the card for one store: its picture, name, distance, kind, count of good reviews and
 * address. It keeps no state, so a new `store` prop redraws it whole. The address line is built
 * once and then placed either bare or inside a touch area that opens the navigator scene,
 * depending on the platform.
 */
import { fullAddressOf, type ServiceStore, storePictureOf } from "@app/services/city/ServiceStore";
import { checkoutIcons } from "@assets/checkout";
import { cityIcons } from "@assets/city";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { StoreKind } from "@components/serviceStore/StoreKind";
import { f40, f48, givenText, ground, ink, isAndroid, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** The store that is selected on the map. */
export function ShopInfo({ store }: { store: ServiceStore }) {
  // The three results are matched by position, so the order on the left has to follow the order on
  // the right.
  const [name, distance, city] = [store.name, store.distance, store.cityName].map(givenText);
  const address = fullAddressOf(store);
  // The navigator gets the cleaned name and city along with the same full address that the card
  // shows.
  const startBaiduNavi = () => openScene("BaiduMapNavigator", { shopName: name, city, address });
  // It is kept apart from the card because both platform branches below use it. On Android it is
  // plain text, elsewhere a tap on it starts `startBaiduNavi`.
  const addressLine = (
    <Box style={look.line}>
      <Icon source={checkoutIcons.place} size={scale(46)} color={ink.note} />
      <Text lines={2} style={[look.note, look.wide]}>
        {address}
      </Text>
    </Box>
  );
  // Without a distance both the icon and the "km" text are dropped. The dealer test is strict: the
  // text "1" counts as a dealer, the number 1 would not. A store without a review count shows 0.
  return (
    <Box style={look.card}>
      <LoadingImage source={{ uri: storePictureOf(store) }} style={look.picture} />
      <Box style={look.words}>
        <Box style={look.line}>
          <Text lines={2} style={[look.name, look.wide]}>
            {name}
          </Text>
          {distance && (
            <>
              <Icon source={cityIcons.navigation} size={scale(38)} color={ink.note} />
              <Text style={look.note}>{distance}km</Text>
            </>
          )}
        </Box>
        <Box style={look.line}>
          <StoreKind isDealer={store.merchantType === "1"} />
          <Text style={look.note}>
            <Text style={look.count}>{givenText(store.positive) ?? 0}</Text>好评
          </Text>
        </Box>
        {isAndroid ? addressLine : <Touch onPress={startBaiduNavi}>{addressLine}</Touch>}
      </Box>
    </Box>
  );
}

/**
 * The card has a minimum height, not a fixed one, so a name and an address of two lines each can
 * make it taller.
 */
const look = styles({
  card: {
    minHeight: scale(418),
    padding: space.edge,
    ...inRow,
    gap: scale(40),
    boxShadow: "0 -2px 10px rgba(0,0,0,.12)",
    background: ground.card,
  },
  picture: { width: scale(300), height: scale(300), borderRadius: 6, overflow: "hidden" },
  words: { flex: 1, gap: space.near },
  line: { ...inRow, gap: space.tight },
  wide: { flex: 1 },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  count: { color: ink.red },
});
