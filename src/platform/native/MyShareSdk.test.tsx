import { draw, settle } from "@test/draw";
import { afterEach, expect, it, vi } from "vitest";
import { events } from "../events";
import { RootLayer } from "../overlay/rootLayer";
import { letStandInsAsk } from "./askOutcome";
import { standInShare } from "./MyShareSdk";
import { nativeModule } from "./registry";

afterEach(() => {
  // The permission is module state and would carry over into the next test.
  letStandInsAsk(false);
  vi.useRealTimers();
});

async function share(asks: boolean) {
  // Faked before the share starts, so that its time limit runs on the test's clock.
  vi.useFakeTimers();
  letStandInsAsk(asks);
  standInShare();
  const codes: string[] = [];
  events.on("shareStatus", ({ code }) => codes.push(code));
  const screen = await draw(<RootLayer />);
  await settle(() => {
    nativeModule("MyShareSdk")?.singleShareImg("/shot.png", "QQ");
  });
  return { ...screen, codes };
}

it.each([
  ["成功", "1"],
  ["失败", "-1"],
  ["取消", "0"],
])("reports what the person at the screen says: %s", async (answer, code) => {
  const { tap, codes } = await share(true);
  expect(codes).toEqual([]);
  await tap(answer);
  expect(codes).toEqual([code]);
});

it("never takes an open question for a share", async () => {
  const { codes } = await share(true);
  // Past the 19,000 ms limit, yet still short of 20 seconds.
  await settle(() => vi.advanceTimersByTimeAsync(19_999));
  expect(codes).toEqual(["0"]);
});

it("refuses where nobody may be asked", async () => {
  const { codes, text } = await share(false);
  expect(codes).toEqual(["-1"]);
  expect(text()).toContain("请在手机应用中使用此功能");
});
