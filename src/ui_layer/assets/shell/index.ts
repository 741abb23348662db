/*
 * Mixes SVG text, for `close` and `wifi`, with an image address, for `upgradeHeader`.
 */
import close from "@tabler/icons/outline/circle-x.svg?raw";
import wifi from "@tabler/icons/outline/wifi.svg?raw";
import upgradeHeader from "./upgrade-header.svg";

export const shellPictures = { close, wifi, upgradeHeader } as const;
