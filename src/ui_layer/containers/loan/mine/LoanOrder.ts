import { toWan } from "@components/prices/wan";
import { type Amount, codeOf, givenText, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf, type SentList } from "@network/read";
import { LoanApplyType } from "../LoanApplyType";

export const LoanStatus = { SUBMITTED: 1, BOOKED: 5 } as const;

/** A loan application as the service tells it. Amounts are yuan. */
export interface LoanOrder {
  id: Id;
  applyType?: Id;
  status?: Id;
  createTime?: string;
  /** The down payment in per cent, and what is written behind it. */
  reat?: Id;
  remark?: string;
  /** The term in years. */
  yeas?: Id;
  /** Of the finance company. */
  name?: string;
  carPrice?: Amount;
  /** The down payment. */
  scalePrice?: Amount;
  monthPrice?: Amount;
  /** The deposit of the car's order. */
  payPrice?: Amount;
  orderId?: Id;
  merchantId?: Id;
  goodsSkuid?: Id;
  activityId?: Id;
  /** Of the flash sale or the group buy, not of the loan. */
  applyId?: Id;
  cityId?: Id;
  isGenEContract?: boolean;
  branid?: Id;
  merchantGoodsSkuVO?: LoanCarOffer;
}

interface LoanCarOffer {
  url?: string;
  name?: string;
  productName?: string;
  goodsId?: Id;
  /** Of the store where the car is picked up. */
  address?: string;
  addressId?: number;
  specificationMap?: { exterior_color?: string; interior_color?: string };
}

export interface LoanLogEntry {
  applyId?: Id;
  status?: Id;
  createTimeStr?: string;
}

export interface SentLoans {
  orders?: SentList<LoanOrder>;
}

/** The service counts its pages from 0. */
export const askForLoans = (page: number) =>
  HttpClient.get<SentLoans | undefined>(ApiEndpoints.FINDLOANLIST, { pageNumber: page - 1 });

export async function askForLoan(id: Id): Promise<LoanOrder> {
  const loan = dataOf(
    await HttpClient.get<LoanOrder | undefined>(addressOf(ApiEndpoints.FINDLOANDETAIL, { id })),
  );
  return recordOf(loan?.id ? loan : undefined);
}

export async function askForLoanLog(applyId: Id): Promise<LoanLogEntry[]> {
  const log = await getList<LoanLogEntry>(addressOf(ApiEndpoints.GETLOANLOG, { applyId }));
  return log.filter((entry) => sameId(entry.applyId, applyId));
}

export const isBooked = ({ status }: LoanOrder): boolean => codeOf(status) === LoanStatus.BOOKED;
export const isGeneric = ({ applyType }: LoanOrder): boolean => codeOf(applyType) === LoanApplyType.GENERIC;

const joined = (...parts: unknown[]): string => parts.map(givenText).join("");

export const statusText = (loan: LoanOrder): string => (isBooked(loan) ? "已订车" : "提交成功");
export const downPaymentText = ({ reat, remark }: LoanOrder): string => joined(reat, remark) || "0%";

/** The list opens the company's bracket with "(", a detail page with "（". */
export const planLine = (loan: LoanOrder, bracket: "(" | "（"): string =>
  joined("首付", downPaymentText(loan), loan.yeas, "年还款", loan.name && joined(bracket, loan.name, ")"));

export function carLine(
  { merchantGoodsSkuVO: offer, carPrice }: LoanOrder,
  name: "name" | "productName",
): string {
  // Six decimals of ten thousand yuan are cents; what lies beyond them is an error of the division.
  const price = Number(toWan(carPrice).toFixed(6));
  return joined(offer?.[name], "（", price, "万)");
}
