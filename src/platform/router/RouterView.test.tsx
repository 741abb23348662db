import { afterEach, expect, it, vi } from "vitest";
import { draw, settle } from "../../../test/draw";
import { setTransport } from "../transport";
import { Router } from "./Router";
import { RouterView } from "./RouterView";

afterEach(() => {
  vi.clearAllTimers();
  vi.useRealTimers();
});

it("lets no scene take taps while one slides in or away, and then only the shown one", async () => {
  vi.useFakeTimers();
  const router = new Router();
  router.start(["Main", "Goods"].map((key) => [key, async () => ({ default: () => key })]));
  const { place } = await draw(<RouterView router={router} standIn={() => null} />);
  const takesTaps = () =>
    place.querySelector(".over")
      ? []
      : [...place.querySelectorAll("section:not([inert])")].map((scene) => scene.getAttribute("data-scene"));
  const slid = () => settle(() => vi.advanceTimersByTime(router.transitionMs));
  await settle(() => router.push("Goods"));
  expect(takesTaps()).toEqual([]);
  await slid();
  expect(takesTaps()).toEqual(["Goods"]);
  await settle(() => router.pop());
  expect(takesTaps()).toEqual([]);
  await slid();
  expect(takesTaps()).toEqual(["Main"]);
});

it("loads a scene's code again after a failure, and with a fresh page where that can't help", async () => {
  vi.useFakeTimers();
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  const server = vi.fn().mockRejectedValue(new Error("out of reach"));
  setTransport(server);
  let arrive = (_: { default: () => string }) => {};
  let fail = (_: Error) => {};
  const load = () =>
    new Promise<{ default: () => string }>((resolve, reject) => {
      [arrive, fail] = [resolve, reject];
    });
  const router = new Router();
  router.start([["Main", load]]);
  let retry = () => {};
  const standIn = (why: string, again: () => void) => {
    retry = again;
    return why;
  };
  const { text } = await draw(<RouterView router={router} standIn={standIn} />);
  expect(text()).toBe("");
  await settle(() => vi.advanceTimersByTime(300));
  expect(text()).toBe("coming");

  const miss = () => settle(() => fail(new Error("no such file")));
  const tryAgain = async () => {
    await settle(() => retry());
    await miss();
    return [text(), reload.mock.calls.length];
  };
  await miss();
  expect(await tryAgain()).toEqual(["missing", 0]);
  server.mockResolvedValue({ ok: true, status: 200, text: "" });
  expect(await tryAgain()).toEqual(["missing", 1]);
  await settle(() => retry());
  await settle(() => arrive({ default: () => "there" }));
  expect(text()).toBe("there");
});
