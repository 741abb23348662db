/*
 * Checks that leaving a screen hides the spinner while a change is still pending, and that the
 * late answer still settles the change.
 */
import type { Done } from "@network/envelope";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { expect, it, onTestFinished, vi } from "vitest";
import { changing } from "./changing";

// The `pop` must precede `answer`: the list then already reads true, false, and the answer may add
// nothing to it.
it("takes the app's spinner away when the user leaves before the answer", async () => {
  router.start(["MainScreen", "CarPk"].map((key) => [key, vi.fn()]));
  router.push("CarPk");
  const shown: boolean[] = [];
  onTestFinished(events.on("loadingListener", (visible) => shown.push(visible)));
  let answer = (_done: Done<null>) => {};
  const changed = changing(new Promise((done) => (answer = done)));
  router.pop();
  expect(shown).toEqual([true, false]);
  answer({ code: "0000", data: null });
  expect([await changed, shown]).toEqual([true, [true, false]]);
});
