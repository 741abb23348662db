import type { Id } from "@globals";
import { isSuccess } from "@network/envelope";
import { ActionTypes } from "../ActionTypes";
import { type Answered, slice } from "./slice";

/** A promotion of a merchant or of a cart line. */
export interface PriceAdjustment {
  /** 1 direct discount; 3 gift; 4, 5 and 6 of the merchant: 满赠, 满减 and 满折. */
  promotionType: number;
  ajustmentReasonId: Id;
  ajustmentReason: string;
  preseats?: { presentDesc: string; perLimit?: number; favAmount?: number }[];
}

export interface CartItemRecord {
  cartItemId: Id;
  skuId: Id;
  productId?: Id;
  merchantId?: Id;
  skuName: string;
  skuImage?: string;
  specs?: { attributeName: string; displayName: string }[];
  quantity: number;
  /** Pieces that can still be bought. */
  stock: number;
  /** To be settled. */
  isChecked: boolean;
  /** Yuan a piece, after the line's promotions. */
  finalPrice: number;
  priceTemplate?: { priceAjustment?: PriceAdjustment[] };
}

/** The goods of one merchant. */
export interface CartMerchantGroup {
  merchantId: Id;
  merchantName: string;
  merchantType?: number;
  priceSummery?: { priceAjustment?: PriceAdjustment[] };
  cartItemRecordList?: CartItemRecord[];
}

/** A coupon that an order may use. */
export interface SelectableCoupon {
  couponCode: string;
  name: string;
  /** 0: of the platform. */
  merchantId: Id;
  favAmount?: number;
  /** The discount, where `favAmount` is missing. */
  favTotal?: number;
  /** The least amount of an order that it serves for. */
  amountRange?: number;
  startTime?: string;
  endTime?: string;
  /** Codes of the coupons that it can't be used with. */
  excluCouponList?: string[];
  selected?: boolean;
  /** False while a chosen coupon excludes it. */
  enabled?: boolean;
}

/** The cart, or what is being settled, as the cart services answer it. Amounts are yuan. */
export interface CartData {
  cartTmerchantList?: CartMerchantGroup[];
  /** Goods that can no longer be bought. */
  cartItemInvalids?: (Partial<CartItemRecord> &
    Pick<CartItemRecord, "cartItemId"> & { saleMerchantId?: Id })[];
  /** How many goods are chosen, as the service counts them. */
  count?: number;
  amount?: number;
  mTotalAmount?: number;
  promotionAmount?: number;
  settlementAmount?: number;
  freight?: number;
  availableCoupons?: SelectableCoupon[];
  usedCouponCodes?: string[];
}

interface BuyCarState {
  /** The cart is being loaded. */
  loading: boolean;
  /** A change of the cart is under way. */
  postLoading: boolean;
  data: CartData;
}

interface Ticked {
  /** True for each line that the user ticks or unticks. */
  cartItemIdsMap: Readonly<Record<string, boolean>>;
  checked: boolean;
}

const initial: BuyCarState = { loading: true, postLoading: false, data: {} };
const settled = { loading: false, postLoading: false };
const change = () => ({ postLoading: true });

export const buycar = slice(initial, {
  [ActionTypes.ADD_BUYCAR_FETCH]: () => undefined,
  [ActionTypes.BUYCAR_FETCH]: () => ({ loading: true }),
  [ActionTypes.BUYCAR_SUCC]: (_, { response }: Answered<CartData | CartData[] | null | undefined>) => {
    if (!isSuccess(response)) return settled;
    const cart = Array.isArray(response.data) ? response.data[0] : response.data;
    return { ...settled, data: cart ?? {} };
  },
  [ActionTypes.BUYCAR_FAIURE]: () => settled,
  [ActionTypes.BUYCAR_CHANGE_FETCH]: change,
  [ActionTypes.BUYCAR_DEL_FETCH]: change,
  /** Shows the ticks at once; the service's answer then brings the new amounts. */
  [ActionTypes.BUYCAR_STATUS_FETCH]: ({ data }, ticked: Ticked) => ({
    postLoading: true,
    data: tick(data, ticked),
  }),
  [ActionTypes.BUYCAR_CLEAR]: () => ({ data: {} }),
});

function tick(cart: CartData, { cartItemIdsMap, checked }: Ticked): CartData {
  const tickLine = (line: CartItemRecord) =>
    cartItemIdsMap[line.cartItemId] && line.isChecked !== checked ? { ...line, isChecked: checked } : line;
  const groups = (cart.cartTmerchantList ?? []).map((group) => ({
    ...group,
    cartItemRecordList: (group.cartItemRecordList ?? []).map(tickLine),
  }));
  return { ...cart, cartTmerchantList: groups };
}
