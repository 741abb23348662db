import "./notices";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import { type FavoriteItem, FavoriteItemType, type FavoriteSnapshot } from "./favorites";
import { dataForThisUser, forThisUser } from "./forThisUser";

type FavoriteKey = Pick<FavoriteItem, "itemType" | "itemId">;

/** What a page adds to the favourites. */
export interface NewFavorite extends Omit<FavoriteItem, "id" | "itemSnapshot" | "status"> {
  /** With whatever else its page wants kept. */
  snapshot: FavoriteSnapshot & Record<string, unknown>;
}

/** Never asked for a guest, whom the refusal would lead to the sign-in screen. */
export const checkFavorite = async ({ itemId, itemType }: FavoriteKey): Promise<boolean> =>
  Boolean(await dataForThisUser(() => HttpClient.get(ApiEndpoints.CHECK_FAVORITE, { itemId, itemType })));

/** Whether it was done; nothing when the user has changed meanwhile. The user centre hears of each answer. */
async function change({ itemType }: FavoriteKey, send: () => Promise<ApiEnvelope<unknown>>) {
  const answer = await forThisUser(send);
  if (!answer) return undefined;
  events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  // For an article, `success` is all that the service promises.
  return Boolean(isDone(answer) && (answer.data ?? Number(itemType) === FavoriteItemType.article));
}

export const addFavorite = ({ snapshot, ...item }: NewFavorite) =>
  change(item, () =>
    HttpClient.post(ApiEndpoints.ADD_STORE, {
      categoryId: null,
      categoryName: null,
      ...item,
      itemSnapshot: JSON.stringify(snapshot),
    }),
  );

export const removeFavorite = ({ itemId, itemType }: FavoriteKey) =>
  change({ itemId, itemType }, () => HttpClient.get(ApiEndpoints.CANCEL_STORE, { itemId, itemType }));
