import type { InvoiceTemplate } from "@components/checkout/ordering";
import {
  type GroupPurchase,
  GroupStatus,
  groupByCode,
  openGroupsOf,
  orderInGroup,
  payInGroup,
  purchaseByCode,
  purchasesOf,
  whyNotJoin,
} from "../data/goods/groups";
import {
  groupPageOf,
  offerDetailOf,
  offerIdsOf,
  offerRowOf,
  openGroupOf,
  purchaseDetailOf,
  purchaseRowOf,
} from "../data/goods/groupsAnswer";
import {
  groupOfferById,
  groupOffers,
  type Offered,
  OfferStatus,
  offeredAs,
} from "../data/goods/groupsOffers";
import { unknownOrder } from "../data/orders/asked";
import { billsFor } from "../data/orders/payments";
import { rememberInvoice } from "../data/settlements/invoices";
import { deliveryIn } from "../data/settlements/settlements";
import { posterOf } from "../drawing/posters";
import { pageAskedFor } from "../paging";
import type { User } from "../state";
import { type AdPositions, type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const GROUP_PAYMENT = 21;
const MOST_PIECES = 99;
const GONE = "商品已下架";

// Why a purchase can't be paid any more is for the order book to say.
billsFor([GROUP_PAYMENT], ({ user, targetId }) => {
  const { status, group, order } = purchaseByCode(user, targetId) ?? {};
  if (!order || status !== GroupStatus.UNPAID) return undefined;
  const bill = { amount: order.orderAmount, timeLimit: "24小时", pay: () => payInGroup(user, order) };
  return (group && whyNotJoin(group, user)) || bill;
});

/** What is asked for, or why it can't be bought. */
function wantedIn(asked: Call["body"]): (Offered & { quantity: number }) | string {
  const offer = groupOfferById(asked.activityApplyId);
  const goods = offer?.product.skus.find(({ skuId }) => skuId === Number(asked.goodsSkuId));
  if (!offer || !goods) return GONE;
  const { status } = offer.phase();
  if (status === OfferStatus.ENDED) return "团购已结束，看看别的团购商品！";
  if (status !== OfferStatus.RUNNING) return "团购未开始，看看别的团购商品！";
  const quantity = Number(asked.quantity);
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > MOST_PIECES) return "请选择购买数量";
  return quantity > goods.stock ? "商品库存不足" : { offer, goods, quantity };
}

function invoiceIn(body: Call["body"]): InvoiceTemplate | undefined {
  const { invoiceType } = body;
  if (invoiceType !== 0 && invoiceType !== 1) return undefined;
  return {
    invoiceType,
    invoiceTitle: String(body.invoiceTitle ?? ""),
    invoiceDetail: String(body.invoiceDetail ?? ""),
    invoiceTaxpayerCode: String(body.invoiceTaxpayerCode ?? ""),
  };
}

/** Name and price are the offer's, whatever the order says of them. */
function submit(user: User, body: Call["body"]): Envelope {
  const wanted = wantedIn(body);
  if (typeof wanted === "string") return refuse("GROUP0002", wanted);
  const group = groupByCode(body.groupCode);
  if (body.groupCode && group?.offer !== wanted.offer) return refuse("GROUP0003", "该团不存在");
  const why = group && whyNotJoin(group, user);
  if (why) return refuse("GROUP0004", why);
  const deliveryInfo = deliveryIn(body);
  if (!deliveryInfo) return refuse("ORDER0003", "收货地址不完整");

  const invoice = invoiceIn(body);
  const invoiceInfo = invoice && { ...invoice, invoiceType: String(invoice.invoiceType) };
  const orderExtendInfo = { deliveryInfo, ...(invoiceInfo && { invoiceInfo }) };
  const order = orderInGroup(user, { ...wanted, group, orderExtendInfo });
  if (!order) return refuse("GROUP0002", "商品库存不足");
  if (invoice) rememberInvoice(user, invoice);
  return ok(order.id);
}

const withPurchase = (answer: (user: User, purchase: GroupPurchase) => unknown) =>
  signedIn(({ user, query }) => {
    const purchase = purchaseByCode(user, query.get("groupJoinCode"));
    return purchase ? ok(answer(user, purchase)) : unknownOrder();
  });

export const routes: Routes = {
  "GET /life-main-mapp/lifegroupbuy-mapi/list": ({ query }) =>
    ok(pageAskedFor(groupOffers, query).map(offerRowOf)),
  "GET /life-main-mapp/lifegroupbuy-mapi/detail": ({ query }) => {
    const offer = groupOfferById(query.get("activityApplyId"));
    return offer ? ok(offerDetailOf(offer, query.get("goodsSkuId"))) : refuse("GROUP0001", GONE);
  },
  "GET /life-main-mapp/lifegroupbuy-mapi/buyNumber": ({ query }) => {
    const wanted = wantedIn(Object.fromEntries(query));
    return typeof wanted === "string" ? refuse("GROUP0002", wanted, false) : ok(true);
  },
  "GET /life-main-mapp/lifegroupbuy-mapi/groupApplyList": ({ query, user }) => {
    const offer = groupOfferById(query.get("activityApplyId"));
    return ok(offer ? openGroupsOf(offer, user).map(openGroupOf) : []);
  },
  "GET /life-main-mapp/lifegroupbuy-mapi/groupDetail": ({ query, user }) => {
    const group = groupByCode(query.get("groupCode"));
    return group ? ok(groupPageOf(group, user)) : refuse("GROUP0003", "该团不存在");
  },
  "GET /life-main-mapp/lifegroupbuy-mapi/joinGroupBuyDetail": withPurchase((_, one) => purchaseRowOf(one)),

  "POST /transaction-mapp/order-mapi/carLifeGroupBuy/submit": signedIn(({ user, body }) =>
    submit(user, body),
  ),
  "GET /transaction-mapp/groupbuyorder-mapi/list": signedIn(({ user, query }) =>
    ok(pageAskedFor(purchasesOf(user), query).map(purchaseRowOf)),
  ),
  "GET /transaction-mapp/groupbuyorder-mapi/detail": withPurchase(purchaseDetailOf),
};

export const adverts: AdPositions = {
  "MA-CPT-01": {
    name: "车品拼团",
    items: [
      {
        imgUrl: posterOf({
          size: [1242, 440],
          picture: "goods/sponge-set",
          tone: "crimson",
          title: "车友拼团 低至五折",
          note: "五人成团半价抢，不成团全额退款",
          tag: "本周爆款",
        }),
        jump: { actionName: "CarLiveGroupPurchaseDetail", ...offerIdsOf(offeredAs("sponge-set")) },
      },
    ],
  },
};
