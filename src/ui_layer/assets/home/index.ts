import cart from "@tabler/icons/filled/shopping-cart.svg?raw";
import edit from "@tabler/icons/outline/edit.svg?raw";

/** One-colour drawings of the floors. */
export const homeIcons = { cart, edit } as const;
