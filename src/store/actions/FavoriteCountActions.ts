import { ActionTypes } from "../ActionTypes";
import type { ActionOf } from "../rootReducer";

/** How many visits the browse history holds. */
export const saveBrowseCount = (historyCount: number): ActionOf<"GET_BROWSECOUNT"> => ({
  type: ActionTypes.GET_BROWSECOUNT,
  historyCount,
});

/** @public */
export const saveFavorCount = (favoriteCount: number): ActionOf<"GET_FAVORCOUNT"> => ({
  type: ActionTypes.GET_FAVORCOUNT,
  favoriteCount,
});

/** One more than the count given, which is the slice's current one. */
export const addFavorCount = (favoriteCount: number): ActionOf<"ADD_FAVORCOUNT"> => ({
  type: ActionTypes.ADD_FAVORCOUNT,
  favoriteCount: favoriteCount + 1,
});

export const delFavorCount = (favoriteCount: number): ActionOf<"DEL_FAVORCOUNT"> => ({
  type: ActionTypes.DEL_FAVORCOUNT,
  favoriteCount: favoriteCount - 1,
});
