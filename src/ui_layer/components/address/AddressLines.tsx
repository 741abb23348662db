/*
 * Turns an address into text and draws it as a block. `placeText` joins the regions without
 * separators and leaves out the detail address, so `AddressLines` shows that on a line of its own,
 * and other code that wants a single line has to append it.
 */
import { f44, f50, givenText, ink, space } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** From the province down to the street, run together. */
export const placeText = ({ province, city, county, street }: Partial<DeliveryAddress>): string =>
  [province, city, county, street].map(givenText).join("");

/** Who gets the goods, and where. */
export const AddressLines = ({ of: entry, style }: { of: Partial<DeliveryAddress>; style?: Style }) => (
  <Box style={[look.lines, style]}>
    <Box style={look.receiver}>
      <Text style={[look.strong, look.name]}>{entry.name}</Text>
      <Text style={look.strong}>{entry.mobile}</Text>
    </Box>
    <Text style={look.place}>{placeText(entry)}</Text>
    <Text style={look.place}>{entry.address}</Text>
  </Box>
);

/**
 * `name` takes the free width and so pushes the phone number to the right end. The receiver's
 * bottom margin comes on top of the gap between the lines.
 */
const look = styles({
  lines: { gap: space.tight },
  receiver: { marginBottom: space.tight, flexDirection: "row", gap: space.edge },
  strong: { fontSize: f50, fontWeight: 600, color: ink.main },
  name: { flex: 1 },
  place: { fontSize: f44, color: ink.second },
});
