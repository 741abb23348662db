import { LogErr, LogInfo, STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import type { LiveId } from "@platform/native/shell";
import { showToast } from "@platform/overlay/toast";
import { inTime } from "@platform/patience";
import { fetchCustomerId } from "../account/fetchCustomerId";
import type { ShareObject } from "../ShareService";
import { askToSignIn } from "./askToSignIn";
import { LiveProtocol, type LiveRoom } from "./LiveProtocol";
import { findCoupon } from "./liveCoupon";
import { shareFromLive, stopSharing } from "./liveShare";

const CUSTOMER_KEY = "YJCustomerId";

/** Counts the starts: what an earlier one still waits for must not open over a later one. */
let starts = 0;

/** Opens a live room for the signed-in customer or a guest, with the coupon of the article that led to it. */
export async function startLive(liveId?: LiveId, share?: ShareObject, articleId?: LiveId): Promise<void> {
  LogInfo("startLive", liveId, share, articleId);
  if (!liveId) return showToast("无效的直播间，请联系客服");
  starts += 1;
  const start = starts;
  const startAgain = () => startLive(liveId, share, articleId);
  const [couponButton, userInfo] = await Promise.all([
    orNothing(findCoupon(startAgain, articleId)),
    orNothing(findCustomer()),
  ]);
  if (start !== starts) return;
  LiveProtocol.startLive({
    liveId,
    userInfo,
    couponButton,
    liveLoginCallback: () => askToSignIn(startAgain, startAgain),
    liveShareCallback: (platform) => shareFromLive(platform, share),
    liveCloseCallback: stopSharing,
  });
}

/** A room opens all the same when the coupon or the customer can't be found, or not soon. */
const orNothing = <T>(answer: Promise<T>): Promise<T | undefined> =>
  inTime(answer).catch((error) => {
    LogErr("startLive", error);
    return undefined;
  });

async function findCustomer(): Promise<LiveRoom["userInfo"]> {
  if (!(await SessionStore.getToken())) return undefined;
  const customerId = await STORAGE.load<string>({ key: CUSTOMER_KEY }).catch(askForCustomerId);
  // That question may have renewed the token.
  const token = await SessionStore.getToken();
  return customerId && token ? { customerId, token } : undefined;
}

async function askForCustomerId(): Promise<string | undefined> {
  const customerId = await fetchCustomerId();
  if (customerId) STORAGE.save({ key: CUSTOMER_KEY, data: customerId, expires: null });
  return customerId;
}
