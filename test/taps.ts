import { HelperUtils } from "@globals";
import { timeTouches } from "@platform/view/doubleTap";
import { vi } from "vitest";
import { settle } from "./draw";

/** A test taps faster than the guard against double taps lets a finger. */
export const allowQuickTaps = () => vi.spyOn(HelperUtils, "checkQuick").mockReturnValue(true);

/** Two quick taps of a finger, with all that a browser tells of them. */
export function doubleTap(thing: Element | undefined): Promise<void> {
  timeTouches();
  return settle(() => {
    for (const detail of [1, 2]) {
      for (const type of ["pointerdown", "pointerup"]) {
        thing?.dispatchEvent(new PointerEvent(type, { bubbles: true }));
      }
      thing?.dispatchEvent(new MouseEvent("click", { bubbles: true, detail }));
    }
  });
}
