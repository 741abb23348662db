import done from "@tabler/icons/filled/circle-check.svg";
import defaultBadge from "@tabler/icons/filled/rosette-discount-check.svg";
import calendar from "@tabler/icons/outline/calendar-month.svg";
import check from "@tabler/icons/outline/check.svg";
import down from "@tabler/icons/outline/chevron-down.svg";
import right from "@tabler/icons/outline/chevron-right.svg";
import open from "@tabler/icons/outline/circle.svg";
import clock from "@tabler/icons/outline/clock.svg";
import mileage from "@tabler/icons/outline/gauge.svg";
import pen from "@tabler/icons/outline/pencil.svg";
import plus from "@tabler/icons/outline/plus.svg";
import search from "@tabler/icons/outline/search.svg";
import bin from "@tabler/icons/outline/trash.svg";
import noCars from "./empty-cars.svg";

/** One-colour drawings of the user's cars and the car picker. */
export const carIcons = {
  ...{ bin, calendar, check, clock, defaultBadge, done, down, mileage, open, pen, plus, right, search },
} as const;
export const carPictures = { noCars } as const;
