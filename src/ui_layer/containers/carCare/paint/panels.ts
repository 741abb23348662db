// From the codes of the chosen panels and a store's items to a price, a request for prices, and a cart.
import type { ServiceSku } from "@app/services/city/ServiceStore";
import { amountOf, givenText, type Id, sumOf } from "@globals";
import type { CartAddItem } from "@store/actions/CartActions";

type Chosen = readonly string[];
type Skus = readonly ServiceSku[];

export const NOT_SOLD = "很抱歉，您选择的门店暂不支持钣喷部位！";
/** So many panels are the whole car. */
export const ALL_PANELS = 31;
const WHOLE_CAR = "full_car_renovation";
const WHOLE_CAR_SKU_ID = 100;
const BESIDE_THE_BODY = [
  WHOLE_CAR,
  "car_sopiler",
  "left_front_wheel",
  "right_front_wheel",
  "left_rear_wheel",
  "right_rear_wheel",
];

const itemsWith = (code: string, skus: Skus) => skus.filter(({ skuNumber }) => skuNumber === code);

/** Every panel of the body that the store lists. */
export const wholeCarSet = (skus: Skus): string[] =>
  skus.flatMap(({ skuNumber }) => (skuNumber && !BESIDE_THE_BODY.includes(skuNumber) ? skuNumber : []));

/** Nothing unless the choice is the whole car and the store has a price for that. */
function wholeCarPrice(chosen: Chosen, skus: Skus): string | undefined {
  const price = itemsWith(WHOLE_CAR, skus).at(-1)?.ecPrice;
  return chosen.length === ALL_PANELS && amountOf(price) ? String(price) : undefined;
}

const bookedCodes = (chosen: Chosen, skus: Skus) => (wholeCarPrice(chosen, skus) ? [WHOLE_CAR] : chosen);
const bookedItems = (chosen: Chosen, skus: Skus) =>
  bookedCodes(chosen, skus).flatMap((code) => itemsWith(code, skus)[0] ?? []);

export const sprayPriceOf = (chosen: Chosen, skus: Skus): string =>
  wholeCarPrice(chosen, skus) ?? String(sumOf(bookedItems(chosen, skus).map(({ ecPrice }) => ecPrice)));

/** In the order of the store's items. */
export const priceRequestIds = (chosen: Chosen, skus: Skus): Id[] =>
  wholeCarPrice(chosen, skus)
    ? [WHOLE_CAR_SKU_ID]
    : skus.flatMap(({ skuNumber = "", skuId }) => (chosen.includes(skuNumber) ? (skuId ?? []) : []));

export const cartItemsOf = (chosen: Chosen, skus: Skus, merchantId: Id): CartAddItem[] =>
  bookedItems(chosen, skus).map(({ id }) => ({ itemType: 3, skuId: id, merchantId, quantity: 1 }));

/** The text "0.00" is a price. */
export const isSupportSku = (code: string, skus: Skus): boolean =>
  itemsWith(code, skus).some(({ ecPrice }) => Boolean(ecPrice));

export const canBeBooked = (chosen: Chosen, skus: Skus): boolean =>
  bookedCodes(chosen, skus).every((code) => isSupportSku(code, skus));

/** Both texts are empty where the store doesn't list the panel. */
export function shownAs(code: string, skus: Skus): { name: string; price: string } {
  const item = itemsWith(code, skus).at(-1);
  return { name: givenText(item?.name) ?? "", price: item ? givenText(item.ecPrice || "") || "0.00" : "" };
}

export const without = (chosen: Chosen, code: string): string[] => chosen.filter((one) => one !== code);
