/** One-colour drawings for finding and comparing cars. */
export * as carpkIcons from "./icons";
