// The web pages of a group buy of car goods. Those who receive a link rely on the order of its fields.
import type { ShareObject } from "@app/services/ShareService";
import { type Amount, givenId, givenText, type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { placeholderPicture } from "./pictures";

export const GROUP_SHARE_TYPE = "carLiveGroupPurchase";

/** What names an offer, and one of its SKUs. */
export interface GroupOfferIds {
  activityApplyId?: Id | undefined;
  activityId?: Id | undefined;
  goodsSkuId?: Id | undefined;
  goodsSpuId?: Id | undefined;
  merchantId?: Id | undefined;
}

interface GroupIds extends GroupOfferIds {
  groupCode?: Id | undefined;
}

/** These ids of a record, in this order; empty where it has none. */
const fieldsOf = (ids: GroupIds, ...names: (keyof GroupIds)[]) =>
  Object.fromEntries(names.map((name) => [name, givenId(ids[name]) ?? ""]));

export const offerIdsOf = (ids: GroupOfferIds) =>
  fieldsOf(ids, "goodsSkuId", "goodsSpuId", "merchantId", "activityApplyId", "activityId");

export const offerAddress = (ids: GroupOfferIds): string =>
  addressOf(ApiEndpoints.CARLIVE_GROUP_PURCHASE_H5_GOOD_DETAIL, offerIdsOf(ids));

export const groupAddress = (ids: GroupIds): string =>
  addressOf(
    ApiEndpoints.CARLIVE_GROUP_PURCHASE_H5_GROUP_PURCHASE_DETAIL,
    fieldsOf(ids, "goodsSkuId", "activityApplyId", "activityId", "goodsSpuId", "merchantId", "groupCode"),
  );

interface SharedGoods {
  name: string | undefined;
  /** The group price. */
  price: Amount;
  picture: string | undefined;
  promotion: string | undefined;
}

/** The card for either address. */
export function groupShareOf(url: string, goods: SharedGoods): ShareObject {
  const [name = "", price = "", promotion = ""] = [goods.name, goods.price, goods.promotion].map(givenText);
  return {
    url,
    thumbImage: givenText(goods.picture) || placeholderPicture,
    title: `${price}元团了${name}！`,
    titleWechatTimeline: `${price}元团了${name} ${promotion}`,
    tagName: name,
    description: promotion,
  };
}

interface GroupPageOptions {
  barTitle: string | undefined;
  share: ShareObject;
  /** The page then asks the user to invite friends. */
  justPaid?: boolean;
  onClosed?: () => void;
}

export function openGroupPage(ids: GroupIds, { barTitle = "", share, justPaid, onClosed }: GroupPageOptions) {
  openScene("CommonWebView2", {
    sourceUrl: ApiEndpoints.CARLIVE_GROUP_PURCHASE_H5_GROUP_PURCHASE_DETAIL,
    params: {
      ...fieldsOf(
        ids,
        "goodsSkuId",
        "activityApplyId",
        "groupCode",
        "goodsSpuId",
        "activityId",
        "merchantId",
      ),
      ...(justPaid && { canshare: "1" }),
    },
    barTitle,
    needTitle: true,
    canShare: true,
    share,
    shareType: GROUP_SHARE_TYPE,
    shareHint: "  ",
    isShareOfGroup: true,
    ...(onClosed && { pressLeftBack: onClosed }),
  });
}
