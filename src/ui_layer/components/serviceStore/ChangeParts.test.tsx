/*
 * Draws the part picker against a bent list of two parts and checks what its confirm button hands
 * to the holder.
 */
import { bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { expect, test, vi } from "vitest";
import ChangeParts from "./ChangeParts";

test("hands back the part that was marked last, and nothing before one is", async () => {
  const parts = [11, 12].map((partsId) => ({ partsId, partsName: "机油", partsPrice: 88 }));
  bend({ path: "/life-main-mapp/maintenance-mapi/replaceParts", data: parts });
  const sureAction = vi.fn();
  const screen = await drawScreen(
    <ChangeParts merchantId={27846010} itemDetail={{ id: 1 }} sureAction={sureAction} />,
  );
  await screen.shows("全合成机油(1L装)");
  await screen.tap("确定");
  await screen.shows("请选择更换保养项");
  await screen.told();

  const lines = screen.place.querySelectorAll<HTMLElement>("[role=radio]");
  // Presses the first line, then the second, settling after each. The single expected call with
  // parts[1] proves that a later mark replaces the earlier one.
  for (const place of [0, 1]) await settle(() => lines[place]?.click());
  await screen.tap("确定");
  expect(sureAction.mock.calls).toEqual([[parts[1]]]);
});
