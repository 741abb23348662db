/*
 * Runs the real MainProvider and router under fake timers, with empty components for the launch
 * overlay and the scenes. Tests emit app events or move the router, then read the stack, the calls
 * of a back callback or the text on the page. RootLayer is drawn beside the provider because the
 * questions to the user are looked for in the same page.
 */
import { events } from "@platform/events";
import { RootLayer } from "@platform/overlay/rootLayer";
import { router } from "@platform/router/Router";
import { draw, settle } from "@test/draw";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { MainProvider } from "./MainProvider";

vi.mock("./LaunchOverlay", () => ({ LaunchOverlay: () => null }));
vi.mock("@containers/main/MainScreen", () => ({ default: () => null }));
vi.mock("./RouterScenes", () => {
  const load = async () => ({ default: () => null });
  return { RouterScenes: ["MainScreen", "UserLogin", "Goods", "Cart"].map((key) => [key, load]) };
});

let app: Awaited<ReturnType<typeof draw>>;
beforeEach(async () => {
  vi.useFakeTimers();
  app = await draw(
    <>
      <MainProvider />
      <RootLayer />
    </>,
  );
});
afterEach(async () => {
  await app.close();
  vi.useRealTimers();
});

const open = () => router.stack.map(({ key }) => key).join();

it("leads to sign-in once, and again when the user has left it before it came up", async () => {
  const askForSignIn = () => settle(() => events.emit("USER_LOGIN_NOTIFY", {}));
  await askForSignIn();
  await askForSignIn();
  expect(open()).toBe("MainScreen,UserLogin");
  await settle(() => router.pop());
  // The empty scene never sends LOGIN_VIEW_NOTIFY, so only the focus action after the pop can
  // reset the sign-in flag. Without that reset this request would be ignored.
  await askForSignIn();
  expect(open()).toBe("MainScreen,UserLogin");
});

it("runs a scene's back callback when the user goes back from that scene, and only then", async () => {
  const onRouterBackAction = vi.fn();
  const steps = [
    () => router.push("Goods", { onRouterBackAction }),
    () => router.push("Cart"),
    () => router.pop(),
    () => router.popTo("MainScreen"),
    () => router.push("Goods", { onRouterBackAction }),
    () => router.pop(),
  ];
  const calls: number[] = [];
  for (const step of steps) {
    await settle(step);
    calls.push(onRouterBackAction.mock.calls.length);
  }
  // The push of Cart clears the callback and the focus on returning to Goods sets it again. popTo
  // then leaves Goods without a call, as only a "back" action runs it; the last pop is one.
  expect(calls).toEqual([0, 0, 0, 0, 0, 1]);
});

it("runs a back callback that itself goes back only once", async () => {
  const onRouterBackAction = vi.fn(() => router.pop());
  await settle(() => router.push("Goods"));
  await settle(() => router.push("Cart", { onRouterBackAction }));
  await settle(() => router.pop());
  expect(onRouterBackAction).toHaveBeenCalledTimes(1);
  // Goods is still there, so the pop inside the callback didn't take a second scene away.
  expect(router.scenes.map(({ key, phase }) => `${key} ${phase}`).slice(1)).toEqual([
    "Goods entering",
    "Cart leaving",
  ]);
});

it("asks for an update a second after each notice", async () => {
  // The empty text makes askForUpdate use its own wording. Both delays end at 1000 ms, and the
  // second question is read after the first is answered.
  for (const msg of ["", "请更新到 2.0"]) events.emit("USER_NEED_UPDATE", { msg });
  await settle(() => vi.advanceTimersByTime(999));
  expect(app.text()).toBe("");
  await settle(() => vi.advanceTimersByTime(1));
  expect(app.text()).toContain("需要更新才能使用");
  await app.tap("确定");
  expect(app.text()).toContain("请更新到 2.0");
  await app.tap("取消");
});
