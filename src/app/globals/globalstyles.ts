/*
 * Turns sizes drawn for the design width into units of this phone and gathers them, with device
 * facts, colours, font names and ready-made records, in one flat object. The factor comes from the
 * window width, and `tokens`, `row`, `text`, `box` and the button helpers reach it through
 * `scale`. All of it is reckoned once, while the module loads, so a later change of the window
 * leaves these values as they are. The groups are spread one after another into `globalstyles`,
 * where a name used twice would keep only its last value.
 */
import { appWindow, os } from "@platform/device";
import { nativeModule } from "@platform/native/registry";
import type { DeviceInfoModule } from "@platform/native/shell";
import { centred, inRow, type StyleRecord, styles } from "@platform/view/styles";
import { settings } from "./settings";

/** Every screen is drawn against a design this many pixels wide. */
export const DESIGN_WIDTH = 1242;

export const { width: deviceWidth, height: deviceHeight } = appWindow;
/**
 * On a window 414 wide the factor is a third: `scale(60)` gives 20, and `scale(50)` gives 16.67
 * where `exchange(50)` cuts it to 16.
 */
const factor = deviceWidth / DESIGN_WIDTH;

/** Design pixels in layout units, with their fraction: the one scale function for new styles. */
export const scale = (size: number): number => size * factor;
/** Design pixels in whole layout units. */
const exchange = (size: number): number => Math.trunc(size * factor);

/** Phone models that need room above the title bar. */
export const DeviceBlackList: { phone: readonly string[] } = { phone: [] };
/**
 * Matches the whole model name, case included. A device without a model is never on the list.
 */
const isBlackList = (device: { model?: string | undefined }): boolean =>
  device.model !== undefined && DeviceBlackList.phone.includes(device.model);

/**
 * The key names as a type: "f" with 60 and 58 gives `f60` and `f58`, so a misspelt token fails to
 * compile.
 */
type Tokens<L extends string, N extends number, V> = { [K in `${L}${N}`]: V };
/**
 * `Object.fromEntries` forgets the literal keys, hence the cast. It holds because each key is
 * joined from the same letter and size that `Tokens` joins.
 */
const tokens = <L extends string, N extends number, V>(
  letter: L,
  sizes: readonly N[],
  value: (size: N) => V,
) => Object.fromEntries(sizes.map((size) => [letter + size, value(size)])) as Tokens<L, N, V>;

/**
 * `as const` keeps the sizes as literals, from which the key types of both the plain and the bold
 * tokens are made.
 */
const fontSizes = [60, 58, 50, 48, 46, 44, 40, 36, 30, 24] as const;
/**
 * Pairs of name and record: 60 becomes `f60b`, with the same font size as `f60` and a bold weight.
 */
const boldFonts = fontSizes.map(
  (size) => [`f${size}b`, { fontSize: scale(size), fontWeight: "bold" }] as const,
);
/**
 * `h150` must stay below the spread of the "h" tokens to replace their value: it is 180 design
 * pixels, 60 units on a window 414 wide.
 */
const sizeTokens = {
  ...tokens("f", fontSizes, scale),
  ...tokens("m", [128, 90, 70, 60, 50, 40, 36, 34, 32, 30, 28, 20, 10, 5], scale),
  ...tokens("h", [170, 160, 150, 130, 100, 40], scale),
  h150: scale(180),
  ...styles(Object.fromEntries(boldFonts) as Record<`f${(typeof fontSizes)[number]}b`, StyleRecord>),
};

export const isAndroid = os === "android";
/**
 * True only at a window height of exactly 812 units, as 812 * 3 = 2436. Any other height off
 * Android gets the 20 and 0 of the next two lines.
 */
const isIPhoneX = !isAndroid && deviceHeight * 3 === 2436;
const iPhoneStatusHeight = isIPhoneX ? 40 : 20;
const iPhonePaddBottomHeight = isIPhoneX ? 28 : 0;

/**
 * Facts are fixed at load, `ibl` among them: without the native module the empty object has no
 * model, so it is false. `statusBarHeight` adds an unscaled bar to a scaled title: off Android, at
 * 414 wide and not 812 high, 43.33 + 20 = 63.33. `shareDomain` reads the "prod" block in every run
 * mode, so a build without that block would fail here.
 */
