import { givenList } from "@globals";
import { isDone } from "@network/envelope";
import type { SentList } from "@network/read";
import { ActionTypes } from "../ActionTypes";
import { type Answered, slice } from "./slice";

/** A dealer store where a new car is picked up. */
export interface PickupStore {
  id: number;
  name: string;
  address?: { address?: string };
  basic?: { contactPhone?: string };
}

interface FourShopState {
  /** The dealers that quote for a product, by its id. */
  fourShopList: Readonly<Record<string, PickupStore[]>>;
}

const initial: FourShopState = { fourShopList: {} };

export const fourShop = slice(initial, {
  [ActionTypes.FOUR_SHOP_COUNT_SUCCESS]: (
    { fourShopList },
    { pid, response }: Answered<SentList<PickupStore>> & { pid: number | string },
  ) => (isDone(response) ? { fourShopList: { ...fourShopList, [pid]: givenList(response.data) } } : initial),
  [ActionTypes.FOUR_SHOP_COUNT_FAIL]: () => initial,
});
