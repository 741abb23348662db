import { HttpClient } from "./HttpClient";
import { dataOf, recordOf } from "./read";

/** The record that an address answers with. A refusal, or none, is thrown as the load's failure. */
export const getRecord = <T extends object>(address: string, query?: object): Promise<T> =>
  HttpClient.get<T | undefined>(address, query).then(dataOf).then(recordOf);
