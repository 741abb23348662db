export * as discoverIcons from "./icons";
export * as discoverPictures from "./pictures";
