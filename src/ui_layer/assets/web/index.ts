import share from "@tabler/icons/outline/share-2.svg";
import close from "@tabler/icons/outline/x.svg";

/** One-colour drawings of the web pages' frame. */
export const webIcons = { share, close } as const;
