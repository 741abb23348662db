// Products in the form in which the services send them.
import type { GoodsDetail, GoodsSku, GoodsViewData, SpecValue } from "@store/GoodsDetail";
import { posterOf, type Tone } from "../../drawing/posters";
import { type Goods, merchantById, type Product } from "./goods";

/** The specs of a product, each with its values in the order in which the SKUs bring them. */
function specsOf({ productId, skus }: Product) {
  // The first SKU names the specs for all, since `productFrom` gives each SKU of a product the
  // same ones in the same order. Without SKUs there are no specs.
  return (skus[0]?.specs ?? []).map(({ attributeName: name }, spec) => {
    // The set drops values that several SKUs share and keeps the order in which they first appear.
    const names = new Set(skus.map(({ specs }) => specs[spec]?.displayName ?? ""));
    // The id is made of product, spec and value: the third value of the second spec of 80001 is
    // 8000100 + 10 + 2 = 8000112. Ids stay distinct while a spec has at most ten values.
    const list = [...names].map(
      (displayName, place): SpecValue => ({
        id: productId * 100 + spec * 10 + place,
        attributeId: spec + 1,
        displayName,
      }),
    );
    return { name, list };
  });
}

/**
 * Taken by the place of the selling point, without starting again after the third.
 */
const TONES: Tone[] = ["peach", "sky", "mint"];

/** A picture for each selling point. */
export const postersOf = ({ drawing, sellingPoints }: Product, height: number, note?: string): string[] =>
  sellingPoints.map((title, place) =>
    posterOf({ size: [1242, height], picture: `goods/${drawing}`, title, note, tone: TONES[place] }),
  );

const imagesOf = (product: Product, first: string | undefined) =>
  [first, ...postersOf(product, 1242)].map((url) => ({ url }));

export function skuRecordOf(product: Product, one: Goods): GoodsSku {
  // Finds the SKU's values in the list of the whole product, so that they carry the same ids as
  // the `specs` of the detail.
  const values = specsOf(product).flatMap(({ list }, spec) =>
    list.filter(({ displayName }) => displayName === one.specs[spec]?.displayName),
  );
  // `specificationMap` is keyed by `attributeId`, which counts the specs from 1.
  return {
    id: one.skuId,
    goodsId: one.productId,
    name: `${product.name} ${one.spec}`,
    productName: product.name,
    stock: one.stock,
    imageList: imagesOf(product, one.skuImage),
    priceMap: { carLivingEntityMerchantPrice: one.price },
    specificationMap: Object.fromEntries(values.map((value) => [value.attributeId, value])),
  };
}

export function detailRecordOf(product: Product): GoodsDetail {
  const { productId, name, category, brand, shoppingType, showType, sellingPoints, skus } = product;
  const [first] = skus;
  const delivered = shoppingType === 6;
  const specs = specsOf(product);
  // `defaultPrice` is a fifth above the first SKU's price, rounded to tens, less one: 299 gives
  // 358.8, then 360, then 359.
  return {
    id: productId,
    productId,
    name,
    salePrice: first?.price,
    defaultPrice: Math.round(((first?.price ?? 0) * 1.2) / 10) * 10 - 1,
    shoppingType,
    showType,
    isShowCart: delivered,
    category: { id: category.code, name: category.name },
    imageList: imagesOf(product, first?.skuImage),
    descMap: [
      { 品牌: brand.name, 名称: name, 分类: category.name, 编号: productId },
      Object.fromEntries(
        specs.map(({ name, list }) => [name, list.map((one) => one.displayName).join("、")]),
      ),
      { 特点: sellingPoints.join("，"), ...(delivered ? { 质保: "一年" } : { 有效期: "购买后180天内" }) },
    ],
    goodsSku: skus.map((one) => skuRecordOf(product, one)),
    specs,
  };
}

/**
 * The outer `defaultPrice` is the first SKU's plain price, unlike the raised one of the same name
 * inside `goodsDetailVo`.
 */
export const viewRecordOf = (product: Product): GoodsViewData => ({
  goodsDetailVo: detailRecordOf(product),
  merchantVo: {
    id: product.merchantId,
    name: merchantById(product.merchantId)?.merchantName,
    type: merchantById(product.merchantId)?.merchantType,
  },
  defaultPrice: product.skus[0]?.price,
});
