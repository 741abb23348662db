import cart from "@tabler/icons/filled/shopping-cart.svg";
import more from "@tabler/icons/outline/chevron-right.svg";
import added from "@tabler/icons/outline/circle-check.svg";
import clock from "@tabler/icons/outline/clock.svg";
import edit from "@tabler/icons/outline/edit.svg";
import addToCart from "@tabler/icons/outline/shopping-cart-plus.svg";
import flashSaleBadge from "./flash-sale-badge.svg";
import headlineLogo from "./headline-logo.svg";

/** One-colour drawings of the floors. */
export const homeIcons = { more, clock, cart, addToCart, added, edit } as const;
export const homePictures = { headlineLogo, flashSaleBadge } as const;
