/*
 * Lets the user edit a contact address handed in with the page's parameters, and passes the
 * outcome to the caller's callback. The shared form collects and checks the entries. Its save step
 * here only builds a result and answers true, which closes the form.
 */
import type { AddressEditResult } from "@components/address/addressParams";
import { callGiven } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import { AddressForm, type AddressFormKind } from "./AddressForm";
import { type AddressEntries, askIfChanged, detailChecks, entriesOf } from "./addressEntries";

interface ContactAddressParams {
  addressData?: Partial<DeliveryAddress>;
  callback?: (edited: AddressEditResult) => void;
}

const kind: AddressFormKind = {
  title: "修改地址",
  rows: [],
  checks: detailChecks("请输入详细地址"),
  questionOnLeaving: askIfChanged,
};

function resultOf({ province, city, county, street, streetId, address }: AddressEntries): AddressEditResult {
  // An absent street is left out, but the other parts are joined even when empty: with only
  // "建国路1号" filled in, the text starts with three spaces.
  const str = [province, city, county, ...(street ? [street] : []), address].join(" ");
  return {
    province,
    city,
    county,
    street: street || undefined,
    streetId: streetId || undefined,
    address,
    str,
  };
}

/** Changes the contact address of one order; the user's book stays as it is. */
export default function AddressEditVirtualGoodPage({ addressData, callback }: ContactAddressParams) {
  async function handBack(entries: AddressEntries): Promise<boolean> {
    callGiven(callback, resultOf(entries));
    return true;
  }
  return <AddressForm kind={kind} start={entriesOf(addressData)} save={handBack} />;
}
