import clear from "@tabler/icons/filled/circle-x.svg";
import magnifier from "@tabler/icons/outline/search.svg";
import remove from "@tabler/icons/outline/trash.svg";

/** One-colour drawings of the search screens. */
export const searchIcons = { magnifier, clear, remove } as const;
