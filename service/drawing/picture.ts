/*
 * Turns the path of a picture into SVG text. The folder decides whether it is drawn, composed of
 * other pictures or read from a file, and picture calls itself, directly or through the functions
 * it is handed to, for the parts of composed ones. An address that doesn't fit the pattern gives
 * undefined.
 */
import { readFile } from "node:fs/promises";
import { DRAWN, grounds, type Paint, paints } from "../pictures";
import { drawCover } from "./covers";
import { drawPoster } from "./posters";
import { drawQrCode } from "./qrCode";
import { staticPicture } from "./staticPictures";

// The app asks for smaller copies by a size in the name; drawings need none.
const ADDRESS = /^\/pictures\/((?:[\w-]+\/)*)([\w-]+?)(?:_\d+_\d+)?\.svg$/;

const WIDE = 'viewBox="0 0 900 600"';
/**
 * Cuts 150 from the left and right of a 900 wide drawing.
 */
const SQUARE = 'viewBox="150 0 600 600"';

// By another name, or the bundler takes every file that such an address could mean for a part of the app.
const here = import.meta.url;

export async function picture(path: string): Promise<string | undefined> {
  if (path.endsWith(".png")) return staticPicture(path, picture);
  // "/pictures/cars/blue/suv_300_200.svg" gives the folder "cars/blue/" and the name "suv".
  // Neither part can hold a dot.
  const [, folder = "", name] = ADDRESS.exec(path) ?? [];
  if (!name) return undefined;
  if (folder === "codes/") return drawQrCode(name);
  if (folder === "posters/") return drawPoster(name, picture);
  if (folder === "square/") return (await picture(`/pictures/goods/${name}.svg`))?.replace(WIDE, SQUARE);
  const [, landscape, paintFolder] = /^covers\/(\d)\/(\w+\/)$/.exec(folder) ?? [];
  // The landscape is still text here, so "0" counts as given.
  const car = landscape && (await picture(`/pictures/cars/${paintFolder}${name}.svg`));
  if (car) return drawCover(Number(landscape), car);
  const ground = Object.entries(grounds).find(([colour]) => folder === `icons/${colour}/`)?.[1];
  if (ground) return drawIcon(name, ground);
  const paint = Object.entries(paints).find(([colour]) => folder === `cars/${colour}/`)?.[1];
  // Painted cars share one file: the colour leaves the path and is put in by repaint.
  const file = new URL(`../pictures/${paint ? "cars/" : folder}${name}.svg`, here);
  const drawing = await readFile(file, "utf8").catch(() => undefined);
  return paint && drawing ? repaint(drawing, paint) : drawing;
}

/**
 * Colours are replaced one after another, so a new colour that equals a later entry of DRAWN would
 * be replaced again.
 */
const repaint = (drawing: string, paint: Paint): string =>
  DRAWN.reduce((text, colour, place) => text.replaceAll(colour, paint[place] ?? colour), drawing);

/**
 * The icon grows from 24 to 54 and is centred: 21 + 54 + 21 = 96. Its strokes take the white set
 * as color.
 */
async function drawIcon(name: string, [light, full]: readonly [string, string]): Promise<string | undefined> {
  const file = new URL(`../../node_modules/@tabler/icons/icons/outline/${name}.svg`, here);
  const drawing = await readFile(file, "utf8").catch(() => undefined);
  return (
    drawing &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" color="#fff"><linearGradient id="ground" x2=".6" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${full}"/></linearGradient><rect width="96" height="96" rx="30" fill="url(#ground)"/>${drawing.replace(/width="24"\s+height="24"/, 'x="21" y="21" width="54" height="54"')}</svg>`
  );
}
