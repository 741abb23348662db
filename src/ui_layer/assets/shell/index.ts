import close from "@tabler/icons/outline/circle-x.svg";
import wifi from "@tabler/icons/outline/wifi.svg";
import guide1 from "./guide-1.svg";
import guide2 from "./guide-2.svg";
import guide3 from "./guide-3.svg";
import guide4 from "./guide-4.svg";
import upgradeHeader from "./upgrade-header.svg";

export const shellPictures = { close, wifi, upgradeHeader } as const;

/** What the first start shows, in this order. */
export const guidePictures = [guide1, guide2, guide3, guide4] as const;
