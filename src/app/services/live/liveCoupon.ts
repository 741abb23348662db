import { HelperUtils } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { LiveId } from "@platform/native/shell";
import { readJumpRecord } from "../jumps/JumpRecord";
import { jumpTo } from "../jumps/PageJumpRegistry";
import { askToSignIn } from "./askToSignIn";
import type { LiveRoom } from "./LiveProtocol";

interface LiveCoupon {
  btnSwitch?: boolean;
  btnMsg?: string;
  /** Left out: the offer is for signed-in users. */
  btnLoginSwitch?: boolean;
  /** The offer's jump record as JSON text. */
  actiUrlh5?: string;
}

/** The coupon button of the article that leads to a room. `reopen` brings the user back to the room. */
export async function findCoupon(reopen: () => void, articleId?: LiveId): Promise<LiveRoom["couponButton"]> {
  if (!articleId) return undefined;
  const address = addressOf(ApiEndpoints.SELL_CAR_ON_LIVE_GET_COUPON, articleId);
  const answer = await HttpClient.get<LiveCoupon>(address);
  if (!isDone(answer) || !answer.data) return undefined;
  const {
    btnSwitch,
    btnMsg = "",
    btnLoginSwitch = !("btnLoginSwitch" in answer.data),
    actiUrlh5,
  } = answer.data;
  const openOffer = () => {
    const jump = readJumpRecord(actiUrlh5);
    if (jump) jumpTo({ ...jump, onRouterBackAction: reopen });
  };
  return {
    title: btnSwitch ? btnMsg : "",
    liveCouponCallback() {
      if (btnLoginSwitch && !HelperUtils.isLogin()) askToSignIn(openOffer, reopen);
      else openOffer();
    },
  };
}
