export { default as add } from "./add.svg";
export { default as addNo } from "./add-no.svg";
export { default as backIcon } from "./back.svg?raw";
export { default as backToTop } from "./back-to-top.svg";
export { default as checked } from "./checked.svg";
export { default as emptyList } from "./empty-list.svg";
export { default as emptySearch } from "./empty-search.svg";
export { default as loading } from "./loading.svg";
export { default as logoWide } from "./logo-wide.svg";
// Shown where nothing can be loaded.
export { default as networkFailure } from "./network-failure.svg?inline";
export { default as noPicture } from "./no-picture.svg";
export { default as pageFault } from "./page-fault.svg";
export { default as redu } from "./redu.svg";
export { default as reduNo } from "./redu-no.svg";
export { default as unchecked } from "./unchecked.svg";
