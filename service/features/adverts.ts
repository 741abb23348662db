import { pictureOf } from "../pictures";
import { ok, type Routes } from "../types";
import { webAddress } from "../webAddresses";
import { accountAdverts } from "./account";
import { carAdverts } from "./myCar";
import { serviceAdverts } from "./services";
import { userAdverts } from "./user";

export interface Advert {
  imgUrl: string;
  jump: Record<string, unknown>;
  subCode?: string;
  id?: number;
  name?: string;
  title?: string;
  text?: string;
  /** Yuan, for goods. */
  ecPrice?: number;
}
/** Adverts by the code of their position. A feature keeps its own and adds them to the list below. */
export type AdPositions = Record<string, { name: string; items?: Advert[]; subTemplates?: Advert[] }>;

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

const positions: AdPositions = {
  ...shell,
  ...accountAdverts,
  ...carAdverts,
  ...serviceAdverts,
  ...userAdverts,
};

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
