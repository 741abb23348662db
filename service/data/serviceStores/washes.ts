// The washes that the stores sell.
import { pictureOf } from "../../pictures";
import { Chain, priceAt, type Store } from "./serviceStores";

/**
 * The codes here are the only categories a row of WASHES may name; the const assertion lets the
 * compiler check that.
 */
export const WASH_CATEGORIES = [
  { code: "wash", name: "洗车" },
  { code: "wax", name: "打蜡" },
  { code: "interior", name: "内饰清洗" },
  { code: "coating", name: "镀膜" },
] as const;

const { OWN, DEALER, QUICK, TYRES } = Chain;

/** Name, category, list price, picture, and the chains that sell it. */
const WASHES: readonly [string, (typeof WASH_CATEGORIES)[number]["code"], number, string, number[]][] = [
  ["标准洗车（五座轿车）", "wash", 35, "wash-tunnel", [OWN, QUICK, TYRES]],
  ["标准洗车（SUV/MPV）", "wash", 45, "wash-tunnel", [OWN, QUICK, TYRES]],
  ["精致洗车（五座轿车）", "wash", 68, "wash-foam", [OWN, DEALER, QUICK]],
  ["全车手工打蜡", "wax", 158, "wax", [OWN, DEALER, QUICK]],
  ["内饰蒸汽清洗", "interior", 216, "interior-cleaning", [OWN, DEALER]],
  ["全车漆面镀膜", "coating", 511, "film-coating", [DEALER]],
];

/**
 * The id ends in the row's place in the full table, counted before unsold washes drop out, so a
 * wash has the same last digit at every store. Moving rows changes ids, and an eleventh would run
 * into the next store's. A list price of 158 at level 0.9 gives 142.
 */
export const washesOf = (store: Store) =>
  WASHES.flatMap(([name, category, listPrice, drawing, chains], place) => {
    const [id, price] = [store.id * 10 + place, priceAt(store, listPrice)];
    return chains.includes(store.chain)
      ? { id, name, category, price, picture: pictureOf(`goods/${drawing}.svg`) }
      : [];
  });
