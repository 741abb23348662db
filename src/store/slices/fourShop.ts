import { ActionTypes } from "../ActionTypes";
import { type Sent, slice } from "./slice";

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
    { pid, response }: Sent<PickupStore[]> & { pid: number | string },
  ) => ({ fourShopList: { ...fourShopList, [pid]: Array.isArray(response.data) ? response.data : [] } }),
  [ActionTypes.FOUR_SHOP_COUNT_FAIL]: () => initial,
});
