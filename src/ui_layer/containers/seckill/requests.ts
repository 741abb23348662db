/*
 * Builds the addresses and bodies of the sale's requests and names the answer codes that their
 * callers compare with. Apart from the picture's address, which is only a string for a view to
 * load, each method hands back the client's answer without judging it, so callers check codes and
 * data themselves.
 */
import type { SecKillSku } from "@components/seckill/flashSale";
import { HelperUtils } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";

export type SaleIds = Pick<SecKillSku, "applyId" | "goodsSkuId">;

export const SaleCode = {
  NOT_SUBSCRIBED: "AAACT24026",
  ALREADY_SUBSCRIBED: "AAACT24019",
  VERIFYERROR: "NCTRX15003",
  VERIFYDISABLE: "NCTRX15004",
  SELLOUT: "AAACT24101",
  DONTGETQUA: "NCTRX15007",
} as const;

export const TRY_AGAIN = "出错了，请重试";

/**
 * A missing id is sent as an empty string, so both parameters are always in the object.
 */
const idsOf = ({ applyId = "", goodsSkuId = "" }: SaleIds) => ({ applyId, goodsSkuId });

/** The requests by which a buyer subscribes to a sale and wins a place in it. */
export const SaleApi = {
  holdsPlace: (ids: SaleIds) =>
    HttpClient.get<boolean>(addressOf(ApiEndpoints.CHECK_QUALIFICATION, idsOf(ids))),
  // Without a code, or with an empty one, the spread adds nothing and `captcha` is left out
  // altogether.
  winPlace: (ids: SaleIds, captcha?: string) =>
    HttpClient.getOnce<boolean>(
      addressOf(ApiEndpoints.GET_QUALIFICATION, { ...idsOf(ids), ...(captcha && { captcha }) }),
    ),
  captchaAddress(ids: SaleIds, time: number) {
    const { devid } = HelperUtils.getDeviceInfo();
    // `time` is appended without a name, merely to make the address differ from the last one.
    return `${addressOf(ApiEndpoints.VERIFY_IMG_CODE, { ...idsOf(ids), devid })}&${time}`;
  },

  // This endpoint spells the parameter `goodSkuId`, unlike the others.
  hasSubscribed: ({ applyId, goodsSkuId }: SaleIds) =>
    HttpClient.get<boolean>(addressOf(ApiEndpoints.IS_SUBSCRIBE, { applyId, goodSkuId: goodsSkuId })),
  subscribe: ({ applyId, goodsSkuId }: SaleIds, mobile: string, userName: string) =>
    HttpClient.post(ApiEndpoints.SEC_KILL_ORDER, { activityApplyId: applyId, goodsSkuId, mobile, userName }),
  sendSmsCode: (phone: string) =>
    HttpClient.getOnce(addressOf(ApiEndpoints.PHONE_VERIFY_CODE, phone, { type: "verification" })),
};
