import share from "@tabler/icons/outline/share-2.svg";
import service from "./service.svg";

export const commonPageIcons = { share } as const;
/** Stands in for the picture of a service that has none. */
export const commonPagePictures = { service } as const;
