// The book of new-car offers: which model is sold by whom, in which way, at what price, and what is left of it.

import { carPicture, type PaintName } from "../../pictures";
import { remembered } from "../../state";
import { type Dealer, ownShop, type Seller, sellers } from "../places/dealers";
import { type CarModel, carModelById, carModels, INTERIORS, PAINT_NAMES, paintsOf } from "./cars";

/** Ways to buy that are always open. */
export type StandingWay = "fixed" | "floor" | "loan";
/** Ways to buy that begin and end: see `offersOnSale`. */
export type SaleWay = "flash" | "group" | "auction" | "lottery";
export type Way = StandingWay | SaleWay;

/** A model in one pair of colours, as one offer sells it. */
export interface CarSku {
  id: number;
  name: string;
  paint: PaintName;
  exterior: string;
  interior: string;
  image: string;
  /** What is left now. */
  readonly stock: number;
  /** Takes one car from the stock; false when there is none. */
  take(): boolean;
  giveBack(): void;
}

export interface Offer {
  /** The `goodsId` and the `productId` of links: one for each model, whatever the way. */
  id: number;
  way: Way;
  model: CarModel;
  seller: Seller;
  /** Yuan: the price to pay, the lowest that a dealer quotes, or where the bidding starts. */
  price: number;
  deposit: number;
  skus: CarSku[];
  /** The one in the model's picture. */
  sku: CarSku;
}

const PRODUCT_IDS = 30_000;
export const productIdOf = (model: CarModel): number => model.id + PRODUCT_IDS;
/** Also for a product that is no longer on offer. */
export const modelOfProduct = (id: unknown): CarModel | undefined => carModelById(Number(id) - PRODUCT_IDS);

/** A SKU's id is its way's digit, its product's id and two digits for its colours. */
const WAYS: readonly Way[] = ["fixed", "floor", "loan", "flash", "group", "auction", "lottery"];
export const wayOfSku = (skuId: unknown): Way | undefined => WAYS[Math.floor(Number(skuId) / 1e7) - 1];
export const productOfSku = (skuId: unknown): number => Math.floor(Number(skuId) / 100) % 1e5;

/** Cars taken, by SKU and round. */
const taken = remembered((): Record<string, number> => ({}));

interface Terms {
  /** The part of the guide price that is taken off. */
  off: number;
  /** Cars of each pair of colours, by the pair's place. Pairs beyond the list aren't offered. */
  stocked: readonly number[];
  /** Each round of a sale has its own stock. */
  round?: number;
}

function skusOf(way: Way, model: CarModel, { stocked, round = 0 }: Terms): CarSku[] {
  const pairs = paintsOf(model).flatMap((paint) => INTERIORS.map((interior) => ({ paint, interior })));
  return pairs.slice(0, stocked.length).map(({ paint, interior }, place) => {
    const id = (WAYS.indexOf(way) + 1) * 1e7 + productIdOf(model) * 100 + place + 1;
    const key = `${id}/${round}`;
    const left = () => (stocked[place] ?? 0) - (taken[key] ?? 0);
    const count = (cars: number) => {
      taken[key] = Math.max(0, (taken[key] ?? 0) + cars);
    };
    return {
      id,
      paint,
      interior,
      name: `${model.name} ${PAINT_NAMES[paint]} ${interior}`,
      exterior: PAINT_NAMES[paint],
      image: carPicture(model.body, paint),
      get stock() {
        return left();
      },
      take() {
        if (left() < 1) return false;
        count(1);
        return true;
      },
      giveBack: () => count(-1),
    };
  });
}

const depositFor = (price: number): number => (price < 100_000 ? 499 : price < 300_000 ? 999 : 1999);

export function offerOn(way: Way, model: CarModel, terms: Terms): Offer {
  const skus = skusOf(way, model, terms);
  const [sku] = skus;
  if (!sku) throw new Error(`${model.name} is offered in no colour`);
  const price = model.price - Math.round((model.price * terms.off) / 1000) * 1000;
  const seller = sellers[(model.carSerialId + 2) % sellers.length] ?? ownShop;
  return { id: productIdOf(model), way, model, seller, price, deposit: depositFor(price), skus, sku };
}

const STOCK = [6, 4, 5, 0, 3, 2, 1, 0, 4, 2];
const PLENTY = STOCK.map(() => 99);
const NEWEST = "2025";
const GONE = "2023";

/** Last year's models go for less; sports cars of this year are not marked down. */
function markdownOf({ year, body, carSerialId }: CarModel): number {
  if (year !== NEWEST) return 0.09 + (carSerialId % 4) / 100;
  return body === "coupe" ? 0 : 0.06 + (carSerialId % 4) / 100;
}

const onOffer = carModels.filter(({ year }) => year !== GONE);
const standing: Record<StandingWay, Offer[]> = {
  fixed: onOffer.map((model) => offerOn("fixed", model, { off: markdownOf(model), stocked: STOCK })),
  floor: onOffer.map((model) => offerOn("floor", model, { off: markdownOf(model) + 0.02, stocked: PLENTY })),
  // A loan's plans are reckoned on the guide price.
  loan: carModels.map((model) => offerOn("loan", model, { off: 0, stocked: STOCK })),
};

export const offersOf = (way: StandingWay): readonly Offer[] => standing[way];

/** By its `goodsId` or `productId`. */
export const offerById = (way: StandingWay, id: unknown): Offer | undefined =>
  standing[way].find((offer) => offer.id === Number(id));

export const offerOfModel = (way: StandingWay, modelId: unknown): Offer | undefined =>
  offerById(way, Number(modelId) + PRODUCT_IDS);

export const skuOf = ({ skus }: Offer, skuId: unknown): CarSku | undefined =>
  skus.find(({ id }) => id === Number(skuId));

export const stockOf = ({ skus }: Offer): number => skus.reduce((sum, { stock }) => sum + stock, 0);

/** Yuan below the guide price. */
export const savingOf = ({ model, price }: Offer): number => model.price - price;

/** What a dealer asks for the car: each its own price, none below the offer's. */
export const quoteOf = ({ model, price }: Offer, dealer: Dealer): number =>
  Math.min(model.price, price + ((dealer.id + model.id) % 5) * 500);

/** Whether the dealer is the offer's seller, or one of the stores that hand its cars over. */
export const isSoldBy = ({ seller, model }: Offer, dealer: Dealer): boolean =>
  seller.id === dealer.id || (dealer.brandId === model.brandId && seller.cities.includes(dealer.city));

/** The jump to the page of a fixed-price or a floor-price offer. */
export const jumpToOffer = ({ way, id, seller, sku }: Offer) =>
  way === "fixed"
    ? { pageId: "0803", merchantId: seller.id, goodsId: id, skuId: sku.id }
    : { pageId: "0903", productId: id };
