/*
 * Draws the pictures, the name, the block that fits the stage's status and the ways to further
 * pages. It also holds two facts that the stage doesn't bring: that the countdown has ended and
 * that the prize is claimed. The stage comes in through props; when either fact changes through
 * the countdown or the form, `onRefresh` asks the owner to bring the stage up to date. A claim
 * made earlier is looked up once the stage is known to be won.
 */
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { SwiperSlideReact } from "@components/pictures/SwiperSlideReact";
import { InfoRow } from "@components/rows/InfoRow";
import { codeOf, deviceWidth, ground, type Id, openScene, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { type Arrived, type LotteryStage, picturesOf } from "../lottery";
import { isPrizeClaimed } from "../lotteryApi";
import { PrizeForm } from "../PrizeForm";
import { lotteryText } from "../parts";
import { ActionRow } from "./ActionRow";
import { CountdownBand, SaleProgress, WinnerPanel } from "./statusBlocks";

interface LotteryStageHeaderProps {
  carData: Arrived<LotteryStage>;
  /**
   * When given, it settles whether the contact was left, and the records aren't asked. Undefined
   * leaves the question to them.
   */
  isInfoSumbitted: Id | undefined;
  onRefresh: () => void;
}

interface State {
  /** The countdown has ended. It stays so, and a late draw is asked for only once. */
  isZeroSec: boolean;
  /**
   * Set by the records' answer or by the form, and not set back here. The next user gets a fresh
   * header, since the owner keys it by user.
   */
  hasSubmitInfo: boolean;
}

const DRAW_MS = 1000;

/** What stands above a stage's purchases. Its state is that of one stage and one user. */
export class LotteryStageHeader extends Screen<LotteryStageHeaderProps, State> {
  override state: State = { isZeroSec: false, hasSubmitInfo: false };
  private readonly prizeForm = createRef<PrizeForm>();

  override componentDidMount() {
    this.lookUpClaim();
  }

  /**
   * The argument holds the props before this update. If they had no win, one may just have
   * arrived, so the claim is looked up; once they have one, further updates, also those caused by
   * setState, ask nothing.
   */
  override componentDidUpdate({ carData }: LotteryStageHeaderProps) {
    if (!carData.lotteryInfo?.win) this.lookUpClaim();
  }

  /** Only the records say whether the prize was claimed; the channel and links don't know. */
  private async lookUpClaim(): Promise<void> {
    const { carData, isInfoSumbitted } = this.props;
    // A stage that isn't won needs no request, nor does one with a given answer, be it "1" or "0".
    if (!carData.lotteryInfo?.win || isInfoSumbitted !== undefined) return;
    // A negative answer changes nothing, since false is the starting value.
    if (await this.answer(isPrizeClaimed(carData))) this.setState({ hasSubmitInfo: true });
  }

  /**
   * The flag first puts the drawing text in place of the countdown; DRAW_MS later the refresh goes
   * to fetch the result.
   */
  private awaitDraw = () => {
    this.setState({ isZeroSec: true });
    this.later(DRAW_MS, this.props.onRefresh);
  };

  /**
   * The flag is set before the refresh, so the action row shows the claim without waiting for the
   * reload.
   */
  private claimed = () => {
    this.setState({ hasSubmitInfo: true });
    this.props.onRefresh();
  };

  private describe = () => {
    const { name, skuName, goodsId, merchantId } = this.props.carData;
    const [img = ""] = picturesOf(this.props.carData);
    openScene("PhotoDetail", { name, goodFullName: skuName, img, goodsId, mid: merchantId });
  };

  private renderStatus() {
    const { carData } = this.props;
    // A status other than these three draws no block, and the rest of the header still stands.
    switch (codeOf(carData.lotteryInfo?.status)) {
      case LotteryStatus.DUO_BAO_IN_PROGRESS:
        return <SaleProgress stage={carData} />;
      case LotteryStatus.DUO_BAO_IN_COUNT_DOWN:
        return <CountdownBand stage={carData} ended={this.state.isZeroSec} onEnd={this.awaitDraw} />;
      case LotteryStatus.DUO_BAO_IS_UNVEILED:
        return <WinnerPanel stage={carData} />;
      default:
        return null;
    }
  }

  override render() {
    // The prize counts as claimed from either source: the param, where Number makes "1" and 1
    // alike, or the state. The form is opened through its ref with the order id of the stage shown
    // at that moment.
    const { carData, isInfoSumbitted } = this.props;
    return (
      <Box>
        <Box style={look.pictures}>
          <SwiperSlideReact
            imgArray={picturesOf(carData)}
            autoPlay={false}
            isLoop={false}
            pageStyle={look.picture}
          />
        </Box>
        <Box style={look.stage}>
          <Text lines={2} style={[lotteryText.name, look.name]}>
            {carData.skuName}
          </Text>
          {this.renderStatus()}
          <ActionRow
            carData={carData}
            submitted={Number(isInfoSumbitted) === 1 || this.state.hasSubmitInfo}
            onClaim={() => this.prizeForm.current?.open(carData.lotteryInfo?.lotteryOrderId)}
          />
        </Box>
        <Box style={look.band} />
        <InfoRow title="图文详情" onPress={this.describe} />
        <InfoRow title="往期揭晓" onPress={() => openScene("ToAnnounce", { activityId: carData.id })} />
        <Box style={look.band} />
        <Text style={[lotteryText.name, look.heading]}>所有参与记录</Text>
        <PrizeForm ref={this.prizeForm} place="stage" onClaimed={this.claimed} />
      </Box>
    );
  }
}

/**
 * Frame and picture share one height, 0.9 of the width: 360 on a device 400 wide. `contain` shows
 * a picture of another shape whole.
 */
const look = styles({
  pictures: { height: deviceWidth * 0.9, background: ground.inset },
  picture: { width: deviceWidth, height: deviceWidth * 0.9, objectFit: "contain" },
  stage: { padding: space.edge, gap: space.block },
  name: { fontSize: scale(54) },
  band: { height: scale(40), background: ground.page },
  heading: { padding: `${space.edge}px ${space.edge}px ${space.near}px` },
});
