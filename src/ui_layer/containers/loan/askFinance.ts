import { Cnf } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";

/** The finance service takes every question as a POST. Rejects unless it is answered with success. */
export const askFinance = <T>(path: string, body?: object) =>
  HttpClient.ask<T | undefined>(`${Cnf.API_DOMAIN}/ncar-finance-mapp/${path}`, body).then(dataOf);
