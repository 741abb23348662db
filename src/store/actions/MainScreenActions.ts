import { ActionTypes } from "../ActionTypes";
import type { ActionOf } from "../rootReducer";

/** A tab has been chosen for the first time. */
export const tabbarOnSelect = (index: number): ActionOf<"MAIN_LOAD_BOO"> => ({
  type: ActionTypes.MAIN_LOAD_BOO,
  index,
});
