import type { MaintenanceOption } from "@components/maintenance/items/options";
import type { Amount, Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SelectableCoupon } from "@store/slices/buycar";

/** A choice of items, priced for one store and time. */
export interface MaintainSettlement {
  merchantId?: Id | undefined;
  merchantName?: string;
  performTime?: string | undefined;
  partGroupList?: MaintenanceOption[];
  totalPrice?: Amount;
  /** The one that is applied is `selected`. */
  availableCoupons?: SelectableCoupon[];
}

export interface SettlementQuestion extends Pick<MaintainSettlement, "merchantId" | "performTime"> {
  partGroupIds?: readonly number[] | undefined;
  carModelId?: Id | undefined;
  cityName?: string;
  /** Without a named coupon the service applies one of its own choice. */
  isUseCoupon: boolean;
  selectedCoupon?: string | undefined;
}

/** Prices a choice of items. Without data the service has settled nothing. */
export async function askSettlement(question: SettlementQuestion): Promise<ApiEnvelope<MaintainSettlement>> {
  const answer = await HttpClient.post<MaintainSettlement>(ApiEndpoints.MAINTAINSETTLEMENT, question);
  if (!isDone(answer) || (answer.code === "0000" && answer.data)) return answer;
  return { code: answer.code, msg: answer.code === "0000" ? "返回数据为空" : answer.msg, success: false };
}
