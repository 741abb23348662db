/*
 * Draws the middle of the stage header in three forms: for a running sale, for a countdown and for
 * a finished draw. The blocks keep no state and send no requests; the header picks one by the
 * status and hands it the stage. The countdown alone reports back, through `onEnd`, and the header
 * answers by passing `ended`.
 */
import { Accent } from "@components/basics/Accent";
import { ProgressBar } from "@components/basics/ProgressBar";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { DRAWING, LotteryDrawCountdown } from "../LotteryDrawCountdown";
import type { Arrived, LotteryStage } from "../lottery";
import { Ends, Fact, FESTIVE, Head, lotteryText } from "../parts";

interface BlockProps {
  stage: Arrived<LotteryStage>;
}

/**
 * The bar shows what is sold, worked out from what is left: with 1000 in total and 300 remaining
 * it stands at 700 of 1000. An absent count is taken as 0.
 */
export function SaleProgress({ stage }: BlockProps) {
  const total = stage.totalNumber ?? 0;
  const left = stage.remainsNumber ?? 0;
  return (
    <Box style={look.progress}>
      <Fact label="期号：">{stage.stageNo ?? 0}</Fact>
      <ProgressBar done={total - left} total={total} style={look.bar} />
      <Ends>
        <Text style={lotteryText.note}>
          总需{total}人次 ({stage.cardinalNumber}vu币/人次)
        </Text>
        <Fact label="剩余人次：">
          <Accent>{left}</Accent>
        </Fact>
      </Ends>
    </Box>
  );
}

/**
 * `ended` takes the countdown off the screen, so a reload that still brings this status doesn't
 * start it again.
 */
export const CountdownBand = ({
  stage,
  ended,
  onEnd,
}: BlockProps & { ended: boolean; onEnd: () => void }) => (
  <Box style={look.band}>
    <Ends>
      <Text style={lotteryText.onRed}>期号：{stage.stageNo}</Text>
      {ended ? (
        <Text style={lotteryText.onRed}>{DRAWING}</Text>
      ) : (
        <LotteryDrawCountdown sec={stage.lotteryTimeSec} startSec={stage.startSec} countDownFun={onEnd} />
      )}
    </Ends>
  </Box>
);

/**
 * `myJoinCount` lies on the stage, not in the draw: it is the number of shares of the user who is
 * looking, not of the winner.
 */
export function WinnerPanel({ stage: { lotteryInfo, myJoinCount } }: BlockProps) {
  // An empty draw keeps the panel standing, with a caption in place of each text. These use ||, so
  // an empty text or a 0 gives way to the caption too, whereas the share count uses ?? and can
  // show 0.
  const draw = lotteryInfo ?? {};
  // `win` chooses both the badge's words and its colours. The !! turns 0 or undefined into false,
  // so the style list gets either false or a style.
  return (
    <Box style={look.panel}>
      <Text style={[look.badge, !!draw.win && look.ownBadge]}>{draw.win ? "您中奖啦" : "本期得主"}</Text>
      <Box style={look.winner}>
        <Head imgUrl={draw.imgUrl} size={scale(200)} />
        <Box style={look.facts}>
          <Fact label="获奖者：">{draw.customerName || "获奖者"}</Fact>
          <Fact label="用户IP：">{draw.orderIp || "用户IP"}</Fact>
          <Fact label="用户ID：">{draw.customerId || "用户ID"}</Fact>
          <Fact label="期号：">{draw.stageNumber || "期号"}</Fact>
          <Fact label="本期参与：">{myJoinCount ?? 0}人次</Fact>
          <Fact label="揭晓时间：">
            <Accent>{draw.lotteryTime || "揭晓时间"}</Accent>
          </Fact>
        </Box>
      </Box>
      <Text style={[lotteryText.onRed, look.strip]}>
        幸运号码：<Text style={look.number}>{draw.lotteryNumber || "幸运号码"}</Text>
      </Text>
    </Box>
  );
}

const ROUND = scale(24);
/**
 * The badge lies over the panel's upper corner and takes no room in the flow. `overflow: hidden`
 * cuts it, and the strip at the foot, to the panel's rounding.
 */
const look = styles({
  progress: { gap: space.near },
  bar: { height: scale(28) },
  band: {
    minHeight: 48,
    padding: space.block,
    justifyContent: "center",
    borderRadius: ROUND,
    background: FESTIVE,
  },
  panel: { borderRadius: ROUND, background: ground.orangeTint, overflow: "hidden" },
  badge: {
    position: "absolute",
    padding: `${space.tight}px ${space.block}px`,
    borderBottomRightRadius: ROUND,
    fontSize: scale(38),
    fontWeight: "bold",
    color: ink.main,
    background: ground.amber,
  },
  ownBadge: { color: ink.onColour, background: ground.red },
  winner: { padding: `${space.block}px ${scale(40)}px`, ...inRow, gap: space.edge },
  facts: { flex: 1, gap: space.tight },
  strip: { padding: space.near, textAlign: "center", background: FESTIVE },
  number: { fontSize: scale(66), fontWeight: "bold", letterSpacing: 1 },
});
