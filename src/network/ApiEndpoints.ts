export * as ApiEndpoints from "./endpoints";
