import { ActionTypes } from "../ActionTypes";
import type { ActionOf } from "../rootReducer";

export const tabbarClick = (index: number): ActionOf<"MAIN_SCREEN_CLICK"> => ({
  type: ActionTypes.MAIN_SCREEN_CLICK,
  index,
});

/** A tab has been chosen for the first time. */
export const tabbarOnSelect = (index: number): ActionOf<"MAIN_LOAD_BOO"> => ({
  type: ActionTypes.MAIN_LOAD_BOO,
  index,
});
