import type { Id } from "@globals";
import { newCarChannel, sendFlowMessage } from "./PageFlowTracker";
import type { GoodsViewMessage } from "./ProductDetailsMessage";

/** What a new-car detail page tells of the car that it shows. Empty fields are not sent. */
export interface NewCarViewMessage extends GoodsViewMessage {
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
