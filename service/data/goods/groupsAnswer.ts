// Offers, groups and purchases as the app is told them.
import type { GoodsSku } from "@store/GoodsDetail";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { now, timeText } from "../../clock";
import { posterOf, type Tone } from "../../drawing/posters";
import { inTurn } from "../../lists";
import type { User } from "../../state";
import { detailOf } from "../orders/answer";
import { placedAt } from "../orders/record";
import { merchantById } from "./goods";
import { type GroupPurchase, GroupStatus, isMember, lackOf, membersOf, statusOfGroup } from "./groups";
import type { Group } from "./groupsDemo";
import { type GroupOffer, type Offered, OfferStatus } from "./groupsOffers";
import { detailRecordOf, skuRecordOf } from "./records";

/**
 * The offer's id picks the tone, so a poster keeps its colour from one answer to the next.
 */
const TONES: Tone[] = ["peach", "sky", "rose", "mint"];

/**
 * The record brings the single price in `priceMap`; the group price goes beside it as `salePrice`,
 * and the two must not be mixed up.
 */
function skuOf({ offer, goods }: Offered): GoodsSku {
  // This relies on the order of the numbers in `OfferStatus`: running and ended offers have sold
  // something, announced and starting ones haven't.
  const hasSold = offer.phase().status >= OfferStatus.RUNNING;
  // The count starts from a number made of the SKU id, so it is the same on each call, and it
  // rises as the stock falls. For SKU 90001 the base is 400 + 37 = 437: with 86 in stock it tells
  // 351, with 85 it tells 352.
  return {
    ...skuRecordOf(offer.product, goods),
    merchantId: goods.merchantId,
    merchantName: merchantById(goods.merchantId)?.merchantName ?? "",
    salePrice: offer.priceOf(goods),
    saleCount: hasSold ? 400 + ((goods.skuId * 37) % 900) - goods.stock : 0,
  };
}

/**
 * Takes an offer with goods, a group or a purchase, since the last two extend `Offered`. For a
 * group, the SKU is the one its leader has chosen.
 */
export const offerIdsOf = ({ offer, goods }: Offered) => ({
  activityApplyId: offer.id,
  activityId: offer.activityId,
  goodsSkuId: goods.skuId,
  goodsSpuId: goods.productId,
  merchantId: goods.merchantId,
});

export function offerRowOf(offer: GroupOffer): GroupBuyActivity {
  const { id, activityId, product, size, promotion } = offer;
  // The phase is asked for once, so that `status` and `left` belong to the same moment. Two calls
  // could fall on either side of a start or an end.
  const { status, left } = offer.phase();
  // The first selling point is the headline of the poster, and the others are joined into the note
  // below it.
  const [title, ...points] = product.sellingPoints;
  const goodsImg = posterOf({
    size: [1242, 610],
    picture: `goods/${product.drawing}`,
    tone: inTurn(TONES, id),
    title,
    note: points.join(" · "),
    tag: product.brand.name,
  });
  // Both times are milliseconds still to go, not points in time. `left` goes into the one that
  // fits the status and the other is 0; an announced or ended offer has 0 in both. The SKUs share
  // one poster and differ in name and prices.
  return {
    id,
    activityId,
    merchantId: product.merchantId,
    status,
    groupNumber: size,
    promotion,
    activityStartTime: status === OfferStatus.STARTING ? left : 0,
    activityEndTime: status === OfferStatus.RUNNING ? left : 0,
    applySkuIds: product.skus.map((goods) => ({
      goodsSkuId: goods.skuId,
      goodsSpuId: goods.productId,
      merchantId: goods.merchantId,
      goodsImg,
      goodsName: `${goods.skuName} ${goods.spec}`,
      activityPrice: offer.priceOf(goods),
      singlePrice: goods.price,
    })),
  };
}

/** The SKU that was asked for comes first, where the app begins. */
export const offerDetailOf = (offer: GroupOffer, skuId: unknown): GroupBuyActivity => ({
  ...offerRowOf(offer),
  activityImg: [],
  merchantType: merchantById(offer.product.merchantId)?.merchantType ?? 0,
  goodsDetailVo: {
    ...detailRecordOf(offer.product),
    goodsSku: offer.product.skus
      .map((goods) => skuOf({ offer, goods }))
      .sort((one, other) => Number(other.id === Number(skuId)) - Number(one.id === Number(skuId))),
  },
});

