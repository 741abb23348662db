/*
 * Fetches what the catalogue's home and its series panel show, and works out where the list
 * scrolls to for a letter. Adverts come by position code and are sorted into named groups; brands
 * come as a record by letter and become list sections. The two heights are shared with the styles
 * of the list, so that the reckoning and the drawing agree.
 */
import { type AdItem, getAds } from "@app/services/adverts/adverts";
import { keep } from "@app/services/keptValues";
import { askForMakers } from "@components/myCar/SeriesByMaker";
import { givenList, globalstyles, type Id, STORAGE, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { listOf, type SentList } from "@network/read";
import type { Section } from "@platform/view/List";
import type { CarBrand } from "@store/slices/selectbrand";

const WITH_SERIES = { displayType: "withCarSerial" };
const SWIPER_KEY = "saveScrollImage";
const POSITIONS = ["MA-SSY-03", "MA-SSY-04", "MA-SSY-05", "MA-SSY-06", "MA-SSY-07"];

/** What the answer lacks is empty. */
export type CatalogueAds = Record<"swiper" | "icons" | "priceTypes" | "brands" | "series", readonly AdItem[]>;

/** The swiper shows the pictures of the last visit; those of this one are stored for the next. */
export async function askForCatalogueAds(): Promise<CatalogueAds> {
  // A failed read of the stored pictures counts as none, whereas a failed advert request fails the
  // whole call.
  const [sent, stored] = await Promise.all([
    getAds(POSITIONS, { isCache: 2 }),
    STORAGE.load<AdItem[]>({ key: SWIPER_KEY }).then(givenList, () => []),
  ]);
  // The names follow the order of POSITIONS. A position that wasn't sent stays undefined, which
  // differs from one sent with an empty list.
  const [icons = [], priceTypes, brands, series, fresh] = POSITIONS.map((code) =>
    sent[code] ? givenList(sent[code].items) : undefined,
  );
  if (fresh) keep(SWIPER_KEY, fresh);
  // The three rows come together or not at all: one missing position empties the others too.
  const rows =
    priceTypes && brands && series
      ? { priceTypes, brands, series }
      : { priceTypes: [], brands: [], series: [] };
  // Stored pictures show only if the swiper's position was sent this time; on a first visit the
  // fresh ones show at once.
  return { swiper: fresh && stored.length > 0 ? stored : (fresh ?? []), icons, ...rows };
}

export async function askForLetters(): Promise<Section<CarBrand>[]> {
  const address = ApiEndpoints.SELECTCAR_CENTERONE;
  const letters = await getRecord<Record<string, SentList<CarBrand>>>(address, WITH_SERIES);
  return Object.entries(letters).map(([key, brands]) => ({ key, items: listOf(brands) }));
}

export const askForSeriesOf = (brandId: Id) =>
  askForMakers(addressOf(ApiEndpoints.SELECTCAR_CENTERTWO, "brandId", brandId), WITH_SERIES);

export const LETTER_HEIGHT = scale(100);
export const BRAND_HEIGHT = scale(180);

/** Where the list scrolls to for a letter. One of the last, which can't reach the top, comes to the middle. */
export function letterOffset(
  letters: readonly Section<CarBrand>[],
  place: number,
  headHeight: number,
): number {
  const heightOf = (sections: typeof letters) =>
    sections.reduce((sum, { items }) => sum + LETTER_HEIGHT + items.length * BRAND_HEIGHT, 0);
  const { deviceHeight } = globalstyles;
  const top = headHeight + heightOf(letters.slice(0, place));
  // Before scaling, a last letter with one brand leaves 100 + 180, and 640 more is added for what
  // follows the list: 920. If that is less than the screen, the letter can't reach the top. The
  // first letter is exempt.
  const rest = heightOf(letters.slice(place)) + LETTER_HEIGHT + 3 * BRAND_HEIGHT;
  return place > 0 && rest < deviceHeight ? top - deviceHeight / 2 - 64 : top;
}
