/*
 * Folds lists of actions through the real root reducer and compares the slices that come out, with
 * no store, middleware or service call. The actions are written as the middleware would send them,
 * with a service's answer under `response`, granted or refused. Each case builds on one shared
 * first state, so what a refusal or a late answer leaves behind can be compared with it. The last
 * test also draws the overlay layer, because there the outcome shows as a message on the screen.
 */
import type { ApiEnvelope } from "@network/envelope";
import { RootLayer } from "@platform/overlay/rootLayer";
import { draw, settle } from "@test/draw";
import { createElement } from "react";
import { expect, test } from "vitest";
import { CARLIVE_GROUP_PURCHASE as GROUP, ACT_HELP_DETAIL as HELP, ActionTypes as T } from "./ActionTypes";
import { type AppState, rootReducer } from "./rootReducer";

type Action = Parameters<typeof rootReducer>[1];

/**
 * An undefined state makes each slice give its first state. The action must be one that changes
 * nothing, and the cart answers this one with undefined.
 */
const start = rootReducer(undefined, { type: T.ADD_BUYCAR_FETCH });
/**
 * Each result is the state for the next action, so the order of the arguments counts.
 */
const after = (...actions: Action[]): AppState => actions.reduce<AppState>(rootReducer, start);

const granted = (data?: unknown): { response: ApiEnvelope } => ({ response: { code: "0000", data } });
/**
 * The code is the same as in a granted answer and only `success` differs, so a slice that went by
 * the code alone would store the null `data` over what it holds.
 */
const refused: { response: ApiEnvelope } = {
  response: { code: "0000", success: false, msg: "服务繁忙", data: null },
};

const car = (id: number | string, checked = false) => ({
  id,
  name: `车${id}`,
  brandImgUrl: "",
  brandName: "",
  checked,
});
/**
 * Both ends are included: 11 to 13 gives a length of 13 - 11 + 1 = 3.
 */
const cars = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, place) => car(from + place));
const ids = ({ carpk }: AppState) => carpk.data.map(({ id }) => id);

test("the comparison keeps the newest ten cars, each once", () => {
  const nine = { type: T.CARPK_ADD, carData: cars(1, 9) };
  // New cars go in front. Three and nine make twelve, so the last two, 8 and 9, fall out at the
  // limit of ten.
  expect(ids(after(nine, { type: T.CARPK_ADD, carData: cars(11, 13) }))).toEqual([
    11, 12, 13, 1, 2, 3, 4, 5, 6, 7,
  ]);
  // The text id "9" means the held car 9; the record added last must come first, with its own
  // tick.
  expect(after(nine, { type: T.CARPK_ADD, carData: [car("9", true)] }).carpk.data[0]).toEqual(car("9", true));
  const sent = [
    { carModelId: "3", carModelName: "车3" },
    { carModelId: 40, carModelName: "车40" },
    { carModelId: 41, carModelName: "车41" },
  ];
  // Answered cars go behind the held ones. "3" is held already as a number, 40 takes the tenth
  // place and 41 finds none left.
  expect(ids(after(nine, { type: T.CARPK_SUCC, ...granted(sent) }))).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 40]);
  expect(ids(after(nine, { type: T.CARPK_SUCC, ...refused }))).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
  // A null id stands for all cars, so one action unticks both.
  const unticked = after(
    { type: T.CARPK_ADD, carData: [car(1, true), car(2, true)] },
    { type: T.CARPK_SELECT, id: null, select: false },
  );
  expect(unticked.carpk.data).toEqual([car(1), car(2)]);
});

