export { default as shop } from "@tabler/icons/outline/building-store.svg?raw";
export { default as car } from "@tabler/icons/outline/car.svg?raw";
export { default as place } from "@tabler/icons/outline/map-pin.svg?raw";
export { default as addPlace } from "@tabler/icons/outline/map-pin-plus.svg?raw";
export { default as phone } from "@tabler/icons/outline/phone.svg?raw";
export { default as user } from "@tabler/icons/outline/user.svg?raw";
