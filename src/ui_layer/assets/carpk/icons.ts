export { default as hot } from "@tabler/icons/filled/flame.svg?raw";
export { default as categories } from "@tabler/icons/outline/category.svg?raw";
export { default as show } from "@tabler/icons/outline/eye.svg?raw";
export { default as hide } from "@tabler/icons/outline/eye-off.svg?raw";
export { default as filter } from "@tabler/icons/outline/filter.svg?raw";
export { default as add } from "@tabler/icons/outline/plus.svg?raw";
