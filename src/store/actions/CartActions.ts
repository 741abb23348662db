import { cartNum, currentCityName, givenId, HelperUtils, isRecord, LogInfo, RunEnvironment } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { ActionTypes } from "../ActionTypes";
import type { CallApiAction, HookDispatch } from "../callApiMiddleware";
import type { ActionOf } from "../rootReducer";
import { type CartData, type CartItemRecord, cartIn } from "../slices/buycar";

declare module "@platform/events" {
  interface EventPayloads {
    /** How many goods are in the cart now. */
    YJ_CART_COUNT_CHANGED: number;
  }
}

const DONE_MS = 500;
const CART = 1;
/** Any other shopping type answers a settlement of its own, which the cart's slice must not hear. */
const PAST_THE_CART = [
  ActionTypes.ADD_BUYCAR_FETCH,
  ActionTypes.ADD_BUYCAR_FETCH,
  ActionTypes.ADD_BUYCAR_FETCH,
] as const;

/** Goods to put into the cart. */
export interface CartAddItem {
  /** 4 plain goods; 1 the main goods of a combination, or taken from the history; 2 an add-price item. */
  itemType: number | string;
  skuId: number | string;
  merchantId: number | string;
  quantity: number;
  /** For an add-price item: the main goods it belongs to. */
  relationItemId?: number | string;
}
/** One piece of the plain goods that an advert's or a floor's jump names. */
export const plainGoods = (jump: Readonly<Record<string, unknown>> | undefined): CartAddItem => ({
  itemType: 4,
  skuId: givenId(jump?.skuId) ?? "",
  merchantId: givenId(jump?.merchantId) ?? "",
  quantity: 1,
});

interface AddBody {
  addItems: CartAddItem[];
}
/** Lines by their ids, joined by ",". */
interface LinesBody {
  cartItemId: string;
  platform: 2;
}

type CartRequest = CallApiAction<CartData>;
type OnAnswer = (answer: ApiEnvelope<CartData>) => void;
type OnFailure = (reason: unknown) => void;

/** What all cart requests share. Their city is the current one when they are sent. */
const cartRequest = (
  asked: CartRequest["types"][0],
  body: object,
  callAPI: CartRequest["callAPI"],
  shoppingType = CART,
): CartRequest => ({
  types: [asked, ActionTypes.BUYCAR_SUCC, ActionTypes.BUYCAR_FAIURE],
  beforeCallAPI() {
    Object.assign(body, { shoppingType, cityName: currentCityName });
    return true;
  },
  callAPI,
});

/** Through the store, so that a late answer doesn't bring back an old count. */
function recount(dispatch: HookDispatch, answer: ApiEnvelope<CartData>): void {
  const cart = cartIn(answer);
  // An emptied cart may come without its list.
  if (cart) dispatch(() => getCartCount({ cartTmerchantList: cart.cartTmerchantList ?? [] }));
}

/** Tells a refusal, and asks what the service holds: a change whose answer was lost may have been made. */
function afterRefusal(dispatch: HookDispatch, answer: ApiEnvelope<CartData>, onRefused?: OnAnswer): void {
  (onRefused ?? toastRefusal)(answer);
  if (HelperUtils.isLogin()) dispatch(fetchBuyCar());
}

/** Tells how adding went: whoever wants to know, else the user. */
function afterAdding(
  isCart: boolean,
  textOf: (answer: unknown) => unknown,
  onSuccess?: OnAnswer,
  onFailure?: OnFailure,
): Pick<CartRequest, "afterCallAPISucc" | "afterCallAPIFail"> {
  const fail = (reason: unknown) => {
    if (onFailure) return onFailure(reason);
    if (isRecord(reason) && HelperUtils.ignoreErrorCode(reason.code)) return;
    showToast(String(textOf(reason) || "添加购物车失败！"));
  };
  return {
    afterCallAPISucc(dispatch, answer) {
      if (isCart) recount(dispatch, answer);
      if (!isDone(answer)) fail(answer);
      else if (onSuccess) onSuccess(answer);
      else showToast(String(textOf(answer) || "添加购物车成功！"));
    },
    afterCallAPIFail(_, reason) {
      fail(reason);
    },
  };
}

const messageIn = (answer: unknown): unknown => (isRecord(answer) ? answer.msg : undefined);

