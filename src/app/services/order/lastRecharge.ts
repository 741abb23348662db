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

/** When the user has paid for so many coins lately, the last time first. */
export async function rechargesOf(coins: Amount): Promise<string[]> {
  const query = { pageNo: 1, pageSize: 20 };
  const { data } = await getRecord<{ data?: SentList<CoinTrade> }>(ApiEndpoints.GET_YJCOIN_DETAIL, query);
  const isIt = ({ tradeType, amount }: CoinTrade) =>
    codeOf(tradeType) === RECHARGE && amountOf(amount) === amountOf(coins);
  return listOf(data)
    .filter(isIt)
    .map(({ tradeTime = "" }) => tradeTime);
}

/** "" if not lately. */
export const lastRecharge = async (coins: Amount): Promise<string> => (await rechargesOf(coins))[0] ?? "";

/** The one before that which is about to be paid, if it could be had: what comes later may be that one already. */
export function earlierRecharge(coins: Amount): Promise<string | undefined> {
  const ask = () => lastRecharge(coins);
  return inTime(ask().catch(ask)).catch(() => undefined);
}