test("a car leaves the parameters with its cells, and the comparison too", () => {
  // A row has one cell for each car, in the order of the cars: 5 is of car 1, 7 of car 2 and 4 of
  // car 3.
  const rows = { iconUrl: "", titles: ["座位数"], data: [{ isDifferent: true, data: ["5", "7", "4"] }] };
  const result = { cars: cars(1, 3).map(({ id, name }) => ({ id, name })), items: { 车身: { rows } } };
  const compared = [
    { type: T.CARPK_ADD, carData: cars(1, 3) },
    { type: T.CARPK_RES_SUCC, ...granted(result) },
  ];
  const { carpk, carpkres } = after(...compared, { type: T.CARPK_RES_DEL, id: 2 });
  expect(carpk.data.map(({ id }) => id)).toEqual([1, 3]);
  // The cell at the removed car's place goes too; otherwise 7 would stand under car 3. The
  // remaining 5 and 4 still differ, so `isDifferent` is true either way.
  expect(carpkres.pkRes).toEqual({
    cars: [result.cars[0], result.cars[2]],
    items: { 车身: { rows: { ...rows, data: [{ isDifferent: true, data: ["5", "4"] }] } } },
  });
  expect(after(...compared, { type: T.CARPK_RES_SUCC, ...refused }).carpkres.pkRes).toEqual(result);
});

const brand = (name: string, id = 0) => ({ id, name });

test("the car picker finds brands by initial and by name, and has its hot brands in rows", () => {
  const hot = Array.from({ length: 12 }, (_, id) => brand("热", id));
  // The hot brands come as a list within a list, unlike those under a letter. The brand without a
  // name is there because a search must get past it.
  const index = { 热门品牌: [hot], A: [{ id: 1 }, brand("安澜")], B: [brand("北冕"), brand("Baoan")] };
  const asked = { type: T.MYCAR_BRAND_LIST_FETCH, displayType: "2" };
  const loaded = { type: T.MYCAR_BRAND_LIST_SUCC, displayType: "2", ...granted(index) };
  const found = (keyWord: string) =>
    after(asked, loaded, { type: T.MYCAR_BRAND_LIST_SEARCH, keyWord }).selectbrand.searchBrands;

  // Twelve hot brands make rows of 5, 5 and 2. They are read as the first value, so their key must
  // stay in front of the letters.
  expect(
    Object.values(after(asked, loaded).selectbrand.brands)[0]?.map((row) => Object.keys(row).length),
  ).toEqual([5, 5, 2]);
  // Blanks around the word and its case don't count, and a single letter brings the whole group of
  // that initial.
  expect(found(" b ")).toEqual(index.B);
  expect(found("澜")).toEqual([brand("安澜")]);
  // Two letters are no initial, and "ba" does not match "Baoan" either: the result is an empty
  // list, whereas a letter without a group gives undefined.
  expect(found("ba")).toEqual([]);
  expect(found("q")).toBeUndefined();
  // Blanks alone are no search: `toBe` wants the very value of the first state, not an equal one.
  expect(found("  ")).toBe(start.selectbrand.searchBrands);

  const cleared = (displayType: string) =>
    after(asked, loaded, { type: T.MYCAR_BRAND_LIST_CLEAR, displayType }).selectbrand.brands;
  // Clearing for the `displayType` that is held keeps the brands; clearing for another empties
  // them.
  expect(cleared("2")).toHaveProperty("A");
  expect(cleared("3")).toEqual([]);
  // This answer belongs to type "1" while "2" was asked for, so it is passed over and the slice
  // goes on loading.
  const late = { ...loaded, displayType: "1" };
  expect(after(asked, late).selectbrand).toMatchObject({ loading: true, brands: [] });
});

test("ticks show at once; a refused cart leaves the held one", () => {
  const line = (cartItemId: number) => ({ cartItemId, isChecked: false });
  // The cart comes inside a list, and its second merchant has no lines, which `cartIn` accepts.
  const cart = { cartTmerchantList: [{ cartItemRecordList: [line(1), line(2)] }, {}] };
  const ticked = after(
    { type: T.BUYCAR_SUCC, ...granted([cart]) },
    { type: T.BUYCAR_STATUS_FETCH, cartItemIdsMap: { 2: true }, checked: true },
  );
  const groups = [
    { cartItemRecordList: [line(1), { cartItemId: 2, isChecked: true }] },
    { cartItemRecordList: [] },
  ];
  expect(ticked.buycar).toMatchObject({
    loading: false,
    postLoading: true,
    data: { cartTmerchantList: groups },
  });
  // The refusal brings back `confirmed`, the cart from before the tick, down to the group without
  // a list.
  expect(rootReducer(ticked, { type: T.BUYCAR_SUCC, ...refused }).buycar).toEqual({
    ...ticked.buycar,
    data: cart,
    postLoading: false,
  });
});