/**
 * Shared by open groups, which carry it as JSON text in `extra`, and by purchase rows, which
 * spread it into an object. A changed key reaches both.
 */
const boughtOf = ({ offer, goods }: Offered) => ({
  image: goods.skuImage,
  salePrice: offer.priceOf(goods),
  goodsSkuName: `${goods.skuName} ${goods.spec}`,
});

/**
 * Meant for groups that still wait, such as `openGroupsOf` returns: the time left isn't held at 0
 * here, as it is in `groupPageOf`. The leader is the first member, so the order of `members`
 * matters.
 */
export const openGroupOf = (group: Group) => ({
  ...offerIdsOf(group),
  groupBuyCode: group.code,
  groupEndTime: group.endsAt - now(),
  groupLeader: {
    imgUrl: group.members[0]?.picture,
    userName: group.members[0]?.name,
    userDetail: group.goods.spec,
    lackNumber: lackOf(group),
    groupGoodsSkuId: group.goods.skuId,
    goodsSpuId: group.goods.productId,
    goodsSku: { merchantId: group.goods.merchantId },
    promotion: group.offer.promotion,
    extra: JSON.stringify(boughtOf(group)),
  },
});

/** For the group's web page. */
export const groupPageOf = (group: Group, user: User | undefined) => ({
  ...offerIdsOf(group),
  sku: skuOf(group),
  promotion: group.offer.promotion,
  status: statusOfGroup(group),
  groupNumber: group.offer.size,
  groupEndTime: Math.max(0, group.endsAt - now()),
  members: membersOf(group).map(({ name, picture }) => ({ name, picture })),
  isMember: isMember(group, user),
});

/** A row of "my group buys". */
export function purchaseRowOf(purchase: GroupPurchase) {
  const { offer, goods, order, status, group } = purchase;
  // A purchase can hold the group that he wants to join before he has paid. Its code is told only
  // after the payment, so an unpaid or cancelled one gets an empty text. Failed and refunded ones
  // were paid and keep theirs.
  const isPaid = status !== GroupStatus.UNPAID && status !== GroupStatus.CANCELLED;
  return {
    ...offerIdsOf(purchase),
    status,
    groupNumber: offer.size,
    groupJoinCode: order.id,
    groupBuyCode: (isPaid && group?.code) || "",
    groupTime: timeText(placedAt(order)).slice(0, 16),
    promotion: offer.promotion,
    groupBuyOrderExtendInfo: {
      ...boughtOf(purchase),
      merchantId: order.merchant.id,
      merchantName: order.merchant.name,
      goodsSkuId: goods.skuId,
      quantity: order.items[0]?.quantity ?? 1,
    },
  };
}

/** In the codes of the order screen, for which a 2 is unpaid. Any other purchase shows its order's status. */
const DETAIL_STATUSES: Partial<Record<number, number>> = {
  [GroupStatus.CANCELLED]: 3,
  [GroupStatus.REFUNDED]: 4,
  [GroupStatus.FAILED]: 155,
};

/**
 * Lays the purchase over the answer for its order. Later entries win, so the order of the spreads
 * matters: the row replaces what it shares with the order's detail, and the fields after it
 * replace the row's.
 */
export function purchaseDetailOf(user: User, purchase: GroupPurchase) {
  const { goods, order, status } = purchase;
  // The nested goods are taken out of the row here, and come back below as the `extendInfo` of the
  // single item.
  const { groupBuyOrderExtendInfo: bought, ...row } = purchaseRowOf(purchase);
  const attributesName = order.items[0]?.itemExtendinfo?.snapshootInfo?.attrs;
  const { salePrice, quantity, merchantId, merchantName } = bought;
  // `status` has to come after `row`, whose status is a `GroupStatus` and means something else on
  // this screen. A failed group gives 155, while a waiting or full one falls back to the status of
  // the order.
  return {
    ...detailOf(user, order),
    ...row,
    merchantId,
    merchantName,
    groupGoodsSkuId: goods.skuId,
    status: DETAIL_STATUSES[status] ?? order.status,
    refundableItems: [],
    items: [{ salePrice, quantity, extendInfo: { ...bought, attributesName } }],
  };
}
