/*
 * Sets ShopMapScreen up with the bubble marker, navigation and the own-position button; the shop's
 * name is the title, or 店名 where none is given.
 */
import { givenText } from "@globals";
import { ShopBubbleMarker } from "./MapMarkers";
import { type ShopMapParams, ShopMapScreen } from "./ShopMapScreen";

/** The map of any shop. */
export default function BaiduMapNavigator({ shopName, city, address }: ShopMapParams) {
  return (
    <ShopMapScreen
      shopName={shopName}
      city={city}
      address={address}
      title={givenText(shopName) || "店名"}
      ShopMarker={ShopBubbleMarker}
      navigates
      ownPositionButton
    />
  );
}
