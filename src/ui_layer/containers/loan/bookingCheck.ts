import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";

/** Asks whether an application's car can be booked now. */
export const checkBooking = (applyId: Id) =>
  HttpClient.get<Id | boolean | undefined>(addressOf(ApiEndpoints.VALIDATIONAPPLYGPPDS, { applyId }));

/** Why a car can't be booked. Any other refusal says nothing about it. */
export const REFUSALS: ReadonlyMap<unknown, string> = new Map([
  ["NCCAC170902", "没有找到该商品"],
  ["NCCAC170901", "sku 不存在"],
  ["NCTRX12004", "sku 库存不够"],
  ["NCTRX11001", "不是一口价商品"],
]);

export const canBeBooked = (check: ApiEnvelope): boolean => Number(check.data) === 1;

/** Whether the applicant can book his car, for a load: it fails where nobody knows. */
export async function isBookable(applyId: Id): Promise<boolean> {
  const check = await checkBooking(applyId);
  return !REFUSALS.has(check.code) && Number(dataOf(check)) === 1;
}
