import cartFilled from "@tabler/icons/filled/shopping-cart.svg?raw";
import edit from "@tabler/icons/outline/edit.svg?raw";
import cart from "@tabler/icons/outline/shopping-cart.svg?raw";

/** One-colour drawings of the floors. */
export const homeIcons = { cart: cartFilled, edit } as const;

/** A tab for the cart, which the tab bar doesn't have. @public */
export const tabs_shopcar = cart;
/** A tab for the cart while it is chosen. @public */
export const tabs_shopcar_a = cartFilled;
