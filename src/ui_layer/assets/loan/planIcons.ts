/*
 * Collects three outline icons as SVG text in one read-only typed object.
 */
import warning from "@tabler/icons/outline/alert-circle.svg?raw";
import change from "@tabler/icons/outline/arrows-exchange.svg?raw";
import phone from "@tabler/icons/outline/phone.svg?raw";

export const loanIcons = { change, phone, warning } as const;
