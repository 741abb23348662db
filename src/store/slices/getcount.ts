import { ActionTypes } from "../ActionTypes";
import { slice } from "./slice";

const countFavorites = (_: unknown, { favoriteCount }: { favoriteCount: number }) => ({ favoriteCount });

/** How many things the user has looked at, and has marked as favourites. */
export const getcount = slice(
  { historyCount: 0, favoriteCount: 0 },
  {
    [ActionTypes.GET_BROWSECOUNT]: (_, { historyCount }: { historyCount: number }) => ({ historyCount }),
    [ActionTypes.GET_FAVORCOUNT]: countFavorites,
    [ActionTypes.ADD_FAVORCOUNT]: countFavorites,
    [ActionTypes.DEL_FAVORCOUNT]: countFavorites,
  },
);
