import arrowLeft from "@tabler/icons/outline/arrow-left.svg";
import search from "@tabler/icons/outline/search.svg";
import emptyList from "./empty-list.svg";
import logoWide from "./logo-wide.svg";
import networkFailure from "./network-failure.svg";
import pageFault from "./page-fault.svg";

/** Pictures of the shared widgets, by the names that the widgets know them by. */
export const widgetPictures = {
  backIcon: arrowLeft,
  search,
  logoWide,
  networkFailure,
  pageFault,
  emptyList,
} as const;
