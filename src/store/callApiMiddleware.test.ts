/*
 * Pins down what the middleware makes of a request action: which actions it dispatches, what its
 * hooks can stop, and which answers may reach the slices. The first tests run it alone and read
 * the recorded actions. The later ones dispatch to a real store and release answers by hand, since
 * there the order of answers and the change of user matter.
 */
import type { ApiEnvelope } from "@network/envelope";
import { signInDemoUser } from "@test/signIn";
import { expect, test, vi } from "vitest";
import { ActionTypes as T } from "./ActionTypes";
import { type CallApiAction, callApiMiddleware } from "./callApiMiddleware";
import { createAppStore } from "./createAppStore";

const done = (data: unknown): ApiEnvelope => ({ code: "0000", data, success: true });
const refused: ApiEnvelope = { code: "CART0001", msg: "商品库存不足", success: false };
const types: CallApiAction["types"] = [T.MAIN_HOME_FETCH, T.MAIN_HOME_SUCC, T.MAIN_HOME_FAIURE];

/** The middleware alone, with all that it dispatches and passes on. */
function alone() {
  const heard: unknown[] = [];
  const passed = vi.fn();
  // Only records, so no slice reacts; `passed` stands for the next middleware and gets what isn't
  // a request.
  const dispatch = (action: object) => heard.push(action);
  const handle = callApiMiddleware({ dispatch, getState: createAppStore({}).getState })(passed);
  return { heard, passed, handle };
}

/** A request whose answer the test gives when it likes. */
function held(action: Omit<CallApiAction, "callAPI">) {
  // Does nothing until the middleware has called `callAPI`, which puts the promise's resolver
  // here. A test must therefore dispatch the action before it answers.
  let answer: (envelope: ApiEnvelope) => void = () => {};
  const callAPI = () => new Promise<ApiEnvelope>((resolve) => (answer = resolve));
  // Wrapped in a function so that the resolver is looked up at the time of answering; returning
  // `answer` itself would hand out the empty one.
  return { action: { ...action, callAPI }, answer: (envelope: ApiEnvelope) => answer(envelope) };
}

test.each([
  ["two types", { types: ["A", "B"], callAPI: vi.fn() }, "Expected an array of three string types."],
  ["a number", { types: ["A", 1, "B"], callAPI: vi.fn() }, "Expected an array of three string types."],
  ["no call", { types: ["A", "B", "C"] }, "Expected fetch to be a function."],
])("a request with %s is refused", (_, action, message) => {
  const { handle, heard } = alone();
  expect(() => handle(action)).toThrow(message);
  // The check comes before the asked type is dispatched, so no slice is left loading.
  expect(heard).toEqual([]);
});

test("plain actions pass as they are", () => {
  const { handle, passed, heard } = alone();
  // Without `types` it isn't a request, even though it has a `callAPI`.
  const action = { type: T.BUYCAR_CLEAR, callAPI: vi.fn() };
  handle(action);
  expect(passed).toHaveBeenCalledWith(action);
  expect(action.callAPI).not.toHaveBeenCalled();
  expect(heard).toEqual([]);
});

test("a refusal is an answer; only a rejected call is a failure", async () => {
  const { handle, heard } = alone();
  const payload = { type: "mine", pid: 7 };
  await handle({ types, payload, refresh: true, callAPI: async () => refused });
  const reason = new Error("offline");
  await handle({ types, payload, callAPI: () => Promise.reject(reason) });
  // The payload is spread into the action, but its own `type` "mine" must yield to the request's
  // type.
  const asked = { pid: 7, type: types[0] };
  expect(heard).toEqual([
    { ...asked, refresh: true },
    { pid: 7, type: types[1], response: refused, refresh: true },
    asked,
    { pid: 7, type: types[2], response: reason },
  ]);
});

test("hooks drop a request, and keep an answer from the slices", async () => {
  const { handle, heard } = alone();
  const callAPI = vi.fn(async () => done(1));
  expect(handle({ types, callAPI, beforeCallAPI: () => false })).toBeUndefined();
  expect(callAPI).not.toHaveBeenCalled();
  await handle({ types, callAPI, afterCallAPISucc: () => true });
  await handle({ types, callAPI: () => Promise.reject(), afterCallAPIFail: () => true });
  // These come from the last two requests: `beforeCallAPI` returning false stops even the asked
  // type, and an after-hook returning true holds back the answered or failed one.
  expect(heard).toEqual([{ type: types[0] }, { type: types[0] }]);
});

