import { placeholderPicture } from "@app/services/goods/pictures";
import { givenId, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { CartData } from "@store/slices/buycar";

/** An address as settlements and orders name its fields. */
export const deliveryOf = (to: DeliveryAddress) => ({
  provinceId: to.provinceId || "",
  provinceName: to.province || "",
  cityId: to.cityId || "",
  cityName: to.city || "",
  countyId: to.countyId || "",
  countyName: to.county || "",
  streetId: to.streetId || "",
  streetName: to.street || "",
  address: to.address || "",
  contacts: to.name || "",
  mobileNum: to.mobile || "",
});

export const saveAddress = (to: DeliveryAddress, shoppingType: number | undefined) =>
  HttpClient.post<CartData | null>(ApiEndpoints.BUYCAR_SAVE_ADDRESS, { ...deliveryOf(to), shoppingType });

type SkuGroups = SentList<{ addItems?: { skuId?: Id; name?: string; imageList?: { url?: string }[] }[] }>;

interface GoodsValidationResult {
  isAddCartSku?: SkuGroups;
  isNotAddCartSku?: SkuGroups;
}

/** The SKUs that can't be bought. Without an answer there are none: the order has the last word. */
export async function validateGoods(skuIds: readonly Id[], boughtNow?: { buyNumber: number | undefined }) {
  const query = { skuIds: skuIds.join(","), ...(boughtNow && { isNowBuy: 1, ...boughtNow }) };
  const answer = await HttpClient.get<GoodsValidationResult | null>(
    ApiEndpoints.BUY_AGAIN_CHECK_VALIDATION,
    query,
  );
  const { isAddCartSku, isNotAddCartSku } = (isDone(answer) && answer.data) || {};
  const invalid = givenList(isNotAddCartSku).map(({ addItems }) => ({
    skuId: givenId(addItems?.[0]?.skuId),
    img: addItems?.[0]?.imageList?.[0]?.url ?? placeholderPicture,
    text: addItems?.[0]?.name ?? "",
  }));
  return { invalid, someRemain: Boolean(isAddCartSku?.length) };
}
