import { isDone } from "@network/envelope";
import "@app/services/user/notices";
import { type FavoriteItem, FavoriteItemType as Type } from "@app/services/user/favorites";
import { Cnf } from "@globals";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";

interface FavoritePage {
  /** Of all favourites of these types, also of those that are not sent. */
  count?: number;
  favorites?: FavoriteItem[];
}

const SERVICE = "/customer-main-mapp/favorite-mapi";
const MOST = 100;

/** The types that each list asks for, in the order of the address. */
const shelves = {
  newCar: [Type.floorPrice, Type.fixedPrice, Type.newCarGoods, Type.carSerial, Type.carModel],
  carLife: [Type.carLifeGoods],
  article: [Type.article],
} as const;
export type Shelf = keyof typeof shelves;

export const findFavorites = (shelf: Shelf) => {
  const types = shelves[shelf].map((type) => `itemType=${type}`).join("&");
  return HttpClient.get<FavoritePage | undefined>(
    `${Cnf.API_DOMAIN}${SERVICE}/findFavoriets?${types}&pageSize=${MOST}`,
  );
};

/** Answers whether the service has removed them; the app is told then. */
export async function removeFavorites(favorites: readonly FavoriteItem[]): Promise<boolean> {
  const favItemId = favorites.map(({ id }) => id).join(",");
  const answer = await HttpClient.get(addressOf(`${Cnf.API_DOMAIN}${SERVICE}/removeById`, { favItemId }));
  const removed = Boolean(isDone(answer) && answer.data);
  if (removed) events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  return removed;
}
