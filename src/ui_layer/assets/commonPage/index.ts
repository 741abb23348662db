import service from "./service.svg";

/** Stands in for the picture of a service that has none. */
export const commonPagePictures = { service } as const;
