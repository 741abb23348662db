import {
  type GroupOfferIds,
  groupAddress,
  groupShareOf,
  openGroupPage,
} from "@app/services/goods/groupLinks";
import { type Amount, amountOf, givenText, type Id, recordIn } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getList } from "@network/getList";

/** A group that waits for members. */
export interface OpenGroup {
  activityApplyId?: Id;
  activityId?: Id;
  goodsSpuId?: Id;
  groupBuyCode?: string;
  /** Milliseconds from the answer. */
  groupEndTime?: number;
  groupLeader?: {
    imgUrl?: string;
    userName?: string;
    userDetail?: string;
    lackNumber?: number;
    groupGoodsSkuId?: Id;
    goodsSpuId?: Id;
    goodsSku?: { merchantId?: Id };
    promotion?: string;
    /** JSON: `image`, `salePrice` and `goodsSkuName` of what he has bought. */
    extra?: string;
  };
}

export const getOpenGroups = (ids: GroupOfferIds): Promise<OpenGroup[]> =>
  getList<OpenGroup>(ApiEndpoints.CARLIVE_GROUP_PURCHASE_CURRENT_GROUPS, ids);

/** What the page shows, which also stands in for a group that doesn't tell its goods. */
interface PageGoods {
  name: string | undefined;
  price: Amount;
}

export function openGroup(group: OpenGroup, page: PageGoods, onClosed: () => void): void {
  const { activityApplyId, activityId, goodsSpuId, groupBuyCode: groupCode, groupLeader: leader } = group;
  const { groupGoodsSkuId: goodsSkuId, goodsSku, promotion } = leader ?? {};
  const ids = {
    activityApplyId,
    activityId,
    goodsSpuId,
    goodsSkuId,
    groupCode,
    merchantId: goodsSku?.merchantId,
  };
  const { image, salePrice, goodsSkuName } = recordIn(leader?.extra) ?? {};
  const share = groupShareOf(groupAddress(ids), {
    name: givenText(goodsSkuName) ?? page.name,
    price: amountOf(salePrice) ?? page.price,
    picture: givenText(image),
    promotion,
  });
  openGroupPage({ ...ids, goodsSpuId: leader?.goodsSpuId }, { barTitle: page.name, share, onClosed });
}
