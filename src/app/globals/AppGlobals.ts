// The first module of the app. What it loads reads the run mode while loading, so the order stands.
// biome-ignore-all assist/source/organizeImports: the order is behaviour
export * from "./RunEnvironment";
export * from "./logging";
export * from "./globalstyles";
export * from "./palette";
export * from "./strings";
export * from "./given";
export * from "./money";
export * from "./AnalyticsAgent";
export * from "./HelperUtils";
export * from "./session";
export * from "./backHandler";
export * from "./navigation";
export { settings } from "./settings";
