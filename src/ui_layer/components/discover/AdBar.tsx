import { type AdItem, getAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import { givenList, LogInfo, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { DisplayActionPopup } from "./rows/DisplayActionPopup";
import { AdvIcon } from "./rows/rowParts";

interface AdBarProps {
  adCode: string;
  style?: Style;
  showCloseButton?: boolean;
  advIconLocation?: Style;
}

interface State {
  shown: { advert: AdItem; position: string } | undefined;
}

/** The last advert of a position, as one picture. Without one it takes no room. */
export class AdBar extends Screen<AdBarProps, State> {
  override state: State = { shown: undefined };

  override componentDidMount() {
    this.whenIdle(this.getAd);
  }

  private getAd = async () => {
    const { adCode } = this.props;
    const position = (await this.latest("advert", getAds([adCode], { template: true })))[adCode];
    const advert = givenList(position?.subTemplates).at(-1);
    if (!advert?.imgUrl) return LogInfo("AdBar", "广告位加载失败！");
    LogInfo("AdBar", "广告位加载成功！", advert.imgUrl);
    this.setState({ shown: { advert, position: position?.name ?? "" } });
  };

  private follow({ subCode, jump }: AdItem, adsenseName: string): void {
    FlowStatistics.startStatisticsFlowAdsense({ adsenseCode: subCode || this.props.adCode, adsenseName });
    if (jump) jumpTo(jump);
  }

  override render() {
    if (!this.state.shown) return null;
    const { advert, position } = this.state.shown;
    const { style, showCloseButton = true, advIconLocation } = this.props;
    return (
      <Touch
        style={[look.bar, style]}
        label={advert.name || "广告"}
        onPress={() => this.follow(advert, position)}
      >
        <Picture source={advert.imgUrl} fit="stretch" style={look.picture} />
        <AdvIcon style={[look.tag, advIconLocation]} />
        {showCloseButton && (
          <Box style={look.close}>
            <DisplayActionPopup hideItem={() => this.setState({ shown: undefined })} />
          </Box>
        )}
      </Touch>
    );
  }
}

const look = styles({
  bar: { position: "relative", height: scale(210) },
  picture: { width: "100%", height: "100%" },
  tag: { position: "absolute", right: space.edge, bottom: 0 },
  close: { position: "absolute", right: space.edge, top: scale(20) },
});
