/*
 * Draws one address with its actions below. An action is passed up with its kind and the address,
 * so the list can use one handler for all rows. The row as a whole can be pressed only if
 * `onSelect` is given.
 */
import { AddressLines } from "@components/address/AddressLines";
import { scale, space } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { RowActions, type RowPress } from "../lists/RowActions";

interface AddressRowProps {
  addressRow: DeliveryAddress;
  isDefault: boolean;
  onPress: (kind: RowPress, address: DeliveryAddress) => void;
  /** Only where an address is asked for. */
  onSelect: ((address: DeliveryAddress) => void) | undefined;
}

export function AddressRow({ addressRow, isDefault, onPress, onSelect }: AddressRowProps) {
  const content = (
    <>
      <AddressLines of={addressRow} style={look.lines} />
      <RowActions isDefault={isDefault} onPress={(kind) => onPress(kind, addressRow)} />
    </>
  );
  // Without the surrounding Touch, the row gives no feedback that would promise a choice.
  if (!onSelect) return content;
  return (
    <Touch feedback="underlay" onPress={() => onSelect(addressRow)}>
      {content}
    </Touch>
  );
}

const look = styles({ lines: { padding: `${scale(44)}px ${space.edge}px` } });
