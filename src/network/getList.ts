import { HttpClient } from "./HttpClient";
import { dataOf, listOf, type SentList } from "./read";

/** The records that an address answers with. A refusal, or another shape, is thrown as the load's failure. */
export const getList = <T extends object>(address: string, query?: object): Promise<T[]> =>
  HttpClient.get<SentList<T>>(address, query).then(dataOf).then(listOf);
