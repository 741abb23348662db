import { ShopBubbleMarker } from "./MapMarkers";
import { type ShopMapParams, ShopMapScreen } from "./ShopMapScreen";

/** The map of any shop. */
export default function BaiduMapNavigator(params: ShopMapParams) {
  return (
    <ShopMapScreen
      {...params}
      title={params.shopName || "店名"}
      ShopMarker={ShopBubbleMarker}
      navigates
      ownPositionButton
    />
  );
}
