/*
 * Keeps the coupon icons as SVG text, by `?raw`, apart from the empty-list picture, which is an
 * image address.
 */
import rules from "@tabler/icons/outline/file-description.svg?raw";
import howTo from "@tabler/icons/outline/help-circle.svg?raw";
import notice from "@tabler/icons/outline/volume.svg?raw";
import noCoupons from "./empty-coupons.svg";

export const couponIcons = { howTo, notice, rules } as const;
export const couponPictures = { noCoupons } as const;
