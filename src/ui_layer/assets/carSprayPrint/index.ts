/** One-colour drawings of the spray painting. */
export * as sprayIcons from "./icons";
