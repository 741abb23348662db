/*
 * Checks that the update scene closes itself once and draws nothing without a text in `context`,
 * and that values of wrong types in other props don't reach the screen.
 */
import { drawScreen } from "@test/drawScreen";
import { expect, it } from "vitest";
import UpdateScene from "./UpdateScene";

it.each<[link: object, shown: string, closes: number]>([
  [{}, "", 1],
  [{ context: { a: 1 } }, "", 1],
  [
    { context: "版本：2.0", title: {}, leftButtonTitle: [], rightButtonTitle: null },
    "davo版本：2.0稍后更新前往appStore更新",
    0,
  ],
])("shows only an update that it was given: %j", async (link, shown, closes) => {
  const scene = await drawScreen(<UpdateScene {...link} />);
  expect([scene.text(), scene.closeScene.mock.calls.length]).toEqual([shown, closes]);
});
