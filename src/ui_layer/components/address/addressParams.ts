import type { Id } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";

export interface AddressPickParams {
  /** Gets the address that is tapped, and the book closes; also one that has been edited, and it stays. */
  callback?: (address: DeliveryAddress) => void;
  haveSetDefaultAddr?: (address: DeliveryAddress) => void;
}

/** The contact address of a virtual-goods order, as its form hands it back. */
export interface AddressEditResult {
  province: string;
  city: string;
  county: string;
  street: string | undefined;
  streetId: Id | undefined;
  address: string;
  /** All of it as one text. */
  str: string;
}
