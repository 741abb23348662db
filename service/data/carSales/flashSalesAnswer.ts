// A flash sale as the app is told it.
import type { NewCarFlashSaleDetail, SecKillActivity } from "@components/seckill/flashSale";
import { timeText } from "../../clock";
import { inWan } from "../../money";
import type { User } from "../../state";
import {
  freePlacesOf,
  hasSubscribed,
  isForSubscribers,
  ledgerOf,
  needsCaptcha,
  scheduleOf,
  statusFor,
} from "./flashSales";
import type { Sale } from "./offersOnSale";
import { colorsOf } from "./offersRecords";
import { descriptionOf, picturesOf } from "./products";

/** "12月26日 14:30" */
const dayAndTime = (at: number): string =>
  timeText(at).replace(/^\d+-(\d+)-(\d+) (\d+:\d+).*/, "$1月$2日 $3");

/**
 * One number goes out under two names: `activityId` and `applyId` are both the id of this round.
 * `activityOf` spreads the result into `linkObj`.
 */
export const idsOf = ({ activityId, sku }: Sale) => ({ activityId, applyId: activityId, goodsSkuId: sku.id });

/**
 * Asking for an activity can change state: `ledgerOf` frees places whose orders have lapsed and
 * may take cars for outside buyers. It must run before `sku.stock` is read below, since that
 * getter counts what is left at the moment of reading.
 */
export function activityOf(sale: Sale, user: User | undefined): SecKillActivity {
  const { model, sku, price, deposit, place, activityId } = sale;
  // `offered` was fixed when this round's ledger was first made, while `sku.stock` falls as cars
  // are taken.
  const { offered, subscribers } = ledgerOf(sale);
  const { opensAt, closesAt } = scheduleOf(sale);
  // The status depends on who asks: a subscriber of a quick sale gets at least 4 where others may
  // still get 3.
  const status = statusFor(sale, user);
  // The subscriber count stays 0 until subscribing begins, then rests on a base set by the place:
  // place 3 with 2 real subscribers gives 86 + 51 + 2 = 139. `remainEligibleCount` also subtracts
  // places held without an order, so a stock of 3 with one such place gives 2.
  return {
    activityId,
    applyId: activityId,
    status,
    subscribeStatus: Number(hasSubscribed(sale, user)),
    subscribeNum: status === 1 ? 0 : 86 + place * 17 + subscribers.size,
    subscribeStartTime: opensAt,
    subscribeEndTime: closesAt,
    activityStartTime: sale.beginsAt,
    activityEndTime: sale.endsAt,
    subscribeStartTimeStr: dayAndTime(opensAt),
    activityStartTimeStr: dayAndTime(sale.beginsAt),
    isSubScribe: isForSubscribers(sale),
    isNeedVerifyCode: needsCaptcha(sale),
    merchantImgList: picturesOf(model, sku).map((url) => ({ url })),
    descImgList: [],
    linkObj: { pageId: "1003", ...idsOf(sale) },
    goodsSku: {
      goodsSkuId: sku.id,
      applyId: activityId,
      img: sku.image,
      isGenEContract: true,
      name: `${model.carSerialName} ${model.year}款`,
      extra: `${model.engine} ${model.gearbox} ${sku.exterior}`,
      seckillPrice: price,
      activityDeposit: deposit,
      finalPayment: price - deposit,
      seckillPriceStr: inWan(price),
      suggestPriceStr: inWan(model.price),
      saleStockNum: offered,
      saleStockRemainNum: sku.stock,
      remainEligibleCount: freePlacesOf(sale),
    },
  };
}

export function detailOf(sale: Sale, user: User | undefined): NewCarFlashSaleDetail {
  const { model, sku, seller } = sale;
  // `colorsOf` gets a copy of the sale narrowed to one SKU, because the offer itself lists further
  // colour pairs that a flash sale doesn't sell. `productId` is the same for each round of the
  // model, so only the nested activity tells rounds apart.
  return {
    goodFullName: `${model.name} ${sku.exterior}`,
    extra: [model.engine, model.gearbox, model.level, `${model.seats}座`],
    cities: seller.cities.map(({ id, name }) => ({ id, name })),
    specifications: colorsOf({ ...sale, skus: [sku] }).specifications,
    specificationMap: { exterior_color: sku.exterior, interior_color: sku.interior },
    merchant: { merchantId: seller.id, merchantName: seller.name },
    moreDetail: { goodDetail: descriptionOf(model) },
    productId: sale.id,
    categoryId: 1,
    categoryName: "整车",
    brandId: model.brandId,
    brandName: model.brandName,
    carSerialId: model.carSerialId,
    carSerialName: model.carSerialName,
    carModelId: model.id,
    carModelName: model.name,
    activity: activityOf(sale, user),
  };
}
