import type { Id } from "@globals";
import type { AppState } from "@store/rootReducer";
import { useSelector } from "react-redux";

/** How many dealers of the chosen city quote for a product; "--" until `fetchFourShopList` has been answered. */
export const useQuotingShops = (productId: Id | undefined): number | string =>
  useSelector(({ fourShop }: AppState) => fourShop.fourShopList[productId ?? ""]?.length ?? "--");
