import { type Amount, amountOf, codeOf, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getRecord } from "@network/getRecord";
import { listOf, type SentList } from "@network/read";
import { inTime } from "@platform/patience";

interface CoinTrade {
  tradeType?: Id;
  amount?: Amount;
  tradeTime?: string;
}

const RECHARGE = 101;

/** When the user has last paid for so many coins; "" if not lately. No trade names the order that it belongs to. */
export async function lastRecharge(coins: Amount): Promise<string> {
  const query = { pageNo: 1, pageSize: 20 };
  const { data } = await getRecord<{ data?: SentList<CoinTrade> }>(ApiEndpoints.GET_YJCOIN_DETAIL, query);
  const isIt = ({ tradeType, amount }: CoinTrade) =>
    codeOf(tradeType) === RECHARGE && amountOf(amount) === amountOf(coins);
  return listOf(data).find(isIt)?.tradeTime ?? "";
}

/** The one before that which is about to be paid, if it could be had: what comes later may be that one already. */
export function earlierRecharge(coins: Amount): Promise<string | undefined> {
  const ask = () => lastRecharge(coins);
  return inTime(ask().catch(ask)).catch(() => undefined);
}
