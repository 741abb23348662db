import { readFile } from "node:fs/promises";
import { drawCover } from "./covers";
import { drawPoster } from "./posters";
import { drawQrCode } from "./qrCode";
import { staticPicture } from "./staticPictures";

/** Base, light, dark and line of a car's paint. */
type Paint = readonly [string, string, string, string];

const DRAWN: Paint = ["#c9342f", "#e8635a", "#98211f", "#7a1917"];
const paints = {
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
const grounds = {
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

// The app asks for smaller copies by a size in the name; drawings need none.
const ADDRESS = /^\/pictures\/((?:[\w-]+\/)*)([\w-]+?)(?:_\d+_\d+)?\.svg$/;

const WIDE = 'viewBox="0 0 900 600"';
const SQUARE = 'viewBox="150 0 600 600"';

// By another name, or the bundler takes every file that such an address could mean for a part of the app.
const here = import.meta.url;

export async function picture(path: string): Promise<string | undefined> {
  if (path.endsWith(".png")) return staticPicture(path, picture);
  const [, folder = "", name] = ADDRESS.exec(path) ?? [];
  if (!name) return undefined;
  if (folder === "codes/") return drawQrCode(name);
  if (folder === "posters/") return drawPoster(name, picture);
  if (folder === "square/") return (await picture(`/pictures/goods/${name}.svg`))?.replace(WIDE, SQUARE);
  const [, landscape, paintFolder] = /^covers\/(\d)\/(\w+\/)$/.exec(folder) ?? [];
  const car = landscape && (await picture(`/pictures/cars/${paintFolder}${name}.svg`));
  if (car) return drawCover(Number(landscape), car);
  const ground = Object.entries(grounds).find(([colour]) => folder === `icons/${colour}/`)?.[1];
  if (ground) return drawIcon(name, ground);
  const paint = Object.entries(paints).find(([colour]) => folder === `cars/${colour}/`)?.[1];
  const file = new URL(`./pictures/${paint ? "cars/" : folder}${name}.svg`, here);
  const drawing = await readFile(file, "utf8").catch(() => undefined);
  return paint && drawing ? repaint(drawing, paint) : drawing;
}

const repaint = (drawing: string, paint: Paint): string =>
  DRAWN.reduce((text, colour, place) => text.replaceAll(colour, paint[place] ?? colour), drawing);

async function drawIcon(name: string, [light, full]: readonly [string, string]): Promise<string | undefined> {
  const file = new URL(`../node_modules/@tabler/icons/icons/outline/${name}.svg`, here);
  const drawing = await readFile(file, "utf8").catch(() => undefined);
  return (
    drawing &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" color="#fff"><linearGradient id="ground" x2=".6" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${full}"/></linearGradient><rect width="96" height="96" rx="30" fill="url(#ground)"/>${drawing.replace(/width="24"\s+height="24"/, 'x="21" y="21" width="54" height="54"')}</svg>`
  );
}
