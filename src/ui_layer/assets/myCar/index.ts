import check from "@tabler/icons/outline/check.svg";
import right from "@tabler/icons/outline/chevron-right.svg";
import clock from "@tabler/icons/outline/clock.svg";
import pen from "@tabler/icons/outline/pencil.svg";
import search from "@tabler/icons/outline/search.svg";
import bin from "@tabler/icons/outline/trash.svg";

/** One-colour drawings of the user's cars and the car picker. */
export const carIcons = { bin, check, clock, pen, right, search } as const;
