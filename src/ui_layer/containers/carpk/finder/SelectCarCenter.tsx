/*
 * Offers two ways to the cars on offer: a list of brands and a pane of conditions, switched by the
 * tabs in the title bar. Turning a tab reports the click and changes which pane is visible.
 * Conditions that the user confirms go on to the car list as scene parameters, the choices
 * unparsed.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { BrandIndexList } from "@components/myCar/BrandIndexList";
import { TitleTypeTabBar } from "@components/tabs/TitleTypeTabBar";
import { HelperUtils, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { styles } from "@platform/view/styles";
import { useState } from "react";
import { ConditionPane, type Conditions } from "./ConditionPane";

interface SelectCarCenterParams {
  /** The brand that was tapped on the way here. All brands are shown all the same. */
  hotBrandItem?: object;
}

const from = "SelectCarCenter";
const CLICKS = { brands: 113, conditions: 112 };

/** Finds new cars on offer, by brand or by conditions. */
export default function SelectCarCenter(_: SelectCarCenterParams) {
  const [byBrand, setByBrand] = useState(true);
  // Index 0 is the brands tab, after the order of the titles below; swapping those means swapping
  // this test too.
  const turn = (index: number) => {
    HelperUtils.uploadAction(index === 0 ? CLICKS.brands : CLICKS.conditions);
    setByBrand(index === 0);
  };
  const titles = (
    <Heading style={look.titles}>
      <TitleTypeTabBar types={["品牌", "筛选"]} callback={turn} />
    </Heading>
  );
  return (
    <>
      <TitleBar titleView={titles} />
      <Box style={look.panes}>
        <Box style={[look.pane, !byBrand && look.away]}>
          <BrandIndexList from={from} />
        </Box>
        <Box style={[look.pane, byBrand && look.away]}>
          <ConditionPane onSearch={search} />
        </Box>
      </Box>
    </>
  );
}

function search({ choices, minPrice, maxPrice }: Conditions): void {
  openScene("SearchCarList", {
    from,
    selecrSeverItemIndex: 0,
    CarTypeStr: choices,
    leasrPrice: minPrice,
    maxPrice,
  });
}

/**
 * Both panes fill the same area and stay mounted. Hiding by visibility rather than leaving one out
 * keeps what the user has chosen there when he turns back.
 */
const look = styles({
  titles: { flex: 1, alignItems: "center" },
  panes: { flex: 1 },
  pane: { position: "absolute", inset: 0 },
  away: { visibility: "hidden" },
});
