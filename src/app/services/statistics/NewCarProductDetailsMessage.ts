import { newCarChannel, sendFlowMessage } from "./PageFlowTracker";

/** A search, or a tap on one of its results. */
interface KeywordMessage {
  keyword?: string;
  /** The opened result's parameters as JSON text. */
  clickUrl?: string;
  /** The uploader's, which ties the tap to its search. */
  keyFlowId?: string | undefined;
}

export const NewCarProductDetailsMessage = {
  action: (message: KeywordMessage): void =>
    sendFlowMessage({ ...message, flowType: 4, channel: newCarChannel }),
};
