/*
 * Asks the service for what booking a car on a loan needs: the application, the stores, the
 * colours of a product and the deposit for a goods id. The calls keep nothing between them, so a
 * caller brings the ids itself; the goods id is the one that a pair of colours leads to.
 */
import { newCarCityInfo } from "@app/services/city/cities";
import { askForStores } from "@components/buyOptions/places";
import { type Amount, amountOf, Cnf, defaultCityInfo, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { LoadFailure } from "@platform/Load";
import type { LoanColorData } from "./loanColors";

/** All cars on a loan are booked with this merchant. */
export const LOAN_MERCHANT = 1;

export interface LoanCar {
  productId?: Id;
  name?: string;
  url?: string;
}

/** What the booking reads of a loan application. */
export interface LoanApplication {
  merchantGoodsSkuVO?: LoanCar;
  carPrice?: Amount;
  /** The down payment in per cent, and the years. */
  reat?: Id;
  yeas?: Id;
}

const loanService = (name: string) => `${Cnf.API_DOMAIN}/ncar-main-mapp/loan-mapi/${name}`;

export const askForApplication = (id: Id) =>
  getRecord<LoanApplication>(addressOf(ApiEndpoints.FINDLOANDETAIL, { id }));

/**
 * The city is read at each call: the one in newCarCityInfo if there is one, else the default.
 */
export const askForLoanStores = () =>
  askForStores(
    addressOf(ApiEndpoints.CITY_URL, { cityId: (newCarCityInfo ?? defaultCityInfo).id, mid: LOAN_MERCHANT }),
  );

export const askForColors = (productId: Id | undefined) =>
  HttpClient.ask<LoanColorData | undefined>(loanService("getColor"), { productId })
    .then(dataOf)
    .then(recordOf);

export async function askForDeposit(goodsSkuId: Id | undefined): Promise<number> {
  const deposit = amountOf(
    dataOf(await HttpClient.get(addressOf(loanService("getPayPrice"), { goodsSkuId }))),
  );
  // Only undefined counts as a failure, so a deposit of 0 is returned as it is. The throw rejects
  // the promise, and a caller has to handle it.
  if (deposit === undefined) throw new LoadFailure();
  return deposit;
}
