/** The way to buy, and the road by which its options were opened. 11 is the pick-up form of a won auction. */
export type BuyType = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;

export const buyTypeFixPrice = 1;
export const buyTypeFloorPrice = 2;
export const buyTypeGroupPrice = 3;
export const buyTypeSkillPrice = 4;
export const buyTypeFixPriceLoan = 5;
export const buyTypeSkillPriceLoan = 6;
export const buyTypeGroupPriceLoan = 7;
export const buyTypeFixPriceFromWeb = 8;
export const buyTypeSkillPriceFromWeb = 9;
export const buyTypeGroupPriceFromWeb = 10;
export const buyTypeAuctionPickUp = 11;

interface BuyRoad {
  sale: "fixed" | "floor" | "group" | "flash" | "auction";
  /** The buyer has come for a loan; or from a web page, which offers none. */
  entry?: "loan" | "web";
}

const ROADS: Readonly<Record<number, BuyRoad>> = {
  [buyTypeFixPrice]: { sale: "fixed" },
  [buyTypeFloorPrice]: { sale: "floor" },
  [buyTypeGroupPrice]: { sale: "group" },
  [buyTypeSkillPrice]: { sale: "flash" },
  [buyTypeFixPriceLoan]: { sale: "fixed", entry: "loan" },
  [buyTypeSkillPriceLoan]: { sale: "flash", entry: "loan" },
  [buyTypeGroupPriceLoan]: { sale: "group", entry: "loan" },
  [buyTypeFixPriceFromWeb]: { sale: "fixed", entry: "web" },
  [buyTypeSkillPriceFromWeb]: { sale: "flash", entry: "web" },
  [buyTypeGroupPriceFromWeb]: { sale: "group", entry: "web" },
  11: { sale: "auction" },
};

/** What a code stands for; nothing of it for an unknown one. */
export const roadOf = (buytype: unknown): Partial<BuyRoad> => ROADS[Number(buytype)] ?? {};
