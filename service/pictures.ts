/** Base, light, dark and line of a car's paint. */
export type Paint = readonly [string, string, string, string];

export const DRAWN: Paint = ["#c9342f", "#e8635a", "#98211f", "#7a1917"];
export const paints = {
  red: DRAWN,
  white: ["#eef0f3", "#ffffff", "#c9ced6", "#9aa1ab"],
  black: ["#2f343d", "#565d69", "#1d2026", "#101216"],
  silver: ["#b4bac4", "#d9dde4", "#8b929e", "#6c737f"],
  blue: ["#2f6fb5", "#63a0e0", "#1f4f86", "#173c66"],
  green: ["#2f8f6b", "#5dbb96", "#1f664c", "#174d39"],
  orange: ["#e07b24", "#f5a55f", "#a85815", "#854510"],
} as const satisfies Record<string, Paint>;
export type PaintName = keyof typeof paints;
export const paintOf = (paint: PaintName): string => paints[paint][0];

/** The address of a picture on this service, such as "goods/tyre.svg". */
export const pictureOf = (file: string): string => `${process.env.YJ_ORIGIN ?? ""}/pictures/${file}`;
/** The address of a drawing of the goods for a square place: a wide one is cut to its middle. */
export const squarePicture = (drawing: string): string => pictureOf(`square/${drawing}.svg`);
/** The grounds of service icons: light and full. */
export const grounds = {
  red: ["#ff7a70", "#f32e37"],
  orange: ["#ffae5c", "#ff7800"],
  blue: ["#7fd0f3", "#2f9fd3"],
  green: ["#63d3a2", "#2fb67c"],
  night: ["#5d6c9c", "#2f3b63"],
} as const;
/** The address of a service's icon: a drawing of the icon package on a coloured ground. */
export const serviceIcon = (name: string, ground: keyof typeof grounds): string =>
  pictureOf(`icons/${ground}/${name}.svg`);
/** The address of a car's picture in one of its colours. */
export const carPicture = (car: string, paint: PaintName): string => pictureOf(`cars/${paint}/${car}.svg`);
