import { Cnf } from "@globals";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";

/** The id of the customer who is signed in now; nothing when it can't be had, or he has left meanwhile. */
export async function fetchCustomerId(): Promise<string | undefined> {
  const session = SessionStore.session();
  const address = `${Cnf.API_DOMAIN}/customer-main-mapp/custinfo-mapi/custInfo`;
  const answer = await HttpClient.get<{ customerId?: string | number } | null>(address);
  if (!isSuccess(answer) || session !== SessionStore.session()) return undefined;
  const id = answer.data?.customerId;
  return id ? String(id) : undefined;
}
