/*
 * Renames an address into the fields that settlements and orders expect, saves it to the cart, and
 * asks which goods of a checkout can't be bought. The check never rejects because of the request:
 * a late or broken one counts as no answer.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { validateGoods } from "@app/services/order/OrderApi";
import { givenId, givenList } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { DeliveryAddress } from "@network/UserAddressService";
import { inTime } from "@platform/patience";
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
  HttpClient.post<CartData | undefined>(ApiEndpoints.BUYCAR_SAVE_ADDRESS, {
    ...deliveryOf(to),
    shoppingType,
  });

/** The SKUs that can't be bought. Without an answer there are none: the order has the last word. */
export async function findInvalidGoods(...goods: Parameters<typeof validateGoods>) {
  const answer = await inTime(validateGoods(...goods)).catch(() => undefined);
  // A missing or refused answer becomes {}, which leaves both lists undefined. someRemain is then
  // false as well, so false alone doesn't mean that every SKU was turned down.
  const { isAddCartSku, isNotAddCartSku } = (answer && isDone(answer) && answer.data) || {};
  // Only the first of each entry's addItems is shown. An entry without one still gives a row, with
  // the placeholder picture and an empty text.
  const invalid = givenList(isNotAddCartSku).map(({ addItems }) => ({
    skuId: givenId(addItems?.[0]?.skuId),
    img: addItems?.[0]?.imageList?.[0]?.url ?? placeholderPicture,
    text: addItems?.[0]?.name ?? "",
  }));
  return { invalid, someRemain: Boolean(isAddCartSku?.length) };
}
