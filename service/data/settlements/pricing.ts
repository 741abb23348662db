// What lines of goods cost: promotions, freight and coupons. Amounts are yuan, exact to the cent.
import type { CartItemRecord, CartMerchantGroup, PriceAdjustment } from "@store/slices/buycar";
import { totalOf } from "../../money";
import { type Goods, goodsBySku, type Merchant, merchants, productOfSku } from "../goods/goods";
import {
  finalPriceOf,
  type GoodsPromotion,
  type MerchantPromotion,
  promotionsOf,
  promotionsOfMerchant,
} from "../goods/promotions";

export interface Line {
  cartItemId: number;
  skuId: number;
  quantity: number;
  isChecked: boolean;
  /** The price of a sale or an add-price offer. Such a line takes part in no promotion. */
  price?: number;
}

/** One merchant's share of a settlement. The amounts count checked lines only. */
export interface MerchantPart {
  /**
   * The group holds checked and unchecked lines alike, for showing; bought and the amounts leave
   * the unchecked ones out.
   */
  merchant: Merchant;
  group: CartMerchantGroup;
  bought: CartItemRecord[];
  goodsAmount: number;
  promotionAmount: number;
  freight: number;
}

const costOf = ({ finalPrice, quantity }: CartItemRecord) => finalPrice * quantity;
/**
 * Other goods travel in no parcel: they cost no freight and do not help to reach a merchant's
 * promotion.
 */
const isDelivered = ({ skuId }: Pick<CartItemRecord, "skuId">): boolean =>
  productOfSku(skuId)?.shoppingType === 6;

const HOME_PROVINCE = "广东省";
const FAR = /^(新疆|西藏|青海|内蒙古|甘肃|宁夏)/;

/** For one parcel. Both merchants send from Guangzhou. */
function freightOf(amount: number, province: string): number {
  // Tested first, so a far province pays 25 however large the amount.
  if (FAR.test(province)) return 25;
  // At home 98 yuan of goods pay 8 and 99 pay nothing; elsewhere 298 pay 12 and 299 nothing.
  const [fee, freeFrom] = province === HOME_PROVINCE ? [8, 99] : [12, 299];
  return amount >= freeFrom ? 0 : fee;
}

/**
 * Presents grow with the pieces bought: one per piece on a line of 3 makes 3. A merchant's
 * promotion gives its presents once.
 */
const adjustmentOf = (promotion: GoodsPromotion | MerchantPromotion, times = 1): PriceAdjustment => ({
  promotionType: promotion.type,
  ajustmentReasonId: promotion.id,
  ajustmentReason: promotion.advertisement,
  preseats: ("presents" in promotion ? promotion.presents : []).map(({ presentDesc, perLimit }) => ({
    presentDesc,
    perLimit: perLimit * times,
    favAmount: perLimit * times,
  })),
});

const ADD_PRICE_OFFER = 2;

export function recordOf({ price, ...line }: Line, one: Goods): CartItemRecord {
  const { productId, merchantId, skuName, skuImage, specs, stock } = one;
  // Compared with undefined, so a price of 0 is still a set price and keeps promotions away.
  const promotions = price === undefined ? promotionsOf(one) : [];
  return {
    ...line,
    productId,
    merchantId,
    skuName,
    skuImage,
    specs,
    stock,
    finalPrice: price ?? finalPriceOf(one),
    priceTemplate: {
      priceAjustment: promotions
        .filter(({ type }) => type !== ADD_PRICE_OFFER)
        .map((promotion) => adjustmentOf(promotion, line.quantity)),
    },
  };
}

function savingOf(promotion: MerchantPromotion, amount: number): number {
  if (promotion.type === 5) return promotion.reduction;
  // The rate is the share still to be paid: 0.9 on 200 saves 20. Types other than 5 and 6 save
  // nothing here.
  return promotion.type === 6 ? amount * (1 - promotion.rate) : 0;
}

function partOf(merchant: Merchant, lines: readonly Line[], province: string): MerchantPart {
  // Lines of other merchants, and those whose goods are not found, drop out here.
  const records = lines.flatMap((line) => {
    const one = goodsBySku(line.skuId);
    return one?.merchantId === merchant.merchantId ? [recordOf(line, one)] : [];
  });
  const bought = records.filter(({ isChecked }) => isChecked);
  const parcel = bought.filter(isDelivered);
  // Records do not carry the set price, so such lines are remembered by their cart item id.
  const onSale = lines.filter(({ price }) => price !== undefined).map(({ cartItemId }) => cartItemId);
  const counted = totalOf(parcel, (record) =>
    onSale.includes(Number(record.cartItemId)) ? 0 : costOf(record),
  );
  // Every promotion whose threshold is met applies, so savings add up. Each is reckoned on the
  // same counted amount, not on what an earlier one left.
  const reached = promotionsOfMerchant(merchant.merchantId).filter(({ threshold }) => counted >= threshold);
  // Freight looks at the whole parcel, lines with a set price included and before any promotion is
  // taken off, whereas the thresholds leave those lines out.
  return {
    merchant,
    group: {
      ...merchant,
      priceSummery: { priceAjustment: reached.map((promotion) => adjustmentOf(promotion)) },
      cartItemRecordList: records,
    },
    bought,
    goodsAmount: totalOf(bought, costOf),
    promotionAmount: totalOf(reached, (promotion) => savingOf(promotion, counted)),
    freight: parcel.length > 0 ? freightOf(totalOf(parcel, costOf), province) : 0,
  };
}

/** The lines by merchant, priced for a parcel to this province. */
export const partsOf = (lines: readonly Line[], province = HOME_PROVINCE): MerchantPart[] =>
  merchants
    .map((merchant) => partOf(merchant, lines, province))
    .filter(({ group }) => group.cartItemRecordList?.length);
