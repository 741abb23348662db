// The offers of one car in given colours, for a limited time.

import { earlyPictures } from "@assets/fixedpricecar";
import { payWayName, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeGroupPriceFromWeb, buyTypeSkillPriceFromWeb } from "@components/buyOptions/BuyType";
import { draftOf } from "@components/seckill/draftOf";
import { askForSale } from "@components/seckill/flashSale";
import { openFromOutside, openScene, reducedBy } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf, type SentList, textsOf } from "@network/read";
import type { WebOffer, WebRequest } from "./WebOffer";

interface ColorNames {
  exterior_color?: string;
  interior_color?: string;
}

interface GroupBuy {
  actPriceStr?: string;
  actPrice?: number;
  depositPrice?: number;
  goodImages?: SentList<string>;
  activitySku?: ColorNames & { goodsName?: string; brandId?: number };
}

const askFor = async <T extends object>(address: string): Promise<T> =>
  recordOf(dataOf(await HttpClient.get<T | null>(address)));

export async function getSkillDetailData({
  skuId,
  applyId,
  activityId,
  merchantId,
}: WebRequest): Promise<WebOffer> {
  const sale = await askForSale({ goodsSkuId: skuId, applyId, activityId }, { merchantId });
  const { brandId } = sale;
  const { name = "", seckillPrice, activityDeposit } = sale.sku;
  const [imageUrl = ""] = sale.goodImages;
  const buytype = buyTypeSkillPriceFromWeb;
  return {
    options: {
      buytype,
      carInfo: { buytype, name, imageUrl, brandId, priceStr: priceStrOf(seckillPrice) },
      price: activityDeposit,
    },
    stepAfter(choice) {
      const endPrice = reducedBy(seckillPrice, activityDeposit) || "";
      const orderData = { ...draftOf(sale, choice), name, endPrice, merchantId };
      return () => openScene("BookOrder", { orderData, brandId, isFromLoad: true });
    },
  };
}

export async function getGroupDetailData({
  activityApplyId,
  skuId,
  merchantId,
}: WebRequest): Promise<WebOffer> {
  const address = addressOf(ApiEndpoints.GRUOPBUY_DETAIL, { activityApplyId, goodsSkuId: skuId });
  const carData = await askFor<GroupBuy>(address);
  const { actPriceStr, actPrice, depositPrice } = carData;
  const { goodsName = "", brandId, exterior_color = "", interior_color = "" } = recordOf(carData.activitySku);
  const [imageUrl = earlyPictures.car] = textsOf(carData.goodImages);
  const buytype = buyTypeGroupPriceFromWeb;
  return {
    options: {
      buytype,
      carInfo: { buytype, name: goodsName, imageUrl, brandId, priceStr: actPriceStr },
      price: depositPrice,
    },
    stepAfter({ currentCityId, shop, selectPayIndex }) {
      const data = {
        carData,
        merchantId,
        brandId,
        cityID: currentCityId,
        merchantShopId: shop?.id,
        address: shop?.name,
        isLorn: selectPayIndex !== 0,
        buyWay: payWayName(selectPayIndex),
        carInfo: { carName: goodsName, appearance: exterior_color, interior: interior_color },
        totalPrice: actPrice,
        deposit: depositPrice,
        payment: reducedBy(actPrice, depositPrice),
      };
      return () => openFromOutside("GroupPurchase", { data, paySuccess: () => {} });
    },
  };
}
