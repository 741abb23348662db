export { default as loan } from "@tabler/icons/outline/coin-yuan.svg?raw";
export { default as visits } from "@tabler/icons/outline/eye.svg?raw";
export { default as fuel } from "@tabler/icons/outline/gas-station.svg?raw";
export { default as allSeries } from "@tabler/icons/outline/layout-grid.svg?raw";
export { default as menu } from "@tabler/icons/outline/menu-2.svg?raw";
export { default as pictures } from "@tabler/icons/outline/photo.svg?raw";
