/** One-colour drawings that several features use. */
export * as icons from "./icons";
