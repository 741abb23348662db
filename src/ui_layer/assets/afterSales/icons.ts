export { default as torchOn } from "@tabler/icons/filled/bolt.svg?raw";
export { default as torchOff } from "@tabler/icons/outline/bolt-off.svg?raw";
export { default as minus } from "@tabler/icons/outline/minus.svg?raw";
export { default as album } from "@tabler/icons/outline/photo.svg?raw";
export { default as plus } from "@tabler/icons/outline/plus.svg?raw";
export { default as scan } from "@tabler/icons/outline/scan.svg?raw";
