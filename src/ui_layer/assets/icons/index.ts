import clear from "@tabler/icons/filled/circle-x.svg?raw";
import check from "@tabler/icons/outline/check.svg?raw";
import down from "@tabler/icons/outline/chevron-down.svg?raw";
import next from "@tabler/icons/outline/chevron-right.svg?raw";
import clock from "@tabler/icons/outline/clock.svg?raw";
import mileage from "@tabler/icons/outline/gauge.svg?raw";
import search from "@tabler/icons/outline/search.svg?raw";
import share from "@tabler/icons/outline/share-2.svg?raw";
import addToCart from "@tabler/icons/outline/shopping-cart-plus.svg?raw";
import bin from "@tabler/icons/outline/trash.svg?raw";

/** One-colour drawings that several features use. */
export const icons = { addToCart, bin, check, clear, clock, down, mileage, next, search, share } as const;
