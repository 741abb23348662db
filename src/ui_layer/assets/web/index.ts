import close from "@tabler/icons/outline/x.svg?raw";

/** One-colour drawings of the web pages' frame. */
export const webIcons = { close } as const;
