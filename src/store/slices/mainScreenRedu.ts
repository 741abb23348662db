/*
 * Tracks the tab in front and which tabs have yet to show their page. Tab 0 has no entry in
 * mainLoadBoo, so looking it up gives undefined, which reads as not waiting.
 */
import { ActionTypes } from "../ActionTypes";
import { slice } from "./slice";

interface MainScreenState {
  presentedIndex: number | string;
  /** By tab index: true until the tab's page is first shown. */
  mainLoadBoo: Readonly<Record<number, boolean>>;
}

const initial: MainScreenState = {
  presentedIndex: "0",
  mainLoadBoo: { 1: true, 2: true, 3: true, 4: true },
};

export const mainScreenRedu = slice(initial, {
  [ActionTypes.MAIN_SCREEN_CLICK]: (_, { index }: { index: number }) => ({ presentedIndex: index }),
  [ActionTypes.MAIN_LOAD_BOO]: ({ mainLoadBoo }, { index }: { index: number }) => ({
    mainLoadBoo: { ...mainLoadBoo, [index]: false },
  }),
});
