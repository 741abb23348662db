// The panels that the stores paint.
import { Chain, priceAt, type Store, storesIn } from "./serviceStores";

type Listed = readonly [code: string, name: string, listPrice: number];

const ON_TOP: Listed[] = [
  ["front_bumper", "前保险杠", 380],
  ["front_hood", "引擎盖", 520],
  ["car_roof", "车顶", 560],
  ["rear_hood", "后备厢盖", 420],
  ["rear_bumper", "后保险杠", 380],
];
const ON_EACH_SIDE: Listed[] = [
  ["rear_mirror", "后视镜", 120],
  ["front_bumper", "前包角", 180],
  ["front_fender", "前翼子板", 320],
  ["a_column", "侧A柱", 160],
  ["b_column", "侧B柱", 140],
  ["c_column", "侧C柱", 160],
  ["front_door", "前门", 360],
  ["front_door_handle", "前门把手", 60],
  ["rear_door", "后门", 360],
  ["rear_door_handle", "后门把手", 60],
  ["auto_skirt", "侧裙边", 220],
  ["rear_wing", "后翼子板", 340],
  ["rear_bumper", "后包角", 180],
];
const WHEELS: Listed[] = [
  ["front_wheel", "前轮毂", 260],
  ["rear_wheel", "后轮毂", 260],
];

const onBothSides = (panels: Listed[]): Listed[] =>
  Object.entries({ left: "左", right: "右" }).flatMap(([side, word]) =>
    panels.map(([code, name, price]): Listed => [`${side}_${code}`, word + name, price]),
  );

const WHOLE_CAR = 100;
const BODY = [...ON_TOP, ...onBothSides(ON_EACH_SIDE)];
/** Their `skuId`s, the same at every store, count from that of the whole car. */
const LISTED: Listed[] = [
  ["full_car_renovation", "全车翻新", 4980],
  ...BODY,
  ...onBothSides(WHEELS),
  ["car_sopiler", "尾翼", 200],
];
const BODY_IDS = BODY.map((_, place) => WHOLE_CAR + 1 + place);

/** The quick-service chain has no booth for the roof and its pillars; one district no room for a whole car. */
function paints({ chain, countyId }: Store, code: string): boolean {
  if (chain === Chain.QUICK) return !/roof|column|full_car/.test(code);
  return chain !== Chain.TYRES && !(code === "full_car_renovation" && countyId % 100 === 2);
}

export const panelsOf = (store: Store) =>
  LISTED.map(([code, name, listPrice], place) => ({
    id: store.id * 100 + place,
    skuId: WHOLE_CAR + place,
    code,
    name,
    price: priceAt(store, listPrice),
  })).filter(({ code }) => paints(store, code));

export const paintShopsIn = (cityName: unknown): Store[] =>
  storesIn(cityName).filter((store) => panelsOf(store).length > 0);

/** What a store asks for those of the panels that it paints; for the whole body its own price, if it has one. */
export function paintPriceAt(store: Store, skuIds: readonly number[]): number {
  const panels = panelsOf(store);
  const isWhole = skuIds.includes(WHOLE_CAR) || BODY_IDS.every((id) => skuIds.includes(id));
  const wholeIds = panels.some(({ skuId }) => skuId === WHOLE_CAR) ? [WHOLE_CAR] : BODY_IDS;
  const wanted = isWhole ? wholeIds : skuIds;
  return panels.reduce((sum, { skuId, price }) => sum + (wanted.includes(skuId) ? price : 0), 0);
}
