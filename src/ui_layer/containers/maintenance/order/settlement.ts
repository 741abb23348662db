import type { MaintenanceOption } from "@components/maintenance/items/options";
import type { Amount, Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isLost, isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { LoadFailure } from "@platform/Load";
import type { SelectableCoupon } from "@store/slices/buycar";

/** A choice of items, priced for one store and time. */
export interface MaintainSettlement {
  merchantId?: Id | undefined;
  merchantName?: string;
  performTime?: string | undefined;
  partGroupList?: MaintenanceOption[];
  totalPrice?: Amount;
  /** The one that is applied is `selected`. */
  availableCoupons?: SelectableCoupon[] | null | undefined;
}

export interface SettlementQuestion extends Pick<MaintainSettlement, "merchantId" | "performTime"> {
  partGroupIds?: readonly number[] | undefined;
  carModelId?: Id | undefined;
  cityName?: string | null | undefined;
  /** Without a named coupon the service applies one of its own choice. */
  isUseCoupon: boolean;
  selectedCoupon?: string | undefined;
}

/** The service has answered, and won't settle this: a coupon may be spent, or the time over. */
export class SettlementRefusal extends LoadFailure {}

export async function askSettlement(question: SettlementQuestion): Promise<MaintainSettlement | LoadFailure> {
  const answer = await HttpClient.post<MaintainSettlement | null>(ApiEndpoints.MAINTAINSETTLEMENT, question);
  if (isLost(answer)) return new LoadFailure(messageOf(answer));
  if (!isSuccess(answer)) return new SettlementRefusal(messageOf(answer));
  return answer.data ?? new LoadFailure("返回数据为空");
}
