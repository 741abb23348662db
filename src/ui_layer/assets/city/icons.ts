export { default as drop } from "@tabler/icons/filled/caret-down.svg?raw";
export { default as pin } from "@tabler/icons/filled/map-pin.svg?raw";
export { default as navigation } from "@tabler/icons/filled/navigation.svg?raw";
export { default as shop } from "@tabler/icons/outline/building-store.svg?raw";
export { default as location } from "@tabler/icons/outline/current-location.svg?raw";
export { default as phone } from "@tabler/icons/outline/phone.svg?raw";
