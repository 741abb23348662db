import { type Id, isRecord } from "@globals";
import { isSuccess } from "@network/envelope";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { Reducer, UnknownAction } from "redux";
import type { ActionType } from "../ActionTypes";
import type { Answered, Sent } from "./slice";

/** The state of a request whose answer is kept as it comes, a refused one too. */
export interface FetchSliceState<Data> {
  loading: boolean;
  data?: Data;
}

/** Makes the slices that start with the same data and read it from the answer in the same way. */
function keeping<Data, Answer>(start: Data, read: (data?: Answer | undefined) => Data | undefined) {
  type State = FetchSliceState<Data>;
  type Fetched<Asked, Succ> = { type: Asked } | ({ type: Succ } & Sent<Answer>);

  return <Asked extends ActionType, Succ extends ActionType>(
    asked: Asked,
    succeeded: Succ,
  ): Reducer<State, Fetched<Asked, Succ> | UnknownAction> => {
    const initial: State = { loading: false, data: start };
    return (state = initial, action: { type: string } & Partial<Sent<Answer>>) => {
      if (action.type === asked) return { ...state, loading: true };
      if (action.type === succeeded) return { loading: false, data: read(action.response?.data) };
      return state;
    };
  };
}

type Fields = Readonly<Record<string, unknown>>;
const nothing: Fields = {};

export const plain = keeping(nothing, (data?: Fields | undefined) => data);
export const orders = keeping(
  nothing,
  (data?: { parentOrderList?: Fields } | undefined) => data?.parentOrderList,
);

/** Makes the slices of a list that stays when a load fails: a checkout must not lose its address by that. */
function listing<Row extends object>() {
  type Fetched<Asked, Succ> = { type: Asked } | ({ type: Succ } & Answered<Row[]>);
  /** `known` tells a list without rows from one that has never come. */
  const initial: { loading: boolean; known: boolean; data: Row[] } = {
    loading: false,
    known: false,
    data: [],
  };

  return <Asked extends ActionType, Succ extends ActionType>(
    asked: Asked,
    succeeded: Succ,
  ): Reducer<typeof initial, Fetched<Asked, Succ> | UnknownAction> =>
    (state = initial, { type, response }: { type: string } & Partial<Answered<Row[]>>) => {
      if (type === asked) return { ...state, loading: true };
      if (type !== succeeded) return state;
      const sent = response && isSuccess(response) && (response.data ?? []);
      if (!Array.isArray(sent)) return { ...state, loading: false };
      return { loading: false, known: true, data: sent.filter((row) => isRecord(row)) };
    };
}

/** An invoice head that the service keeps for the user. */
export interface InvoiceRecord {
  id: Id;
  title: string;
  content: string;
}

export const addresses = listing<DeliveryAddress>();
export const invoices = listing<InvoiceRecord>();
