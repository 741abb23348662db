export { default as change } from "@tabler/icons/outline/arrows-exchange.svg?raw";
export { default as manual } from "@tabler/icons/outline/book-2.svg?raw";
export { default as list } from "@tabler/icons/outline/clipboard-list.svg?raw";
export { default as deep } from "@tabler/icons/outline/engine.svg?raw";
export { default as saving } from "@tabler/icons/outline/receipt-2.svg?raw";
export { default as work } from "@tabler/icons/outline/tool.svg?raw";
export { default as labour } from "@tabler/icons/outline/user-cog.svg?raw";
