import { pictureOf } from "../pictures";

/** Top and bottom of a ground, and the colour of its mark. */
const TONES = {
  rose: ["#fff7f5", "#ffe1dc", "#f32e37"],
  peach: ["#fffaf3", "#ffe8cd", "#ff7800"],
  sky: ["#f4fbff", "#d5edfa", "#1f7fb5"],
  mint: ["#f3fbf7", "#d5f0e3", "#239a66"],
  mist: ["#f9fafc", "#e4e9ef", "#5a616b"],
  night: ["#34426e", "#171f38", "#ff7800"],
  crimson: ["#f04a50", "#c81e28", "#ff9a3c"],
  ocean: ["#3aa3d6", "#1a6d9f", "#ff7800"],
  forest: ["#2fa678", "#1a6d4d", "#ff7800"],
  plain: ["#ffffff", "#ffffff", "#f32e37"],
} as const;
const DARK: ReadonlySet<string> = new Set(["night", "crimson", "ocean", "forest"]);
export type Tone = keyof typeof TONES;

/** What a picture of a content page shows. Its address carries all of it. */
export interface Poster {
  size: readonly [width: number, height: number];
  tone?: Tone;
  title?: string;
  note?: string;
  /** A word on a coloured label. */
  tag?: string;
  /** A drawing of the service by its path, such as "goods/tyre" or "cars/blue/suv". */
  picture?: string;
  /** How words and drawing share the room; else it depends on the shape. */
  look?: "band" | "icon" | "badge" | "stage";
  /** Room at the head, where something lies over the picture. */
  head?: number;
  /** The same at the foot of a stage. */
  foot?: number;
  /** For pictures that touch each other. */
  square?: true;
}

export const posterOf = (poster: Poster): string =>
  pictureOf(`posters/${Buffer.from(JSON.stringify(poster)).toString("base64url")}.svg`);

interface Drawing {
  text: string;
  width: number;
  height: number;
}

export async function drawPoster(
  address: string,
  draw: (path: string) => Promise<string | undefined>,
): Promise<string | undefined> {
  const poster = readPoster(address);
  if (!poster) return undefined;
  const text = poster.picture && (await draw(`/pictures/${poster.picture}.svg`));
  const [, width = "1", height = "1"] = /viewBox="0 0 ([\d.]+) ([\d.]+)"/.exec(text || "") ?? [];
  const drawing = text ? { text, width: Number(width), height: Number(height) } : undefined;
  const [across, down] = poster.size;
  // What doesn't reach from edge to edge of the screen has soft corners.
  const corners = across < SCREEN && !poster.look && !poster.square ? 18 : 0;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xml:lang="zh-CN" width="${across}" height="${down}" viewBox="0 0 ${across} ${down}" font-family="${FONT}">` +
    `<clipPath id="poster-edge"><rect width="${across}" height="${down}" rx="${corners}"/></clipPath>` +
    `<g clip-path="url(#poster-edge)">${contentOf(poster, drawing)}</g></svg>`
  );
}

function readPoster(address: string): Poster | undefined {
  try {
    return JSON.parse(Buffer.from(address, "base64url").toString());
  } catch {
    return undefined;
  }
}

function contentOf(poster: Poster, drawing: Drawing | undefined): string {
  const { look, picture = "" } = poster;
  if (look === "band") return band(poster);
  if (!drawing) return ground(poster) + wordsBeside(poster).text;
  if (picture.startsWith("scenes/banner")) return banner(poster, drawing);
  if (look === "icon") return icon(poster, drawing);
  if (look === "badge") return badge(poster, drawing);
  if (look === "stage") return stage(poster, drawing);
  // Whole scenes fill the picture; single things stand free on its ground.
  if (drawing.width / drawing.height === 1.5 || picture.startsWith("scenes/")) return scene(poster, drawing);
  return still(poster, drawing);
}

const SCREEN = 1242;
export const FONT =
  "-apple-system,'PingFang SC','Noto Sans CJK SC','Noto Sans SC','Microsoft YaHei','Helvetica Neue',sans-serif";
const INK = "#2b2f36";
const GREY = "#6b727d";

const plain = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);
const write = (text: string, x: number, y: number, size: number, fill: string, more = "") =>
  text && `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}"${more}>${plain(text)}</text>`;
const BOLD = ' font-weight="700"';
const CENTRED = ' text-anchor="middle"';

/** Chinese letters are as wide as high, others little more than half of that. */
const lengthOf = (text: string, size: number): number =>
  [...text].reduce((sum, letter) => sum + (letter.charCodeAt(0) < 256 ? 0.56 : 1) * size, 0);

const framed = ({ text }: Drawing, x: number, y: number, width: number, height: number, fit = "xMidYMid") =>
  text.replace(
    /^<svg/,
    `<svg x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="${fit}"`,
  );

function ground({ size: [width, height], tone = "mist" }: Poster): string {
  const [top, bottom] = TONES[tone];
  return `<linearGradient id="poster-ground" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><rect width="${width}" height="${height}" fill="url(#poster-ground)"/>`;
}

/** The title of a floor. */
function band({ size: [, height], title = "", note = "", tone = "rose" }: Poster): string {
  const middle = height / 2;
  return (
    `<rect x="50" y="${middle - 20}" width="10" height="40" rx="5" fill="${TONES[tone][2]}"/>` +
    write(title, 76, middle + 19, 52, INK, BOLD) +
    write(note, 100 + lengthOf(title, 52), middle + 16, 34, GREY)
  );
}

