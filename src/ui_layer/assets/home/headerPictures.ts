import allGoods from "@tabler/icons/outline/category.svg?raw";
import compare from "@tabler/icons/outline/vs.svg?raw";

/** One-colour drawings of the tabs' headers. */
export const headerIcons = { compare, allGoods } as const;
