export * as messageIcons from "./icons";
export * as messagePictures from "./pictures";
