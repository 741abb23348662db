// Help offers and tasks in the form in which the service sends them.
import { OrderChannel } from "@app/services/order/OrderModel";
import type { HelpGoodsDetail, HelpShareInfo } from "@store/slices/actHelpDetail";
import { MINUTE, now, timeText } from "../../clock";
import { pictureOf } from "../../pictures";
import { merchantById } from "../goods/goods";
import { skuRecordOf, viewRecordOf } from "../goods/records";
import { HELP_RULES, type HelpOffer, OfferStatus, phaseOf } from "./offers";
import { hasHelped, isWon, missingFriends, piecesLeft, piecesTaken, type Task, TaskStatus } from "./tasks";

/**
 * One row for a whole product. The quota holds for each SKU, so the stock is the sum over the
 * SKUs, and an ended offer shows 0 whatever is left of it. The picture list covers every SKU,
 * while `amount` is the price of the first one.
 */
export function offerRowOf(offer: HelpOffer) {
  const { applyId, product, finalAmount, needHelpNum } = offer;
  const left = product.skus.reduce((sum, goods) => sum + piecesLeft(offer, goods), 0);
  return {
    applyId,
    finalAmount,
    needHelpNum,
    goodsSkus: product.skus.map(({ skuName, skuImage, merchantId }) => ({
      goodsSkuName: skuName,
      imgUrl: skuImage,
      merchantId,
    })),
    amount: product.skus[0]?.price,
    salesNum: piecesTaken(offer),
    stock: phaseOf(offer).status === OfferStatus.ENDED ? 0 : left,
  };
}

export function offerDetailOf(offer: HelpOffer): HelpGoodsDetail {
  const { product, finalAmount, limitPerOrder, needHelpNum, showType } = offer;
  const view = viewRecordOf(product);
  // The campaign's fields come after the spread of the SKU record, so `salePrice` is the help
  // price even if the record brings its own.
  const goodsSku = product.skus.map((goods) => ({
    ...skuRecordOf(product, goods),
    description: product.sellingPoints.join(" · "),
    merchantId: product.merchantId,
    merchantName: merchantById(product.merchantId)?.merchantName,
    salePrice: finalAmount,
    remainCount: piecesLeft(offer, goods),
  }));
  // `goodsSku` and `showType` have to follow the spread of the shop's view, or its own values
  // would win. `phaseOf` supplies both status and `timeLeft`.
  return {
    merchantVo: view.merchantVo,
    goodsDetailVo: { ...view.goodsDetailVo, showType, goodsSku },
    activity: {
      ...phaseOf(offer),
      finalAmount,
      limitPerOrder,
      name: `${needHelpNum}人助力${finalAmount}元领`,
      salesNum: piecesTaken(offer),
      activityFlow: pictureOf("scenes/help-flow.svg"),
      activityRuleDesc: HELP_RULES,
    },
  };
}

/**
 * Reads `task.status` as it stands, so the task should come from the book's lookups, which bring
 * it up to date first. `timeLeft` is 0 for anything but a going task, and the order fields are
 * absent until there is an order, since spreading undefined adds nothing.
 */
export const taskRowOf = (task: Task) => ({
  taskId: task.taskId,
  applyId: task.offer.applyId,
  merchantId: task.goods.merchantId,
  status: task.status,
  goodsSkuName: `${task.goods.skuName} ${task.goods.spec}`,
  goodsSkuImg: task.goods.skuImage,
  finalAmount: task.offer.finalAmount,
  needHelpNum: task.offer.needHelpNum,
  needHelpLeft: missingFriends(task),
  imageList: task.friends.map(({ picture }) => picture).toReversed(),
  timeLeft: task.status === TaskStatus.GOING ? task.endsAt - now() : 0,
  ...(task.orderId && {
    orderId: task.orderId,
    orderType: task.terms.type,
    orderMallType: OrderChannel.CAR_LIFE,
  }),
});

/**
 * `helpSuccessNum` carries the friends still missing: with 2 of 5 friends in, it is 3.
 */
export const shareInfoOf = (task: Task): HelpShareInfo => ({
  taskId: task.taskId,
  goodsImgUrl: task.goods.skuImage,
  helpSuccessNum: missingFriends(task),
  finalAmount: task.offer.finalAmount,
  amount: task.goods.price,
});

/**
 * Rounds down at each step: 59 seconds are still "just now", 119 minutes are 1 hour, and from 1440
 * minutes on a part of the date is shown instead.
 */
function agoText(at: number): string {
  const minutes = Math.floor((now() - at) / MINUTE);
  if (minutes < 1) return "刚刚";
  if (minutes < 60) return `${minutes}分钟前`;
  return minutes < 24 * 60 ? `${Math.floor(minutes / 60)}小时前` : timeText(at).slice(5, 10);
}

/** The last to help comes first. */
export const friendRowsOf = ({ friends }: Task) =>
  friends
    .map(({ name, picture, at }, place) => ({
      nickname: name,
      imgUrl: picture,
      helpBargainTime: at,
      helpTimeDes: agoText(at),
      playResultRemark: `第${place + 1}位`,
      status: 2,
      statusDes: "助力成功",
    }))
    .toReversed();

/** Whoever has the link reads this: nothing of the order is in it. */
export function taskPageOf(task: Task, visitor: string) {
  // Fields are picked by name instead of spreading the row, because the row also holds the order's
  // id and type once the task is won.
  const { status, goodsSkuName, goodsSkuImg, finalAmount, needHelpNum, timeLeft } = taskRowOf(task);
  // Friends are cut down to name and picture, so the `visitor` ids that mark their browsers stay
  // out of the page.
  return {
    status,
    goodsSkuName,
    goodsSkuImg,
    finalAmount,
    needHelpNum,
    timeLeft,
    amount: task.goods.price,
    owner: task.user.nickname,
    friends: task.friends.map(({ name, picture }) => ({ name, picture })),
    isWon: isWon(task),
    hasHelped: hasHelped(task, visitor),
  };
}
