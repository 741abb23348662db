import { type Id, LogInfo } from "@globals";
import type { GoodsViewData } from "@store/GoodsDetail";
import { carLifeChannel, sendFlowMessage } from "./PageFlowTracker";

/** What a page tells of the car-life goods that it shows. Empty fields are not sent. */
export interface GoodsViewMessage {
  /** The page's scene key. */
  url: string;
  goodsId?: Id | undefined;
  goodsName?: string | undefined;
  productId?: Id | undefined;
  productName?: string | undefined;
  merchantId?: Id | undefined;
  merchantName?: string | undefined;
  goodsCategoryId?: Id | undefined;
  goodsCategoryName?: string | undefined;
}

/** The view of car-life goods, sent each time they have loaded. */
export const ProductDetailsMessage = {
  action(message: GoodsViewMessage): void {
    LogInfo("ProductDetailsMessage", message.url);
    sendFlowMessage({ ...message, flowType: 2, channel: carLifeChannel });
  },
};

/** Goods are counted under their first SKU, whichever is shown. */
export function goodsViewMessage(
  url: string,
  { goodsDetailVo, merchantVo }: GoodsViewData,
): GoodsViewMessage {
  const { goodsSku, productId, category } = goodsDetailVo;
  const first = goodsSku?.[0];
  return {
    url,
    goodsId: first?.goodsId,
    goodsName: first?.name,
    productId,
    productName: first?.productName,
    merchantId: merchantVo?.id,
    merchantName: merchantVo?.name,
    goodsCategoryId: category?.id,
    goodsCategoryName: category?.name,
  };
}
