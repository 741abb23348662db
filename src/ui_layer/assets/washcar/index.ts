export { default as mapIcon } from "@tabler/icons/outline/map-2.svg?raw";
