/*
 * Checks the stack, the reports to the hook and the transitions of a router that is made anew for
 * each test. Time is faked, so a transition ends only when a test advances the clock.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { afterInteractions } from "../interactions";
import { Router, type RouterAction, TRANSITION_MS } from "./Router";

const load = async () => ({ default: () => null });
const heard: string[] = [];
let router: Router;

const keys = () => router.stack.map((scene) => scene.key);
const tell = (action: RouterAction) =>
  heard.push(action.type === "focus" ? `focus ${action.scene.key}` : action.type);

beforeEach(() => {
  vi.useFakeTimers();
  heard.length = 0;
  router = new Router();
  router.start(
    ["Main", "Goods", "Cart", "Pay"].map((key) => [key, load]),
    tell,
  );
});
// Ends open transitions before the fake clock goes, since their interactions are counted outside
// the router and would hold back idle work in later tests.
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
});

it("tells the hook of each action before it runs, and then which scene is shown", () => {
  const paid = () => {};
  router.push("Goods", { paid });
  expect(router.shown?.params.paid).toBe(paid);
  router.push("Cart");
  router.pop();
  router.popTo("Main");
  expect(heard).toEqual([
    "push",
    "focus Goods",
    "push",
    "focus Cart",
    "back",
    "focus Goods",
    "backTo",
    "focus Main",
  ]);
});

it("knows only the keys of its table", () => {
  // The first and third are names that every plain object inherits, so a careless lookup would
  // find them.
  for (const key of ["constructor", "push", "toString", "Unknown"]) {
    expect([router.has(key), router.push(key)]).toEqual([false, false]);
  }
  expect(keys()).toEqual(["Main"]);
});

it("never closes its last scene", () => {
  expect([router.pop(), router.popMany(3), router.popTo("Pay")]).toEqual([false, false, false]);
  router.push("Goods");
  router.push("Cart");
  // Of Main, Goods and Cart only the last two can be taken, however large the count.
  expect(router.popMany(9)).toBe(true);
  expect(keys()).toEqual(["Main"]);
});

it("goes back to the nearest of several scenes of one key", () => {
  for (const id of [1, 2]) router.push("Goods", { id });
  router.push("Cart");
  expect(router.popTo("Goods")).toBe(true);
  expect(router.shown?.params.id).toBe(2);
  router.refresh({ sku: "red" });
  expect(router.shown?.params).toEqual({ id: 2, sku: "red" });
});

it("closes a covered scene without moving the shown one", () => {
  router.push("Goods");
  const goods = router.shown?.id ?? 0;
  router.push("Cart");
  expect(router.close(goods)).toBe(true);
  expect(keys()).toEqual(["Main", "Cart"]);
  // Goods was not on top, so it is dropped at once and runs no transition.
  expect(router.scenes.every((scene) => scene.phase !== "leaving")).toBe(true);
  expect(heard.slice(-2)).toEqual(["close", "focus Cart"]);
});

it("lets a scene leave before the next one enters, and idle work wait for both", () => {
  const idle = vi.fn();
  router.push("Goods");
  // Lets Goods come to rest, so that its leaving is all that Pay has to wait for.
  vi.advanceTimersByTime(TRANSITION_MS);
  router.pop();
  router.push("Pay");
  afterInteractions(idle);
  expect(router.scenes.map((scene) => `${scene.key} ${scene.phase}`)).toEqual([
    "Main resting",
    "Goods leaving",
    "Pay waiting",
  ]);
  vi.advanceTimersByTime(TRANSITION_MS);
  expect(router.scenes.map((scene) => `${scene.key} ${scene.phase}`)).toEqual([
    "Main resting",
    "Pay entering",
  ]);
  // Pay's transition starts before the interaction of Goods ends, which leaves no gap for idle
  // work to slip into.
  expect(idle).not.toHaveBeenCalled();
  vi.advanceTimersByTime(TRANSITION_MS + 10);
  expect(idle).toHaveBeenCalledTimes(1);
});
