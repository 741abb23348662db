/*
 * Draws a car's page from fixed content: a title bar, tabs and a foot bar whose main button opens
 * the order form. The car prop is only logged and changes nothing that is shown.
 */
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import { SearchNavBar } from "@components/bars/SearchNavBar";
import { FixedPriceCarConfig } from "@components/carDetail/FixedPriceCarConfig";
import { FixedPriceCarInfo } from "@components/carDetail/FixedPriceCarInfo";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { TabPages } from "@components/tabs/TabPages";
import { LogInfo, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Component } from "react";
import { FixedPriceReviewTab } from "./FixedPriceReviewTab";

/**
 * The titles also serve as React keys, so they must differ. Page is capitalised because JSX would
 * take a lower-case name for an HTML tag.
 */
const TABS = [
  { title: "车辆信息", Page: FixedPriceCarInfo },
  { title: "参数配置", Page: FixedPriceCarConfig },
  { title: "评价详情", Page: FixedPriceReviewTab },
];

const COLUMNS = [
  { icon: icons.chat, caption: "客服" },
  { icon: carIcons.calculator, caption: "购车计算器" },
  { icon: icons.noFavorite, caption: "收藏" },
];

/**
 * The form gets this literal, not the car that this page was opened with.
 */
const order = () => openScene("FixedPriceSubmit", { car: "car_info" });

/** The first draft of a fixed-price car's page. */
export default class FixedPriceCar extends Component<{ car?: string }> {
  /**
   * Runs before the first render, whatever the logged name says; the mount itself is logged in
   * componentDidMount.
   */
  constructor(props: { car?: string }) {
    super(props);
    LogInfo("componentWillMount");
    LogInfo("传来的数据：", props.car);
  }

  override componentDidMount() {
    LogInfo("componentDidMount");
  }

  override render() {
    return (
      <Box style={look.page}>
        <SearchNavBar showTitle="安澜L7 2025款 舒适型" />
        <TabPages tabs={TABS} page={({ title, Page }) => <Page key={title} />} />
        <DetailFootBar main={{ text: "立即订车", onPress: order }}>
          <Box style={look.columns}>
            {COLUMNS.map((column) => (
              <Box key={column.caption} style={look.column}>
                <FootIcon {...column} onPress={() => {}} />
              </Box>
            ))}
          </Box>
        </DetailFootBar>
      </Box>
    );
  }
}

/**
 * A flex item doesn't shrink below its content by default. With minHeight 0 the page can, which
 * leaves the foot bar in view while a long tab scrolls.
 */
const look = styles({
  page: { flex: 1, minHeight: 0 },
  columns: { width: "60%", flexDirection: "row" },
  column: { flex: 1 },
});
