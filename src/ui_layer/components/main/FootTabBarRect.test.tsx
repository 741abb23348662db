/*
 * Drives the tab bar through taps, events, stored data and a replaced transport, on a fake clock.
 * `heard` gathers what the bar emits, in order, with a tab's index for a choice and "news" for a
 * reload. `show` adds each view's `close` to `stops`, which are run after the test.
 */
import { cartNum, STORAGE } from "@globals";
import { events } from "@platform/events";
import { setTransport } from "@platform/transport";
import { draw, settle } from "@test/draw";
import { pass } from "@test/time";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { FootTabBarRect } from "./FootTabBarRect";

let heard: unknown[];
let stops: (() => unknown)[];

beforeEach(() => {
  vi.useFakeTimers();
  heard = [];
  stops = [
    events.on("tabInitClick", (index) => heard.push(index)),
    events.on("YJ_UPDATE_NEWS", () => heard.push("news")),
  ];
});
afterEach(async () => {
  // Real timers come back first: a stop that waits for a timer would hang on the fake clock.
  vi.useRealTimers();
  for (const stop of stops) await stop();
});

async function show() {
  const onPress = vi.fn();
  const view = await draw(<FootTabBarRect onPress={onPress} />);
  stops.push(view.close);
  const selected = () => view.place.querySelector("[aria-selected=true]")?.getAttribute("aria-label");
  const pictures = () => [...view.place.querySelectorAll("img")].map((picture) => picture.src);
  return { ...view, onPress, selected, pictures };
}

it("reloads the news on a double tap on discover, and when there are some", async () => {
  const view = await show();
  await view.tap("发现");
  await pass(600);
  await view.tap("发现");
  await pass(900);
  await view.tap("发现");
  // The second tap comes 600 ms after the first and reloads. The third is 1500 ms after the first,
  // past the limit of 1000, and counts as a choice again.
  expect(heard).toEqual([2, "news", 2]);
  expect(view.onPress.mock.calls).toEqual([[2]]);
  await settle(() => events.emit("YJ_CHECK_NEWS", true));
  await view.tap("发现");
  expect(heard.slice(3)).toEqual(["news", 2]);
});

it("selects a tab by its name and ignores what is none", async () => {
  const view = await show();
  await settle(() => events.emit("footTabBaronPress", "carlife"));
  await settle(() => events.emit("mainScreenSelect", 7));
  await settle(() => events.emit("footTabBaronPress", "cart" as never));
  await pass(50);
  // Only the first event names a tab. The wait before this lets the frame pass in which the
  // selection moves.
  expect([view.selected(), heard]).toEqual(["养车", [3]]);
});

it("takes the operators' icons only when there is one for every tab", async () => {
  const icons = (count: number) => ({
    items: Array.from({ length: count }, (_, place) => ({ imgUrl: `https://img.test/${place}.png` })),
  });
  // The transport reads this at each request, so raising it to 5 changes what the second view
  // gets.
  let normal = 4;
  setTransport(async () => ({
    ok: true,
    status: 200,
    text: JSON.stringify({ code: "0000", data: { "MA-SYX-33": icons(normal), "MA-SYX-32": icons(6) } }),
  }));
  const without = await show();
  await pass(3000);
  expect(without.pictures().join()).not.toContain("img.test");
  normal = 5;
  const all = await show();
  await pass(3000);
  expect(all.pictures()[4]).toBe("https://img.test/4.png");
});

it("starts from the last known number of goods in the cart", async () => {
  // Saved before the bar is drawn, as the bar reads the store once, on mounting.
  await STORAGE.save({ key: "CartCount", data: 7 });
  await show();
  await pass(50);
  expect(cartNum).toBe(7);
});
