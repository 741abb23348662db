/*
 * Answers the requests of a campaign in which a user launches a task for some goods and friends
 * help with it. A launch passes refusalOf, then wishIn, which builds the order's terms from the
 * offer and the form, and ends in launchTask. Helpers here report a problem as a refusal or as a
 * text that their caller wraps in one. The other routes look up offers or tasks and shape them for
 * the app; the adverts at the end are posters for the same pages.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { ShoppingType } from "@app/services/order/ShoppingType";
import type { HelpLaunchRequest } from "@components/actHelp/launchRequest";
import {
  friendRowsOf,
  offerDetailOf,
  offerRowOf,
  shareInfoOf,
  taskPageOf,
  taskRowOf,
} from "../data/help/answer";
import { HELP_RULES, helpOfferById, helpOffers, OfferStatus, phaseOf, skuOfOffer } from "../data/help/offers";
import {
  goingTaskOf,
  helpTask,
  launchTask,
  piecesLeft,
  shareTask,
  taskById,
  tasksOf,
  type Wish,
} from "../data/help/tasks";
import { invoiceInfoOf, rememberInvoice } from "../data/settlements/invoices";
import { serviceKindOf } from "../data/settlements/orders";
import { deliveryIn } from "../data/settlements/settlements";
import { type Poster, posterOf } from "../drawing/posters";
import { pageOf } from "../paging";
import type { User } from "../state";
import { type AdPositions, type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Any field may be missing from a request, so the code below reads each one with that in mind.
 */
type Sent = Partial<HelpLaunchRequest>;

const HELP = "/life-main-mapp/salesHelp-mapi";

const gone = () => refuse("AAACT25001", "商品不存在或已下架");
const noTask = () => refuse("AAACT25020", "助力任务不存在或已结束");

/** Why the user can't launch a task for these goods now. Without a SKU any of them will do. */
function refusalOf(user: User, { applyId, goodsSkuId }: Sent): Envelope | undefined {
  const offer = helpOfferById(applyId);
  // The SKU may come as text, so it is compared as a number.
  const skus = offer?.product.skus.filter(({ skuId }) => !goodsSkuId || skuId === Number(goodsSkuId));
  // A SKU that the offer doesn't have leaves an empty list and gets the same answer as an unknown
  // offer.
  if (!offer || !skus?.length) return gone();
  // Tested before phase and stock, so a user with a running task is told of it even when the offer
  // has ended or sold out.
  if (goingTaskOf(user, offer)) return refuse("AAACT25011", "您已发起该商品的助力，快去邀请好友吧");
  const { status } = phaseOf(offer);
  if (status === OfferStatus.COMING) return refuse("AAACT25002", "活动还未开始，先看看其它商品吧");
  if (status === OfferStatus.ENDED) return refuse("AAACT25003", "活动已结束，看看其它商品吧");
  // One SKU with pieces left is enough here; wishIn later checks the chosen one against the
  // quantity.
  return skus.some((goods) => piecesLeft(offer, goods) > 0)
    ? undefined
    : refuse("AAACT25004", "商品已被抢光啦");
}

/** What kind of order it will be, and where it goes; or what is missing for that. */
function kindOf(shoppingType: number, { deliveryInfo, reserveInfo, customerInfo }: Sent) {
  // Only goods sent at once need an address. A returned string is the message for the user, an
  // object the kind of order.
  if (shoppingType === ShoppingType.AT_ONCE) {
    // The copy turns a missing deliveryInfo into an empty object.
    const delivery = deliveryIn({ ...deliveryInfo });
    return delivery
      ? { type: OrderType.CAR_LIFE_ACTUAL_GOODS, blocks: { deliveryInfo: delivery } }
      : "请添加收货地址";
  }
  // Without details of a reservation, the customer's own name and mobile serve as the contact.
  const contact = { contactName: customerInfo?.customerName, contactPhone: customerInfo?.mobile };
  return serviceKindOf(shoppingType, { reserveInfo: reserveInfo ?? contact, customerInfo });
}

