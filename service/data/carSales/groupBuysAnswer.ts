// Group buys of new cars, and their orders, as the app is told them.
import { orderStatus } from "@app/services/order/OrderModel";
import type { NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { secondsUntil } from "../../clock";
import { inWan } from "../../money";
import { pictureOf } from "../../pictures";
import { REFUNDED } from "../orders/orders";
import type { Order } from "../orders/record";
import { GroupStatus, groupBuyOf, holdsPlace, saleOfOrder } from "./groupBuys";
import { bargainedOff, cutsOf, mostOff } from "./groupBuysBargains";
import type { Sale } from "./offersOnSale";
import { descriptionOf, picturesOf } from "./products";

/**
 * The bare invitation appears only before the sale begins: `cutsOf` is empty then, and starts with
 * at least two friends once the sale runs.
 */
function salesMessageOf(sale: Sale): string {
  const cuts = cutsOf(sale).length;
  // The ended case comes first, so that a closed group shows its final tally and invites nobody.
  if (sale.state === "over") return `本团已结束，${cuts}位好友共砍掉${bargainedOff(sale)}元`;
  // The limit is 3% of the group price, rounded to whole hundreds: 150000 yuan gives 4500.
  const invitation = `付定金参团，邀请好友砍价，最高可减${mostOff(sale)}元`;
  return cuts > 0 ? `已有${cuts}位好友砍掉${bargainedOff(sale)}元！${invitation}` : invitation;
}

/**
 * `actPrice` stays the price before bargaining. What friends have taken off so far goes separately
 * in `bargainPrice`, and the most they can take off in `subtract`.
 */
export function activityOf(sale: Sale): NewCarGroupBuyActivity {
  const { model, sku, seller } = sale;
  // `joined` is capped at `size`, so `remainNumber` can't fall below 0. At place 4 the size is 10
  // + 1 * 5 = 15, and 9 joined leave 6.
  const { status, size, joined } = groupBuyOf(sale);
  const colours = { exterior_color: sku.exterior, interior_color: sku.interior };
  const spec = [{ 外观: sku.exterior }, { 内饰: sku.interior }];
  return {
    id: sale.activityId,
    status,
    groupNumber: size,
    joinCount: joined,
    remainNumber: size - joined,
    activityStartTimeSec: secondsUntil(sale.beginsAt),
    activityEndTimeSec: secondsUntil(sale.endsAt),
    actPrice: sale.price,
    actPriceStr: inWan(sale.price),
    depositPrice: sale.deposit,
    bargainPrice: bargainedOff(sale),
    bargainNumber: cutsOf(sale).length,
    subtract: mostOff(sale),
    salesMsgApp: salesMessageOf(sale),
    merchantId: seller.id,
    merchantName: seller.name,
    isGenEContract: true,
    specificationMap: colours,
    productDescription: descriptionOf(model),
    goodImages: picturesOf(model, sku),
    activitySku: {
      ...colours,
      spec,
      isGenEContract: true,
      goodsId: sale.id,
      goodsSkuId: sku.id,
      goodsName: model.name,
      extra: sku.exterior,
      productId: sale.id,
      productName: model.name,
      carModelId: model.id,
      carModelName: model.name,
      carSerialId: model.carSerialId,
      carSerialName: model.carSerialName,
      brandId: model.brandId,
      brandName: model.brandName,
      suggestPriceStr: inWan(model.price),
      descImgList: [{ url: pictureOf("scenes/strip-group-buy.svg") }],
      cities: seller.cities.map(({ id, name }) => ({ id, name })),
    },
  };
}

/**
 * The order of the checks matters. Unpaid and cancelled orders are sorted out before `holdsPlace`,
 * which is also false without a payment and would have them shown as being refunded.
 */
function standingOf(order: Order, sale: Sale): [status: string, statusName: string] {
  if (order.status === orderStatus.WAIT_PAY) return ["1", "待付款"];
  if (order.status === orderStatus.DONE_CANCEL) return ["3", "已取消"];
  if (!holdsPlace(order)) return ["4", order.status === REFUNDED ? "已退款" : "退款中"];
  // While the sale runs, even a full group is still told as bargaining; the outcome shows only
  // afterwards.
  if (sale.state === "running") return ["2", "砍价中"];
  // The three called-off statuses and `NOT_FORMED` all end up as "6". These strings are a
  // numbering of their own, apart from `GroupStatus`.
  return groupBuyOf(sale).status === GroupStatus.FORMED ? ["5", "已成团"] : ["6", "未成团"];
}

/** A row of "my group buys". */
export function orderRowOf(order: Order) {
  // Past rounds are found too, so orders of ended groups keep their rows. An order whose activity
  // is no group sale gives undefined, which the caller has to handle.
  const sale = saleOfOrder(order);
  if (!sale) return undefined;
  const { id, image, exterior, interior } = sale.sku;
  const [status, statusName] = standingOf(order, sale);
  // The deposit comes from the order itself, but `bargainPrice` is the whole group's, the same in
  // each member's row.
  return {
    orderId: order.id,
    status,
    statusName,
    activityApplyId: sale.activityId,
    offerShop: { name: order.merchant.name },
    activitySku: {
      goodsSkuId: id,
      goodsName: sale.model.name,
      goodsImg: [image],
      spec: [{ exteriorColor: exterior, interiorColor: interior }],
    },
    depositPrice: order.orderAmount,
    bargainPrice: bargainedOff(sale),
  };
}
