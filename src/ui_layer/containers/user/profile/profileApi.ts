import type { CustomerInfo } from "@app/services/user/customer";
import { Cnf } from "@globals";
import { HttpClient } from "@network/HttpClient";

const SERVICE = `${Cnf.API_DOMAIN}/customer-main-mapp/custinfo-mapi`;

/** Changes one field of the profile. */
export const updateProfile = (change: Pick<CustomerInfo, "nickName"> | Pick<CustomerInfo, "birthday">) =>
  HttpClient.post(`${SERVICE}/update`, change);

/** Answers whether the photo is the user's picture now. */
export async function uploadHead(photo: Blob): Promise<boolean> {
  const form = new FormData();
  form.append("photoImg", new File([photo], "headImage.jpg", { type: "image/jpg" }));
  const answer = await HttpClient.post(`${SERVICE}/uploadAndUpdateImageUrl`, form);
  return Boolean(answer.success && answer.data);
}
