import { type Amount, givenList, type Id } from "@globals";
import type { SelectableCoupon } from "@store/slices/buycar";
import type { MyCar } from "@store/slices/mycar";
import { type StoreCart, storeOf } from "./storeCart";

/** A paint job with its booked time, on the way to its confirmation. */
export interface SprayOrderDraft {
  car: { carName: string | undefined; carIcon: string | undefined };
  merchant: { merchantName: string; merchantAddress: string; merchantId: Id };
  /** The booked time. */
  bespeakInfo: string;
  cartTmerchant: { specsColor: string | undefined; specs: { attributeName: string; price: Amount }[] };
  /** The service's answer that all of this is from. */
  cart?: StoreCart;
  couponCount: number;
  coupons: SelectableCoupon[];
  priceSummery: { amount: Amount; noncashAmount: string; pointsAmount: string; totalPayAmount: Amount };
  carInfo: Partial<MyCar> | undefined;
}

/** What the user has chosen besides the panels. */
export interface SprayChoice {
  carName?: string | undefined;
  carlogo?: string | undefined;
  colorName?: string | undefined;
  carInfo?: Partial<MyCar> | undefined;
}

/** The panels that are painted, each with its price. */
export const panelsIn = (cart: StoreCart): SprayOrderDraft["cartTmerchant"]["specs"] =>
  givenList(storeOf(cart).cartItemRecordList).map((line) => ({
    attributeName: givenList(line.specs)[0]?.displayName ?? "",
    price: line.finalPrice,
  }));

export function sprayDraftOf(cart: StoreCart, choice: SprayChoice, bespeakTime: string): SprayOrderDraft {
  const { merchantName = "", merchantAddress = "" } = cart.bespeakInfo ?? {};
  const { merchantId = "" } = storeOf(cart);
  const coupons = givenList(cart.availableCoupons);
  return {
    car: { carName: choice.carName, carIcon: choice.carlogo },
    merchant: { merchantName, merchantAddress, merchantId: cart.bespeakInfo ? merchantId : "" },
    bespeakInfo: bespeakTime,
    cartTmerchant: { specsColor: choice.colorName, specs: panelsIn(cart) },
    cart,
    couponCount: coupons.length,
    coupons,
    priceSummery: {
      amount: cart.amount,
      noncashAmount: "0.0",
      pointsAmount: "0.0",
      totalPayAmount: cart.settlementAmount,
    },
    carInfo: choice.carInfo,
  };
}
