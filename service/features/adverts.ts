/*
 * Merges the advert positions that the sibling feature modules export with two of its own, and
 * answers both advert routes from that one table. The merge runs once, at load.
 */
import { pictureOf } from "../pictures";
import { type AdPositions, type Feature, ok, type Routes } from "../types";
import { webAddress } from "../webAddresses";

const couponCentre = webAddress("/staticpage/coupon_center.html");

const shell: AdPositions = {
  "MA-WEL-01": {
    name: "启动页",
    items: [{ imgUrl: pictureOf("scenes/launch-advert.svg"), jump: { pageId: "0801", index: 1 } }],
  },
  "MA-GGT-01": {
    name: "首页弹窗",
    items: [
      { imgUrl: pictureOf("scenes/gift-advert.svg"), jump: { pageId: "3002", sourceUrl: couponCentre } },
    ],
  },
};

const features = Object.values(import.meta.glob<Feature>(["./*.ts", "!./*.test.ts"], { eager: true }));
/**
 * Later sources win, so a feature that exports a code found in `shell` replaces that entry; a
 * module without `adverts` adds nothing.
 */
const positions: AdPositions = Object.assign({}, shell, ...features.map(({ adverts }) => adverts));

/**
 * Unknown codes are left out of the answer rather than refused.
 */
const wanted: Routes[string] = ({ query }) =>
  ok(
    Object.fromEntries(
      query.getAll("apCode").flatMap((code) => (positions[code] ? [[code, positions[code]]] : [])),
    ),
  );

export const routes: Routes = {
  "GET /common-main-mapp/newIndex-mapi/common/getAdvPositionInfoNew": wanted,
  "GET /common-main-mapp/template-mapi/common/getAdvPositionInfoNew": wanted,
};
