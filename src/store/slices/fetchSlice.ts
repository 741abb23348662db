import type { DeliveryAddress } from "@network/UserAddressService";
import type { Reducer, UnknownAction } from "redux";
import type { ActionType } from "../ActionTypes";
import type { Sent } from "./slice";

/** The state of a request whose answer is kept as it comes, a refused one too. */
export interface FetchSliceState<Data> {
  loading: boolean;
  data?: Data | null | undefined;
}

/** Makes the slices that start with the same data and read it from the answer in the same way. */
function keeping<Data, Answer>(start: Data, read: (data?: Answer | null) => Data | null | undefined) {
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
const noAddresses: DeliveryAddress[] = [];

export const plain = keeping(nothing, (data?: Fields | null) => data);
export const orders = keeping(nothing, (data?: { parentOrderList?: Fields } | null) => data?.parentOrderList);
// The answer that leads to sign-in carries a record in place of a list.
export const addresses = keeping(noAddresses, (data?: DeliveryAddress[] | null) =>
  Array.isArray(data) ? data : undefined,
);
