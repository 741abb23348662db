import add from "./add.svg";
import addNo from "./add-no.svg";
import backIcon from "./back.svg?raw";
import backToTop from "./back-to-top.svg";
import checked from "./checked.svg";
import emptyList from "./empty-list.svg";
import emptySearch from "./empty-search.svg";
import loading from "./loading.svg";
import logoWide from "./logo-wide.svg";
// Shown where nothing can be loaded.
import networkFailure from "./network-failure.svg?inline";
import noPicture from "./no-picture.svg";
import pageFault from "./page-fault.svg";
import redu from "./redu.svg";
import reduNo from "./redu-no.svg";
import unchecked from "./unchecked.svg";

/** Pictures of the shared widgets, by the names that the widgets know them by. */
export const widgetPictures = {
  backIcon,
  logoWide,
  networkFailure,
  pageFault,
  emptyList,
  emptySearch,
  noPicture,
  backToTop,
  loading,
  checked,
  unchecked,
  add,
  addNo,
  redu,
  reduNo,
} as const;
