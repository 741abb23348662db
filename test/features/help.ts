import { drawScene } from "../drawScene";
import { watchRequests } from "../requests";
import { allowQuickTaps } from "../taps";

/** Offers of the local service's help campaign. */
export const OFFERS = {
  perfume: 8101,
  tyreFitting: 8103,
  seatCover: 8104,
  cleaning: 8105,
  pillow: 8106,
  childSeat: 8108,
  soldOut: 8110,
  coming: 8111,
  over: 8112,
} as const;

/** Opens a scene of the campaign for a finger that no tap guard holds back. */
export async function drawHelp(key: string, params = {}) {
  allowQuickTaps();
  const sent = watchRequests();
  return { ...(await drawScene(key, params)), sent };
}
