import cart from "@tabler/icons/filled/shopping-cart.svg?raw";
import added from "@tabler/icons/outline/circle-check.svg?raw";
import edit from "@tabler/icons/outline/edit.svg?raw";

/** One-colour drawings of the floors. */
export const homeIcons = { cart, added, edit } as const;
