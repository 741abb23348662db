// The tall picture of the stores that take the cards.
import { YEAR_CARD_CITIES } from "@app/services/city/yearCardCities";
import { FONT } from "../../drawing/posters";
import { cities } from "../places/cities";
import { type Store, storesIn } from "../serviceStores/serviceStores";

const HOME_CITY = 27846;
const HEAD = 380;
const CITY_HEAD = 150;
const ROW = 84;
const GAP = 36;

/**
 * In SVG, `y` is the baseline of the text and not its top, so callers add an offset to the top of
 * a row.
 */
const write = (text: string, x: number, y: number, size: number, fill: string, more = "") =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${more}>${text}</text>`;

function cityBlock(name: string, stores: Store[], top: number, colour: string) {
  // Three stores make 150 + 3 * 84 + 30 = 432.
  const height = CITY_HEAD + stores.length * ROW + 30;
  const rows = stores.map((store, place) => {
    // For a block at 380 the first row is written at 380 + 150 + 44 = 574 and the second at 658.
    const y = top + CITY_HEAD + place * ROW + 44;
    return (
      write(store.name, 100, y, 44, "#333") + write(store.street, 1142, y, 42, "#6e6e6e", 'text-anchor="end"')
    );
  });
  const text =
    `<rect x="50" y="${top}" width="1142" height="${height}" rx="28" fill="#fff"/>` +
    `<rect x="100" y="${top + 54}" width="12" height="48" rx="6" fill="${colour}"/>` +
    write(name, 132, top + 97, 54, "#2b2f36", 'font-weight="700"') +
    write(`${stores.length}家门店`, 1142, top + 95, 42, colour, 'text-anchor="end"') +
    rows.join("");
  // The caller needs the height to place the next block.
  return { text, height };
}

export function drawCardStores(title: string, colour: string): string {
  // Serves as the top of the next block and, after the loop, as the height of the picture. One
  // city with three stores ends at 380 + 432 + 36 = 848, with the last gap as the lower margin.
  let height = HEAD;
  let blocks = "";
  // The set puts the home city first and drops its second mention if the list has it too.
  for (const id of new Set([HOME_CITY, ...YEAR_CARD_CITIES])) {
    const name = cities.find((city) => city.id === id)?.name ?? "";
    const stores = storesIn(name).filter(({ takesYearCard }) => takesYearCard);
    // Skipped before the height grows, so a city without such stores leaves no gap.
    if (stores.length === 0) continue;
    const block = cityBlock(name, stores, height, colour);
    blocks += block.text;
    height += block.height + GAP;
  }
  // Put together last, since the frame and the background need the final height. Later shapes
  // cover earlier ones, so the blocks follow the coloured band, which is 540 tall and reaches
  // behind the first block at 380.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xml:lang="zh-CN" width="1242" height="${height}" viewBox="0 0 1242 ${height}" font-family="${FONT}">` +
    `<rect width="1242" height="${height}" fill="#f3f3f3"/><rect width="1242" height="${HEAD + 160}" fill="${colour}"/>` +
    write(title, 100, 180, 84, "#fff", 'font-weight="700"') +
    write("在线预约，到店出示服务码即可保养", 100, 272, 46, "#ffffffd9") +
    `${blocks}</svg>`
  );
}