/** Name, price and kind are the offer's, whatever the request says of them. */
function wishIn(sent: Sent): Wish | string {
  const offer = helpOfferById(sent.applyId);
  const goods = offer && skuOfOffer(offer, sent.goodsSkuId);
  if (!offer || !goods) return "请选择商品规格";
  // Only the first item counts. A missing quantity becomes NaN and is refused below like 0 or 1.5,
  // while "2" passes as 2.
  const quantity = Number(sent.orderItems?.[0]?.quantity);
  if (!Number.isInteger(quantity) || quantity < 1) return "请选择数量";
  // The limit comes before the stock: with a limit of 2 and one piece left, 3 is refused for the
  // limit and 2 for the stock.
  if (quantity > offer.limitPerOrder) return "超过限购数量";
  if (quantity > piecesLeft(offer, goods)) return "库存不足";
  const kind = kindOf(offer.product.shoppingType, sent);
  if (typeof kind === "string") return kind;

  // The blocks move into orderExtendInfo; what remains, such as the order type, stays directly in
  // the terms.
  const { blocks, ...terms } = kind;
  const invoiceInfo = invoiceInfoOf(sent.invoiceInfo ?? {});
  // Spreading undefined adds nothing, so the invoice key exists only if the request had an
  // invoice.
  const orderExtendInfo = { ...blocks, ...(sent.invoiceInfo && { invoiceInfo }) };
  return { offer, goods, quantity, terms: { ...terms, orderExtendInfo } };
}

function launch(user: User, sent: Sent): Envelope {
  const wish = wishIn(sent);
  if (typeof wish === "string") return refuse("AAACT25005", wish);
  // Runs only after wishIn has accepted the request, so a refused launch leaves no invoice behind.
  if (sent.invoiceInfo) rememberInvoice(user, sent.invoiceInfo);
  return ok(launchTask(user, wish).taskId);
}

/**
 * The rows go under the name that the caller gives. A page number that is missing, 0 or no number
 * is reported as 1.
 */
function pagedAs<T>(name: string, rows: readonly T[], { pageNo, pageSize }: Call["body"]): Envelope {
  return ok({ [name]: pageOf(rows, pageNo, pageSize), paginator: { page: Number(pageNo) || 1 } });
}

export const routes: Routes = {
  [`GET ${HELP}/getRule`]: () => ok(HELP_RULES),
  [`GET ${HELP}/getActivities`]: ({ query }) =>
    pagedAs("saleHelpActivityVoList", helpOffers.map(offerRowOf), Object.fromEntries(query)),
  [`GET ${HELP}/getActivity`]: ({ query }) => {
    const offer = helpOfferById(query.get("applyId"));
    return offer ? ok(offerDetailOf(offer)) : gone();
  },

  [`POST ${HELP}/validateHelp`]: signedIn(({ user, body }) => refusalOf(user, body) ?? ok(true)),
  [`POST ${HELP}/getHelp`]: signedIn(({ user, body }) => refusalOf(user, body) ?? launch(user, body)),
  [`POST ${HELP}/getShareInfo`]: signedIn(({ user, body }) => {
    const task = goingTaskOf(user, helpOfferById(body.applyId));
    if (!task) return noTask();
    // The service never hears of the share itself.
    shareTask(task);
    return ok(shareInfoOf(task));
  }),
  [`POST ${HELP}/getGoodsList`]: signedIn(({ user, body }) =>
    pagedAs("helpGoodsList", tasksOf(user).map(taskRowOf), body),
  ),
  [`POST ${HELP}/getGoodsInfo`]: signedIn(({ user, body }) => {
    const task = taskById(body.taskId);
    // A task of somebody else gets the same answer as one that doesn't exist.
    return task?.user.id === user.id ? pagedAs("helpInfoList", friendRowsOf(task), body) : noTask();
  }),

  // For the shared page of a task.
  [`GET ${HELP}/getTask`]: ({ query }) => {
    const task = taskById(query.get("taskId"));
    return task ? ok(taskPageOf(task, query.get("visitor") ?? "")) : noTask();
  },
  // Open to visitors who aren't signed in, so user may be missing and the visitor's own id is
  // required instead.
  [`POST ${HELP}/assist`]: ({ body: { taskId, visitor }, user }) => {
    const task = taskById(taskId);
    if (!task || typeof visitor !== "string" || !visitor) return noTask();
    // Owners are stopped before helpTask runs, so their try isn't passed on to the task. This
    // recognises them only while signed in.
    const why = task.user.id === user?.id ? "不能为自己助力哦" : helpTask(task, visitor);
    return why ? refuse("AAACT25021", why) : ok(true);
  },
};

/**
 * The poster is spread last, so it can replace the crimson tone.
 */
const template = (name: string, poster: Omit<Poster, "size">) => ({
  name,
  subTemplates: [
    { imgUrl: posterOf({ size: [1242, 440], tone: "crimson", ...poster }), jump: { pageId: "1703" } },
  ],
});

export const adverts: AdPositions = {
  "MA-ZLHD-01": template("今日0元领", {
    picture: "goods/perfume",
    tag: "全场包邮",
    title: "好友点一点 好物0元领",
    note: "最少3位好友助力，人人有份",
  }),
  "MA-ZLHD-02": template("我的领取", {
    picture: "goods/neck-pillow",
    tag: "24小时内有效",
    title: "就差一点 叫上好友",
    note: "分享到车友群，助力来得更快",
  }),
};
