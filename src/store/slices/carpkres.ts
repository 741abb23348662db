import { isSuccess } from "@network/envelope";
import { ActionTypes } from "../ActionTypes";
import type { CarModelId } from "./carpk";
import { type Answered, slice } from "./slice";

interface CarPkRow {
  /** Whether the cars differ here. */
  isDifferent?: boolean;
  /** One text a car, in the order of the cars; empty: no value. */
  data: string[] | undefined;
}

/** The parameters of one category, a row each. The service sends null for an empty list. */
interface CarPkRows {
  iconUrl: string;
  /** The parameters' names, one a row. */
  titles: string[] | undefined;
  data: CarPkRow[] | undefined;
}

/** The parameters of the compared cars, side by side. */
export interface CarPkResult {
  cars: { id: CarModelId; name: string }[];
  /** By category, in the service's order. */
  items: Record<string, { rows: CarPkRows }>;
}

/** Before the first comparison. */
interface NoResult extends ReadonlyArray<never> {
  cars?: undefined;
  items?: undefined;
}

interface CarPkResState {
  loading: boolean;
  /** Leaves out the rows in which the cars are alike. */
  needHide: boolean;
  pkRes: CarPkResult | NoResult;
}

const initial: CarPkResState = { loading: false, needHide: false, pkRes: [] };

export const carpkres = slice(initial, {
  [ActionTypes.CARPK_RES_FETCH]: () => ({ loading: true }),
  [ActionTypes.CARPK_RES_SUCC]: (_, { response }: Answered<CarPkResult>) =>
    isSuccess(response) ? { loading: false, pkRes: response.data ?? [] } : { loading: false },
  [ActionTypes.CARPK_RES_FAIURE]: () => ({ loading: false, pkRes: [] }),
  [ActionTypes.CARPK_RES_DEL]: ({ pkRes }, { id }: { id: CarModelId }) => {
    const place = pkRes.cars?.findIndex((car) => car.id === id) ?? -1;
    return pkRes.cars && place >= 0 ? { pkRes: without(pkRes, place) } : undefined;
  },
  [ActionTypes.CARPK_RES_HIDE]: ({ needHide }) => ({ needHide: !needHide }),
});

function without({ cars, items }: CarPkResult, place: number): CarPkResult {
  const cut = <T>(list: T[]) => list.filter((_, at) => at !== place);
  const categories = Object.entries(items).map(([category, { rows }]) => {
    const data = rows.data?.map((row) => ({ ...row, data: cut(row.data ?? []) })) ?? [];
    return [category, { rows: { ...rows, data } }];
  });
  return { cars: cut(cars), items: Object.fromEntries(categories) };
}
