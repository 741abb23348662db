/*
 * Gives hearLinks three links, one in the page address at launch and two that arrive while it
 * listens, and reads from the router's stack which scenes opened and when.
 */
import { linked } from "@globals";
import { deliver } from "@platform/events";
import { receiveLink } from "@platform/links";
import { router } from "@platform/router/Router";
import { afterEach, expect, it, vi } from "vitest";
import { hearLinks } from "./hearLinks";

afterEach(() => {
  vi.useRealTimers();
  history.replaceState(null, "", "/");
});

it("follows the link that launched the app a little later, and others at once", async () => {
  vi.useFakeTimers();
  const screen = linked(async () => ({ default: () => null }));
  router.start(["MainScreen", "A", "B", "C"].map((key) => [key, screen]));
  // Set before hearLinks runs, because the launch link is read once, during that call.
  history.replaceState(null, "", "/applinks?actionName=A");
  const stop = hearLinks();
  receiveLink("yjcf://url?actionName=B");
  deliver("schemeMessage", "yjcf://url?actionName=C");
  await vi.dynamicImportSettled();
  // The launch link waits 6000 ms: 5900 is just short of it, and 200 more pass it.
  await vi.advanceTimersByTimeAsync(5900);
  const keys = () => router.stack.map((scene) => scene.key);
  expect(keys()).toEqual(["MainScreen", "B", "C"]);
  await vi.advanceTimersByTimeAsync(200);
  expect(keys()).toEqual(["MainScreen", "B", "C", "A"]);
  stop();
  receiveLink("yjcf://url?actionName=B");
  await vi.advanceTimersByTimeAsync(100);
  expect(keys()).toHaveLength(4);
});
