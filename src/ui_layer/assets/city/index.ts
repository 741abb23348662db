import drop from "@tabler/icons/filled/caret-down.svg";
import pin from "@tabler/icons/filled/map-pin.svg";
import check from "@tabler/icons/outline/check.svg";
import location from "@tabler/icons/outline/current-location.svg";
import search from "@tabler/icons/outline/search.svg";
import emptySearch from "./empty-search.svg";

/** One-colour drawings of the city labels, pickers and maps. */
export const cityIcons = { drop, pin, check, location, search } as const;
export const cityPictures = { emptySearch } as const;