const deviceFacts = {
  deviceWidth,
  deviceHeight,
  isAndroid,
  isIPhoneX,
  statusBarHeight: scale(130) + (isAndroid ? 0 : iPhoneStatusHeight),
  iPhoneStatusHeight,
  iPhonePaddBottomHeight,
  XStatusLineHeight: isAndroid ? 20 : iPhoneStatusHeight,
  XPaddingTopHeight: isAndroid ? 0 : iPhoneStatusHeight,
  XPaddingBottomHeight: isAndroid ? 0 : iPhonePaddBottomHeight,
  iPhoneStatus: 20,
  iPhoneXStatus: 40,
  iPhoneXBottom: 28,
  androidStatus: 20,
  naviBarHeight: 44,
  tabBarHeight: 48,
  iPhoneX_HomeBarH: 34,
  IPHONE_6PLUS_WIDTH: DESIGN_WIDTH,
  IPHONE_X_HEIGHT: 2436,
  IPHONE_X_STATUSBAR_HEIGHT: 44,
  borderWidth: 1,
  textMainTitle: 18.5,
  textSubTitle: 16,
  textContent: 14,
  textSubContent: 12,
  opa1: 0.4,
  ibl: isAndroid && isBlackList(nativeModule("DeviceInfoModule") ?? {}),
  deviceInfo: {} as DeviceInfoModule,
  errorCatch: false,
  imageURLPath: `${settings.pictureHost}/m/app/`,
  shareDomain: settings.servers.prod.SHARE_DOMAIN,
};

const colours = {
  themeColor: "#f32e37",
  btnEnableBg: "#f32e37",
  btnActiveBg: "#e32d30",
  btnUnableBg: "#eeeeee",
  btnEnableFont: "#ffffff",
  btnActiveFont: "#ffffff",
  btnUnableFont: "#cdcdcd",
  textBlack: "#000000",
  textNormal: "#333333",
  textGray: "#666666",
  fColorNormal: "#333333",
  fColorGray: "#666666",
  fColorHolder: "#999999",
  fColorUnable: "#cccccc",
  fc1: "#333333",
  fc2: "#666666",
  fc3: "#999999",
  fc4: "#cccccc",
  sc1: "#f32e37",
  sc2: "#ff7800",
  sc3: "#4bbfed",
  sc4: "#effaff",
  sc5: "#fff8ee",
  sc6: "#ffffff",
  sc7: "#f9f9f9",
  sc8: "#dbdbdb",
  sc9: "#f3f3f3",
  sc10: "#e2e2e2",
  sc11: "#f0f0f0",
  backGroundColor1: "#fff",
  backGroundColor2: "#f9f9f9",
  backGroundColor3: "#f3f3f3",
  backGroundColor4: "#e2e2e2",
  backGroundColor5: "#f4f4f4",
  tableBgColor: "#e2e6ea",
  naviBarBackgroundColor: "white",
  borderColor: "#dbdbdb",
  borderLightColor: "#d9d9d9",
  borderDarkColor: "#b1b8c0",
  lineLightColor: "#999999",
  lineDarkColor: "#b1b8c0",
  lineThemeColor: "#b10f41",
  lightLine: "#f3f3f3",
};

/**
 * Two sets of names for the same families: `ff_b` and `fm1` are both SFBold. SFMedium is found
 * under `fm2` alone.
 */
const fonts = {
  ff_b: "SFBold",
  ff_r: "SFRegular",
  ff_t: "SFThin",
  ff_u: "SFUltralight",
  fm1: "SFBold",
  fm2: "SFMedium",
  fm3: "SFRegular",
  fm4: "SFThin",
  fm5: "SFUltralight",
};

/**
 * `justifyContent` comes after the spread of `inRow`, so that it wins over any value there.
 */
const row = (height: number, background: string): StyleRecord => ({
  width: "100%",
  height: scale(height),
  backgroundColor: background,
  ...inRow,
  justifyContent: "flex-start",
});
/**
 * Without a colour the record still has the key `color`, set to undefined.
 */
const text = (size: number, color?: string): StyleRecord => ({ fontSize: scale(size), color });
/**
 * `more` is spread last, so it can replace the size or the centring as well as add to them.
 */
const box = (width: number, height: number, more?: StyleRecord): StyleRecord => ({
  ...centred,
  width: scale(width),
  height: scale(height),
  ...more,
});
/**
 * The radius is taken in layout units, unscaled, while width and height are design pixels: `btn5`
 * is 240 by 53.33 on a window 414 wide, and the 10 of `btn1` stays 10 on every phone.
 */
