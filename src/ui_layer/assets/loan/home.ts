export { default as allBrands } from "@tabler/icons/outline/dots-circle-horizontal.svg?raw";
