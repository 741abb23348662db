/** What both long lists show. */
export interface Row {
  id: number;
  title: string;
  note: string;
  picture: string;
}

const PICTURES = ["tyre", "battery", "engine-oil", "dashcam", "wiper", "wax", "sunshade", "tool-kit"];

/**
 * Computed from the index alone, so runs compare equal rows: id 25 is titled 26, notes 925 % 900 =
 * 25, shows battery.svg.
 */
export const rows: Row[] = Array.from({ length: 1000 }, (_, id) => ({
  id,
  title: `第 ${id + 1} 件商品 原厂配件 全国包邮`,
  note: `月销 ${(id * 37) % 900} 件 · 广州市`,
  picture: `/pictures/goods/${PICTURES[id % PICTURES.length]}.svg`,
}));