/** A banner with room above its words, where a header lies over the page. */
function banner({ size: [width, height] }: Poster, drawing: Drawing): string {
  const top = /stop-color="(#\w+)"/.exec(drawing.text)?.[1];
  const high = (width * drawing.height) / drawing.width;
  // The foot of the drawings is bare ground, so that they may go down a little where there is room above.
  const from = height > high ? height - high + 30 : 0;
  return `<rect width="${width}" height="${height}" fill="${top}"/>${framed(drawing, 0, from, width, high)}`;
}

const icon = ({ size: [width, height] }: Poster, drawing: Drawing): string =>
  framed(drawing, 0, height * 0.06, width, height * 0.88);

/** A brand's mark over its name. */
const badge = ({ size: [width, height], title = "" }: Poster, drawing: Drawing): string =>
  framed(drawing, width * 0.14, height * 0.08, width * 0.72, width * 0.72) +
  write(title, width / 2, height * 0.9, 42, INK, CENTRED);

/** A car on a turntable under a light, as in a showroom. */
function stage(poster: Poster, drawing: Drawing): string {
  const { size, tone = "mist", foot = 0, title = "" } = poster;
  const [width, height] = size;
  const high = Math.min((height - foot) * 0.94, (width * 0.94 * drawing.height) / drawing.width);
  const top = (height - foot - high) / 2;
  const floor = top + high * 0.82;
  const light = DARK.has(tone) ? 0.42 : 1;
  return (
    ground(poster) +
    `<radialGradient id="poster-light"><stop stop-color="#fff" stop-opacity="${light}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>` +
    `<ellipse cx="${width / 2}" cy="${top + high / 2}" rx="${high * 1.25}" ry="${high * 0.75}" fill="url(#poster-light)"/>` +
    `<ellipse cx="${width / 2}" cy="${floor}" rx="${high}" ry="${high * 0.11}" fill="#fff" opacity="${light / 2}"/>` +
    framed(drawing, 0, top, width, high) +
    write(title, 50, 84, 50, DARK.has(tone) ? "#fff" : INK, BOLD)
  );
}

/** A whole scene with its words at the foot. */
function scene({ size: [width, height], title = "", note = "" }: Poster, drawing: Drawing): string {
  const picture = framed(drawing, 0, 0, width, height, "xMidYMid slice");
  if (!title) return picture;
  const large = Math.max(42, Math.min(64, width / 16));
  const small = Math.max(31, large * 0.6);
  const left = Math.max(24, width * 0.035);
  const foot = height - left * 1.1;
  const shade = large * (note ? 4.2 : 3);
  return (
    picture +
    `<linearGradient id="poster-shade" x2="0" y2="1"><stop stop-color="#0d1426" stop-opacity="0"/><stop offset=".45" stop-color="#0d1426" stop-opacity=".56"/><stop offset="1" stop-color="#0d1426" stop-opacity=".82"/></linearGradient>` +
    `<rect y="${height - shade}" width="${width}" height="${shade}" fill="url(#poster-shade)"/>` +
    write(title, left, note ? foot - small * 1.4 : foot, large, "#fff", BOLD) +
    write(note, left, foot, small, "#e6eaf2")
  );
}

/** A thing on a plain ground, beside or below the words. */
function still(poster: Poster, drawing: Drawing): string {
  const { head = 0 } = poster;
  const [width, height] = poster.size;
  const { text, right, bottom, isWide } = wordsBeside(poster);
  const ratio = drawing.width / drawing.height;
  // Goods bring a ground of their own.
  const free = {
    ...drawing,
    text: drawing.text.replace(/(<rect width="600" height="600" fill="url\(#[\w-]+\)"\/>){1,2}/, ""),
  };
  if (isWide) {
    const beside = Math.max(width * 0.36, Math.min(width * 0.5, width * 0.96 - right));
    const high = Math.min(height, beside / ratio);
    const wide = high * ratio;
    return ground(poster) + framed(free, width * 0.98 - wide, (height + head - high) / 2, wide, high) + text;
  }
  const room = height - bottom;
  const high = Math.min(room, (width * 0.96) / ratio);
  return ground(poster) + framed(free, 0, Math.round(bottom + (room - high) / 2), width, high) + text;
}

/** Words at the left: in the middle of wide pictures, at the head of others. */
function wordsBeside(poster: Poster) {
  const { size, tone = "mist", title = "", note = "", tag = "", head = 0 } = poster;
  const [width, height] = size;
  const isWide = title !== "" && width / height > 1.8;
  const large = Math.max(42, Math.min(78, isWide ? height / 4.6 : width / 8.4));
  const small = Math.max(31, large * 0.58);
  const left = Math.max(24, width * 0.05);
  const isDark = DARK.has(tone);
  const block = large * (title ? 1 : 0) + small * ((note ? 1.5 : 0) + (tag ? 2.1 : 0));
  // The pages of the sales show a square in a lower frame, which cuts off its edges.
  const margin = width === SCREEN && height === SCREEN ? left * 2 : left;
  const top = isWide ? (height + head - block) / 2 : margin;
  const noteAt = top + large * 0.9 + small * 1.5;
  const tagAt = top + block - small * 1.6;
  const tagWidth = tag ? lengthOf(tag, small) + small * 1.2 : 0;
  const label =
    tag &&
    `<rect x="${left}" y="${tagAt}" width="${tagWidth}" height="${small * 1.6}" rx="${small * 0.8}" fill="${TONES[tone][2]}"/>` +
      write(tag, left + small * 0.6, tagAt + small * 1.16, small, "#fff", ' font-weight="600"');
  const text =
    write(title, left, top + large * 0.9, large, isDark ? "#fff" : INK, BOLD) +
    write(note, left, noteAt, small, isDark ? "#ffffffc8" : GREY) +
    label;
  const right = left + Math.max(lengthOf(title, large), lengthOf(note, small), tagWidth);
  return { text, right, bottom: block > 0 ? top + block + small * 0.3 : 0, isWide };
}