// Each row holds the answered car, the fields sent along and the id that must be current
// afterwards. In the first, "1" and the held 1 are the same car, and the answered record wins.
test.each([
  ["the current car", { id: "1", mileage: 2 }, {}, "1"],
  ["another car", { id: 2 }, { myDefault: false }, 1],
  ["the new default car", { id: 2 }, { myDefault: true }, 2],
])("saving %s", (_, data, sent, current) => {
  const held = { type: T.CHANGE_MYCAR, carInfo: { id: 1 } };
  expect(after(held, { type: T.ADD_MYCAR_SUCC, ...sent, ...granted(data) }).mycar.data.id).toBe(current);
  const kept = after(held, { type: T.ADD_MYCAR_FETCH }, { type: T.ADD_MYCAR_SUCC, ...sent, ...refused });
  expect(kept.mycar).toEqual({ loading: false, known: true, data: { id: 1 } });
});

test("a saved car becomes the current one of who has none, not of who may have one", () => {
  const saved = { type: T.ADD_MYCAR_SUCC, ...granted({ id: 2 }) };
  // Until it is known whether the user has a car, a saved one is not taken as current; a change
  // without `carInfo` settles that there is none.
  expect(after(saved).mycar).toEqual(start.mycar);
  expect(after({ type: T.CHANGE_MYCAR }, saved).mycar.data.id).toBe(2);
});

test("a refused address list leaves the checkout its address", () => {
  const held = { type: T.ADDRESS_LIST_SUCC, ...granted([{ id: 501 }]) };
  const kept = after(held, { type: T.ADDRESS_LIST_FETCH }, { type: T.ADDRESS_LIST_SUCC, ...refused });
  expect(kept.addresslist).toMatchObject({ loading: false, data: [{ id: 501 }] });
});

test("inquiries grow page by page, and a failed page loses none", () => {
  const page = (id: string) => granted({ inquirys: [{ id }], count: 2 });
  const first = { type: T.GET_MYINQUIRYLIST_SUCC, ...page("1"), refresh: true };
  const both = { inquirys: [{ id: "1" }, { id: "2" }], count: 2 };
  // Without `refresh` the page is added behind the held one.
  const grown = after(first, { type: T.GET_MYINQUIRYLIST_SUCC, ...page("2") });
  expect(grown.myinquirylist).toEqual({ loading: false, fail: false, data: both });
  // Even a failed refresh keeps both pages, and only `fail` tells of it.
  const failed = rootReducer(grown, { type: T.GET_MYINQUIRYLIST_SUCC, ...refused, refresh: true });
  expect(failed.myinquirylist).toEqual({ loading: false, fail: true, data: both });
});

