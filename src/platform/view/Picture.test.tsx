import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, vi } from "vitest";
import { lookAgain } from "../askingAgain";
import { router } from "../router/Router";
import { SceneContext } from "../router/SceneContext";
import { Picture } from "./Picture";

const CAR = "/pictures/car.svg";
const line = { isBack: false, asked: 0 };
let covered = false;
const scene = { key: "Cars", close() {}, isShown: () => !covered, overlay: () => null };

beforeEach(() => {
  Object.assign(line, { isBack: false, asked: 0 });
  covered = false;
  stopTimers();
  const answering = class {
    onload = () => {};
    onerror = () => {};
    /**
     * Counts the tries made through `new Image()`, not the drawn img. The answer comes in a
     * microtask and reads `isBack` at that moment.
     */
    set src(_address: string) {
      line.asked += 1;
      queueMicrotask(() => (line.isBack ? this.onload() : this.onerror()));
    }
  };
  vi.stubGlobal("Image", answering);
  return () => vi.unstubAllGlobals();
});

async function drawLost() {
  const picture = (
    <SceneContext value={scene}>
      <Picture source={CAR} standIn="/none.svg" />
    </SceneContext>
  );
  const { place } = await draw(picture);
  await settle(() => place.querySelector("img")?.dispatchEvent(new Event("error")));
  return () => place.querySelector("img")?.getAttribute("src");
}

it.each<[string, () => unknown]>([
  ["by itself after some seconds", () => pass(10_000)],
  ["when the phone is connected again", () => window.dispatchEvent(new Event("online"))],
  ["when the app is shown again", () => document.dispatchEvent(new Event("visibilitychange"))],
  ["when its page is pulled down", () => lookAgain(true)],
  [
    "when its scene is shown again",
    async () => {
      covered = true;
      router.push("Cars");
      // Uncovered before the pop, so that a look during the pop finds the scene shown.
      covered = false;
      router.pop();
    },
  ],
])("shows a lost picture %s", async (_when, happens) => {
  router.start([["Cars", async () => ({ default: () => null })]]);
  const shown = await drawLost();
  expect(shown()).toBe("/none.svg");
  line.isBack = true;
  await settle(happens);
  expect(shown()).toBe(CAR);
});

it("asks for a picture that doesn't exist once by itself, and then only when the user looks anew", async () => {
  const shown = await drawLost();
  await pass(600_000);
  // Ten minutes bring one try, five seconds after the loss; it fails, as `isBack` is still false.
  expect(line.asked).toBe(1);
  await settle(() => lookAgain(true));
  await pass(600_000);
  expect([line.asked, shown()]).toEqual([2, "/none.svg"]);
});
