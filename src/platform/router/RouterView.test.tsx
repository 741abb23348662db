import { draw, settle } from "@test/draw";
import { afterEach, expect, it, vi } from "vitest";
import { Screen } from "../Screen";
import { setTransport } from "../transport";
import { Heading } from "../view/Heading";
import { Router, type SceneTable } from "./Router";
import { RouterView } from "./RouterView";

afterEach(() => {
  // Timers still pending are dropped while the fake clock is in place, so none is carried into the
  // next test.
  vi.clearAllTimers();
  vi.useRealTimers();
});

it("lets no scene take taps while one slides in or away, and then only the shown one", async () => {
  vi.useFakeTimers();
  const router = new Router();
  router.start(["Main", "Goods"].map((key) => [key, async () => ({ default: () => key })]));
  const { place } = await draw(<RouterView router={router} standIn={() => null} />);
  // An "over" layer lies on everything while some scene is not resting, so it counts as no scene
  // at all. Without that check a slide would list both scenes, since only a covered one is inert.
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
  // Reloads are only counted, so the page stays and the later retries can go on in it.
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  const server = vi.fn().mockRejectedValue(new Error("out of reach"));
  setTransport(server);
  let arrive = (_: { default: () => string }) => {};
  let fail = (_: Error) => {};
  const load = () =>
    new Promise<{ default: () => string }>((resolve, reject) => {
      // Each load replaces both functions, so they always settle the latest attempt and not an
      // earlier one.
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
  // The scene stays blank for its first 300 ms; only then does the reason "coming" appear.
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
  // Only the server's answer differs between the two retries. The reload count runs over the whole
  // test, so 0 and then 1 means that the second one alone reloaded.
  server.mockResolvedValue({ ok: true, status: 200, text: "" });
  expect(await tryAgain()).toEqual(["missing", 1]);
  await settle(() => retry());
  await settle(() => arrive({ default: () => "there" }));
  expect(text()).toBe("there");
});

it("keeps what is opened ahead of the table, through a failure too, and never draws what the table refuses", async () => {
  vi.useFakeTimers();
  setTransport(vi.fn().mockRejectedValue(new Error("out of reach")));
  const drawn = new Set<string>();
  const tableOf = (...keys: string[]): SceneTable =>
    keys.map((key) => [key, async () => ({ default: () => void drawn.add(key) })]);
  const rest = vi.fn().mockRejectedValue(new Error("no such file"));
  const router = new Router();
  router.start(tableOf("Main"), undefined, rest);
  const retries: (() => void)[] = [];
  // The new length that push returns is at least 1, so the expression yields the reason to draw.
  const standIn = (why: string, retry: () => void) => retries.push(retry) && why;
  const { text } = await draw(<RouterView router={router} standIn={standIn} />);
  expect(rest).not.toHaveBeenCalled();

  const isOuter = (key: string) => router.has(key) && key !== "Inner";
  await settle(() => {
    router.push("Goods", { id: 7 });
    router.push("Misspelt");
    router.pushIf(isOuter, "Cart", {});
    router.pushIf(isOuter, "Inner", {});
  });
  await settle();
  // Four scenes are kept while the rest of the table can't be had, even the two that will turn out
  // to be refused. Main adds no text.
  expect(text()).toBe("missing".repeat(4));
  rest.mockResolvedValue(tableOf("Goods", "Cart", "Inner"));
  await settle(() => {
    for (const retry of retries) retry();
  });
  // Misspelt is in no table and Inner fails isOuter, so both leave the stack; Goods still has the
  // id it was pushed with.
  expect(router.scenes.map(({ key, params }) => [key, params])).toEqual([
    ["Main", {}],
    ["Goods", { id: 7 }],
    ["Cart", {}],
  ]);
  expect([...drawn].sort()).toEqual(["Cart", "Goods", "Main"]);
  // With the table complete, the same two are turned down at once.
  expect([router.push("Misspelt"), router.pushIf(isOuter, "Inner", {})]).toEqual([false, false]);
});

it("gives the focus to the title of the scene that has come to rest, unless a field of it has the focus", async () => {
  vi.useFakeTimers();
  const router = new Router();
  const screenOf = (title: string) => () => (
    <>
      <Heading>{title}</Heading>
      <input />
    </>
  );
  router.start(["Main", "Goods", "Form"].map((key) => [key, async () => ({ default: screenOf(key) })]));
  const { place } = await draw(<RouterView router={router} standIn={() => null} />);
  const slid = () => settle(() => vi.advanceTimersByTime(router.transitionMs));
  await settle(() => router.push("Goods"));
  await slid();
  expect(document.activeElement).toBe(place.querySelector("[data-scene=Goods] [role=heading]"));

  await settle(() => router.push("Form"));
  // The field has to be drawn before the slide ends, or it could not take the focus ahead of the
  // title.
  await settle();
  const field = place.querySelector<HTMLElement>("[data-scene=Form] input");
  field?.focus();
  await slid();
  expect(document.activeElement).toBe(field);

  // The focus was last in Form, and a holder in another scene doesn't keep Goods from taking it
  // for its title.
  await settle(() => router.pop());
  await slid();
  expect(document.activeElement).toBe(place.querySelector("[data-scene=Goods] [role=heading]"));
});

it("gives no answer to a scene that is sliding out", async () => {
  vi.useFakeTimers();
  const goOn = vi.fn();
  let arrive = () => {};
  class Checkout extends Screen {
    override componentDidMount() {
      this.answer(new Promise<void>((done) => (arrive = done))).then(goOn);
    }
    override render = () => "Checkout";
  }
  const router = new Router();
  router.start([
    ["Main", async () => ({ default: () => null })],
    ["Checkout", async () => ({ default: Checkout })],
  ]);
  const { text } = await draw(<RouterView router={router} standIn={() => null} />);
  await settle(() => router.push("Checkout"));
  await settle(() => vi.advanceTimersByTime(router.transitionMs));
  await settle(() => router.pop());
  // Mounting has replaced arrive by now, so this resolves the promise the screen waits for. The
  // clock has not moved since the pop, so the slide is still under way.
  await settle(arrive);
  // The scene is still mounted, so it is not unmounting that keeps goOn from being called.
  expect(text()).toBe("Checkout");
  expect(goOn).not.toHaveBeenCalled();
});
