// The book of goods: products, their SKUs, and what is left of each.
import { squarePicture } from "../../pictures";
import { remembered } from "../../state";
import { BRANDS, CATEGORIES, LISTINGS, type Listing, SERVICES } from "./catalogue";

export interface Merchant {
  merchantId: number;
  merchantName: string;
  /** 6 may give electronic invoices. */
  merchantType: number;
}

export interface Brand {
  id: number;
  name: string;
}

/** What one page of the shop shows. Its id is the `goodsId` of links. */
export interface Product {
  productId: number;
  merchantId: number;
  name: string;
  drawing: string;
  category: { code: string; name: string };
  brand: Brand;
  sellingPoints: string[];
  /** 6 is delivered; 9 is a service at a store, 10 one without. */
  shoppingType: 6 | 9 | 10;
  /** What the order of a service asks of the buyer. */
  showType: string;
  skus: Goods[];
}

/** One variant of a product: what is bought. */
export interface Goods {
  skuId: number;
  productId: number;
  merchantId: number;
  skuName: string;
  skuImage: string;
  specs: { attributeName: string; displayName: string }[];
  /** The values of `specs` in one text. */
  spec: string;
  /** Yuan, before promotions. */
  price: number;
  /** What is left now: `takeStock` and `returnStock` change it. */
  readonly stock: number;
}

export const merchants: Merchant[] = [
  { merchantId: 11, merchantName: "davo自营旗舰店", merchantType: 6 },
  { merchantId: 12, merchantName: "天河车品生活馆", merchantType: 1 },
];

export const brands: Brand[] = BRANDS.map((name, place) => ({ id: 501 + place, name }));

const categoryNames: Record<string, string> = Object.assign({}, ...CATEGORIES.map(([, below]) => below));

/** Pieces sold, by SKU id. */
const sold = remembered((): Record<number, number> => ({}));

function productFrom(listing: Listing, place: number): Product {
  const [merchantId, code, brand, drawing, name, points, specNames, ...variants] = listing;
  const productId = 80001 + place;
  const attributes = specNames.split("/");
  const skus = variants.map(([joined, price, stocked], variant): Goods => {
    const skuId = 90001 + place + 1000 * variant;
    // A tyre's size has a stroke of its own.
    const values = attributes.length > 1 ? joined.split("/") : [joined];
    return {
      skuId,
      productId,
      merchantId,
      skuName: name,
      skuImage: squarePicture(drawing),
      specs: attributes.map((attributeName, at) => ({ attributeName, displayName: values[at] ?? "" })),
      spec: values.join(" "),
      price,
      get stock() {
        return stocked - (sold[skuId] ?? 0);
      },
    };
  });
  return {
    productId,
    merchantId,
    name,
    drawing,
    category: { code, name: categoryNames[code] ?? "" },
    brand: { id: 501 + BRANDS.indexOf(brand), name: brand },
    sellingPoints: points.split(" "),
    ...(SERVICES[drawing] ?? { shoppingType: 6, showType: "" }),
    skus,
  };
}

export const products: Product[] = LISTINGS.map(productFrom);

/** The first SKU of each product: what lists show. */
export const goods: Goods[] = products.flatMap(({ skus }) => skus.slice(0, 1));

export const productById = (productId: unknown): Product | undefined =>
  products.find((one) => one.productId === Number(productId));

export const goodsBySku = (skuId: unknown): Goods | undefined =>
  products.flatMap(({ skus }) => skus).find((one) => one.skuId === Number(skuId));

export const productOfSku = (skuId: unknown): Product | undefined =>
  productById(goodsBySku(skuId)?.productId);

export const merchantById = (merchantId: unknown): Merchant | undefined =>
  merchants.find((one) => one.merchantId === Number(merchantId));

/** Goods by the names of their drawings, in this order. */
export const goodsDrawnAs = (...names: string[]): Goods[] =>
  names.flatMap((name) => goods.find(({ skuImage }) => skuImage.endsWith(`/${name}.svg`)) ?? []);

/** The category tree, as the service sends it. */
export const categories = CATEGORIES.map(([name, below]) => ({
  name,
  categorys: Object.entries(below).map(([code, name]) => ({
    code,
    name,
    imageUrl: products.find(({ category }) => category.code === code)?.skus[0]?.skuImage ?? "",
  })),
}));

export interface Pieces {
  skuId: number | string;
  quantity: number;
}

/** Takes all of these out of the stock; where one is short, none. */
export function takeStock(lines: readonly Pieces[]): boolean {
  const wanted = (id: Pieces["skuId"]) =>
    lines.reduce((sum, { skuId, quantity }) => sum + (Number(skuId) === Number(id) ? quantity : 0), 0);
  if (lines.some(({ skuId }) => wanted(skuId) > (goodsBySku(skuId)?.stock ?? 0))) return false;
  count(lines, 1);
  return true;
}

/** For a cancelled order, or goods sent back. */
export const returnStock = (lines: readonly Pieces[]): void => count(lines, -1);

function count(lines: readonly Pieces[], sign: 1 | -1): void {
  for (const { skuId, quantity } of lines) sold[Number(skuId)] = (sold[Number(skuId)] ?? 0) + sign * quantity;
}
