/*
 * Decides which pictures stand for an offer and builds the object by which it is shared. Page and
 * share use the same choice, so the shared picture is the first one in the swiper.
 */
import { groupShareOf } from "@app/services/goods/groupLinks";
import type { GroupOffer } from "@app/services/goods/groupOffer";
import { picturesOf } from "@app/services/goods/pictures";
import type { ShareObject } from "@app/services/ShareService";
import { textsOf } from "@network/read";
import type { GoodsSku } from "@store/GoodsDetail";

export function picturesOfOffer({ activityImg }: GroupOffer, sku: GoodsSku): string[] {
  const own = textsOf(activityImg);
  // The activity's own pictures win; the SKU's are used only when there are none, so the pictures
  // then follow the chosen variant.
  return own.length > 0 ? own : picturesOf(sku, undefined);
}

/** For the address of the offer, or of a group. */
export const getShareObj = (url: string, offer: GroupOffer, sku: GoodsSku): ShareObject =>
  groupShareOf(url, {
    name: sku.name,
    price: sku.salePrice,
    picture: picturesOfOffer(offer, sku)[0],
    promotion: offer.promotion,
  });
