import { afterEach, expect, it, vi } from "vitest";
import { draw, settle } from "../../../test/draw";
import { setTransport } from "../transport";
import { Router } from "./Router";
import { RouterView } from "./RouterView";

afterEach(() => {
  vi.clearAllTimers();
  vi.useRealTimers();
});

it("lets only the shown scene take taps, also while another one slides over it or away", async () => {
  const router = new Router();
  router.start(["Main", "Goods"].map((key) => [key, async () => ({ default: () => key })]));
  const { place } = await draw(<RouterView router={router} standIn={() => null} />);
  const takesTaps = () =>
    [...place.querySelectorAll("section:not([inert])")].map((scene) => scene.getAttribute("data-scene"));
  await settle(() => router.push("Goods"));
  expect(takesTaps()).toEqual(["Goods"]);
  await settle(() => router.pop());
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
