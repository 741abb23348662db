import clear from "@tabler/icons/filled/circle-x.svg";
import check from "@tabler/icons/outline/check.svg";
import down from "@tabler/icons/outline/chevron-down.svg";
import next from "@tabler/icons/outline/chevron-right.svg";
import clock from "@tabler/icons/outline/clock.svg";
import mileage from "@tabler/icons/outline/gauge.svg";
import search from "@tabler/icons/outline/search.svg";
import share from "@tabler/icons/outline/share-2.svg";
import addToCart from "@tabler/icons/outline/shopping-cart-plus.svg";
import bin from "@tabler/icons/outline/trash.svg";

/** One-colour drawings that several features use. */
export const icons = { addToCart, bin, check, clear, clock, down, mileage, next, search, share } as const;
