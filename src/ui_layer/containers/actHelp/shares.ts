/*
 * Builds what is shared for the campaign, for a user's task and for a single offer. Each function
 * returns a new ShareObject and sends nothing itself; the ids travel in the link's query.
 */
import type { ShareObject } from "@app/services/ShareService";
import { Cnf, givenId, givenText, type Id, shareIcon } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import type { GoodsSku } from "@store/GoodsDetail";

export const campaignShare = (): ShareObject => ({
  title: "抢→车主大牌好物，助力0元领！",
  tagName: "助力0元领",
  description: "老司机拼人气的时候到了！全场包邮，人人有份！",
  url: ApiEndpoints.ACT_SHARE_H5_MAIN,
  thumbImage: shareIcon,
});

export const taskShare = (taskId: Id | undefined): ShareObject => ({
  title: "我在参加“大牌好物0元领”活动，快帮我助力一起领！",
  tagName: "0元领",
  description: "全场包邮，人人有份！",
  url: addressOf(ApiEndpoints.ACT_SHARE_URL, { taskId: givenId(taskId) ?? "" }),
  thumbImage: shareIcon,
});

/**
 * Used for both title fields, so the offer reads the same wherever it is shared.
 */
const OFFER_TITLE = "0元包邮疯狂送→火速领车主好物！";

/**
 * The picture is the first of the sku. `||` rather than `??` lets an empty text fall back to the
 * share icon too, not only a missing one.
 */
export const offerShare = (applyId: Id, merchantId: Id, sku: GoodsSku): ShareObject => ({
  title: OFFER_TITLE,
  titleWechatTimeline: OFFER_TITLE,
  tagName: "0元领",
  description: "davo福利来袭，人人有份！",
  url: addressOf(`${Cnf.SHARE_DOMAIN}/marketing_help/goods_detail.html`, { applyId, merchantId }),
  thumbImage: givenText(sku.imageList?.[0]?.url) || shareIcon,
});
