import type { Id } from "@globals";
import type { PickupStore } from "@store/slices/fourShop";
import type { BuyType } from "./BuyType";
import type { ColorIndexes } from "./colors";
import type { ColorValue, NewCarProduct } from "./NewCarProduct";
import type { Place, ProvinceCityList } from "./places";

/** What the sheet's header shows. */
export interface BuyOptionsCarInfo {
  /** Decides the price's label and the flash sale's tip, whatever the sheet's own code. */
  buytype?: BuyType;
  /** In units of ten thousand yuan; shown as it stands. */
  priceStr?: string | number;
  /** The price is the guide price. */
  isEcPrice?: boolean;
  imageUrl?: string;
  name?: string;
  brandId?: number;
}

/** The buyer's choice. The sheet hands out one and the same record all its life. */
export interface BuyOptionsSelection extends Partial<Place>, Partial<ColorIndexes> {
  /** Missing until the pop-up has reported one, also where the opener gave a `currentShop`. */
  shop?: PickupStore | null;
  exteriorColor?: ColorValue;
  interiorsColor?: ColorValue;
  /** 0 full payment, 1 instalments. */
  selectPayIndex: number;
}

/** How every way to buy opens `NormalSelectCity`. Where a record or a list is left out, a sample stands in. */
export interface BuyOptionsParams
  extends Pick<NewCarProduct, "specifications" | "skus">,
    Partial<Place>,
    Partial<ColorIndexes> {
  buytype?: BuyType;
  carInfo?: BuyOptionsCarInfo | null;
  selectPayIndex?: number;
  currentShop?: PickupStore | null;
  /** The cities of an inquiry; for the other ways the sheet asks for the seller's. */
  province?: ProvinceCityList;
  merchantId?: Id;
  /** What is to be paid now. */
  price?: number | string;
  myFreeInquiryChance?: number;
  /** The user may buy in the flash sale. */
  qualification?: boolean;
  callback?: (selection: BuyOptionsSelection) => void;
  /** Gets true for a fixed price. */
  jumpToBook?: (selection: BuyOptionsSelection | true) => void;
  goloan?: () => void;
}

/** Yuan as a `priceStr`; empty for an amount that is none. */
export function priceStrOf(yuan: number | string | undefined): string {
  const wan = Number(yuan) / 10_000;
  return Number.isFinite(wan) ? wan.toFixed(2) : "";
}

export const PAY_WAYS = [
  { value: 0, label: "全款" },
  { value: 1, label: "分期" },
] as const;

export const payWayName = (selectPayIndex: number): string => PAY_WAYS[selectPayIndex === 0 ? 0 : 1].label;
