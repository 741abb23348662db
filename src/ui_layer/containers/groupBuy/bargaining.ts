// Whoever has paid a deposit invites friends to bargain.

import type { ShareObject } from "@app/services/ShareService";
import { forThisUser } from "@app/services/user/forThisUser";
import type { GroupPurchaseDetailParams } from "@components/groupBuy/activity";
import { type Amount, Cnf, openScene, settings } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

export const INVITE_CLICK = 92;
/**
 * Also stands in for an empty picture address, since cardOf falls back with || and not with ??.
 */
const NO_PICTURE = `${settings.pictureHost}/none.png`;
/** Of the share panel. */
export const GROUP_SHARING = { type: "groupBuy", onlyWechatAndWechatTimeline: true } as const;

/** What the shared cards and the bargaining page tell of a group. */
export interface SharedGroup extends GroupPurchaseDetailParams {
  goodsName: string | undefined;
  picture: string | undefined;
  /**
   * Read through Number for the share text, so a missing or unreadable amount counts as nothing
   * bargained.
   */
  bargainPrice: Amount;
}

/** False for a guest, and where the service can't say. */
export async function checkPurchasePaid({ activityApplyId, goodsSkuId }: GroupPurchaseDetailParams) {
  const address = addressOf(ApiEndpoints.CHECK_GROUP_BUY_PAID, { activityApplyId, goodsSkuId });
  const answer = await forThisUser(() => HttpClient.get<unknown>(address));
  // A missing answer, one that isn't done and one with empty data all come out as false, so the
  // caller has a plain yes or no.
  return Boolean(answer && isDone(answer) && answer.data);
}

/**
 * The path may bring a query of its own, as the bargaining card's does. The ids then follow with
 * "&", otherwise with "?".
 */
const cardOf = (path: string, { goodsName, picture, activityApplyId, goodsSkuId }: SharedGroup) => ({
  tagName: goodsName,
  thumbImage: picture || NO_PICTURE,
  url: addressOf(Cnf.SHARE_DOMAIN + path, { activityApplyId, goodsSkuId }),
});

/**
 * The card for somebody who has paid: it asks friends for help.
 */
export function bargainShareOf(group: SharedGroup): ShareObject {
  const { goodsName, bargainPrice } = group;
  // With 500 both texts gain "，我都已经砍¥500了". With 0 or undefined the comparison fails and the
  // phrase drops out, leaving whole sentences.
  const boast = Number(bargainPrice) > 0 ? `，我都已经砍¥${bargainPrice}了` : "";
  return {
    ...cardOf("/wxinfo?entry=grouponbargain", group),
    title: "买车拼团还能砍价？",
    titleWechatTimeline: `买车拼团还能砍价？快来帮我一把${boast}！`,
    description: `我正在买${goodsName ?? ""}${boast}，快来帮我一把！`,
  };
}

export const productShareOf = (group: SharedGroup): ShareObject => ({
  ...cardOf("/groupon/groupon_product_details.html", group),
  title: group.goodsName,
  titleWechatTimeline: `${group.goodsName ?? ""}团购还不错哦，快来一起看看吧！`,
  description: "我发现了这个团购还不错哦，快来一起看看吧！",
});

/**
 * The group's ids go to the page as parameters, and what more holds is added after them. The share
 * card is made here, once, so it keeps the amount known at opening. onClosed is handed over as the
 * left back press, which lets the caller reload what friends may have changed meanwhile.
 */
export function openBargaining(group: SharedGroup, onClosed: () => void, more: { canshare?: 1 } = {}): void {
  const { goodsName, activityApplyId, goodsSkuId } = group;
  openScene("CommonWebView", {
    sourceUrl: `${Cnf.SHARE_DOMAIN}/groupon/groupon_bargain.html`,
    params: { activityApplyId, goodsSkuId, ...more },
    barTitle: goodsName,
    needTitle: true,
    canShare: true,
    isShareOfGroup: true,
    shareType: GROUP_SHARING.type,
    share: bargainShareOf(group),
    pressLeftBack: onClosed,
  });
}
