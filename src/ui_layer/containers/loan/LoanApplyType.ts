/** The way to buy that a loan pays for. */
export const LoanApplyType = { FIXED_PRICE: 1, GROUP_BUY: 2, FLASH_SALE: 3, GENERIC: 4 } as const;
export type LoanApplyType = (typeof LoanApplyType)[keyof typeof LoanApplyType];
