/*
 * Turns the params of a group purchase into a settlement that the checkout can show and into the
 * body of the order that is sent. Both go through `boughtIn`, so the screen and the order agree on
 * the SKU and the quantity. Nothing is stored between the two: each works from the params again,
 * so they must be given the same ones.
 */
import { firstPicture } from "@app/services/goods/pictures";
import { submitOrder } from "@app/services/order/OrderApi";
import { specTexts } from "@app/services/order/settlement";
import type { InvoiceTemplate } from "@components/checkout/ordering";
import { amountOf, costOf, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { GoodsImage } from "@store/GoodsDetail";
import type { CartData } from "@store/slices/buycar";
import { deliveryOf } from "./requests";

interface GroupPurchaseSku {
  id?: Id;
  name?: string;
  merchantId?: Id;
  merchantName?: string;
  salePrice?: number | string;
  skuNumber?: string;
  imageList?: GoodsImage[];
  attrs?: Record<string, { name: string; displayName: string }>;
}

/** How a web page hands the SKU over. */
interface WebPageSku {
  /**
   * The SKU sits one level deeper here, with its specs beside it as finished texts instead of
   * `attrs`.
   */
  sku?: GroupPurchaseSku;
  specsColor?: string;
  specsSpecifications?: string;
}

/** A group purchase has no settlement at the service: its order carries everything. */
export interface GroupPurchaseParams {
  isCarLiveGroupPurchase?: boolean;
  carLiveGroupPurchaseSku?: GroupPurchaseSku & WebPageSku;
  carLiveGroupPurchaseAmount?: number;
  goodsSpuId?: Id | undefined;
  activityId?: Id | undefined;
  activityApplyId?: Id | undefined;
  isFromH5?: boolean;
  /** The group that a web page joins. */
  groupCode?: string;
  paySuccess?: (orderId: Id) => void;
}

/**
 * Falls back to an empty object, so callers can destructure the SKU without a check.
 */
export const givenSku = ({
  carLiveGroupPurchaseSku: given,
  isFromH5,
}: GroupPurchaseParams): GroupPurchaseSku => (isFromH5 ? given?.sku : given) ?? {};

function boughtIn(params: GroupPurchaseParams) {
  const { carLiveGroupPurchaseSku: given, carLiveGroupPurchaseAmount, isFromH5 } = params;
  const sku = givenSku(params);
  const specs = Object.values(sku.attrs ?? {}).map((value) => ({
    attributeName: value?.name ?? "",
    displayName: value?.displayName ?? "",
  }));
  // A missing text joins as nothing and the trim removes the space left over: "Red" with no second
  // text gives "Red".
  const words = isFromH5 ? [given?.specsColor, given?.specsSpecifications] : specTexts({ specs });
  // The quantity is a whole number of at least 1: 2.7 becomes 2, while 0 and an unreadable amount
  // become 1.
  return {
    sku,
    specs,
    specText: words.join(" ").trim(),
    quantity: Math.max(1, Math.floor(amountOf(carLiveGroupPurchaseAmount) ?? 1)),
  };
}

/** The purchase in the shape that the checkout shows. */
export function groupSettlementOf(params: GroupPurchaseParams): CartData {
  const { sku, specs, quantity } = boughtIn(params);
  const { id = "", merchantId = "" } = sku;
  const total = costOf(sku.salePrice, quantity);
  // No cart entry exists, so the SKU's id doubles as the line's id and the quantity doubles as its
  // stock. The line must be checked, because submitting stops when `checkedLines` finds none.
  const line = {
    cartItemId: id,
    skuId: id,
    specs,
    quantity,
    stock: quantity,
    isChecked: true,
    skuName: givenText(sku.name) ?? "",
    skuImage: firstPicture(sku),
    finalPrice: amountOf(sku.salePrice) ?? 0,
  };
  // `settlementAmount` is left out when the price can't be read, which keeps an unknown price
  // apart from a price of 0. `finalPrice` does not make that distinction.
  return {
    cartTmerchantList: [
      { merchantId, merchantName: givenText(sku.merchantName) ?? "", cartItemRecordList: [line] },
    ],
    mTotalAmount: total,
    ...(amountOf(sku.salePrice) !== undefined && { settlementAmount: total }),
  };
}

/** Answers the order's number. */
export function submitGroupPurchaseOrder(
  params: GroupPurchaseParams,
  to: DeliveryAddress,
  invoice: InvoiceTemplate | undefined,
) {
  const { goodsSpuId = "", activityId = "", activityApplyId = "", isFromH5, groupCode = "" } = params;
  const { sku, specText, quantity } = boughtIn(params);
  // These defaults replace undefined but not null, which would be sent as it is.
  const { id: goodsSkuId = "", merchantId = "", merchantName = "", salePrice = "", skuNumber = "" } = sku;
  // The SKU's id and the quantity go out twice, at the top level and in the extended info, and
  // must stay equal. The invoice is spread after the fixed fields, so its keys would win over
  // theirs; without an invoice nothing is added. The price is sent as given, not as the number
  // shown.
  return submitOrder<Id>(ApiEndpoints.CARLIVE_GROUP_PURCHASE_ORDER_SUBMIT, {
    ...deliveryOf(to),
    quantity,
    goodsSpuId,
    goodsSkuId,
    activityApplyId,
    activityId,
    channel: "LIFE_GROUP_BUY",
    remark: "",
    groupBuyOrderExtendInfo: {
      merchantId,
      merchantName,
      goodsSkuId,
      quantity,
      salePrice,
      skuNumber,
      goodsSkuName: sku.name ?? "",
      attributesName: specText,
      image: firstPicture(sku),
    },
    ...invoice,
    ...(isFromH5 && { groupCode }),
  });
}
