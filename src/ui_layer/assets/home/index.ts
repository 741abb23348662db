import cart from "@tabler/icons/filled/shopping-cart.svg";
import added from "@tabler/icons/outline/circle-check.svg";
import edit from "@tabler/icons/outline/edit.svg";
import flashSaleBadge from "./flash-sale-badge.svg";
import headlineLogo from "./headline-logo.svg";

/** One-colour drawings of the floors. */
export const homeIcons = { cart, added, edit } as const;
export const homePictures = { headlineLogo, flashSaleBadge } as const;
