export { default as dotsIcon } from "@tabler/icons/outline/dots.svg?raw";
export { default as stepsPicture } from "./steps.svg";
