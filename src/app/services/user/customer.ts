import { type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { SessionStore } from "@network/SessionStore";
import { forThisUser } from "./forThisUser";

/** The signed-in customer's own record. */
export interface CustomerInfo {
  customerId?: Id;
  nickName?: string;
  mobile?: string;
  /** Such as "1990-05-12". */
  birthday?: string;
  imageUrl?: string;
}

export const fetchCustomerInfo = () => HttpClient.get<CustomerInfo | undefined>(ApiEndpoints.USER_INFO);

/** The same for a form that is filled from it: as last known while the service can't tell, empty for a guest. */
export async function askForCustomer(): Promise<CustomerInfo> {
  const answer = await forThisUser(fetchCustomerInfo);
  if (!answer) return {};
  const told = isDone(answer) ? answer.data : undefined;
  return told ?? (await SessionStore.getCustInfo<CustomerInfo>()) ?? dataOf(answer) ?? {};
}

/** Keeps the customer's record on the phone; forms are filled from it. */
export async function cacheCustomerInfo(): Promise<void> {
  const answer = await forThisUser(fetchCustomerInfo);
  if (answer && isSuccess(answer) && isRecord(answer.data))
    SessionStore.saveCustInfo(JSON.stringify(answer.data));
}
