/** The number by which a call names one of the user's settlements. */
export const ShoppingType = { CART: 1, FLASH_SALE: 5, AT_ONCE: 6, AT_STORE: 9, VIRTUAL: 10 } as const;

/** The number by which a call names what is booked at a store. */
export const StoreShoppingType = { MAINTENANCE: 2, SPRAY: 3, WASH: 4 } as const;
