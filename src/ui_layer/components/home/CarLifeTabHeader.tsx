/*
 * Fills `TabHeader` with a title, a city selector and an entry that opens the goods categories
 * first and then reports the tap under a fixed code.
 */
import { headerIcons } from "@assets/home/headerPictures";
import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { HelperUtils, openScene } from "@globals";
import { TabHeader } from "./TabHeader";

const CLICK_CODE = 168;

function tapAllGoods(): void {
  openScene("CommodityClassify");
  HelperUtils.uploadAction(CLICK_CODE);
}

const allGoods = { icon: headerIcons.allGoods, text: "全部商品", open: tapAllGoods };

export const CarLifeTabHeader = () => (
  <TabHeader entry={allGoods} title="vu养车" right={<SelectCityV2Drop cityType={2} />} />
);
