/*
 * Shows a car's details in two tabs, one with the description and one with the configuration. The
 * description is requested as the screen opens, and `Loaded` calls `renderTabs` with the text, so
 * the tab bar too appears only after that answer.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { FixedPriceCarConfig } from "@components/carDetail/FixedPriceCarConfig";
import { FixedPriceCarInfo } from "@components/carDetail/FixedPriceCarInfo";
import { Loaded } from "@components/states/Loaded";
import { TabPages } from "@components/tabs/TabPages";
import type { Id } from "@globals";
import { Screen } from "@platform/Screen";
import { getDescription } from "../lotteryApi";

interface PhotoDetailParams {
  goodsId?: Id | undefined;
  /** The merchant. */
  mid?: Id | undefined;
  name?: string | undefined;
  goodFullName?: string | undefined;
  img?: string;
}

const LOTTERY = 5;

/** How the lottery works, and the car that it is played for. */
export default class PhotoDetail extends Screen<PhotoDetailParams> {
  private readonly description = this.opensWith(() => getDescription(this.props.goodsId));

  private renderTabs = (html: string) => {
    // Both ids are optional in the params but go to the configuration as text at least, so a
    // missing one becomes an empty string.
    const { goodsId = "", mid: merchantId = "" } = this.props;
    const tabs = [
      { title: "车辆信息", page: <FixedPriceCarInfo buyType={LOTTERY} forDetail={false} htmlData={html} /> },
      { title: "参数配置", page: <FixedPriceCarConfig car={{ goodsId, merchantId }} /> },
    ];
    return <TabPages tabs={tabs} page={({ page }) => page} />;
  };

  override render() {
    return (
      <TitledPage title="图文详情" white>
        <Loaded from={this.description}>{this.renderTabs}</Loaded>
      </TitledPage>
    );
  }
}
