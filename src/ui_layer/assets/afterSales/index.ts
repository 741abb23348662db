/** One-colour drawings of refunds and the scanner. */
export * as afterSalesIcons from "./icons";
