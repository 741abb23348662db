// The channels whose offers begin and end.

import { timeText } from "../clock";
import { auctionOf } from "../data/auctions/auctions";
import { groupBuyOf } from "../data/carSales/groupBuys";
import { savingOf } from "../data/carSales/offers";
import {
  jumpToGroupBuy,
  roundBefore,
  type Sale,
  type SaleState,
  salesOf,
} from "../data/carSales/offersOnSale";
import { drawOf } from "../data/lotteries/answer";
import { activityIdOf, stageOf } from "../data/lotteries/lotteries";
import type { Poster } from "../drawing/posters";
import { inWan, priceText } from "../money";
import { carBanner, staged } from "./channelPictures";

/**
 * Size of the large cards in the auction and group-buy lists; CELL is for the auctions announced
 * in noticeGoods.
 */
const CARD = [1242, 586] as const;
const CELL = [560, 500] as const;

const inState = (sales: Sale[], state: SaleState) => sales.filter((sale) => sale.state === state);

function auctionItemOf(sale: Sale, size: Poster["size"]) {
  const { status, bids, highestPrice, onlookers } = auctionOf(sale);
  // beginTimeStr is cut out of the full time text: the year and the seconds go, so month 03, day
  // 08 and 09:30:15 read 03月08日 09:30. A text that does not fit the pattern would pass unchanged.
  return {
    status,
    name: sale.model.name,
    banners: [{ image: staged(sale, size) }],
    bidAmount: bids,
    lookerAmount: onlookers,
    auctionItem: { activityId: sale.activityId, startingPriceStr: priceText(sale.price) },
    guidePriceStr: priceText(sale.model.price),
    highestPriceStr: priceText(highestPrice),
    beginTimeStamp: sale.beginsAt,
    endTimeStamp: sale.endsAt,
    beginTimeStr: timeText(sale.beginsAt).replace(/^\d+-(\d+)-(\d+) (\d+:\d+).*/, "$1月$2日 $3"),
  };
}

/** An auction's card has no line for the car's name, so its picture tells it. */
const auctionCardOf = (sale: Sale) => ({
  ...auctionItemOf(sale, CARD),
  banners: [{ image: staged(sale, CARD, { title: sale.model.carSerialName }) }],
});

export function auctionChannel() {
  const sales = salesOf("auction");
  // Running auctions keep the order of salesOf, and the slices below depend on it.
  const running = inState(sales, "running");
  // The soonest comes first, so the one coming auction in hotGoods is the next to begin.
  const coming = inState(sales, "coming").toSorted((one, other) => one.beginsAt - other.beginsAt);
  // The first running auction appears just in hotGoods. The second and third are used twice, as
  // banners and at the head of startGoods, which goes on to the fifth. The next coming auction is
  // likewise in both hotGoods and noticeGoods.
  return {
    banners: running.slice(1, 3).map((sale) => ({
      image: carBanner(sale, 450, {
        tone: "crimson",
        title: "新车六折起拍",
        note: `${sale.model.carSerialName} ${priceText(sale.price)}起`,
        tag: "立即竞拍",
      }),
      linkObj: { pageId: "1203", activityId: sale.activityId },
    })),
    hotGoods: [...running.slice(0, 1), ...coming.slice(0, 1)].map(auctionCardOf),
    startGoods: running.slice(1, 5).map(auctionCardOf),
    noticeGoods: coming.slice(0, 4).map((sale) => auctionItemOf(sale, CELL)),
  };
}

function groupOf(sale: Sale) {
  const { status, size } = groupBuyOf(sale);
  const { model, sku } = sale;
  // The spec is a list of objects with one key each, the key being the label.
  return {
    id: sale.activityId,
    status,
    banners: [{ image: staged(sale, CARD) }],
    actPriceStr: inWan(sale.price),
    groupNumber: size,
    activitySku: {
      goodsName: model.name,
      suggestPriceStr: inWan(model.price),
      goodsSkuId: sku.id,
      spec: [{ 外观: sku.exterior }, { 内饰: sku.interior }],
    },
  };
}

export function groupBuyChannel() {
  const sales = salesOf("group");
  const running = inState(sales, "running");
  // The first two running groups are the hot ones and the third to fifth get banners, so with two
  // or fewer there are no banners. startGroupGoods repeats the first five and puts the finished
  // groups after them.
  return {
    banners: running.slice(2, 5).map((sale) => ({
      image: carBanner(sale, 450, {
        tone: "night",
        title: "新车一起团",
        note: `${sale.model.carSerialName} 成团立省${priceText(savingOf(sale))}`,
        tag: "去参团",
      }),
      linkObj: jumpToGroupBuy(sale),
    })),
    hotGoods: running.slice(0, 2).map(groupOf),
    startGroupGoods: [...running.slice(0, 5), ...inState(sales, "over")].map(groupOf),
    notStartGroupGoods: inState(sales, "coming").map(groupOf),
  };
}

function stageRowOf(sale: Sale) {
  const stage = stageOf(sale);
  const { status, shares, sold, secondsLeft } = stage;
  // Two ids must not be mixed up: the link carries activityIdOf(sale), while the sale's own
  // activityId goes out as stageId. The remainder is plain subtraction, so 1000 shares with 640
  // sold leave 360. drawOf is spread after status and would win if it had a field of that name.
  return {
    imgUrl: sale.sku.image,
    skuName: sale.model.name,
    subText: `${sale.sku.exterior} 价值${priceText(sale.price)}`,
    totalNumber: shares,
    joinNumber: sold,
    remainsNumber: shares - sold,
    lotteryTimeSec: secondsLeft,
    lotteryInfo: { status, ...drawOf(stage) },
    linkObj: { pageId: "1103", activityId: activityIdOf(sale) },
    stageId: sale.activityId,
  };
}

export function lotteryChannel() {
  const sales = salesOf("lottery");
  const [first, ...others] = sales;
  // A lottery without an earlier round adds nothing to the list.
  const drawn = sales.flatMap((sale) => roundBefore(sale) ?? []);
  // Finished sales and earlier rounds are merged and sorted by their end, latest first, before the
  // cut to five below, so the cut keeps the most recent draws.
  const draws = [...inState(sales, "over"), ...drawn].toSorted((one, other) => other.endsAt - one.endsAt);
  const words = {
    tone: "crimson",
    title: "一元夺新车",
    note: "1个vu币，好车开回家",
    tag: "试试手气",
  } as const;
  // With fewer than two lotteries this is undefined, and topBanner with it.
  const advertised = others.at(-1);
  // imgUrl comes after the spread so that the banner replaces the plain car picture of the row.
  // The advertised lottery stays in present too.
  return {
    topBanner: advertised && { ...stageRowOf(advertised), imgUrl: carBanner(advertised, 530, words) },
    recommend: first && stageRowOf(first),
    present: others.map(stageRowOf),
    lottery: draws.slice(0, 5).map(stageRowOf),
  };
}
