import tabs_shopcar_a from "@tabler/icons/filled/shopping-cart.svg?raw";
import edit from "@tabler/icons/outline/edit.svg?raw";
import tabs_shopcar from "@tabler/icons/outline/shopping-cart.svg?raw";

/** One-colour drawings of the floors. */
export const homeIcons = { cart: tabs_shopcar_a, edit } as const;

/** A tab for the cart, which the tab bar doesn't have. */
export { tabs_shopcar, tabs_shopcar_a };
