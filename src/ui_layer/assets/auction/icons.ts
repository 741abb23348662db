export { default as onlookers } from "@tabler/icons/outline/eye.svg?raw";
export { default as customer } from "@tabler/icons/outline/user.svg?raw";
export { default as entrants } from "@tabler/icons/outline/users.svg?raw";
