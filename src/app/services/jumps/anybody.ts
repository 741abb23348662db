import { HelperUtils, openFromLink } from "@globals";
import { readAddress } from "@platform/links";
import { openAddress } from "../openAddress";
import type { Sender } from "./openTarget";

/** The writer of a push message, which may open without a tap. */
export const anybody: Sender = {
  open: openFromLink,
  leave(address) {
    const text = String(address ?? "");
    const place = readAddress(text)?.host || text;
    const open = () => openAddress(text);
    if (text) HelperUtils.alert(`要离开davo，打开${place}吗？`, open, () => {});
  },
};
