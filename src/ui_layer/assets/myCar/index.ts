/*
 * Holds the car screens' icons as SVG text, where `done` is a filled, ticked circle and `open` a
 * bare one, and the empty-list picture as an image address.
 */
import done from "@tabler/icons/filled/circle-check.svg?raw";
import defaultBadge from "@tabler/icons/filled/rosette-discount-check.svg?raw";
import calendar from "@tabler/icons/outline/calendar-month.svg?raw";
import open from "@tabler/icons/outline/circle.svg?raw";
import pen from "@tabler/icons/outline/pencil.svg?raw";
import plus from "@tabler/icons/outline/plus.svg?raw";
import noCars from "./empty-cars.svg";

/** One-colour drawings of the user's cars and the car picker. */
export const carIcons = {
  calendar,
  defaultBadge,
  done,
  open,
  pen,
  plus,
} as const;
export const carPictures = { noCars } as const;
