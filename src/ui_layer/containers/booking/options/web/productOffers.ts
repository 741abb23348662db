// The offers whose colours the buyer chooses.

import type { NewCarOrderDraft } from "@components/booking/draft";
import { askForCoupons, askForGoods } from "@components/booking/fixedPrice";
import { priceStrOf } from "@components/buyOptions/BuyOptions";
import { type BuyType, buyTypeFixPriceFromWeb, buyTypeFloorPrice } from "@components/buyOptions/BuyType";
import { NO_STOCK, pictureAt, skuAt } from "@components/buyOptions/colors";
import { askForInquiryProduct, inquiryTermsOf } from "@components/buyOptions/inquiry";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { amountOf, openScene, reducedBy } from "@globals";
import { listOf, recordOf, textsOf } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import type { Choice, WebOffer, WebRequest } from "./WebOffer";

const notForSale = () => new LoadFailure("该车型暂不可购买");

/** Lists that are left out would be the sheet's samples. */
function offered(product: NewCarProduct): NewCarProduct {
  // A missing SKU list refuses the product, while an empty one passes. With an empty list the
  // sheet can open, and a choice then finds no SKU.
  if (!product.skus) throw notForSale();
  return { ...product, specifications: listOf(product.specifications), skus: listOf(product.skus) };
}

/**
 * The part of the options that both offers share. The price here becomes just the text on the car;
 * the amount due on the button is added by the callers.
 */
function optionsOf(product: NewCarProduct, buytype: BuyType, price: number | undefined) {
  const { name = "", images, carBrand, specifications, skus } = product;
  const carInfo = {
    buytype,
    name,
    imageUrl: textsOf(images)[0],
    brandId: carBrand?.id,
    priceStr: priceStrOf(price),
  };
  return { buytype, carInfo, specifications, skus };
}

/**
 * Holds what the buyer chose and no amounts, since a fixed price and an inquiry fill those in
 * differently. Colours not chosen stay undefined.
 */
const draftOf = (product: NewCarProduct, choice: Choice): NewCarOrderDraft => ({
  name: product.name ?? "",
  image: pictureAt(product, choice),
  city: choice.currentCity,
  cityId: choice.currentCityId,
  buyTpye: choice.selectPayIndex,
  selectCarColor: choice.exteriorColor?.displayName,
  selectCarPrColor: choice.interiorsColor?.displayName,
});

const tellNoStock = () => showToast(NO_STOCK);

/**
 * Asks for the goods once, settles the amounts, and returns the options with a stepAfter that
 * reuses them, so the order carries the figures that the sheet showed.
 */
export async function getFixPriceData({ goodsId, skuId, merchantId: mid }: WebRequest): Promise<WebOffer> {
  // A request without a SKU has 0 in its place, and a page may also write "0"; both must go out as
  // undefined instead of as an id.
  const product = offered(await askForGoods(goodsId, mid, Number(skuId) === 0 ? undefined : skuId));
  const fixedPrice = amountOf(product.fixedPrice);
  const deposit = amountOf(product.deposit);
  // Compared with undefined because 0 is a valid amount. Throwing here makes the whole offer fail
  // to load, before any button with a price is shown.
  if (fixedPrice === undefined || deposit === undefined) throw notForSale();
  // For example, 146,800 with a deposit of 999 leaves 145,801.
  const balance = reducedBy(fixedPrice, deposit);
  return {
    options: { ...optionsOf(product, buyTypeFixPriceFromWeb, fixedPrice), price: deposit },
    async stepAfter(choice) {
      const sku = skuAt(product, choice);
      // Returned as a step, not shown at once, so the caller clears its busy sign first. No
      // coupons are asked for in this case.
      if (!sku) return tellNoStock;
      // The amounts go along both as numbers, to calculate with, and as grouped texts, to show.
      const orderData: NewCarOrderDraft = {
        ...draftOf(product, choice),
        isLoan: choice.selectPayIndex === 1,
        merchantId: mid,
        addressObj: choice.shop,
        totalPrice: fixedPrice,
        orderPrice: deposit,
        endPrice: balance,
        fixTotalPrice: fixedPrice.toLocaleString(),
        fixOrderPrice: deposit.toLocaleString(),
        fixEndPrice: balance.toLocaleString(),
      };
      // Undefined when the coupons can't be had. The booking goes on regardless, and BookOrder
      // then asks for them itself.
      const availableCoupons = await askForCoupons(goodsId, mid, sku.goodsSkuId);
      const ids = { goodsId, mid, skuId: sku.goodsSkuId, brandId: product.carBrand?.id };
      // isFromLoad tells BookOrder that there is no BuyItNowPage to go back to, so it closes
      // itself when it is left.
      return () => openScene("BookOrder", { sku, orderData, availableCoupons, ...ids, isFromLoad: true });
    },
  };
}

export async function getFloorPriceData({ productId }: WebRequest): Promise<WebOffer> {
  // recordOf comes before offered because offered reads fields of its argument straight away. A
  // product without SKUs is refused here as well.
  const product = await askForInquiryProduct(productId).then(recordOf).then(offered);
  const { firstInquiryPrice, myFreeInquiryChance = 0, carBrand } = product;
  return {
    options: {
      ...optionsOf(product, buyTypeFloorPrice, product.ecPrice),
      price: firstInquiryPrice,
      province: listOf(product.province),
      myFreeInquiryChance,
    },
    // Nothing more has to be asked for, so the step is returned directly. The id needed here is
    // the SKU's own id, where a fixed price goes by goodsSkuId.
    stepAfter(choice) {
      const sku = skuAt(product, choice);
      if (!sku?.id) return tellNoStock;
      // The inquiry's terms are spread over the draft and bring the fee: 9.9 without a free
      // chance, 0 with one.
      const orderData = { ...draftOf(product, choice), ...inquiryTermsOf(product), productId };
      return () => openScene("FloorPriceSubmit", { sku, brandId: carBrand?.id, orderData });
    },
  };
}
