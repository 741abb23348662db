/** One-colour drawings of the cart and the checkouts. */
export * as checkoutIcons from "./icons";
