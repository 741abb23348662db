/*
 * Joins the slices into the store's one reducer and derives the types of state and actions from
 * it. The slices stand in two groups: those with a user's own data pass through `forOneUser`, the
 * others go in directly. Their keys are the names under which the state is read, such as `mycar`
 * in `createAppStore`. Because the types follow from the reducer, a slice added to a group also
 * widens `AppState` and `AppAction`.
 */
import { combineReducers } from "redux";
import { ActionTypes as T } from "./ActionTypes";
import { actHelpDetail } from "./slices/actHelpDetail";
import { addressTodo } from "./slices/addressTodo";
import { buycar } from "./slices/buycar";
import { carLiveGroupPurchaseChannel } from "./slices/carLiveGroupPurchaseChannel";
import { carLiveGroupPurchaseDetail } from "./slices/carLiveGroupPurchaseDetail";
import { carpk } from "./slices/carpk";
import { carpkres } from "./slices/carpkres";
import { addresses, invoices, orders, plain } from "./slices/fetchSlice";
import { fourShop } from "./slices/fourShop";
import { getcount } from "./slices/getcount";
import { location } from "./slices/location";
import { mainScreenRedu } from "./slices/mainScreenRedu";
import { mycar } from "./slices/mycar";
import { myinquirylist } from "./slices/myinquirylist";
import { selectbrand } from "./slices/selectbrand";
import { login, phone_verify_code, shop_carlife_list, user } from "./slices/toldSlices";
import { forOneUser, untilUserLeaves } from "./userData";

/** These go back to their first state when the user changes, and hear no answer to a former user. */
const ofTheUser = {
  myinquirylist,
  userOrder: plain(T.USER_BOOKORDER_FETCH, T.USER_BOOKORDER_SUCC),
  postfloorpricesubmit: plain(T.POST_FLOORPRICE_SUBMIT_FETCH, T.POST_FLOORPRICE_SUBMIT_SUCC),
  orderlist: orders(T.NEWCAR_ORDERLIST_FETCH, T.NEWCAR_ORDERLIST_SUCC),
  order_newcar_list: orders(T.ORDER_NEWCAR_LIST_FETCH, T.ORDER_NEWCAR_LIST_SUCC),
  order_carlife_list: orders(T.ORDER_CARLIFE_LIST_FETCH, T.ORDER_CARLIFE_LIST_SUCC),
  addresslist: addresses(T.ADDRESS_LIST_FETCH, T.ADDRESS_LIST_SUCC),
  ordercancle: plain(T.ORDER_CANCLE_FETCH, T.ORDER_CANCLE_SUCC),
  invoicelist: invoices(T.INVOICE_LIST_FETCH, T.INVOICE_LIST_SUCC),
  addressTodo,
  buycar,
  mycar,
  getcount,
};

/**
 * `carpk` alone has a wrapper of its own here. A slice that comes to hold one user's data belongs
 * in the group above instead.
 */
const ofEveryone = {
  user,
  newcar: plain(T.NEWCAR_HOME_FETCH, T.NEWCAR_HOME_SUCC),
  mainhome: plain(T.MAIN_HOME_FETCH, T.MAIN_HOME_SUCC),
  carlive: plain(T.CARLIVE_HOME_FETCH, T.CARLIVE_HOME_SUCC),
  floorpricechannel: plain(T.FLOORPRICE_CHANNEL_FETCH, T.FLOORPRICE_CHANNEL_SUCC),
  login,
  getpicverifycode: plain(T.GET_PICCODE_FETCH, T.GET_PICCODE_SUCC),
  carpk: untilUserLeaves(carpk),
  carpkres,
  fetchfloorpricesubmit: plain(T.GET_FLOORPRICE_SUBMIT_FETCH, T.GET_FLOORPRICE_SUBMIT_SUCC),
  searchkeyword: plain(T.SEARCH_KEYWORD_FETCH, T.SEARCH_KEYWORD_SUCC),
  searchcontent: plain(T.SEARCH_CONTENT_FETCH, T.SEARCH_CONTENT_SUCC),
  searchhistory: plain(T.SEARCH_HISTORY_FETCH, T.SEARCH_HISTORY_SUCC),
  hotsearch: plain(T.HOT_SEARCH_FETCH, T.HOT_SEARCH_SUCC),
  canclereason: plain(T.ORDER_CANCLE_REASON_FETCH, T.ORDER_CANCLE_REASON_SUCC),
  phone_verify_code,
  shop_carlife_list,
  selectbrand,
  mainScreenRedu,
  fourShop,
  location,
  carLiveGroupPurchaseChannel,
  carLiveGroupPurchaseDetail,
  actHelpDetail,
};

/**
 * A key may stand in only one group, since the later spread would silently replace the earlier
 * slice.
 */
export const rootReducer = combineReducers({ ...ofEveryone, ...forOneUser(ofTheUser) });

export type AppState = ReturnType<typeof rootReducer>;
/**
 * Goes through the union member by member and drops those whose `type` is just `string`. One such
 * member would widen `AppAction["type"]` to `string`, and the `Exclude` in `UnheardAction` would
 * then leave nothing.
 */
type Known<A> = A extends { type: infer Type } ? (string extends Type ? never : A) : never;
/** Every action that a slice answers, with its fields. */
export type AppAction = Known<Parameters<typeof rootReducer>[1]>;
/**
 * Picks an action by its type, fields included: that of SET_ADDRESS_ADD_TAG has a boolean `tag`.
 */
export type ActionOf<Type extends AppAction["type"]> = Extract<AppAction, { type: Type }>;
