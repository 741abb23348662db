import { deviceHeight, deviceWidth, isAndroid } from "@globals";
import { hairline } from "@platform/device";

/** Colours and sizes of the older views; the reds differ from those of `globalstyles`. */
export const CommonStyleConstants = {
  themeColor: "#f32d37",
  textBlack: "#000000",
  textNormal: "#333333",
  textGray: "#666666",
  borderWidth: hairline,
  borderColor: "#b10f41",
  lineLightColor: "#999999",
  tableBgColor: "#e2e6ea",
  lineDarkColor: "#b1b8c0",
  lineThemeColor: "#b10f41",
  borderDarkColor: "#b1b8c0",
  borderLightColor: "#d9d9d9",
  statusBarHeight: 60,
  andriodStatusBarHeight: 40,
  naviBarHeight: 44,
  tabBarHeight: 48,
  naviBarBackgroundColor: "white",
  deviceHeight,
  deviceWidth,
  isAndroid,
  textMainTitle: 18.5,
  textSubTitle: 16,
  textContent: 14,
  textSubContent: 12,
} as const;