const button = (width: number, backgroundColor: string, borderRadius = 0, height = 160): StyleRecord =>
  box(width, height, { backgroundColor, borderRadius });
/**
 * Here the border is in design pixels, unlike the radius: the 10 of `btn12` becomes 3.33 on a
 * window 414 wide.
 */
const outlined = (width: number, border: number, borderColor: string): StyleRecord => ({
  ...button(width, "#fff", 5, 100),
  borderWidth: scale(border),
  borderColor,
});

const records = styles({
  viewCenter: centred,
  fls1: row(130, "#fff"),
  fls2: row(150, "#fff"),
  fls3: row(170, "#F0F0F1"),
  fls1_f: text(50),
  fls2_f: text(50),
  fls3_f: text(36),
  fls4_title: box(720, 146),
  fls4_f: text(48, "#f32e37"),
  fls5: box(414, 160),
  fls5_f: text(48, "#f32e37"),
  fls6: box(310, 160),
  fls6_f: text(40, "#f32e37"),
  gt40: text(40, "#333"),
  fc2_gt40: text(40, "#666"),
  fc3_gt40: text(40, "#999"),
  fc4_gt40: text(40, "#eee"),
  gt46b: text(46, "#333"),
  fc2_gt46b: text(46, "#666"),
  fc3_gt46b: text(46, "#999"),
  fc4_gt46b: text(46, "#eee"),
  gt48: text(48, "#333"),
  fc2_gt48: text(48, "#666"),
  fc3_gt48: text(48, "#999"),
  fc4_gt48: text(48, "#eee"),
  gt52: text(52, "#333"),
  fc2_gt2: text(52, "#666"),
  fc3_gt52: text(52, "#999"),
  fc4_gt52: text(52, "#eee"),
  gd36: text(36, "#333"),
  fc2_gd36: text(36, "#666"),
  fc3_gd36: text(36, "#999"),
  fc4_gd36: text(36, "#eee"),
  btn1: button(1086, "#eee", 10),
  btn2: button(1086, "#f32e37", 10),
  btn3: button(1086, "#f32e30", 10),
  btn4: button(1086, "#ccc", 10),
  btn5: button(720, "#f32e37"),
  btn6: button(360, "#f32e37"),
  btn7: button(1086, "#f32e37"),
  btn8: button(550, "#f32e37"),
  btn9: button(390, "#f32e37", 5, 100),
  btn10: outlined(390, 1, "#aaa"),
  btn11: button(350, "#ff7800", 5, 100),
  btn12: outlined(350, 10, "#dbdbdb"),
  btnText1: text(50, "#cdcdcd"),
  btnText2: text(50, "#fff"),
  btnText3: text(50, "#333"),
  btnText4: text(40, "#fff"),
  btnText5: text(40, "#333"),
  gap1: { marginTop: scale(40), color: "#f3f3f3" },
  divide1: { height: scale(1), borderWidth: scale(1), borderColor: "#f0f0f0" },
  swipe1: box(232, 460, { backgroundColor: "#FFF4E5" }),
  swipe2: box(232, 460, { backgroundColor: "#F32E37" }),
  pullDown: {},
});

/**
 * What the phone's own bars take of the window, as CSS lengths: what an island or an indicator asks for, and at the
 * top never less than is told.
 */
export const phoneBars = {
  top: `max(${deviceFacts.XPaddingTopHeight}px, env(safe-area-inset-top))`,
  /** Room for the upper bar, and some on phones without one. */
  status: `max(${deviceFacts.XStatusLineHeight}px, env(safe-area-inset-top))`,
  /** Nothing within a sheet, which stands on the bar itself. */
  bottom: "var(--phone-bar, env(safe-area-inset-bottom))",
};

/** The style scale: sizes, colours and ready-made records in the units of this phone. */
export const globalstyles = {
  exchange,
  isBlackList,
  iblFun: isBlackList,
  ...sizeTokens,
  ...deviceFacts,
  ...colours,
  ...fonts,
  ...records,
};

/** What most screens take of it. */
export const { f36, f40, f44, f46, f48, f50, f60, m50, naviBarHeight, themeColor, textNormal } = globalstyles;
export const { fc1, fc2, fc3, fc4, sc1, sc9, sc11, lightLine, borderColor } = globalstyles;
