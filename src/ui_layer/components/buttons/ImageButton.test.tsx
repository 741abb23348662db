/*
 * Checks that `ImageButton` takes no taps while busy or disabled, and what it shows meanwhile.
 */
import { draw, settle } from "@test/draw";
import { expect, it, vi } from "vitest";
import { ImageButton } from "./ImageButton";

it("takes no second tap until it is given back", async () => {
  const onPress = vi.fn<(restore: () => void) => void>();
  const { text, tap } = await draw(<ImageButton text="提交订单" onPress={onPress} />);
  await tap("提交订单");
  // The label has changed to 请求中 by now, so the second tap must aim at that.
  await tap("请求中");
  expect(onPress).toHaveBeenCalledTimes(1);
  // The first argument of the first call is the restore function; calling it ends the busy state.
  await settle(onPress.mock.calls[0]?.[0]);
  expect(text()).toBe("提交订单");
});

it.each([
  ["greys out with its own text", false, "请先同意条款", 0],
  ["keeps its look and spins in busy mode", true, "去支付", 1],
])("disabled by its screen, it %s", async (_, btnEnable, shown, spinners) => {
  const onPress = vi.fn();
  const { text, tap, place } = await draw(
    <ImageButton text="去支付" textDisable="请先同意条款" disabled btnEnable={btnEnable} onPress={onPress} />,
  );
  await tap(shown);
  expect([text(), place.querySelectorAll("[role=progressbar]").length]).toEqual([shown, spinners]);
  expect(onPress).not.toHaveBeenCalled();
});
