/*
 * Reads and changes the user's profile at the customer service. Reading narrows the answer to the
 * five fields the profile page needs. Both changes tell the app by event, but only after the
 * service has confirmed them. A refusal comes back as the answer or as false, so the caller has to
 * look at the result.
 */
import "@app/services/user/notices";
import { type CustomerInfo, fetchCustomerInfo } from "@app/services/user/customer";
import { Cnf, givenText } from "@globals";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { uploadPhoto } from "@network/upload";
import { events } from "@platform/events";

const SERVICE = `${Cnf.API_DOMAIN}/customer-main-mapp/custinfo-mapi`;

export async function fetchProfile(): Promise<CustomerInfo> {
  const { customerId, nickName, mobile, birthday, imageUrl } = recordOf(dataOf(await fetchCustomerInfo()));
  return {
    customerId,
    nickName: givenText(nickName),
    mobile: givenText(mobile),
    birthday: givenText(birthday),
    imageUrl: givenText(imageUrl),
  };
}

/** Changes one field of the profile. */
export async function updateProfile(change: Pick<CustomerInfo, "nickName"> | Pick<CustomerInfo, "birthday">) {
  // The body holds just the changed field, for example {"birthday":"1990-05-12"}.
  const answer = await HttpClient.post(`${SERVICE}/update`, change);
  if (isDone(answer)) tellOfChange();
  return answer;
}

/** Answers whether the photo is the user's picture now. */
export async function uploadHead(photo: Blob): Promise<boolean> {
  const address = `${SERVICE}/uploadAndUpdateImageUrl`;
  const answer = await uploadPhoto({ address, field: "photoImg", fileName: "headImage.jpg" }, photo);
  // A done answer without data counts as not taken, so no event goes out and the caller keeps the
  // old picture.
  const taken = Boolean(isDone(answer) && answer.data);
  if (taken) tellOfChange();
  return taken;
}

/** The user may have left the profile before the change was saved. */
const tellOfChange = () => events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
