/*
 * Answers the auction routes, from looking at a lot to ordering the car that was won. `ofLot`
 * finds the sale a request names, and `ofBidder` adds the need to be signed in. A bidder first
 * pays the deposit through the bill registered here, which `bid` insists on; once the auction is
 * over, the winner submits his registration details and pick-up store. The bidder's entry ties
 * these steps together: it holds whether the deposit is paid and, in the end, the order's id.
 */
import { OrderType } from "@app/services/order/OrderModel";
import type { AuctionPickupSubmit } from "@containers/auction/pickUp/pickUp";
import { bidRowOf, depositRowOf, detailOf, liveInfoOf, standingOf } from "../data/auctions/answer";
import {
  auctionById,
  auctionOfItem,
  bidsOf,
  claimEndOf,
  countVisit,
  enter,
  entriesOf,
  entryOf,
  leastBidOf,
  placeBid,
  stepOf,
  winningBidOf,
} from "../data/auctions/auctions";
import "../data/auctions/demo";
import { now } from "../clock";
import { wonCarOf } from "../data/auctions/order";
import { modelOfProduct } from "../data/carSales/offers";
import type { Sale } from "../data/carSales/offersOnSale";
import { carOrderOf } from "../data/carSales/orders";
import { descriptionOf } from "../data/carSales/products";
import { markPaid, placeOrder } from "../data/orders/orders";
import { billsFor } from "../data/orders/payments";
import { pickUpStores } from "../data/places/dealers";
import { pageAskedFor } from "../paging";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const LOTS = "/ncar-bid-mapp/bid-mapi";
const DEPOSITS = "/ncar-bid-mapp/bid-order-mapi";
const TRADE = "/ncar-bid-mapp/bid-trade-mapi";

/** A bid's refusal is read from `data`. */
const refusal = (why: string) => refuse("NCBID15001", why, why);
const NO_AUCTION = refusal("该竞拍活动不存在");

// Three kinds of answer are possible: undefined when no auction has this item, a text when payment
// is refused, or the amount with what to do once it is paid.
billsFor([OrderType.NEW_CAR_AUCTION], ({ user, targetId, linkman, mobile }) => {
  const sale = auctionOfItem(targetId);
  if (!sale) return undefined;
  const known = entryOf(sale, user);
  if (known?.paid) return "保证金已支付，请勿重复支付";
  if (sale.state === "over") return "竞拍已结束，无法支付保证金";
  // The entry is made before any money is paid, so a payment broken off leaves an unpaid entry.
  // The next try finds it as `known` and needs no name or phone again.
  const entry =
    known ?? (linkman && mobile && enter(sale, { userId: user.id, linkman, mobile, at: now(), paid: false }));
  if (!entry) return "请填写竞拍人的姓名和电话";
  // Until `pay` runs the entry stays unpaid, and `bid` turns the user away.
  return { amount: sale.deposit, pay: () => Object.assign(entry, { paid: true }) };
});

/** For what is asked of one auction, by its item or its activity. */
const ofLot =
  <C extends Call>(handler: (sale: Sale, call: C) => Envelope) =>
  (call: C): Envelope => {
    // Later spreads win: a path parameter beats the query, and the query beats the body.
    const named = { ...call.body, ...Object.fromEntries(call.query), ...call.params };
    // The item's id is tried first, under either of its names, and the activity's id after it.
    const sale = auctionOfItem(named.itemId ?? named.aid) ?? auctionById(named.activityId ?? named.auctionId);
    return sale ? handler(sale, call) : NO_AUCTION;
  };

const ofBidder = (handler: (sale: Sale, user: User, call: Call) => Envelope) =>
  signedIn(ofLot((sale, call: Call & { user: User }) => handler(sale, call.user, call)));

/**
 * The checks run from the auction's state to the deposit, the least amount and the step, so the
 * first that fails gives the message.
 */
function bid(sale: Sale, user: User, { body }: Call): Envelope {
  const amount = Number(body.bidAmount);
  if (sale.state !== "running") return refusal(sale.state === "over" ? "竞拍已结束" : "竞拍尚未开始");
  if (!entryOf(sale, user)?.paid) return refusal("请先交纳保证金");
  // Written as a negated `>=` so that an amount which is not a number, such as a missing one, is
  // refused too.
  if (!(amount >= leastBidOf(sale))) return refusal(`出价不能低于¥${leastBidOf(sale)}，请重新出价`);
  // The raise is measured from the current price. At a price of 100000 and a step of 500, a bid of
  // 101000 leaves 0 and passes, while 100800 leaves 300 and is refused.
  if ((amount - sale.price) % stepOf(sale) !== 0) return refusal("请按加价幅度出价");
  placeBid(sale, user, amount);
  return ok("出价成功");
}