test("an old answer doesn't replace a newer one, but its callbacks run", async () => {
  const { dispatch, getState } = createAppStore({});
  const quantity = (sum: number) => done({ count: sum });
  // Tries to clear the cart. The count of 2 must outlast the first request's late callback, so
  // what that callback dispatches may not reach the slice.
  const onAnswer = vi.fn((speak) => void speak({ type: T.BUYCAR_CLEAR }));
  const cart = (asked: "BUYCAR_FETCH" | "BUYCAR_CHANGE_FETCH", payload?: object) =>
    held({ types: [asked, T.BUYCAR_SUCC, T.BUYCAR_FAIURE], payload, afterCallAPISucc: onAnswer });
  // Turns 1, 2 and 3 of one question: for `BUYCAR_SUCC` the payload doesn't count.
  const [first, second, third] = [
    cart("BUYCAR_FETCH"),
    cart("BUYCAR_CHANGE_FETCH", { a: 1 }),
    cart("BUYCAR_CHANGE_FETCH"),
  ];
  const ends = [first, second, third].map(({ action }) => dispatch(action));

  // What the service refused leaves the place to the answer before it.
  third.answer(refused);
  await ends[2];
  second.answer(quantity(2));
  await ends[1];
  first.answer(quantity(1));
  await ends[0];
  // The refused turn 3 didn't settle, so turn 2 was not late and gave 2; turn 1 came after it and
  // was dropped.
  expect(getState().buycar.data).toEqual({ count: 2 });
  expect(onAnswer).toHaveBeenCalledTimes(3);
});

test("each product keeps its own dealers, in whatever order they come", async () => {
  const { dispatch, getState } = createAppStore({});
  const shops = (pid: number) =>
    held({
      types: [T.FOUR_SHOP_COUNT_FETCH, T.FOUR_SHOP_COUNT_SUCCESS, T.FOUR_SHOP_COUNT_FAIL],
      payload: { pid },
    });
  const [one, other] = [shops(1), shops(2)];
  const ends = [dispatch(one.action), dispatch(other.action)];
  other.answer(done([{ id: 20 }]));
  await ends[1];
  one.answer(done([{ id: 10 }]));
  await ends[0];
  // Product 1 has turn 1 and is answered after turn 2, yet isn't late, because another `pid` is
  // another question.
  expect(getState().fourShop.fourShopList).toEqual({ 1: [{ id: 10 }], 2: [{ id: 20 }] });
});

test("nothing of a user is left for the next one, not even by a late answer", async () => {
  signInDemoUser();
  const { dispatch, getState } = createAppStore({});
  const addresses = () => held({ types: [T.ADDRESS_LIST_FETCH, T.ADDRESS_LIST_SUCC, T.ADDRESS_LIST_FAIURE] });
  const [first, late] = [addresses(), addresses()];
  const ends = [dispatch(first.action), dispatch(late.action)];
  first.answer(done([{ id: 501 }]));
  await ends[0];
  dispatch({ type: T.CHANGE_MYCAR, carInfo: { id: 701 } });

  dispatch({ type: T.ORDER_NEWCAR_LIST_SUCC, response: { data: { parentOrderList: { id: 1 } } } });
  dispatch({ type: T.GET_FAVORCOUNT, favoriteCount: 4 });
  dispatch({ type: T.BUYCAR_CHANGE_FETCH });
  const home = held({ types });
  const homeEnd = dispatch(home.action);

  // A new session: what the slices hold of the earlier user has to go.
  signInDemoUser();
  home.answer(done({ floors: 3 }));
  await homeEnd;
  // This is the newer of the two address requests, so its turn alone wouldn't stop it; the change
  // of user does.
  late.answer(done([{ id: 502 }]));
  await ends[1];
  const mainhome = { loading: false, data: { floors: 3 } };
  // The home data isn't bound to a user, so its answer is kept though it was asked for before the
  // change.
  expect(getState()).toEqual({ ...createAppStore({}).getState(), mainhome });
});

test("a callback that throws is reported, and its slice still hears the answer", async () => {
  vi.useFakeTimers();
  const { dispatch, getState } = createAppStore({});
  await dispatch({ types, callAPI: async () => done({}), afterCallAPISucc: () => expect.fail("broken") });
  expect(getState().mainhome.loading).toBe(false);
  // The error is thrown again from a timer, so the dispatch above resolves normally and fake
  // timers are needed to catch it.
  expect(vi.runAllTimers).toThrow("broken");
  vi.useRealTimers();
});
