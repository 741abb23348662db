/*
 * Draws the head of a store's row from a store record. The texts are made ready first, and the
 * same name, city and address then serve both the display and the map scene, so the map opens for
 * the address that was shown. The caller says whether the store is a 4S store, because that isn't
 * read from the record here, and it may add marks beside the kind.
 */
import { fullAddressOf, type ServiceStore, storePictureOf } from "@app/services/city/ServiceStore";
import { checkoutIcons } from "@assets/checkout";
import { f40, f48, givenText, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { StoreKind } from "./StoreKind";

interface StoreSummaryProps {
  store: ServiceStore;
  /** The services differ in what they send for a 4S store. */
  isDealer: boolean;
  /** Stands before the kilometres. */
  distanceSign?: string;
  /** Beside the store's kind: reviews, a coupon, a recommendation. */
  children?: ReactNode;
}

/** The head of a store's row: picture, name, kind, and the address that leads to the map. */
export function StoreSummary({ store, isDealer, distanceSign = "< ", children }: StoreSummaryProps) {
  // The order of the names must match the order of the array. After givenText a missing distance
  // is falsy, so the kilometres and their sign are left out together; 3.2 reads "< 3.2km" with the
  // default sign.
  const [shopName, city, distance] = [store.name, store.cityName, store.distance].map(givenText);
  const address = fullAddressOf(store);
  // Works on the prepared texts, not on the raw fields of the store.
  const startBaiduNavi = () => openScene("BaiduMapNavigator", { shopName, city, address });
  return (
    <Box style={look.store}>
      <Picture source={storePictureOf(store)} style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {shopName}
        </Text>
        <Box style={[look.line, look.marks]}>
          <StoreKind isDealer={isDealer} />
          {children}
        </Box>
        <Touch style={look.line} onPress={startBaiduNavi}>
          <Icon source={checkoutIcons.place} size={scale(46)} color={ink.note} />
          <Text lines={2} style={[storeNote, look.address]}>
            {address}
          </Text>
          {distance && <Text style={storeNote}>{`${distanceSign}${distance}km`}</Text>}
        </Touch>
      </Box>
    </Box>
  );
}

/**
 * Taken out of its own styles call so that other rows can import the same note style; the address
 * and the distance here use it too.
 */
export const { storeNote } = styles({ storeNote: { fontSize: f40, color: ink.note } });
const look = styles({
  store: { padding: `${scale(40)}px ${space.edge}px`, ...inRow, gap: scale(36), background: ground.card },
  picture: { width: scale(250), height: scale(250), borderRadius: 6, background: ground.inset },
  words: { flex: 1, gap: scale(18) },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  line: { ...inRow, gap: space.tight },
  marks: { flexWrap: "wrap" },
  address: { flex: 1 },
});
