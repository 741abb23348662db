/*
 * Reads the adverts of one position code and draws the last of them as a picture that can be
 * tapped and closed. The reading is set up when the bar is created and passes through a wrapper
 * that logs its outcome; render works from whatever data it has so far. A tap is reported to the
 * statistics and then followed, while closing changes just the state of this one bar.
 */
import { type AdItem, type AdPositionData, askForAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import { Coming } from "@components/states/Coming";
import { storedFirst } from "@components/states/storedFirst";
import { givenList, LogInfo, scale, space } from "@globals";
import type { Reading } from "@platform/Load";
import { inTime } from "@platform/patience";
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

type Position = NonNullable<AdPositionData[string]>;

/**
 * The last entry wins: of three adverts the third is shown. An empty list gives undefined.
 */
const advertOf = ({ subTemplates }: Position): AdItem | undefined => givenList(subTemplates).at(-1);

/**
 * Wraps a reading without changing its result or its failure.
 */
const logged =
  (read: Reading<Position>): Reading<Position> =>
  async (preview) => {
    let address: string | undefined;
    try {
      const position = await read(preview);
      address = advertOf(position)?.imgUrl;
      return position;
    } finally {
      // Standing in finally, this also runs when the reading throws. A position that loads without
      // a picture address is logged as a failure too.
      LogInfo("AdBar", address ? "广告位加载成功！" : "广告位加载失败！", address ?? "");
    }
  };

/** The last advert of a position, as one picture. Without one it takes no room. */
export class AdBar extends Screen<AdBarProps, { hidden: boolean }> {
  override state = { hidden: false };
  private readonly position = this.opensWith(
    logged(
      storedFirst({
        key: `ADVERT${this.props.adCode}`,
        ask: () => inTime(askForAds([this.props.adCode], { template: true })),
        // A position that the answer doesn't have becomes an empty one, which counts as read but
        // has no advert.
        read: (positions) => positions?.[this.props.adCode] ?? {},
      }),
    ),
    { whenIdle: true },
  );

  private follow({ subCode, jump }: AdItem, adsenseName: string): void {
    // An empty subCode also falls back to the code of the position. The tap is counted even if the
    // advert leads nowhere.
    FlowStatistics.startStatisticsFlowAdsense({ adsenseCode: subCode || this.props.adCode, adsenseName });
    if (jump) jumpTo(jump);
  }

  override render() {
    const { data = {} } = this.position;
    const advert = advertOf(data);
    // The placeholder stands just while the reading is awaited; after that a bar without a picture
    // draws nothing.
    if (!advert?.imgUrl || this.state.hidden) return this.position.awaited && <Coming />;
    const { style, showCloseButton = true, advIconLocation } = this.props;
    return (
      <Touch
        style={[look.bar, style]}
        label={advert.name || "广告"}
        onPress={() => this.follow(advert, data.name ?? "")}
      >
        <Picture source={advert.imgUrl} fit="stretch" style={look.picture} />
        <AdvIcon style={[look.tag, advIconLocation]} />
        {showCloseButton && (
          <Box style={look.close}>
            <DisplayActionPopup hideItem={() => this.setState({ hidden: true })} />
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
