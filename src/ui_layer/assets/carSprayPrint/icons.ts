export { default as change } from "@tabler/icons/outline/arrows-exchange.svg?raw";
export { default as remove } from "@tabler/icons/outline/circle-minus.svg?raw";
export { default as colour } from "@tabler/icons/outline/palette.svg?raw";
export { default as panels } from "@tabler/icons/outline/spray.svg?raw";
