/*
 * Tests the row that asks for an SMS code, with fake timers in place of real waiting. The requests
 * it sends are watched, or refused with a chosen code, and the button's text shows the state the
 * row is in. Its send time lives in the module and outlasts a test, so the tests must not share an
 * hour.
 */
import { bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CommonInputWithCounter, type CommonInputWithCounterProps } from "./CommonInputWithCounter";

let hour = 0;
beforeEach(() => {
  vi.useFakeTimers();
  // Far from the taps of the test before.
  hour += 1;
  // The first test starts at 3,600,000 ms, the second at 7,200,000 ms, and so on.
  vi.setSystemTime(hour * 3_600_000);
});
afterEach(() => vi.useRealTimers());

/**
 * Moves the timers and the mocked clock together, whereas setSystemTime alone moves the clock
 * without firing a tick.
 */
const pass = (seconds: number) => settle(() => vi.advanceTimersByTimeAsync(seconds * 1000));

function drawRow(more: Partial<CommonInputWithCounterProps> = {}) {
  const form = { text: "", _viewId: "phonecode", _getValue: () => {} } as const;
  const asked = { phoneNum: "13900139000", phoneNumType: "register", captcha: "" } as const;
  return drawScreen(<CommonInputWithCounter {...form} {...asked} {...more} />);
}

it("sends one code for two quick taps, and counts by the clock", async () => {
  const sent = watchRequests();
  const row = await drawRow();
  await row.tap("获取验证码");
  await row.tap("已发送验证码(60)");
  await pass(1);
  expect([row.text(), sent.length]).toEqual(["已发送验证码(59)", 1]);
  // The phone sleeps: no tick comes, but time goes on.
  vi.setSystemTime(Date.now() + 30_000);
  // 1 s, the 30 s jump and this 1 s make 32 s since sending, and 60 - 32 = 28.
  await pass(1);
  expect(row.text()).toBe("已发送验证码(28)");
  await pass(28);
  expect(row.text()).toBe("重发验证码");
  await row.tap("重发验证码");
  expect([row.text(), sent.length]).toEqual(["已发送验证码(60)", 2]);
  // The phone's clock was an hour ahead, and is set right.
  vi.setSystemTime(Date.now() - 3_600_000);
  // The time passed is now negative, which ends the wait at once instead of stretching it by an
  // hour.
  await pass(1);
  expect(row.text()).toBe("重发验证码");
});

it("asks by itself where the form wants it, but never for half a number", async () => {
  const sent = watchRequests();
  const row = await drawRow({ getNum: true, phoneNum: "1390013900" });
  expect([await row.told(), sent]).toEqual(["请输入正确的手机号码", []]);
});

it.each([
  ["APCSM150001", "需要输入验证码", "showCode"],
  ["APCSM150002", "验证码输入错误", "refreshCode"],
  ["APCSM150005", "短信验证码发送太频繁", ""],
  ["CBCSS12006", "获取短信太频繁", ""],
  ["9999", "获取手机验证码失败", ""],
  ["0000", "获取手机验证码失败", ""],
])("tells what %s means and stays ready", async (code, message, called) => {
  // The last two codes have no text of their own in the row, so they check its fallback message.
  bend({ path: "getMessageVerifyCode", refuse: { code, msg: "", success: false } });
  const calls: string[] = [];
  const row = await drawRow({
    showCode: () => calls.push("showCode"),
    refreshCode: () => calls.push("refreshCode"),
  });
  await row.tap("获取验证码");
  expect([await row.told(), calls.join(), row.text()]).toEqual([message, called, "获取验证码"]);
});
