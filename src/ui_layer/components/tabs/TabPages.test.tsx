/*
 * Drives TabPages by taps and made-up touches, and checks which pages are in the DOM and which
 * turns reach onPage. The helper open mounts three tabs and swipe plays one finger movement on an
 * element.
 */
import { draw, settle } from "@test/draw";
import { expect, it, vi } from "vitest";
import { TabPages } from "./TabPages";

const tabs = [{ title: "甲" }, { title: "乙" }, { title: "丙" }];

async function open(firstPage: number) {
  const onPage = vi.fn();
  const view = await draw(
    <TabPages tabs={tabs} firstPage={firstPage} onPage={onPage} page={({ title }) => <p>{title}页</p>} />,
  );
  // The strip comes first in the text and each title is one character long, so cutting off
  // tabs.length characters leaves just the pages.
  return { ...view, onPage, pages: () => view.text().slice(tabs.length) };
}

const swipe = (target: Element | null, x: number, y: number) =>
  settle(() => {
    // The finger starts at 0,0 and both moves and lifts at x,y, since part scales the distance.
    // The events bubble to reach the pager from the page, and are cancelable so that
    // preventDefault has an effect.
    for (const [type, part] of Object.entries({ touchstart: 0, touchmove: 1, touchend: 1 })) {
      const touches = [{ clientX: x * part, clientY: y * part }];
      target?.dispatchEvent(Object.assign(new Event(type, { bubbles: true, cancelable: true }), { touches }));
    }
  });

// There is no tab at 7 or at NaN, so both fall back to the first page.
it.each([
  [2, "丙页"],
  [7, "甲页"],
  [Number.NaN, "甲页"],
])("starts on page %d without reporting it, and draws no other", async (firstPage, drawn) => {
  const { pages, onPage } = await open(firstPage);
  expect([pages(), onPage.mock.calls]).toEqual([drawn, []]);
});

it("keeps the pages that were shown, and draws none that it has passed", async () => {
  const { tap, pages, onPage } = await open(0);
  await tap("丙");
  expect([pages(), onPage.mock.calls]).toEqual(["甲页丙页", [[2]]]);
});

// Starts on the middle page, so that a swipe has a neighbour to turn to on either side.
it.each([
  ["a swipe to the left", -100, 0, false, [[2]]],
  ["a swipe to the right", 100, 0, false, [[0]]],
  ["a short one", -30, 0, false, []],
  ["one that scrolls", -100, 200, false, []],
  ["one that a carousel follows", -100, 0, true, []],
])("hears %s", async (_name, x, y, taken, turns) => {
  const { place, onPage } = await open(1);
  const page = place.querySelector("p");
  // The listener sits on the page itself, so it claims the move before the event bubbles up to the
  // pager.
  if (taken) page?.addEventListener("touchmove", (event) => event.preventDefault());
  await swipe(page, x, y);
  expect(onPage.mock.calls).toEqual(turns);
});
