/** One-colour drawings of the new-car pages and their bookings. */
export * as carIcons from "./icons";
