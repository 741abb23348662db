import { type Amount, amountOf, givenList, givenText, type Id, openScene, type SceneKey } from "@globals";
import type { SentList } from "@network/read";
import flashIcon from "@tabler/icons/outline/bolt.svg?raw";
import auctionIcon from "@tabler/icons/outline/gavel.svg?raw";
import floorIcon from "@tabler/icons/outline/message-dollar.svg?raw";
import fixedIcon from "@tabler/icons/outline/tag.svg?raw";
import groupIcon from "@tabler/icons/outline/users-group.svg?raw";

/** The ways to buy a new car, as queries and answers name them. */
export const SalesModel = { fixed: "1", floor: "2", flash: "3", auction: "4", group: "5" } as const;
export type SalesModel = (typeof SalesModel)[keyof typeof SalesModel];

interface OfferSku {
  id?: Id;
  activityId?: Id;
  activityApplyId?: Id;
  name?: string;
  /** Yuan. */
  showPrice?: Amount;
}

interface OfferGoods {
  id?: Id;
  productId?: Id;
  saleName?: string | undefined;
  goodsPrice?: Amount;
  /** A ready text ("12.88万") at a fixed price and in a group buy; yuan in a flash sale. */
  showPrice?: Amount;
  skues?: SentList<OfferSku>;
}

/** One model on offer. An auction sells each of its SKUs by itself, and has a line for each. */
export interface OfferLine {
  officialPrice?: Amount;
  goods?: OfferGoods;
  sku?: OfferSku;
}

/** One dealer's offer of one series in one way to buy. */
export interface NewCarSearchRow {
  salesModel?: SalesModel;
  merchantId?: Id;
  merchantName?: string;
  carBrandId?: Id;
  image?: string | undefined;
  name?: string | undefined;
  carModels?: SentList<OfferLine>;
}

export interface PriceBlock {
  /** What the buyer pays. Beside it the guide price is struck through. */
  offer?: { label: string; amount: string; unit?: string };
  /** In units of ten thousand yuan. */
  guide?: string;
}

/** The page that sells a line. Its parameters go to the statistics too. */
interface OfferPage {
  params: object | undefined;
  open: () => void;
}

const offerPage = <K extends SceneKey>(...target: Parameters<typeof openScene<K>>): OfferPage => ({
  params: target[1],
  open: () => openScene<K>(...target),
});

export interface WayToBuy {
  code: SalesModel;
  /** What the dealers' pages call it. */
  word?: string;
  label: string;
  icon: string;
  statistic: number;
  price: (line: OfferLine) => PriceBlock;
  /** Nothing where the line leads nowhere. */
  page: (line: OfferLine, row: NewCarSearchRow) => OfferPage | undefined;
}

function wanOf(yuan: Amount, decimals = 2): string {
  const amount = amountOf(yuan);
  return amount === undefined ? "--" : (amount / 10_000).toFixed(decimals);
}

const asGiven = (label: string, price: Amount) => ({ label, amount: givenText(price) ?? "--" });
const inWan = (label: string, yuan: Amount) => ({ label, amount: wanOf(yuan), unit: "万" });

const guidePriceOf = ({ officialPrice }: OfferLine): PriceBlock => ({ guide: wanOf(officialPrice) });

function fixedPriceOf({ officialPrice, goods }: OfferLine): PriceBlock {
  const guide = wanOf(officialPrice, 1);
  if (amountOf(goods?.goodsPrice) === amountOf(officialPrice)) return { guide };
  return { guide, offer: asGiven("一口价", goods?.showPrice) };
}

const skuOnSale = ({ goods }: OfferLine) =>
  givenList(goods?.skues).find((sku): sku is OfferSku & { activityApplyId: Id } => !!sku.activityApplyId);

export const floorPrice: WayToBuy = {
  code: SalesModel.floor,
  label: "询底价",
  icon: floorIcon,
  statistic: 103,
  price: guidePriceOf,
  page: ({ goods }) => offerPage("FloorPriceDetailPage", { productId: goods?.productId }),
};

/** In the order of the strip above the results. */
export const waysToBuy: readonly WayToBuy[] = [
  floorPrice,
  {
    code: SalesModel.fixed,
    word: "fixed",
    label: "一口价",
    icon: fixedIcon,
    statistic: 104,
    price: fixedPriceOf,
    page: ({ goods }, { merchantId, merchantName, carBrandId }) =>
      offerPage("BuyItNowPage", {
        merchantId,
        goodsId: goods?.id,
        skuId: givenList(goods?.skues).at(-1)?.id ?? "",
        merchantName,
        brandId: carBrandId,
      }),
  },
  {
    code: SalesModel.flash,
    word: "seckill",
    label: "限时抢购",
    icon: flashIcon,
    statistic: 105,
    price: (line) => ({ ...guidePriceOf(line), offer: inWan("抢购价", line.goods?.showPrice) }),
    page(line) {
      const sku = skuOnSale(line);
      return (
        sku &&
        offerPage("SecKillNewCarDetail", {
          activityId: sku.activityId,
          applyId: sku.activityApplyId,
          goodsSkuId: sku.id,
        })
      );
    },
  },
  {
    code: SalesModel.group,
    word: "groupbuy",
    label: "团购",
    icon: groupIcon,
    statistic: 106,
    price: (line) => ({ ...guidePriceOf(line), offer: asGiven("团购价", line.goods?.showPrice) }),
    page(line) {
      const sku = skuOnSale(line);
      return (
        sku && offerPage("GroupPurchaseDetail", { activityApplyId: sku.activityApplyId, goodsSkuId: sku.id })
      );
    },
  },
  {
    code: SalesModel.auction,
    word: "bid",
    label: "竞拍",
    icon: auctionIcon,
    statistic: 107,
    price: ({ sku }) => ({ offer: inWan("起拍价", sku?.showPrice) }),
    page: ({ sku }) => offerPage("AuctionNewCarDetail", { activityId: sku?.activityId }),
  },
];

/** By its code or its word. */
export const wayToBuy = (name: unknown): WayToBuy | undefined =>
  name ? waysToBuy.find(({ code, word }) => code === givenText(name) || word === name) : undefined;
