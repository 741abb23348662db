/*
 * Drives the carousel on fake timers and compares the page numbers it reports, or the text it has
 * drawn, with what the elapsed seconds should give. `show` draws it inside a scene and brings it
 * past its delayed start, and `pass` then moves time on. The shared `covered` flag decides what
 * the scene answers to `isShown`, so it is reset after each test.
 */
import { SceneContext, type SceneHandle } from "@platform/router/SceneContext";
import { draw, settle } from "@test/draw";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Carousel } from "./Carousel";

let covered = false;
const scene: SceneHandle = { key: "Goods", close: () => {}, isShown: () => !covered, overlay: () => null };

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  covered = false;
  vi.useRealTimers();
});

const pictures = ["a", "b", "c", "d", "e", "f"];
/**
 * Goes second by second, so that the state set by one turn has settled before the next turn is
 * due.
 */
async function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) await settle(() => vi.advanceTimersByTime(1000));
}

async function show(props: Partial<React.ComponentProps<typeof Carousel<string>>>) {
  const onPage = vi.fn();
  const view = await draw(
    <SceneContext value={scene}>
      <Carousel items={pictures} page={(name) => name} onPage={onPage} {...props} />
    </SceneContext>,
  );
  // The first carousel waits a moment for its pictures.
  await settle(() => vi.advanceTimersByTime(600));
  // Loading a module is real asynchronous work that fake timers don't advance, so it is awaited
  // separately.
  await settle(() => vi.dynamicImportSettled());
  await settle(() => vi.advanceTimersByTime(20));
  return { view, pages: () => onPage.mock.calls.flat() };
}

it("turns by itself, tells the shown page, and rests while its scene is covered or the page is hidden", async () => {
  const { view, pages } = await show({ items: ["a", "b"], loop: true, autoPlay: 1000 });
  await pass(2);
  expect(pages()).toEqual([1, 0]);
  covered = true;
  await pass(3);
  covered = false;
  const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  await pass(3);
  expect(pages()).toEqual([1, 0]);
  hidden.mockReturnValue(false);
  await pass(1);
  expect(pages()).toEqual([1, 0, 1]);
  await view.close();
  await pass(3);
  expect(pages()).toHaveLength(3);
});

it("draws far pages only when the reader comes near, and keeps them", async () => {
  const { view } = await show({ autoPlay: 1000 });
  // Page 0 is shown and one neighbour counts as near, hence "ab"; two turns later page 2 brings in
  // "d".
  expect(view.text()).toBe("ab");
  await pass(2);
  expect(view.text()).toBe("abcd");
});

it("tells the page of an endless row that repeats a short list", async () => {
  // At half width two items are laid out ceil((1 / 0.5 + 1) / 2) = 2 times. Four turns visit
  // places 1, 2, 3 and 0, which are told as 1, 0, 1, 0.
  const { pages } = await show({ items: ["a", "b"], loop: true, pageShare: 0.5, autoPlay: 1000 });
  await pass(4);
  expect(pages()).toEqual([1, 0, 1, 0]);
});
