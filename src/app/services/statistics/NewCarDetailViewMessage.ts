import type { Id } from "@globals";
import { newCarChannel, sendFlowMessage } from "./PageFlowTracker";

/** What a new-car detail page tells of the car that it shows. Empty fields are not sent. */
export interface NewCarViewMessage {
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
  carSerialId?: Id | undefined;
  carSerialName?: string | undefined;
  modelId?: Id | undefined;
  modelName?: string | undefined;
  brandId?: Id | undefined;
  brandName?: string | undefined;
}

/** The view of a new car, sent each time its details have loaded. */
export const NewCarDetailViewMessage = {
  action: (message: NewCarViewMessage): void =>
    sendFlowMessage({ ...message, flowType: 2, channel: newCarChannel }),
};
