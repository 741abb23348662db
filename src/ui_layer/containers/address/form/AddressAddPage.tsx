/*
 * Sets up AddressForm for a new address: blank entries, the checks, and a `save` that posts them
 * and reports whether it succeeded.
 */
import { unsureIfLost } from "@app/services/SentOnce";
import { filled } from "@components/forms/checks";
import { callGiven } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isLost, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { AddressForm, type AddressFormKind } from "./AddressForm";
import {
  type AddressEntries,
  detailChecks,
  entriesOf,
  mobileCheck,
  nameChecks,
  receiverRows,
  withCountyId,
} from "./addressEntries";

/**
 * A field's "filled" check stands before its format check, so an empty mobile has a message of its
 * own.
 */
const kind: AddressFormKind = {
  title: "新增地址",
  isNew: true,
  rows: receiverRows,
  checks: [
    ...nameChecks,
    { field: "mobile", test: filled, message: "请输入手机号" },
    mobileCheck,
    { field: "province", test: filled, message: "请选择所在地区" },
    ...detailChecks("详细地址不能为空"),
  ],
  questionOnLeaving: () => "放弃新增地址?",
};

/** Adds an address to the user's book. */
export default function AddressAddPage({ callback }: { callback?: () => void }) {
  async function save(entries: AddressEntries): Promise<boolean> {
    const answer = await HttpClient.post(ApiEndpoints.ADDRESS_ADD, await withCountyId(entries));
    if (isSuccess(answer)) showToast("添加地址成功!");
    else toastRefusal(unsureIfLost(answer), "您创建的收货地址过多，创建失败！");
    // After a lost answer the address may exist all the same, so the caller is told to look again,
    // while the result stays false because nothing is confirmed.
    if (isSuccess(answer) || isLost(answer)) callGiven(callback);
    return isSuccess(answer);
  }
  return <AddressForm kind={kind} start={entriesOf(undefined)} save={save} />;
}
