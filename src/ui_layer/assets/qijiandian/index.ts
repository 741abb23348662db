/** One-colour drawings of the car catalogue. */
export * as catalogueIcons from "./icons";
