export { default as tasksIconLit } from "@tabler/icons/filled/clipboard-list.svg?raw";
export { default as giftIconLit } from "@tabler/icons/filled/gift.svg?raw";
export { default as tasksIcon } from "@tabler/icons/outline/clipboard-list.svg?raw";
export { default as invoiceIcon } from "@tabler/icons/outline/file-invoice.svg?raw";
export { default as giftIcon } from "@tabler/icons/outline/gift.svg?raw";
export { default as defaultHead } from "../user/head.svg";
