/*
 * Sets up AddressForm with the entries of an existing address and posts the changed record. The
 * caller hears of it only after a success, while a refusal brings an alert and returns false.
 */
import { callGiven } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { DeliveryAddress } from "@network/UserAddressService";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { AddressForm, type AddressFormKind } from "./AddressForm";
import {
  type AddressEntries,
  askIfChanged,
  detailChecks,
  entriesOf,
  mobileCheck,
  nameChecks,
  receiverRows,
  withCountyId,
} from "./addressEntries";

interface AddressEditParams {
  addressData?: DeliveryAddress;
  callback?: () => void;
}

/**
 * Unlike the form for a new address, this has no separate checks for an empty mobile or province.
 */
const kind: AddressFormKind = {
  title: "编辑地址",
  rows: receiverRows,
  checks: [...nameChecks, mobileCheck, ...detailChecks("请输入详细地址")],
  questionOnLeaving: askIfChanged,
};

/** Changes an address of the user's book. */
export default function AddressEditPage({ addressData, callback }: AddressEditParams) {
  async function save(entries: AddressEntries): Promise<boolean> {
    // The form does not decide `default`: it comes from the record handed in and stands last, so
    // no entry can override it. The caller must therefore pass its current value.
    const body = { id: addressData?.id, ...(await withCountyId(entries)), default: addressData?.default };
    const answer = await HttpClient.post(ApiEndpoints.ADDRESS_EDIT, body);
    if (!isSuccess(answer)) {
      const message = messageOf(answer, "新增地址失败");
      if (message) showAlert({ title: "错误", message });
      return false;
    }
    showToast("修改地址成功!");
    callGiven(callback);
    return true;
  }
  return <AddressForm kind={kind} start={entriesOf(addressData)} save={save} />;
}
