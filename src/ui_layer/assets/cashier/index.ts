/*
 * Offers the cashier's drawings in two forms: `payIcons` holds SVG source text, which `?raw`
 * yields, while `cashierPictures` holds addresses of image files, with the logo taken from the
 * account folder.
 */
import apple from "@tabler/icons/filled/brand-apple.svg?raw";
import card from "@tabler/icons/filled/credit-card.svg?raw";
import alipay from "@tabler/icons/outline/brand-alipay.svg?raw";
import wechat from "@tabler/icons/outline/brand-wechat.svg?raw";
import contactless from "@tabler/icons/outline/nfc.svg?raw";
import logo from "../account/logo.svg";
import failed from "./result-failed.svg";
import paid from "./result-paid.svg";
import unknown from "./result-unknown.svg";

export const payIcons = { alipay, apple, card, contactless, wechat } as const;
export const cashierPictures = { failed, logo, paid, unknown } as const;
