/** One-colour drawings of the dealers' screens. */
export * as dealerIcons from "./icons";
