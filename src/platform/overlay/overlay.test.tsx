/*
 * Draws alerts, toasts and modal boxes, and drives them by taps, the back key, scene changes and
 * user changes. The waiting alerts, the sheets of the root layer and the router's stack live in
 * their modules and outlast a single test, so a test that raises an alert also brings it to its
 * end.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, expect, it, onTestFinished, vi } from "vitest";
import { pressBack } from "../backKey";
import { events } from "../events";
import { afterInteractions } from "../interactions";
import { router } from "../router/Router";
import { SceneContext, type SceneHandle } from "../router/SceneContext";
import { showAlert } from "./alert";
import { ModalBox } from "./ModalBox";
import { RootLayer } from "./rootLayer";
import { showToast } from "./toast";

afterEach(() => vi.useRealTimers());

// Each row gives the changed viewport and the padding expected above and below. The page is 800
// high: a visible height of 500 leaves 300 below, and with 120 pushed out above, 800 - 120 - 500
// leaves 180. In the last row the width has halved as well, which means zoom and not a keyboard,
// so no room is kept.
it.each([
  ["the keyboard's height", { height: 500 }, "0px", "300px"],
  ["what the phone has pushed out", { height: 500, offsetTop: 120 }, "120px", "180px"],
  ["nothing on an enlarged page", { height: 400, width: 195 }, "0px", "0px"],
])("leaves around a box at the bottom %s", async (_, shrunk, top, bottom) => {
  const whole = { width: 390, height: 800, offsetTop: 0 };
  const seen = Object.assign(new EventTarget(), whole);
  vi.stubGlobal("visualViewport", seen);
  const page = document.documentElement;
  // Page and viewport begin at the same size, so any padding comes from the viewport's change
  // alone.
  const sizes = [
    vi.spyOn(page, "clientHeight", "get").mockReturnValue(800),
    vi.spyOn(page, "clientWidth", "get").mockReturnValue(390),
  ];
  // Runs after a failed expectation too, so the replaced viewport and sizes can't reach the next
  // test.
  onTestFinished(() => {
    vi.unstubAllGlobals();
    for (const size of sizes) size.mockRestore();
  });
  const box = createRef<ModalBox>();
  const { place } = await draw(<ModalBox ref={box} place="bottom" />);
  await settle(() => box.current?.open());
  // Changes are merged into the same object, so an offsetTop of 120 stays until `whole`, which
  // names all three fields, sets it back.
  const roomAfter = async (change: object) => {
    await settle(() => Object.assign(seen, change).dispatchEvent(new Event("resize")));
    const style = place.querySelector<HTMLElement>(".over")?.style;
    return [style?.paddingTop, style?.paddingBottom];
  };
  expect(await roomAfter(shrunk)).toEqual([top, bottom]);
  expect(await roomAfter(whole)).toEqual(["0px", "0px"]);
});

it("shows several alerts one after the other, and runs the button that was tapped", async () => {
  const screen = await draw(<RootLayer />);
  const sure = vi.fn();
  await settle(() => {
    showAlert({
      message: "第一",
      buttons: [{ text: "取消" }, { text: "确定", onPress: sure }],
      dismissable: false,
    });
    // Without buttons of its own it gets the default one, and it is dismissable by default.
    showAlert({ message: "第二" });
  });
  expect(screen.text()).toContain("第一");
  expect(screen.text()).not.toContain("第二");
  // The alert takes the key press, hence true, although it may not be dismissed by it.
  await settle(() => expect(pressBack()).toBe(true));
  expect(screen.text()).toContain("第一");
  await screen.tap("确定");
  expect(sure).toHaveBeenCalledTimes(1);
  expect(screen.text()).toContain("第二");
  await settle(() => pressBack());
  // The second press finds no handler: a closed alert has to give up its hold on the back key.
  expect([screen.text(), pressBack()]).toEqual(["", false]);
});

it("closes a question with the scene that it is about, also one that still waits", async () => {
  vi.useFakeTimers();
  const none = async () => ({ default: () => null });
  router.start([
    ["Form", none],
    ["Cashier", none],
  ]);
  const screen = await draw(<RootLayer />);
  await settle(() => {
    // Both questions note the id of Form. The push closes the first through the router's watcher,
    // and the second is then dropped as it comes up for its turn. The third notes no scene and is
    // shown.
    for (const message of ["放弃?", "删除?"]) showAlert({ message, ofScene: true });
    showAlert({ message: "已提交" });
    router.push("Cashier");
  });
  expect(screen.text()).toBe("已提交确定");
  await settle(() => pressBack());
  // The next test begins at rest.
  vi.runAllTimers();
});

it("closes a question when the user whom it was put to has left", async () => {
  const screen = await draw(<RootLayer />);
  await settle(() => showAlert({ message: "取消订单?", ofScene: true }));
  // No scene changes here, so the event alone has to close the question.
  await settle(() => events.emit("userChanged", { signedIn: true, formerLeft: true, elsewhere: true }));
  expect(screen.text()).toBe("");
});

it("stands whatever a service sends for a message", async () => {
  const screen = await draw(<RootLayer />);
  // JSON.parse returns any, so an object passes for a string here. React throws when it is given a
  // plain object to draw.
  const message = JSON.parse('{"reason":1}');
  await settle(() => {
    showToast(message);
    showAlert({ title: "提示", message });
  });
  // The tap can only succeed if the alert was drawn. Afterwards just its title is looked for,
  // since the toast may still stand.
  await screen.tap("确定");
  expect(screen.text()).not.toContain("提示");
});

it("leaves a box open for the next user that nobody may close", async () => {
  const forced = createRef<ModalBox>();
  const other = createRef<ModalBox>();
  await draw(
    <>
      <ModalBox ref={forced} closable={false} />
      <ModalBox ref={other} />
    </>,
  );
  await settle(() => {
    for (const { current } of [forced, other]) current?.open();
  });
  await settle(() => events.emit("userChanged", { signedIn: true, formerLeft: true, elsewhere: true }));
  expect([forced.current?.isOpen, other.current?.isOpen]).toEqual([true, false]);
});

it("closes a box by the back key only while its scene is shown", async () => {
  vi.useFakeTimers();
  // isShown reads this variable at each call, so the scene can come to the front without a new
  // drawing.
  let shown = false;
  const closed = vi.fn();
  const scene: SceneHandle = { key: "Goods", close: () => {}, isShown: () => shown, overlay: () => null };
  const box = createRef<ModalBox>();
  const screen = await draw(
    <SceneContext value={scene}>
      <ModalBox ref={box} onClosed={closed}>
        选择规格
      </ModalBox>
    </SceneContext>,
  );
  await settle(() => box.current?.open());
  expect([screen.text(), pressBack()]).toEqual(["选择规格", false]);
  shown = true;
  await settle(() => expect(pressBack()).toBe(true));
  await settle(() => vi.runAllTimers());
  expect([screen.text(), closed.mock.calls.length]).toEqual(["", 1]);
});

it("lets waiting work go on when a box goes while it closes", async () => {
  vi.useFakeTimers();
  const box = createRef<ModalBox>();
  const screen = await draw(<ModalBox ref={box} />);
  await settle(() => box.current?.open());
  await settle(() => box.current?.close());
  const work = vi.fn();
  afterInteractions(work);
  // The timers have not moved since close(), so the box is taken away in the middle of closing and
  // must still release the work that waits.
  await screen.close();
  vi.runAllTimers();
  expect(work).toHaveBeenCalled();
});
