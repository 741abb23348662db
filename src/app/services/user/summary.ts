import { givenId, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import type { MyCar } from "@store/slices/mycar";
import { forThisUser } from "./forThisUser";

/** What the user centre says of the customer. */
export interface UserCentreSummary {
  customerId?: Id;
  customerName?: string;
  customerImgUrl?: string;
  /** 2 a merchant, 3 a VIP. */
  customerMemberType?: number;
  levelId?: Id;
  /** Coupons that can still be used. */
  couponCount?: number;
  /** Unread messages. */
  messageCount?: number;
  favoriteCount?: number;
  favoriteContentCount?: number;
  yunjuCoin?: number | string;
  /** The default car. */
  myCar?: Partial<MyCar>;
}

/** Null: nobody is signed in, or not the same user any more. Throws what keeps it from being had. */
export async function fetchSummary(): Promise<UserCentreSummary | null> {
  const answer = await forThisUser(() =>
    HttpClient.get<UserCentreSummary | undefined>(ApiEndpoints.GET_CUSTCENTER_INFO),
  );
  if (!answer) return null;
  const summary = recordOf<UserCentreSummary>(dataOf(answer) ?? {});
  return {
    ...summary,
    customerName: givenText(summary.customerName),
    couponCount: Number(summary.couponCount) || 0,
    messageCount: Number(summary.messageCount) || 0,
    favoriteCount: Number(summary.favoriteCount) || 0,
    favoriteContentCount: Number(summary.favoriteContentCount) || 0,
    yunjuCoin: givenId(summary.yunjuCoin),
    myCar: summary.myCar && recordOf(summary.myCar),
  };
}
