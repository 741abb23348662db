import type { Id } from "@globals";
import { type ApiEnvelope, isDone } from "@network/envelope";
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
  /** Of a maintenance: a `MaintainLine`. */
  itemType?: Id | undefined;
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
  /** With the change that is under way. */
  data: CartData;
  /** As the service told it last; missing until it has told this user's. */
  confirmed?: CartData | undefined;
}

interface Ticked {
  /** True for each line that the user ticks or unticks. */
  cartItemIdsMap: Readonly<Record<string, boolean>>;
  checked: boolean;
}

type SentCart = CartData | CartData[] | undefined;

const isList = (list: unknown) => Array.isArray(list ?? []);

/** The cart of an answer; nothing for a refusal, or where its lists are none. */
export function cartIn(answer: ApiEnvelope<SentCart>): CartData | undefined {
  if (!isDone(answer)) return undefined;
  const cart = (Array.isArray(answer.data) ? answer.data[0] : answer.data) ?? {};
  const groups = cart.cartTmerchantList ?? [];
  const isWhole = isList(groups) && groups.every((group) => group && isList(group.cartItemRecordList));
  return isWhole && isList(cart.cartItemInvalids) ? cart : undefined;
}

const initial: BuyCarState = { loading: true, postLoading: false, data: {} };
const settled = { loading: false, postLoading: false };
/** What was shown ahead of the answer is taken back. */
const refused = ({ confirmed = {} }: BuyCarState) => ({ ...settled, data: confirmed });

/** The slice holds the user's cart, so the cart screen need not ask for it. */
export const buycarIsInit = ({ confirmed }: BuyCarState): boolean => Boolean(confirmed?.cartTmerchantList);

export const buycar = slice(initial, {
  [ActionTypes.ADD_BUYCAR_FETCH]: () => undefined,
  // Its answer knows of the changes that are on their way.
  [ActionTypes.BUYCAR_FETCH]: () => ({ loading: true, postLoading: false }),
  [ActionTypes.BUYCAR_SUCC]: (state, { response }: Answered<SentCart>) => {
    const cart = cartIn(response);
    return cart ? { ...settled, data: cart, confirmed: cart } : refused(state);
  },
  [ActionTypes.BUYCAR_FAIURE]: refused,
  [ActionTypes.BUYCAR_CHANGE_FETCH]: ({ data }, { cartItemId, quantity }: Partial<CartItemRecord>) => ({
    postLoading: true,
    data: changeLines(data, (line) =>
      quantity && line.cartItemId === cartItemId ? { ...line, quantity } : line,
    ),
  }),
  [ActionTypes.BUYCAR_DEL_FETCH]: () => ({ postLoading: true }),
  /** Shows the ticks at once; the service's answer then brings the new amounts. */
  [ActionTypes.BUYCAR_STATUS_FETCH]: ({ data }, { cartItemIdsMap, checked }: Ticked) => ({
    postLoading: true,
    data: changeLines(data, (line) =>
      cartItemIdsMap[line.cartItemId] ? { ...line, isChecked: checked } : line,
    ),
  }),
  [ActionTypes.BUYCAR_CLEAR]: () => ({ data: {}, confirmed: undefined }),
});

function changeLines(cart: CartData, changed: (line: CartItemRecord) => CartItemRecord): CartData {
  const groups = (cart.cartTmerchantList ?? []).map((group) => ({
    ...group,
    cartItemRecordList: (group.cartItemRecordList ?? []).map(changed),
  }));
  return { ...cart, cartTmerchantList: groups };
}
