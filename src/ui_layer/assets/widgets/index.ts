/** Pictures of the shared widgets, by the names that the widgets know them by. */
export * as widgetPictures from "./pictures";
