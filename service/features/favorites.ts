import type { FavoriteItem } from "@app/services/user/favorites";
import { favoritesOf, shelves, withId } from "../data/users/favorites";
import type { User } from "../state";
import { ok, type Routes, signedIn } from "../types";

const isId = (sent: unknown) => typeof sent === "string" || typeof sent === "number";
const textIn = (sent: unknown) => (typeof sent === "string" ? sent : undefined);

const find = (user: User, query: URLSearchParams): FavoriteItem | undefined =>
  favoritesOf(user).find(
    ({ itemId, itemType }) =>
      String(itemId) === query.get("itemId") && String(itemType) === query.get("itemType"),
  );

const remove = (user: User, goes: (favorite: FavoriteItem) => boolean) => {
  shelves.set(
    user,
    favoritesOf(user).filter((favorite) => !goes(favorite)),
  );
  return ok(true);
};

export const routes: Routes = {
  "GET /customer-main-mapp/favorite-mapi/findFavoriets": signedIn(({ user, query }) => {
    const types = query.getAll("itemType");
    const favorites = favoritesOf(user).filter(({ itemType }) => types.includes(String(itemType)));
    return ok({ count: favorites.length, favorites: favorites.slice(0, Number(query.get("pageSize"))) });
  }),
  "GET /customer-main-mapp/favorite-mapi/removeById": signedIn(({ user, query }) => {
    const ids = (query.get("favItemId") ?? "").split(",");
    return remove(user, ({ id }) => ids.includes(String(id)));
  }),
  "GET /customer-main-mapp/favorite-mapi/checkFavorite": signedIn(({ user, query }) =>
    ok(find(user, query) !== undefined),
  ),
  "GET /customer-main-mapp/favorite-mapi/remove": signedIn(({ user, query }) => {
    const found = find(user, query);
    return remove(user, (favorite) => favorite === found);
  }),
  "POST /customer-main-mapp/favorite-mapi/add": signedIn(({ user, body }) => {
    const { itemType, itemId, itemName, itemSnapshot, channel, categoryId } = body;
    if (!isId(itemType) || !isId(itemId)) return ok(false);
    const favorite = withId({
      itemType,
      itemId,
      status: true,
      itemName: textIn(itemName),
      itemSnapshot: textIn(itemSnapshot),
      channel: textIn(channel),
      categoryId: typeof categoryId === "number" ? categoryId : null,
    });
    favoritesOf(user).unshift(favorite);
    return ok(true);
  }),
};
