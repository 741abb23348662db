/*
 * Shows the receiver and the address of a checkout, or a prompt to add one, above a striped edge
 * like an envelope's. It is one touch area in both states and leaves to its owner what a press
 * opens.
 */
import { checkoutIcons } from "@assets/checkout";
import { addressText } from "@components/checkout/buyer";
import { RowArrow } from "@components/rows/RowArrow";
import { globalstyles, ground, ink, scale, space } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface AddressBlockProps {
  /**
   * It counts as missing when it is undefined and also when it has no name: icon and text both
   * test the name, so an incomplete record shows the prompt and not a half-empty address.
   */
  address: DeliveryAddress | undefined;
  /**
   * Called in both states, for adding an address as well as for choosing another.
   */
  onPress: () => void;
}

/** Where the parcel goes. */
export const AddressBlock = ({ address, onPress }: AddressBlockProps) => (
  <>
    <Touch style={look.block} feedback="underlay" onPress={onPress}>
      <Icon
        source={address?.name ? checkoutIcons.place : checkoutIcons.addPlace}
        size={scale(70)}
        color={ink.red}
      />
      {address?.name ? (
        <Box style={look.lines}>
          <Box style={look.receiver}>
            <Text style={look.strong}>{address.name}</Text>
            <Text style={look.strong}>{address.mobile}</Text>
          </Box>
          <Text style={look.place}>{addressText(address)}</Text>
        </Box>
      ) : (
        <Text style={[look.lines, look.strong, look.empty]}>添加收货地址</Text>
      )}
      <RowArrow size={scale(50)} />
    </Touch>
    <Box style={look.envelopeEdge} />
  </>
);

const { f44, f50 } = globalstyles;
/**
 * `lines` styles the address and the prompt alike: its flex takes up the free width and keeps the
 * arrow at the right edge in both states. The stripes repeat every 40px, as 14 red, 6 white, 14
 * blue and 6 white, so a changed width means moving all the stops after it.
 */
const look = styles({
  block: {
    padding: `${space.edge}px ${scale(36)}px ${space.edge}px ${space.edge}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: space.block,
    background: ground.card,
  },
  lines: { flex: 1, gap: space.tight },
  receiver: { flexDirection: "row", flexWrap: "wrap", columnGap: space.edge },
  strong: { fontSize: f50, fontWeight: 600, color: ink.main },
  /** As high as an address, which may be on its way. */
  empty: { lineHeight: "60px" },
  place: { fontSize: f44, color: ink.second },
  envelopeEdge: {
    height: 3,
    background:
      "repeating-linear-gradient(-45deg, #f08a8f 0 14px, #fff 14px 20px, #86b4ea 20px 34px, #fff 34px 40px)",
  },
});
