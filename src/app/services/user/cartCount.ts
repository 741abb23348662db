import { currentCityName } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import { forThisUser } from "./forThisUser";

/** Tells the app how many goods are in the user's cart. A guest has none to ask for. */
export async function announceCartCount(): Promise<void> {
  const query = { shoppingType: 1, cityName: currentCityName };
  const answer = await forThisUser(() => HttpClient.get<number>(ApiEndpoints.BUYCAR_COUNT, query));
  if (answer && isDone(answer)) events.emit("YJ_CART_COUNT_CHANGED", Number(answer.data) || 0);
}

export const forgetCartCount = (): void => events.emit("YJ_CART_COUNT_CHANGED", 0);
