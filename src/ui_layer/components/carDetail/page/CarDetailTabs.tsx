import { TabPages } from "@components/tabs/TabPages";
import { FixedPriceCarConfig, type FixedPriceCarConfigProps } from "../FixedPriceCarConfig";
import { FixedPriceCarInfo, type FixedPriceCarInfoProps } from "../FixedPriceCarInfo";
import { NewCarFaqTab, type NewCarFaqTabProps } from "../NewCarFaqTab";

export interface CarDetailTabsProps {
  info: FixedPriceCarInfoProps;
  config: FixedPriceCarConfigProps;
  /** Without it the questions are those of a fixed price. */
  questions?: NewCarFaqTabProps;
}

/** The second page of every new car. */
export function CarDetailTabs({ info, config, questions }: CarDetailTabsProps) {
  const tabs = [
    { title: "车辆信息", page: <FixedPriceCarInfo {...info} /> },
    { title: "参数配置", page: <FixedPriceCarConfig {...config} /> },
    { title: "常见问题", page: <NewCarFaqTab {...questions} /> },
  ];
  return <TabPages tabs={tabs} page={({ page }) => page} />;
}
