// The offers of one car in given colours, for a limited time.

import { earlyPictures } from "@assets/fixedpricecar";
import { payWayName, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeGroupPriceFromWeb, buyTypeSkillPriceFromWeb } from "@components/buyOptions/BuyType";
import { askForGroupBuy, pictureOfGroup } from "@components/groupBuy/activity";
import { groupDraftOf } from "@components/groupBuy/draft";
import { draftOf } from "@components/seckill/draftOf";
import { askForSale } from "@components/seckill/flashSale";
import { openScene, reducedBy } from "@globals";
import { recordOf } from "@network/read";
import type { WebOffer, WebRequest } from "./WebOffer";

/**
 * The car and its colours are fixed by the sale, so no specifications or SKUs go into the options,
 * and the choice merely fills in the order's draft.
 */
export async function getSkillDetailData({
  skuId,
  applyId,
  activityId,
  merchantId,
}: WebRequest): Promise<WebOffer> {
  const sale = await askForSale({ goodsSkuId: skuId, applyId, activityId }, { merchantId });
  const { brandId } = sale;
  const { name = "", seckillPrice, activityDeposit } = sale.sku;
  // The first picture stands for the car; a sale without pictures gives an empty text.
  const [imageUrl = ""] = sale.goodImages;
  const buytype = buyTypeSkillPriceFromWeb;
  return {
    options: {
      buytype,
      carInfo: { buytype, name, imageUrl, brandId, priceStr: priceStrOf(seckillPrice) },
      price: activityDeposit,
    },
    stepAfter(choice) {
      // 99,000 less a deposit of 499 gives 98,501. The || also turns a balance of 0 into an empty
      // text, not just a missing one.
      const endPrice = reducedBy(seckillPrice, activityDeposit) || "";
      // The fields after the spread replace those of the same name in the draft, so their order
      // matters.
      const orderData = { ...draftOf(sale, choice), name, endPrice, merchantId };
      // No coupons are passed on, and BookOrder does not ask for them in a flash sale.
      return () => openScene("BookOrder", { orderData, brandId, isFromLoad: true });
    },
  };
}

export async function getGroupDetailData({
  activityApplyId,
  skuId,
  merchantId,
}: WebRequest): Promise<WebOffer> {
  const carData = await askForGroupBuy({ activityApplyId, goodsSkuId: skuId });
  const { actPriceStr, depositPrice } = carData;
  // recordOf lets the fields be read even if the group buy has no activitySku. The defaults stand
  // in for fields that are undefined, not for null.
  const { goodsName = "", brandId, exterior_color = "", interior_color = "" } = recordOf(carData.activitySku);
  // Falls back to a bundled picture when the group buy has none.
  const imageUrl = pictureOfGroup(carData) ?? earlyPictures.car;
  const buytype = buyTypeGroupPriceFromWeb;
  return {
    options: {
      buytype,
      carInfo: { buytype, name: goodsName, imageUrl, brandId, priceStr: actPriceStr },
      price: depositPrice,
    },
    // Any pay index but 0 sets isLorn, so the preselected 1 gives true and the pay way 分期. The
    // shop may be missing, which leaves its id and name undefined.
    stepAfter({ currentCityId, shop, selectPayIndex }) {
      // The draft made from the group buy brings the payment, and the buyer's choice is written
      // over it.
      const data = {
        ...groupDraftOf(carData),
        merchantId,
        cityID: currentCityId,
        merchantShopId: shop?.id,
        address: shop?.name,
        isLorn: selectPayIndex !== 0,
        buyWay: payWayName(selectPayIndex),
        carInfo: { carName: goodsName, appearance: exterior_color, interior: interior_color },
      };
      return () => openScene("GroupPurchase", { data });
    },
  };
}
