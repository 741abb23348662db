import allGoods from "@tabler/icons/outline/category.svg";
import compare from "@tabler/icons/outline/vs.svg";
import logo from "./home_logo.svg";
import logoWhite from "./home_logo_white.svg";

export const headerLogos = { logo, logoWhite } as const;
/** One-colour drawings of the tabs' headers. */
export const headerIcons = { compare, allGoods } as const;
