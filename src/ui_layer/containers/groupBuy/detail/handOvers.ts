// What a group's page hands to the options, the order form, the loan plans, its tabs and the statistics.
import type { NewCarViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import { earlyPictures } from "@assets/fixedpricecar";
import { DraftType, type NewCarOrderDraft } from "@components/booking/draft";
import { type BuyOptionsSelection, payWayName, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeGroupPrice, buyTypeGroupPriceLoan } from "@components/buyOptions/BuyType";
import { NO_CITY } from "@components/buyOptions/places";
import type { CarDetailTabsProps } from "@components/carDetail/page/CarDetailTabs";
import { type NewCarGroupBuyActivity as Group, pictureOfGroup } from "@components/groupBuy/activity";
import { type GroupPurchaseDraft, groupDraftOf } from "@components/groupBuy/draft";
import { amountOf, givenList, reducedBy } from "@globals";

const GROUP_BUY_LOAN = 2;
const GROUP_BUY_PROCESS = 1;

/**
 * Undefined as long as nothing has been chosen in the options. `optionsOf` and `loanPlansOf` cope
 * with that, while `draftOf` needs a real choice.
 */
type Choice = BuyOptionsSelection | undefined;

/** What the car costs by now, in units of ten thousand yuan. */
export const groupPriceOf = ({ actPrice, bargainPrice }: Group): string =>
  priceStrOf(amountOf(actPrice) && reducedBy(actPrice, bargainPrice));

/**
 * Before a choice the city falls back to `NO_CITY` and the shop to null. `selectPayIndex` starts
 * at 0 whatever was chosen earlier. `loanPlansOf` spreads this result, so a field changed here
 * changes there too.
 */
export function optionsOf(group: Group, choice: Choice, priceStr: string | undefined) {
  const { goodsName: name, brandId } = group.activitySku ?? {};
  // A group without a picture of its own gets the stock picture of a car, so `imageUrl` doesn't
  // depend on the sku being there.
  const imageUrl = pictureOfGroup(group) ?? earlyPictures.car;
  return {
    buytype: buyTypeGroupPrice,
    carInfo: { buytype: buyTypeGroupPrice, priceStr, imageUrl, name, brandId },
    selectPayIndex: 0,
    currentCityId: choice?.currentCityId ?? NO_CITY,
    currentShop: choice?.shop ?? null,
    merchantId: group.merchantId,
    price: group.depositPrice,
  } as const;
}

/** What friends have bargained off counts for full payment only. */
export function draftOf(group: Group, choice: BuyOptionsSelection): GroupPurchaseDraft {
  const { currentCityId, shop, selectPayIndex } = choice;
  // Index 0 is full payment and every other index counts as a loan. With index 1 `isLorn` is true
  // and `groupDraftOf` gets 0, so the bargained sum is left out; with index 0 it gets
  // `group.bargainPrice`.
  const isLorn = selectPayIndex !== 0;
  return {
    ...groupDraftOf(group, isLorn ? 0 : group.bargainPrice),
    cityID: currentCityId,
    merchantShopId: shop?.id,
    address: shop?.address?.address,
    isLorn,
    buyWay: payWayName(selectPayIndex),
  };
}

export function loanPlansOf(group: Group, choice: Choice) {
  const { activitySku: sku, specificationMap: colours, merchantId, actPrice, depositPrice } = group;
  // The price handed on is the group's own `actPriceStr`, without what was bargained off, in
  // keeping with `draftOf` for loans.
  const options = optionsOf(group, choice, group.actPriceStr);
  // `endPrice` is what remains of the group price after the deposit. A missing deposit counts as 0
  // in `orderPrice`, and a missing shop as 0 in `merchantShopId`, where `draftOf` leaves it
  // undefined.
  const orderData: NewCarOrderDraft = {
    type: DraftType.LOAN,
    buyTpye: 1,
    isLoan: true,
    name: sku?.goodsName ?? "",
    image: options.carInfo.imageUrl,
    cityId: options.currentCityId,
    addressObj: options.currentShop,
    merchantShopId: choice?.shop?.id ?? 0,
    merchantId,
    goodsSkuId: sku?.goodsSkuId,
    totalPrice: actPrice,
    orderPrice: depositPrice ?? 0,
    endPrice: reducedBy(actPrice, depositPrice),
    selectCarColor: colours?.exterior_color,
    selectCarPrColor: colours?.interior_color,
    groupBuyApplyId: group.id,
    carData: group,
    isGenEContract: group.isGenEContract,
  };
  // The spread has to come first, since `buytype` below replaces the one from `optionsOf`. The
  // `buytype` inside `carInfo` isn't touched and stays that of the group price.
  return {
    ...options,
    buytype: buyTypeGroupPriceLoan,
    applyType: GROUP_BUY_LOAN,
    brandId: sku?.brandId,
    orderData,
  } as const;
}

/**
 * Without a sku the tabs are still built: `productId` is undefined then, and `givenList` stands
 * between a missing picture list and the info tab.
 */
export function tabsOf(group: Group): CarDetailTabsProps {
  const { productId, descImgList } = group.activitySku ?? {};
  return {
    info: {
      buyType: GROUP_BUY_PROCESS,
      descImgList: givenList(descImgList),
      htmlData: group.productDescription,
    },
    config: { car: { productId } },
    questions: { isGroupBuy: true },
  };
}

/**
 * Goods, series, model and brand come from the sku and are undefined without one; the merchant
 * comes from the group itself.
 */
export const viewMessageOf = ({ activitySku: sku, merchantId, merchantName }: Group): NewCarViewMessage => ({
  url: "GroupPurchaseDetail",
  goodsId: sku?.goodsId,
  goodsName: sku?.goodsName,
  productId: sku?.productId,
  productName: sku?.productName,
  merchantId,
  merchantName,
  goodsCategoryId: sku?.categoryId,
  goodsCategoryName: sku?.categoryName,
  carSerialId: sku?.carSerialId,
  carSerialName: sku?.carSerialName,
  modelId: sku?.carModelId,
  modelName: sku?.carModelName,
  brandId: sku?.brandId,
  brandName: sku?.brandName,
});
