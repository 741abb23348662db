export { default as guaranteeIcon } from "@tabler/icons/outline/circle-check.svg?raw";
export { default as promotionIcon } from "@tabler/icons/outline/gift.svg?raw";
export { default as offShelfPicture } from "./off-shelf.svg";
