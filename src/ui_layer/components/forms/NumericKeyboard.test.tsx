/*
 * Drives the keyboard as a screen does, opening it through its reference and tapping its keys, and
 * compares the texts it reports. `open` draws and shows it and hands back the tools for each test.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { NumericKeyboard } from "./NumericKeyboard";

async function open(start: string, maxLength?: number) {
  const keyboard = createRef<NumericKeyboard>();
  const [callbackFun, hideKeyboard] = [vi.fn(), vi.fn()];
  const { tap } = await draw(
    <NumericKeyboard
      ref={keyboard}
      maxLength={maxLength}
      callbackFun={callbackFun}
      hideKeyboard={hideKeyboard}
      isShowkey
    />,
  );
  const show = (text: string) => settle(() => keyboard.current?.show(text));
  await show(start);
  const press = async (keys: string) => {
    // "<" stands for the delete key, which has a label and no letter.
    for (const key of keys) await tap(key === "<" ? "删除" : key);
  };
  return { tap, press, show, hidden: hideKeyboard, reported: () => callbackFun.mock.calls.flat() };
}

// In the third case the last two deletions meet an empty text and report nothing. In the fourth, 5
// is refused, the first deletion leaves "123", still at the limit and unreported, and the second
// reports "12".
it.each<[string, string, number | undefined, string, string[]]>([
  ["takes no more than its length", "", 2, "123", ["1", "12"]],
  ["begins with neither 0 nor X", "", undefined, "0X10X", ["1", "10", "10X"]],
  ["goes on from the starting text", "12", undefined, "3<<<<<", ["123", "12", "1", ""]],
  ["reports a text that was too long once it is short enough", "1234", 3, "5<<6", ["12", "126"]],
])("%s", async (_, start, maxLength, keys, texts) => {
  const { press, reported } = await open(start, maxLength);
  await press(keys);
  expect(reported()).toEqual(texts);
});

it.each(["取消", "确定", "关闭"])("closes once by %s and keeps the text while open", async (way) => {
  const { tap, press, show, hidden, reported } = await open("1");
  // Ignored, because the keys are already open: the 2 is added to "1". After closing, the same
  // call does start from "9".
  await show("9");
  await press("2");
  await tap(way);
  expect([reported(), hidden.mock.calls.length]).toEqual([["12"], 1]);
  await show("9");
  await press("2");
  expect(reported()).toEqual(["12", "92"]);
});
