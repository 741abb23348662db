// A user's registrations for auctions, and what each lets him do.
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { codeOf, givenList, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf, type Query } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { clock } from "@platform/clock";
import type { AuctionDeposit } from "../auction";
import { carInfoOf } from "../car";
import type { PickUpParams } from "../pickUp/pickUp";
import { askForOwnAuctions } from "../requests";

/** With the moment of its answer. */
export type DepositRow = AuctionDeposit & { asOf: number };

export interface AuctionPurchaseInfo {
  goods?: { merchantId?: Id; merchantName?: string };
  isGenEContract?: boolean;
  prices?: SentList<{ priceName?: string; price?: number }>;
}

const { NotStart, Starting, Finished, Passed } = AuctionStatus;
export const WON = "已获拍";
/**
 * The index is the status code, so the order must stay: 0 is 待支付, 1 is 竞拍中, 3 is 出局, and both 2
 * and 4 mean won. A code beyond 4 has no text.
 */
const STATUS_TEXTS = ["待支付", "竞拍中", WON, "出局", WON];

/**
 * Someone who hasn't paid by the end sees the deal as closed. Without this test the table would go
 * on asking him for payment.
 */
export const statusTextOf = ({ status, actStatus }: AuctionDeposit): string | undefined =>
  codeOf(status) === 0 && (sameId(actStatus, Finished) || sameId(actStatus, Passed))
    ? "交易关闭"
    : STATUS_TEXTS[codeOf(status)];

export const ACTIONS = { PAY: "报名交保证金", WRITE: "填写提车信息", CHECK: "查看提车信息" } as const;
export type RowAction = keyof typeof ACTIONS;

/**
 * Offers one action at most. Paying is open before and during the auction as long as payStatus is
 * 0. After a finished auction the winner writes the form until there is an orderId, and from then
 * on looks at the order; a passed auction offers nothing.
 */
export function actionOf({
  payStatus,
  actStatus,
  isWinning,
  orderId,
}: AuctionDeposit): RowAction | undefined {
  const phase = codeOf(actStatus);
  if (codeOf(payStatus) === 0 && (phase === NotStart || phase === Starting)) return "PAY";
  if (phase !== Finished || !isWinning) return undefined;
  return orderId ? "CHECK" : "WRITE";
}

/**
 * The rows of one answer are stamped as they are read, since their remaining seconds count from
 * then. Errors aren't caught here, which leaves it to the caller to decide what a failure means.
 */
export async function askForDeposits(query: Query): Promise<DepositRow[]> {
  const page = dataOf(await askForOwnAuctions(query));
  return listOf(recordOf(page ?? {}).deposits).map((deposit) => ({ ...deposit, asOf: clock.now() }));
}

export const askForPurchase = ({ itemId }: AuctionDeposit) =>
  HttpClient.get<AuctionPurchaseInfo | undefined>(addressOf(ApiEndpoints.MYAUCTION_CARINFO, { aid: itemId }));

export function pickUpOf(
  row: AuctionDeposit,
  { goods, isGenEContract, prices }: AuctionPurchaseInfo,
): PickUpParams {
  // The last entry of a name counts: with bid_price given as 90000 and later as 95000, the result
  // is 95000. A name that isn't in the list gives undefined.
  const priceOf = (name: string) => givenList(prices).findLast(({ priceName }) => priceName === name)?.price;
  return {
    carInfo: { ...carInfoOf(row.extraInfoVo), brandId: row.brandId ?? 0 },
    orderData: {
      totalPrice: priceOf("bid_price"),
      orderPrice: priceOf("bid_earnest_price"),
      endPrice: priceOf("bid_final_price"),
      isGenEContract,
      from: "MyAuction",
    },
    merchantId: goods?.merchantId,
    merchantName: goods?.merchantName,
    auctionId: row.auctionId,
  };
}
