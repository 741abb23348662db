/** One-colour drawings of the city labels, pickers and maps. */
export * as cityIcons from "./icons";
