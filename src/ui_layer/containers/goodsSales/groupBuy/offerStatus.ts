import { backTo, openScene } from "@globals";
import { showAlert } from "@platform/overlay/alert";

export const OfferStatus = { ANNOUNCED: 0, STARTING: 1, RUNNING: 2, ENDED: 3 } as const;

const toChannel = () => backTo("CarLiveGroupPurchaseChannel") || openScene("CarLiveGroupPurchaseChannel");

/** Tells why no group can be opened here, and offers the others. */
export const alertWithBottoms = (message: string): void =>
  showAlert({
    title: "温馨提示",
    message,
    buttons: [{ text: "确定" }, { text: "更多团购", onPress: toChannel }],
  });
