/*
 * Shows the user's numbers in one stage, below a block with the car, the stage and his share
 * count. The stage comes whole from the scene that opens this one, so the block is filled without
 * a request; only the numbers are loaded, page by page, through `getNumbers`. `loadPage` also
 * looks through the first page for a winning number and, if there is one, sets `hasWon`, which
 * brings up the notice above the block.
 */
import { lotteryPictures } from "@assets/duobao";
import { TitledPage } from "@components/bars/TitledPage";
import { Accent } from "@components/basics/Accent";
import { PagedList } from "@components/lists/PagedList";
import { givenText, ground, type Id, ink, isRecord, scale, space, stroke } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { LotteryNumber, LotteryStage } from "../lottery";
import { getNumbers } from "../lotteryApi";
import { CarLines, Fact, lotteryText } from "../parts";

interface MyDuoBaoNumberParams {
  /**
   * The only param that is read. It gives the ids for the request as well as the figures on
   * display, so the share count is as old as the stage that was passed.
   */
  carData: LotteryStage;
  /** Not read: `carData` names both. */
  activityId?: Id | undefined;
  stageId?: Id | undefined;
}

/** The user's lucky numbers in one stage. */
export default class MyDuoBaoNumber extends Screen<MyDuoBaoNumberParams, { hasWon: boolean }> {
  /**
   * Goes from false to true and is not set back, so the notice stays once a win has been seen.
   */
  override state = { hasWon: false };
  /**
   * Anything but an object is taken as an empty stage: the page still renders, with 0 shares, and
   * the request sends 0 for both ids.
   */
  private readonly stage: LotteryStage = isRecord(this.props.carData) ? this.props.carData : {};

  private loadPage = async (pageNo: number) => {
    const numbers = await this.latest("numbers", getNumbers(this.stage, pageNo));
    if (numbers.some(({ isWon }) => isWon) && pageNo === 1) this.setState({ hasWon: true });
    return numbers;
  };

  override render() {
    const { activityExtraInfo, stageNo, myJoinCount } = this.stage;
    return (
      <TitledPage title="我的夺宝号码" white>
        {this.state.hasWon && <WinningNotice />}
        <Box style={look.block}>
          <CarLines activityExtraInfo={activityExtraInfo} />
          <Fact label="期号：">{givenText(stageNo)}</Fact>
          <Text style={lotteryText.plain}>
            您本期参与了<Accent>{givenText(myJoinCount) ?? 0}</Accent>人次，以下是夺宝号码
          </Text>
        </Box>
        <PagedList<LotteryNumber>
          load={this.loadPage}
          rowKey={({ lotteryNumber }, index) => lotteryNumber ?? index}
          row={(number) => <NumberRow {...number} />}
          rowHeight={ROW}
          watch={[]}
          empty="您还没有参与本期夺宝哦"
          ofUser
          noPull
          askAgain
        />
      </TitledPage>
    );
  }
}

/**
 * Its text says that the contact has been left. `ActionRow` leads the winner of a drawn stage here
 * only after that; before, it offers the claim instead.
 */
const WinningNotice = () => (
  <Box style={[look.block, look.notice]}>
    <Picture source={lotteryPictures.won} fit="contain" style={look.trophy} />
    <Text style={lotteryText.note}>您已填写联系方式，请等待工作人员联系您领取奖品</Text>
  </Box>
);

const NumberRow = ({ lotteryNumber, isWon }: LotteryNumber) => (
  <Box style={[look.row, isWon && look.won]}>
    <Text style={look.number}>{lotteryNumber}</Text>
    {isWon && <Text style={look.number}>中奖号码</Text>}
  </Box>
);

/**
 * Used both as the list's `rowHeight` and as the height in the row's style. Change it here only,
 * or the two no longer agree.
 */
const ROW = 44;
const DIVIDER = `1px solid ${stroke.divider}`;
const look = styles({
  block: { padding: space.edge, gap: space.tight, borderBottom: DIVIDER },
  notice: { alignItems: "center", textAlign: "center", background: ground.orangeTint },
  trophy: { width: "100%", height: scale(340) },
  row: {
    height: ROW,
    padding: `0 ${space.edge}px`,
    ...inRow,
    justifyContent: "space-between",
    borderBottom: DIVIDER,
    color: ink.main,
  },
  won: { fontWeight: "bold", color: ink.red, background: ground.redTint },
  number: { fontSize: scale(50), fontVariantNumeric: "tabular-nums", letterSpacing: 1 },
});
