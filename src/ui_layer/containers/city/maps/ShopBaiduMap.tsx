/*
 * Shows one shop on ShopMapScreen, with a card below the map that carries picture, name, distance
 * and the choose button. The map looks the shop up by `address`, while the card prints the address
 * in `shopObj`. A press on the button flips the local state, hands the row to the picker and
 * closes the scene, in that order.
 */
import type { ServiceShopRecord } from "@app/services/city/shops";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import {
  callGiven,
  f40,
  f46,
  fc2,
  givenId,
  givenText,
  isAndroid,
  phoneBars,
  scale,
  textNormal,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { ChooseButton } from "../shops/ChooseButton";
import { distanceLine } from "../shops/ShopRow";
import { ShopPin } from "./MapMarkers";
import { type ShopMapParams, ShopMapScreen } from "./ShopMapScreen";

export interface ShopBaiduMapParams extends ShopMapParams {
  distance?: ServiceShopRecord["distance"];
  shopObj?: Pick<ServiceShopRecord, "address" | "merchantImage">;
  /** The picker's row. */
  rowData?: Partial<ServiceShopRecord>;
  /** The picker's choice. */
  onPressShop?: (shop: Partial<ServiceShopRecord>) => void;
}

/** The map of a shop that the picker offers, where it can be chosen too. */
export default class ShopBaiduMap extends Screen<ShopBaiduMapParams, { chosen: boolean }> {
  /**
   * Read once, when the screen is made; a later change of `rowData` doesn't reach it.
   */
  override state = { chosen: this.props.rowData?.isChoosed === true };

  /**
   * The row goes back as it came, with its old `isChoosed`: a chosen shop is returned with `true`
   * although the press took the choice back, so the picker has to do the toggling itself. Without
   * a row it receives an empty object.
   */
  private choose = () => {
    const { rowData, onPressShop } = this.props;
    this.setState(({ chosen }) => ({ chosen: !chosen }));
    callGiven(onPressShop, rowData ?? {});
    this.closeScene();
  };

  /**
   * A distance that givenId doesn't accept counts as 0, so a scene opened without parameters reads
   * "0km".
   */
  override render() {
    const { shopName, city, address, distance, shopObj } = this.props;
    return (
      <ShopMapScreen
        shopName={shopName}
        city={city}
        address={address}
        title="门店位置"
        ShopMarker={ShopPin}
        navigates={isAndroid}
      >
        <Box style={look.card}>
          <ThumbnailImage
            source={{ uri: givenText(shopObj?.merchantImage) }}
            imgType="i200"
            style={look.picture}
          />
          <Box style={look.words}>
            <Text lines={2} style={look.name}>
              {givenText(shopName)}
            </Text>
            <Text lines={2} style={look.address}>
              {distanceLine(givenId(distance) ?? 0, givenText(shopObj?.address))}
            </Text>
          </Box>
          <ChooseButton chosen={this.state.chosen} onPress={this.choose} />
        </Box>
      </ShopMapScreen>
    );
  }
}

/**
 * `phoneBars.bottom` is put into `calc` as it stands, so it must be a CSS length with its unit.
 */
const look = styles({
  card: {
    ...inRow,
    gap: scale(30),
    padding: scale(40),
    paddingBottom: `calc(${scale(40)}px + ${phoneBars.bottom})`,
    background: "#fff",
  },
  picture: { width: scale(200), height: scale(200), borderRadius: 4 },
  words: { flex: 1, gap: scale(12) },
  name: { fontSize: f46, fontWeight: "bold", color: textNormal },
  address: { fontSize: f40, color: fc2 },
});
