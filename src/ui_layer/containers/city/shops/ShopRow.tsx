/*
 * Draws one shop: its name with the choose button, the distance and address, and a foot with the
 * phone and the map. It keeps no state of its own; a press hands the whole shop to the page, and
 * the button follows the mark in the record that comes back.
 */
import type { ServiceShopRecord } from "@app/services/city/shops";
import { cityIcons } from "@assets/city";
import { fc2, HelperUtils, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { ChooseButton } from "./ChooseButton";
import { SelectCityShopPageStyle as look } from "./SelectCityShopPageStyle";

interface ShopRowProps {
  shop: ServiceShopRecord;
  onChoose: (shop: ServiceShopRecord) => void;
  onShowMap: (shop: ServiceShopRecord) => void;
}

/**
 * Without a number nothing is opened.
 */
const onPressPhone = (mobile: string | undefined) => mobile && HelperUtils.openUrl(`tel:${mobile}`);

/**
 * The phone and the divider appear only with a number; otherwise the map entry fills the foot. A
 * distance of 0 still counts as known: 0 and "A" read "0km  ·  A", while a null distance leaves
 * just "A".
 */
export const ShopRow = ({ shop, onChoose, onShowMap }: ShopRowProps) => (
  <Box style={look.shop}>
    <Box style={look.head}>
      <Icon source={cityIcons.shop} size={scale(60)} color={fc2} />
      <Text lines={2} style={look.name}>
        {shop.merchantName}
      </Text>
      <ChooseButton chosen={shop.isChoosed === true} onPress={() => onChoose(shop)} />
    </Box>
    <Text lines={2} style={look.address}>
      {distanceLine(shop.distance, shop.address)}
    </Text>
    <Box style={look.foot}>
      {shop.mobile && (
        <>
          <Touch style={look.action} onPress={() => onPressPhone(shop.mobile)}>
            <Icon source={cityIcons.phone} size={scale(48)} color={fc2} />
            <Text style={look.actionText}>{shop.mobile}</Text>
          </Touch>
          <Box style={look.divider} />
        </>
      )}
      <Touch style={look.action} onPress={() => onShowMap(shop)}>
        <Icon source={cityIcons.location} size={scale(48)} color={fc2} />
        <Text style={look.actionText}>查看地理位置</Text>
      </Touch>
    </Box>
  </Box>
);

/** The service may not know either of them. */
export const distanceLine = (distance: ServiceShopRecord["distance"], address?: string): string =>
  ((distance ?? "") === "" ? "" : `${distance}km  ·  `) + (address ?? "");
