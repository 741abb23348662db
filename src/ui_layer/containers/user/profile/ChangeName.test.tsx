/*
 * Types names into the name screen and presses its button. A good name must reach the callback
 * trimmed and close the screen; a bad one must show its complaint and leave the screen open.
 */
import { drawScreen } from "@test/drawScreen";
import { expect, it, vi } from "vitest";
import ChangeName from "./ChangeName";

const RULE = '2-40个字符,可由中英文、数字、"-"、"_"组成';

it.each([
  ["  ab  ", "ab"],
  ["a b", "a b"],
  ["车主_-1", "车主_-1"],
  ["a", RULE],
  ["   ", "昵称不能为空"],
  ["ab!", RULE],
  ["a.b", RULE],
])("%j", async (typed, outcome) => {
  const changeNameFun = vi.fn();
  const { type, tap, text, closeScene } = await drawScreen(<ChangeName changeNameFun={changeNameFun} />);
  await type(typed);
  await tap("完 成");
  const accepted = changeNameFun.mock.calls.length > 0;
  // A refused name is judged by the page's text without title and button, which leaves just the
  // toast.
  expect(accepted ? changeNameFun.mock.calls : text().replace("修改昵称完 成", "")).toEqual(
    accepted ? [[outcome]] : outcome,
  );
  expect(closeScene).toHaveBeenCalledTimes(accepted ? 1 : 0);
});

it("takes no 41st character, and needs nobody who waits for the name", async () => {
  // No changeNameFun is given, so closing must work without a listener.
  const { type, tap, place, closeScene } = await drawScreen(<ChangeName username={"a".repeat(40)} />);
  await type("b".repeat(41));
  expect(place.querySelector("input")?.value).toBe("b".repeat(40));
  await tap("完 成");
  expect(closeScene).toHaveBeenCalled();
});
