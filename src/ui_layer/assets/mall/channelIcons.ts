export { default as flashSale } from "@tabler/icons/outline/bolt.svg?raw";
export { default as onlookers } from "@tabler/icons/outline/eye.svg?raw";
export { default as auction } from "@tabler/icons/outline/gavel.svg?raw";
export { default as lottery } from "@tabler/icons/outline/gift.svg?raw";
export { default as tips } from "@tabler/icons/outline/info-circle.svg?raw";
export { default as floorPrice } from "@tabler/icons/outline/message-dollar.svg?raw";
export { default as fixedPrice } from "@tabler/icons/outline/tag.svg?raw";
export { default as groupBuy } from "@tabler/icons/outline/users-group.svg?raw";
