/*
 * Shows the lottery channel for a city: a banner, a recommended stage, the present stages and the
 * latest draws. ask fetches the answer, stagesOf sorts it into those places, and the cards get
 * open and refresh as their actions. refresh is shared by the first load, the cards and the detail
 * scene, so a change seen in any of them can reload this page.
 */
import type { LotteryStage } from "@app/services/newCar/saleStates";
import { bannerHeights, WidePicture } from "@components/newCar/channel/banners";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { each, fullRows, SaleSteps, TwoColumns } from "@components/newCar/channel/sections";
import { storedFirst } from "@components/states/storedFirst";
import { currentCityName, openScene, scale, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { listOf, recordOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { LotteryChannelSample } from "./LotteryChannelSample";
import { LotteryGridItem } from "./LotteryGridItem";
import { LotteryStageCard } from "./LotteryStageCard";

interface LotteryChannelData {
  /** Opens as a stage does. */
  topBanner?: LotteryStage;
  recommend?: LotteryStage;
  present?: SentList<LotteryStage>;
  /** The latest draws. */
  lottery?: SentList<LotteryStage>;
}

/**
 * The city name is read at each request, not once as the module loads.
 */
const ask = () =>
  HttpClient.get<LotteryChannelData | undefined>(
    addressOf(ApiEndpoints.DUO_BAO_CHANNEL, { cityName: currentCityName }),
  );

function stagesOf(data: LotteryChannelData | undefined) {
  // A missing answer is read as an empty record, so it isn't treated as an error at this point.
  const { topBanner, recommend, present, lottery } = recordOf(data ?? {});
  // From [A, B, C], A becomes the large card and B and C fill the lower grid. The present stages
  // go through fullRows, but the draws are passed on as they are.
  const [latestDraw, ...draws] = listOf(lottery);
  return { topBanner, recommend, present: fullRows(listOf(present)), latestDraw, draws };
}

/** The channel of the one-yuan lottery, for the user's city. */
export default class DuobaoChannelPage extends Screen {
  static readonly storedAs = "DuobaoChannelPage";

  private readonly channel = this.loads(
    storedFirst({ key: DuobaoChannelPage.storedAs, ask, read: stagesOf }),
  );

  /**
   * The channel is created with loads, and the first request is started here.
   */
  override componentDidMount() {
    this.refresh();
  }

  getLotteryLocal = () => LotteryChannelSample;

  /**
   * An arrow field, because it is handed to cards and to another scene and must keep its this. The
   * busy test keeps a call during a running load from starting a second one.
   */
  private refresh = () => {
    if (!this.channel.busy) this.channel.load();
  };

  /**
   * Passes refresh along, so that the detail scene can reload this page. The top banner is opened
   * through here too, as it has the shape of a stage.
   */
  private open = (lottery: LotteryStage) => {
    openScene("MyDuoBaoDetails", { lottery, refresh: this.refresh });
  };

  override render() {
    // One pair of handlers for all cards. The page's own onRefresh goes straight to channel.load,
    // without the busy test in refresh.
    const actions = { onPress: this.open, onRefresh: this.refresh };
    return (
      <ChannelPage from={this.channel} onRefresh={this.channel.load}>
        {({ topBanner, recommend, present, latestDraw, draws }) => (
          <>
            <WidePicture
              source={topBanner?.imgUrl}
              height={bannerHeights.tall}
              onPress={topBanner ? () => this.open(topBanner) : undefined}
            />
            <SaleSteps steps={["选择车辆", "支付vu币", "抽出幸运者"]} />
            {recommend && <LotteryStageCard tag="recommend" lottery={recommend} {...actions} />}
            <TwoColumns>
              {each(present, (stage) => (
                <LotteryGridItem lottery={stage} {...actions} />
              ))}
            </TwoColumns>
            {latestDraw && <LotteryStageCard tag="lottery" lottery={latestDraw} {...actions} />}
            <TwoColumns style={look.draws}>
              {each(draws, (stage) => (
                <LotteryGridItem lottery={stage} style={look.draw} {...actions} />
              ))}
            </TwoColumns>
          </>
        )}
      </ChannelPage>
    );
  }
}

/**
 * Margins and gaps that join several lengths in one string must spell out px, since scale gives a
 * bare number.
 */
const look = styles({
  draws: { margin: `${scale(40)}px ${scale(20)}px 0`, gap: `${scale(40)}px ${scale(20)}px` },
  draw: { borderRadius: space.near },
});
