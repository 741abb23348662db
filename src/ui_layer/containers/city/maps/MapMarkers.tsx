/*
 * Draws what stands at a place on the shop maps: a pin, alone or under a bubble of text.
 * ShopBubble holds no position of its own, so it serves both over a pin and alone on a map that
 * has no place for the shop yet. A press on 导航 goes straight to the caller's `onNavigate`.
 */
import { cityIcons } from "@assets/city";
import { f40, f44, fc2, globalstyles, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** The user, with the address that the geocoder gives the place. */
export const OwnMarker = ({ address }: { address: string }) => (
  <Box style={look.marker}>
    {address !== "" && (
      <Box style={look.bubble}>
        <Text lines={2} style={look.address}>
          {address}
        </Text>
      </Box>
    )}
    <Icon source={cityIcons.pin} size={PIN} color={globalstyles.sc3} />
  </Box>
);

export interface ShopMarkerProps {
  shopName: string;
  address: string;
  onNavigate: () => void;
}

export const ShopBubble = ({ shopName, address, onNavigate }: ShopMarkerProps) => (
  <Box style={[look.bubble, look.shop]}>
    <Box style={look.words}>
      <Text lines={1} style={look.name}>
        {shopName}
      </Text>
      <Text lines={2} style={look.address}>
        {address}
      </Text>
    </Box>
    <Touch style={look.navigate} onPress={onNavigate}>
      <Icon source={cityIcons.navigation} size={scale(60)} color="#fff" />
      <Text style={look.navigateText}>导航</Text>
    </Touch>
  </Box>
);

export const ShopBubbleMarker = (props: ShopMarkerProps) => (
  <Box style={look.marker}>
    <ShopBubble {...props} />
    <ShopPin />
  </Box>
);

/**
 * Takes no props, yet fits where a component of ShopMarkerProps is asked for; the shop's name and
 * address are then simply not drawn.
 */
export const ShopPin = () => <Icon source={cityIcons.pin} size={PIN} color={themeColor} />;

/**
 * Stands below the components that use it, which works because they read it only when drawn, after
 * the module has run.
 */
const PIN = scale(110);
/**
 * `shop` comes after `bubble` and overrides it: the padding drops to 0 so that the coloured 导航
 * panel reaches the edge, and `words` brings its own padding back.
 */
const look = styles({
  marker: { alignItems: "center" },
  bubble: {
    maxWidth: scale(640),
    padding: `${scale(20)}px ${scale(30)}px`,
    borderRadius: 6,
    background: "#fff",
    boxShadow: "0 1px 6px rgba(0,0,0,.25)",
  },
  shop: { maxWidth: scale(840), flexDirection: "row", padding: 0, overflow: "hidden" },
  words: { flexShrink: 1, padding: `${scale(24)}px ${scale(30)}px`, gap: scale(8) },
  name: { fontSize: f44, fontWeight: "bold", color: textNormal },
  address: { fontSize: f40, color: fc2, textWrap: "balance" },
  navigate: { width: scale(150), ...centred, background: themeColor },
  navigateText: { fontSize: f40, color: "#fff" },
});
