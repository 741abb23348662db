import arrowLeft from "@tabler/icons/outline/arrow-left.svg";

/** Pictures of the shared widgets, by the names that the widgets know them by. */
export const widgetPictures = {
  backIcon: arrowLeft,
} as const;
