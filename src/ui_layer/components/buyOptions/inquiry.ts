// What the roads to a floor-price inquiry have in common.
import { Cnf, HelperUtils, type Id } from "@globals";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import type { NewCarProduct } from "./NewCarProduct";

declare module "@platform/events" {
  interface EventPayloads {
    /** An inquiry was sent. Whatever the answer, a free chance may be gone. `isOut`: the dealers have it, unpaid ones wait. */
    inquirySubmitted: { isOut: boolean };
  }
}

export const askForInquiryProduct = (productId: Id) =>
  HttpClient.get<NewCarProduct | null>(
    addressOf(`${Cnf.API_DOMAIN}/ncar-main-mapp/c2bbuycar-mapi/product/id/`, productId),
  ).then(dataOf);

/** The button of who has a free chance. A guest is told those of a new user. */
export function freeInquiryButton(chances = 0) {
  const note = `${HelperUtils.isLogin() ? "您享" : "新用户享"}有${chances}次免费询价机会`;
  return chances > 0 ? { text: "免费询价", note } : undefined;
}

/** What the product adds to the draft of an inquiry. */
export const inquiryTermsOf = ({ myFreeInquiryChance = 0, firstInquiryPrice, merchant }: NewCarProduct) => ({
  orderPrice: myFreeInquiryChance > 0 ? 0 : firstInquiryPrice,
  offerCount: merchant?.offerCount,
});
