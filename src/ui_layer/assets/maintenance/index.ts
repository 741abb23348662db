import bay from "./bay.svg";

export const maintenancePictures = { bay } as const;

/** One-colour drawings of the maintenance pages. */
export * as maintenanceIcons from "./icons";
