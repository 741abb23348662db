// What the sale's page hands to the options, the booking, the loan plans, the share panel and the statistics.
import { newCarCityInfo } from "@app/services/city/cities";
import type { ShareObject } from "@app/services/ShareService";
import type { NewCarViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import type { BookOrderParams } from "@components/booking/draft";
import { type BuyOptionsParams, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeSkillPrice, buyTypeSkillPriceLoan } from "@components/buyOptions/BuyType";
import { draftOf, type PickUpChoice } from "@components/seckill/draftOf";
import type { FlashSale } from "@components/seckill/flashSale";
import { Cnf } from "@globals";
import { addressOf } from "@network/address";

const FLASH_SALE_LOAN = 3;

/**
 * The part that the options and the loan plans have in common. `price` is the deposit, while
 * carInfo.priceStr holds the sale price of the car. selectPayIndex starts at 0 whatever was chosen
 * before.
 */
function offerOf({ sku, goodImages, brandId, merchant }: FlashSale, choice: PickUpChoice) {
  const carInfo = {
    buytype: buyTypeSkillPrice,
    priceStr: priceStrOf(sku.seckillPrice),
    imageUrl: goodImages[0] ?? "",
    name: sku.name ?? "",
    brandId,
    stock: sku.saleStockRemainNum,
  } as const;
  const { merchantId } = merchant;
  return { carInfo, merchantId, selectPayIndex: 0, currentShop: choice.shop, price: sku.activityDeposit };
}

/**
 * Prefers the sale's city with the same name as newCarCityInfo, then the sale's first city, then
 * newCarCityInfo itself. With 北京 (1) and 上海 (2) on offer, 上海 gives 2 and 广州 gives 1. The test for
 * a name keeps a nameless city from matching when newCarCityInfo is missing, as undefined would
 * equal undefined.
 */
const defaultCityId = ({ cities }: FlashSale) =>
  (cities.find(({ name }) => name && name === newCarCityInfo?.name) ?? cities[0] ?? newCarCityInfo)?.id;

export const optionsOf = (sale: FlashSale, choice: PickUpChoice): BuyOptionsParams => ({
  ...offerOf(sale, choice),
  buytype: buyTypeSkillPrice,
  currentCityId: choice.currentCityId || defaultCityId(sale),
});

export const bookingOf = (sale: FlashSale, choice: PickUpChoice): BookOrderParams => ({
  brandId: sale.brandId,
  sku: {},
  orderData: { ...draftOf(sale, choice), image: sale.sku.img || "" },
});

/**
 * The city is taken out of the draft before it is handed on. Fields written after a spread win, so
 * buyTpye and isLoan mark the order as a loan whatever the draft says. Unlike in optionsOf, a city
 * not yet chosen is passed on as it is, without a default.
 */
export function loanPlansOf(sale: FlashSale, choice: PickUpChoice, fromDetail: boolean) {
  const { city: _, ...draft } = draftOf(sale, choice, 0);
  return {
    ...offerOf(sale, choice),
    fromDetail,
    buytype: buyTypeSkillPriceLoan,
    currentCityId: choice.currentCityId,
    applyType: FLASH_SALE_LOAN,
    brandId: sale.brandId,
    orderData: { ...draft, buyTpye: 1, isLoan: true },
  } as const;
}

/**
 * The SKU's applyId goes into the link first; the activity's is used when that one is missing or
 * 0.
 */
export const shareObjOf = ({ sku, activity }: FlashSale): ShareObject => ({
  title: sku.name,
  tagName: "TagName",
  description: "我在davo参加秒杀，价格确实给力，有兴趣的一起来啊~",
  url: addressOf(`${Cnf.SHARE_DOMAIN}/seckill/seckill_product_details.html`, {
    applyId: sku.applyId || activity.applyId,
    goodsSkuId: sku.goodsSkuId,
  }),
  thumbImage: sku.img,
});

/**
 * The car is identified by productId and the SKU's name, while the two goods fields are sent
 * empty.
 */
export const viewMessageOf = (sale: FlashSale): NewCarViewMessage => ({
  url: "SecKillNewCarDetail",
  goodsId: "",
  goodsName: "",
  productId: sale.productId,
  productName: sale.sku.name,
  merchantId: sale.merchant.merchantId,
  merchantName: sale.merchant.merchantName,
  goodsCategoryId: sale.categoryId,
  goodsCategoryName: sale.categoryName,
  carSerialId: sale.carSerialId,
  carSerialName: sale.carSerialName,
  modelId: sale.carModelId,
  modelName: sale.carModelName,
  brandId: sale.brandId,
  brandName: sale.brandName,
});
