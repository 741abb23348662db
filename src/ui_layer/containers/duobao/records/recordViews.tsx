/*
 * Draws a lottery record as a card: `RecordCard` gives the frame with picture and car, and one of
 * four views fills in what the stage's state calls for. `RECORD_VIEWS` maps a status to its view,
 * and for a drawn stage chooses between won and lost by the record itself. The views keep no
 * state; they report through `onClaim` and `onDue`, and the list that renders them acts on it.
 */
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { Accent } from "@components/basics/Accent";
import { ProgressBar } from "@components/basics/ProgressBar";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { LotteryDrawCountdown } from "../LotteryDrawCountdown";
import { type Arrived, isClaimed, isWon, type LotteryRecord, picturesOf } from "../lottery";
import { CarLines, Ends, Fact, lotteryText } from "../parts";

/**
 * The views share one set of props, so that the list can render whichever it gets without knowing
 * which; each takes what it needs.
 */
interface RecordProps {
  /**
   * With its time of arrival, which the countdown in `Waiting` can't do without.
   */
  record: Arrived<LotteryRecord>;
  onClaim: () => void;
  /** The countdown to its draw has ended. */
  onDue: () => void;
}

interface RecordCardProps {
  /**
   * No time of arrival is asked for here, so a plain sample fits as well.
   */
  record: LotteryRecord;
  /** In place of the record's own. */
  picture?: string;
  children: ReactNode;
}

/** The car of a stage, with what is to be told of it. */
export const RecordCard = ({ record, picture, children }: RecordCardProps) => (
  <Box style={look.card}>
    <LoadingImage
      source={picture ?? { uri: picturesOf(record)[0] }}
      imgType="i240"
      fit="contain"
      style={look.picture}
    />
    <Box style={look.texts}>
      <CarLines activityExtraInfo={record.activityExtraInfo} />
      {children}
    </Box>
  </Box>
);

/**
 * Takes figures ready made. An undefined one leaves its label without a value.
 */
export const Shares = ({ left, joined }: { left: number | undefined; joined: number | undefined }) => (
  <Ends>
    <Fact label="剩余人次：">{left}</Fact>
    <Fact label="参与人次：">{joined}</Fact>
  </Ends>
);

/**
 * 100 in all and 40 taken leave 60. Unless both are numbers the result is undefined, so the card
 * shows a blank and not NaN; a count sent as text is blank too.
 */
const leftOf = (total: number | undefined, taken: number | undefined) =>
  typeof total === "number" && typeof taken === "number" ? total - taken : undefined;

/**
 * For a stage that still sells: the bar and the share counts come from the same two totals.
 */
const OnSale = ({ record: { stageNo, totalNumber, joinNumber } }: RecordProps) => (
  <>
    <Fact label="期号：">{stageNo}</Fact>
    <ProgressBar done={joinNumber} total={totalNumber} />
    <Shares left={leftOf(totalNumber, joinNumber)} joined={joinNumber} />
  </>
);

/**
 * The time left is as of the record's arrival, so both go to the countdown: 90 seconds left on a
 * record stamped 1000 end at 1090, however late the card is drawn. At the end `onDue` lets the
 * list fetch the result.
 */
const Waiting = ({ record, onDue }: RecordProps) => (
  <>
    <Fact label="期号：">{record.stageNo}</Fact>
    <Shares left={leftOf(record.totalNumber, record.joinNumber)} joined={record.joinNumber} />
    <LotteryDrawCountdown
      sec={record.lotteryTimeSec}
      startSec={record.startSec}
      countDownFun={onDue}
      jiexiaoView
      jxStyle={lotteryText.note}
      tempViewItemStyle={look.digits}
      tempSeparatorStyle={lotteryText.note}
    />
  </>
);

/**
 * Reads the stage number from the draw and not from the record's `stageNo`. A record without a
 * draw still renders, with its labels blank.
 */
const Lost = ({ record: { totalNumber, lotteryInfo: draw } }: RecordProps) => (
  <>
    <Fact label="期号：">{draw?.stageNumber}</Fact>
    <Shares left={leftOf(totalNumber, draw?.joinAmount)} joined={draw?.joinAmount} />
    <Box style={look.winner}>
      <Fact>{draw?.customerName}</Fact>
      <Fact label="本期参与：">{draw?.joinAmount}</Fact>
      <Fact label="幸运号码：">{draw?.lotteryNumber}</Fact>
      <Fact label="揭晓时间：">{draw?.lotteryTime}</Fact>
    </Box>
  </>
);

/**
 * Exported because the tab of wins uses it directly, whatever the status. The button needs a plain
 * false from `isClaimed`: where the record doesn't say, that is undefined, and no claim is
 * offered.
 */
export const Won = ({ record, onClaim }: RecordProps) => (
  <>
    <Fact label="期号：">{record.lotteryInfo?.stageNumber}</Fact>
    <Fact label="幸运号码：">
      <Accent>{record.lotteryInfo?.lotteryNumber}</Accent>
    </Fact>
    <Ends>
      <Box style={look.column}>
        <Fact label="总需人次：">{record.totalNumber}</Fact>
        <Fact label="参与人次：">
          <Accent>{record.myJoinCount}</Accent>
        </Fact>
      </Box>
      {isClaimed(record) === false && (
        <Touch style={look.claim} hitSlop={6} onPress={onClaim}>
          <Text style={lotteryText.onRed}>去领奖</Text>
        </Touch>
      )}
    </Ends>
  </>
);

/** By a stage's status. */
export const RECORD_VIEWS: Partial<Record<number, (props: RecordProps) => ReactNode>> = {
  [LotteryStatus.DUO_BAO_IN_PROGRESS]: OnSale,
  [LotteryStatus.DUO_BAO_IN_COUNT_DOWN]: Waiting,
  // Only a `win` of 1 counts as won, so a record without draw details falls to `Lost`.
  [LotteryStatus.DUO_BAO_IS_UNVEILED]: (props) =>
    isWon(props.record) ? <Won {...props} /> : <Lost {...props} />,
};

const ROUND = scale(24);
const look = styles({
  card: {
    margin: `${space.block}px ${space.block}px 0`,
    padding: space.block,
    flexDirection: "row",
    gap: space.block,
    borderRadius: ROUND,
    background: ground.card,
  },
  picture: { width: scale(280), height: scale(252), borderRadius: scale(16) },
  texts: { flex: 1, gap: space.tight },
  column: { gap: space.tight },
  digits: { color: ink.onColour, background: ground.red },
  winner: { padding: space.near, gap: scale(6), borderRadius: scale(16), background: ground.inset },
  claim: {
    minHeight: 32,
    padding: `0 ${space.edge}px`,
    justifyContent: "center",
    borderRadius: 16,
    fontWeight: "bold",
    background: ground.red,
  },
});