test("the group-buy list pages on, and starts anew after a failed refresh", () => {
  const more = (page: number, rows = [page]) => ({
    type: GROUP.CHANNEL_DATUM_FETCH_SUCC,
    page,
    ...granted(rows),
  });
  const refresh = (response: object) => ({
    type: GROUP.CHANNEL_DATUM_FETCH_REFRESH_SUCC,
    page: 1,
    ...response,
  });
  const list = (...actions: Action[]) => after(...actions).carLiveGroupPurchaseChannel.listData;
  const idle = { refreshing: false, canLoadMore: true };

  expect(list(more(1), more(2))).toEqual({ ...idle, list: [1, 2], pageNumber: 2 });
  expect(list(more(1), more(2), refresh(granted([3])))).toEqual({ ...idle, list: [3], pageNumber: 1 });
  // The old rows stay on show, but page number 0 makes the next page 1, which then replaces them
  // instead of being added.
  expect(list(more(1), more(2), refresh(refused))).toEqual({ ...idle, list: [1, 2], pageNumber: 0 });
  expect(list(more(1), more(2), refresh(refused), more(1))).toEqual({ ...idle, list: [1], pageNumber: 1 });
  // After the refresh page 1 is held, so only page 2 could follow and page 3 is dropped.
  const late = list(more(1), more(2), refresh(granted([3])), more(3));
  expect(late, "a page that was asked for before the refresh").toEqual({ ...idle, list: [3], pageNumber: 1 });
  const ended = { refreshing: false, canLoadMore: false, list: [1], pageNumber: 1 };
  // An empty page ends the list without being counted, so the number stays 1.
  expect(list(more(1), more(2, []))).toEqual(ended);
  expect(list(more(1), refresh(granted([])))).toEqual({ ...ended, list: [] });
});

test("help goods take only what was granted", () => {
  const goods = { goodsDetailVo: { id: 1 } };
  // The refused description follows a granted one, so it would show if a refusal overwrote it. The
  // share data is only ever refused and stays empty.
  const { actHelpDetail } = after(
    { type: HELP.GOODS_DETAIL_FETCH_SUCCESS, ...granted(goods) },
    { type: HELP.IMG_TEXT_DETAIL_FETCH_SUCCESS, ...granted("<p>详情</p>") },
    { type: HELP.IMG_TEXT_DETAIL_FETCH_SUCCESS, ...refused },
    { type: HELP.GOODS_ACT_SHARE_INFO_FETCH_SUCCESS, ...refused },
  );
  expect(actHelpDetail).toMatchObject({
    data: goods,
    htmlData: "<p>详情</p>",
    attributeData: { isBuyNow: false, goodsData: goods },
    actShareData: {},
  });
});

test("one search fills all four; orders are read from their list", () => {
  const state = after(
    { type: T.HOT_SEARCH_FETCH },
    { type: T.SEARCH_CONTENT_SUCC, ...granted({ words: ["机油"] }) },
    { type: T.NEWCAR_ORDERLIST_SUCC, ...granted({ parentOrderList: { 1: "订单" } }) },
    { type: T.MAIN_HOME_FETCH },
    { type: T.MAIN_HOME_FAIURE },
  );
  const found = { loading: false, data: { words: ["机油"] } };
  const { searchkeyword, searchcontent, searchhistory, hotsearch } = state;
  expect([searchkeyword, searchcontent, searchhistory, hotsearch]).toEqual([found, found, found, found]);
  expect(state.orderlist.data).toEqual({ 1: "订单" });
  // The failure does not end the loading of this slice.
  expect(state.mainhome.loading).toBe(true);
  expect(state.newcar).toBe(start.newcar);
});

test.each([
  [T.USER_REGISTER_SUCC, "注册成功", "注册失败"],
  [T.USER_LOGIN_SUCC, "登录成功", "登录失败"],
  [T.PHONE_VERIFY_CODE_SUCC, "获取手机验证码成功", "获取手机验证码失败"],
])("%s tells the user how it went", async (type, success, failure) => {
  // The reducer itself brings up the message, so the layer that draws it must be there first.
  const screen = await draw(createElement(RootLayer));
  await settle(() => after({ type, ...granted({}) }));
  expect(screen.text()).toContain(success);
  await screen.tap("确定");
  let state = start;
  await settle(() => {
    state = after({ type, ...refused });
  });
  // The message carries the whole answer as JSON behind its text, while the state stays equal to
  // the first.
  expect(screen.text()).toContain(failure + JSON.stringify(refused.response));
  expect(state).toEqual(start);
  await screen.tap("确定");
  await screen.close();
});
