/*
 * Tests the title bar against the real router: going back, replacing the title through the handle,
 * and opening the request log. Before each test the router is started afresh with a second scene
 * pushed, so that there is somewhere to go back to. `RunEnvironment.mode` is shared by all the
 * tests and is put back after each.
 */
import { developerTool, RunEnvironment } from "@globals";
import { router } from "@platform/router/Router";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { TitleBar, type TitleBarHandle } from "./TitleBar";

const hook = vi.fn();
const scene = async () => ({ default: () => null });
const { mode } = RunEnvironment;

beforeEach(() => {
  router.start(
    [
      ["First", scene],
      ["Second", scene],
      ["RequestLog", developerTool(() => scene())],
    ],
    hook,
  );
  router.push("Second");
  // Starting and pushing may already have reached the hook; clearing it makes the first recorded
  // call the one the test causes.
  hook.mockClear();
});
afterEach(() => {
  RunEnvironment.mode = mode;
});

it("goes back plainly, or does what its screen says instead", async () => {
  const pressLeft = vi.fn();
  const view = await draw(<TitleBar title="订单" pressLeft={pressLeft} />);
  await view.tap("返回");
  // `[[]]` means one call with no arguments: the press event is not passed on to the screen.
  expect([pressLeft.mock.calls, router.shown?.key]).toEqual([[[]], "Second"]);
  await view.redraw(<TitleBar title="订单" />);
  await view.tap("返回");
  expect(hook.mock.calls[0]).toEqual([{ type: "back" }]);
  expect(router.shown?.key).toBe("First");
});

it("shows the title of its holder until the screen hands it properties again", async () => {
  const bar = createRef<TitleBarHandle>();
  const view = await draw(<TitleBar ref={bar} title="加载中" />);
  await settle(() => bar.current?.setTitle("保养手册"));
  expect(view.text()).toBe("保养手册");
  // The title property is the same as before, yet the text set through the handle gives way,
  // because the redraw hands over new properties.
  await view.redraw(<TitleBar ref={bar} title="加载中" />);
  expect(view.text()).toBe("加载中");
});

it("opens the request log from the title outside production", async () => {
  const view = await draw(<TitleBar title="订单" />);
  await view.tap("订单");
  // The first tap must change nothing: the mode the tests start in does not offer the log.
  expect(router.shown?.key).toBe("Second");
  RunEnvironment.mode = "pro-prod";
  // The mode is read while drawing, so the new one takes effect only after a redraw.
  await view.redraw(<TitleBar title="订单" />);
  await view.tap("订单");
  expect(router.shown?.key).toBe("RequestLog");
});
