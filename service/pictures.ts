import { readFile } from "node:fs/promises";

/** Base, light, dark and line of a car's paint. */
type Paint = readonly [string, string, string, string];

const DRAWN: Paint = ["#c9342f", "#e8635a", "#98211f", "#7a1917"];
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

/** The address of a picture on this service, such as "goods/tyre.svg". */
export const pictureOf = (file: string): string => `${process.env.YJ_ORIGIN ?? ""}/pictures/${file}`;
/** The address of a car's picture in one of its colours. */
export const carPicture = (car: string, paint: PaintName): string => pictureOf(`cars/${paint}/${car}.svg`);

// The app asks for smaller copies by a size in the name; drawings need none.
const ADDRESS = /^\/pictures\/((?:[\w-]+\/)*)([\w-]+?)(?:_\d+_\d+)?\.svg$/;

export async function picture(path: string): Promise<string | undefined> {
  const [, folder = "", name] = ADDRESS.exec(path) ?? [];
  if (!name) return undefined;
  const paint = Object.entries(paints).find(([colour]) => folder === `cars/${colour}/`)?.[1];
  const file = new URL(`./pictures/${paint ? "cars/" : folder}${name}.svg`, import.meta.url);
  const drawing = await readFile(file, "utf8").catch(() => undefined);
  return paint && drawing ? repaint(drawing, paint) : drawing;
}

const repaint = (drawing: string, paint: Paint): string =>
  DRAWN.reduce((text, colour, place) => text.replaceAll(colour, paint[place] ?? colour), drawing);