/** For what only the winner may do, and only in his time. */
function asWinner(sale: Sale, user: User, answer: (price: number) => Envelope): Envelope {
  // Without a winning bid the comparison below is against undefined, so everybody is refused and
  // `won` is certain to exist after it.
  const won = winningBidOf(sale);
  if (won?.bidder.id !== user.id) return refusal("您未拍得该车");
  return claimEndOf(sale) > now() ? answer(won.amount) : refusal("已超过填写提车信息的时间");
}

/**
 * The deposit counts towards the price: a car won at 100000 with a deposit of 5000 leaves 95000 to
 * pay.
 */
const purchaseInfo = (sale: Sale, user: User) =>
  asWinner(sale, user, (price) =>
    ok({
      goods: { merchantId: sale.seller.id, merchantName: sale.seller.name },
      isGenEContract: true,
      prices: [
        { priceName: "bid_price", price },
        { priceName: "bid_earnest_price", price: sale.deposit },
        { priceName: "bid_final_price", price: price - sale.deposit },
      ],
    }),
  );

function submit(sale: Sale, user: User, { body }: Call): Envelope {
  const { contractModel: contract, performMerchantId, isLoan }: Partial<AuctionPickupSubmit> = body;
  // The entry is looked up ahead of the winner's check, so a repeated submit still gets its order
  // id after the claim time has run out.
  const entry = entryOf(sale, user);
  // Whose answer was lost sends again, and gets the order that he has.
  if (entry?.orderId) return ok(entry.orderId);
  return asWinner(sale, user, (price) => {
    // The seller comes first, so an id that appears twice resolves to the seller itself.
    const stores = [sale.seller, ...pickUpStores(sale.seller, sale.model.brandId)];
    const store = stores.find(({ id }) => id === Number(performMerchantId));
    if (!contract?.linkman || !contract.mobile || !contract.carCode) return refusal("请填写上牌信息");
    if (!entry || !store) return refusal("请选择提车地址");
    const buyer = { seller: sale.seller, store, contract, loan: isLoan };
    const order = placeOrder(user, carOrderOf(wonCarOf(sale, price), buyer));
    markPaid(order);
    sale.sku.take();
    // Storing the id is what keeps a second submit from placing another order and taking another
    // car from stock.
    entry.orderId = order.id;
    return ok(order.id);
  });
}

function myAuctions(call: Call & { user: User }): Envelope {
  // A missing `itemId` becomes 0, which selects the paged list; a given one returns that item's
  // rows unpaged.
  const itemId = Number(call.query.get("itemId"));
  const rows = entriesOf(call.user).flatMap((entry) => {
    // The entry's own sale serves just for its id. The row is built from the auction as it stands
    // now, and an entry whose auction is no longer found is dropped.
    const sale = auctionById(entry.sale.activityId);
    return sale ? depositRowOf(sale, entry) : [];
  });
  return ok({
    deposits: itemId ? rows.filter((row) => row.itemId === itemId) : pageAskedFor(rows, call.query, 20),
  });
}

export const routes: Routes = {
  [`GET ${LOTS}/info`]: ofLot((sale) => ok(detailOf(sale))),
  [`GET ${LOTS}/looker/:activityId`]: ofLot((sale) => ok(countVisit(sale))),
  // This one names a product and not an auction, so it goes without `ofLot`.
  [`GET ${LOTS}/productDesc`]: ({ query }) => {
    const model = modelOfProduct(query.get("productId"));
    return model ? ok(descriptionOf(model)) : NO_AUCTION;
  },
  [`GET ${LOTS}/bidList/:itemId`]: ofLot((sale, call) =>
    ok({ result: pageAskedFor(bidsOf(sale), call.query, 20).map(bidRowOf), totalNum: bidsOf(sale).length }),
  ),
  [`GET ${LOTS}/highestPrice`]: ofLot((sale) => ok(liveInfoOf(sale).highestPrice)),
  // Whose order is named is decided by the token: anybody could send a `customerId`.
  [`GET ${LOTS}/bid/:itemId/info`]: ofLot((sale, { user }) => {
    // For a guest this is undefined, and the live figures are sent without an order.
    const orderId = user && entryOf(sale, user)?.orderId;
    return ok({ ...liveInfoOf(sale), auctionOrderModel: orderId && { orderId } });
  }),
  [`GET ${LOTS}/bidEndInfo`]: ofBidder((sale) => ok({ customerId: winningBidOf(sale)?.bidder.id })),
  [`GET ${DEPOSITS}/deposit/check`]: ofBidder((sale, user) => ok(standingOf(sale, entryOf(sale, user)))),
  [`GET ${DEPOSITS}/participant`]: ofBidder((sale, user) => ok(entryOf(sale, user)?.paid === true)),
  [`GET ${DEPOSITS}/myBidOrderList`]: signedIn(myAuctions),
  [`POST ${TRADE}/add`]: ofBidder(bid),
  [`GET ${TRADE}/buycar`]: ofBidder(purchaseInfo),
  [`POST ${TRADE}/submit`]: ofBidder(submit),
};