const adding =
  (callAPI: (body: AddBody) => ReturnType<CartRequest["callAPI"]>, textOf: (answer: unknown) => unknown) =>
  (body: AddBody, shoppingType = CART, onSuccess?: OnAnswer, onFailure?: OnFailure): CartRequest => ({
    ...cartRequest(ActionTypes.ADD_BUYCAR_FETCH, body, () => callAPI(body), shoppingType),
    ...afterAdding(shoppingType === CART, textOf, onSuccess, onFailure),
    ...(shoppingType !== CART && { types: PAST_THE_CART }),
  });

/** Puts goods into the cart. `shoppingType` 6 buys them at once. */
export const AddBuyCar = adding((body) => HttpClient.post(ApiEndpoints.CARLIVE_BUY_GOODS, body), messageIn);

/** Puts the goods of an earlier order into the cart again. */
export const AddBuyCarAgain = adding(
  (body) => HttpClient.post(ApiEndpoints.CARLIVE_BUY_GOODS_AGAIN, { list: [{ ...body }] }),
  () => undefined,
);

export const fetchBuyCar = (query: object = {}, onAnswer?: OnAnswer): CartRequest => ({
  ...cartRequest(ActionTypes.BUYCAR_FETCH, query, () => HttpClient.get(ApiEndpoints.BUYCAR_LIST, query)),
  afterCallAPISucc(dispatch, answer) {
    recount(dispatch, answer);
    onAnswer?.(answer);
  },
});

/** Gives a line a new quantity: in the store at once, then at the service. */
export const changeCount = (
  line: Pick<CartItemRecord, "cartItemId" | "quantity"> & { platform?: number },
): CartRequest => ({
  ...cartRequest(ActionTypes.BUYCAR_CHANGE_FETCH, line, () =>
    HttpClient.post(ApiEndpoints.BUYCAR_CHANGE_COUNT, line),
  ),
  payload: { cartItemId: line.cartItemId, quantity: line.quantity },
  afterCallAPISucc(dispatch, answer) {
    recount(dispatch, answer);
    if (!isDone(answer)) afterRefusal(dispatch, answer);
  },
});

export const delItem = (body: LinesBody, onAnswer?: OnAnswer, onFailure?: OnFailure): CartRequest => ({
  ...cartRequest(ActionTypes.BUYCAR_DEL_FETCH, body, () =>
    HttpClient.post(ApiEndpoints.BUYCAR_ITEM_DEL, body),
  ),
  afterCallAPISucc(dispatch, answer) {
    recount(dispatch, answer);
    onAnswer?.(answer);
    if (!isDone(answer)) afterRefusal(dispatch, answer, onFailure);
  },
  afterCallAPIFail(_, reason) {
    onFailure?.(reason);
  },
});

/** Ticks or unticks lines: in the store at once, then at the service. */
export const changeStatus = (
  body: LinesBody & { isChecked: boolean },
  cartItemIdsMap: Readonly<Record<string, boolean>>,
  checked: boolean,
  onDone?: () => void,
  _?: unknown,
  onRefused?: OnAnswer,
): CartRequest => ({
  ...cartRequest(ActionTypes.BUYCAR_STATUS_FETCH, body, () =>
    HttpClient.post(ApiEndpoints.BUYCAR_ITEM_STATUS, body),
  ),
  payload: { cartItemIdsMap, checked },
  afterCallAPISucc(dispatch, answer) {
    recount(dispatch, answer);
    if (!isDone(answer)) afterRefusal(dispatch, answer, onRefused);
    // By then the answer's cart is in the store.
    if (onDone) clock.after(DONE_MS, onDone);
  },
});

export const clear = (): ActionOf<"BUYCAR_CLEAR"> => ({ type: ActionTypes.BUYCAR_CLEAR });

/** Counts the goods of a cart, and tells the app when their number has changed. */
export function getCartCount(cart: CartData | undefined): number {
  log("data:", cart);
  let count = 0;
  let isWhole = Boolean(cart?.cartTmerchantList);
  for (const group of cart?.cartTmerchantList ?? []) {
    isWhole = Boolean(group.cartItemRecordList);
    if (!isWhole) break;
    for (const { quantity } of group.cartItemRecordList ?? []) {
      log("getCartCount data:", group);
      count += Number(quantity ?? 0);
    }
  }
  if (!isWhole) log("e:", "goods are missing");
  else if (count !== Number(cartNum)) events.emit("YJ_CART_COUNT_CHANGED", count);
  return count;
}

/** The whole cart as text is worth its time only where somebody reads it. */
function log(name: string, value: unknown): void {
  if (RunEnvironment.logs) LogInfo("buycar", name + JSON.stringify(value));
}
