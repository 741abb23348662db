/*
 * Lists an activity's past draws, one card for each, loaded page by page through `getDraws`. A
 * card has a coloured strip with the stage number and the time of the draw, and below it the
 * winner's picture beside his facts. An activity without draws gets its own empty view, while a
 * list that has run out ends with a footer.
 */
import type { LotteryDraw } from "@app/services/newCar/saleStates";
import { lotteryPictures } from "@assets/duobao";
import { widgetPictures } from "@assets/widgets";
import { TitledPage } from "@components/bars/TitledPage";
import { Accent } from "@components/basics/Accent";
import { ImageTextFooter } from "@components/lists/ImageTextFooter";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { ground, type Id, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { getDraws } from "../lotteryApi";
import { Ends, Fact, FESTIVE, Head, lotteryText } from "../parts";

/** The past draws of an activity. */
export default function ToAnnounce({ activityId }: { activityId: Id | undefined }) {
  // A missing `activityId` is still asked for, as 0. Rows are keyed by stage number; a draw
  // without one falls back to its place in the list.
  return (
    <TitledPage title="往期揭晓">
      <PagedList<LotteryDraw>
        load={(pageNo) => getDraws(activityId, pageNo)}
        rowKey={({ stageNumber }, index) => stageNumber ?? index}
        row={(lottery) => <LotteryDrawRow lottery={lottery} />}
        watch={[]}
        empty={<LotteryHistoryEmptyView />}
        end={<ImageTextFooter footerImage={widgetPictures.emptyList} footerText="抱歉,没有更多记录" />}
        endStays
        askAgain
      />
    </TitledPage>
  );
}

/**
 * The text can be replaced by a prop; the list above passes none and so gets the default.
 */
const LotteryHistoryEmptyView = ({ contextText = "暂时没有记录哦!" }) => (
  <EmptyListView contextText={contextText} picture={lotteryPictures.noRecords} />
);

/**
 * Values are shown as they came: a missing one leaves its label with nothing behind it, and
 * without a picture `Head` draws the default one.
 */
const LotteryDrawRow = ({ lottery }: { lottery: LotteryDraw }) => (
  <Box style={look.card}>
    <Box style={look.strip}>
      <Ends>
        <Text style={lotteryText.onRed}>期号 :{lottery.stageNumber}</Text>
        <Text style={[lotteryText.onRed, look.time]}>(揭晓时间 :{lottery.lotteryTime})</Text>
      </Ends>
    </Box>
    <Box style={look.winner}>
      <Head imgUrl={lottery.imgUrl} />
      <Box style={look.facts}>
        <Fact label="获奖者: ">{lottery.customerName}</Fact>
        <Fact label="用户IP: ">{lottery.orderIp}</Fact>
        <Fact label="用户ID: ">{lottery.customerId}</Fact>
        <Fact label="本期参与: ">
          <Accent>{lottery.joinAmount}</Accent>人次
        </Fact>
        <Fact label="幸运号码: ">
          <Accent>{lottery.lotteryNumber}</Accent>
        </Fact>
      </Box>
    </Box>
  </Box>
);

/**
 * The card hides its overflow because the strip has square corners of its own, which would
 * otherwise stick out of the rounded card.
 */
const look = styles({
  card: {
    margin: `10px ${space.block}px 0`,
    borderRadius: scale(24),
    background: ground.card,
    overflow: "hidden",
  },
  strip: { padding: `${space.near}px ${space.block}px`, background: FESTIVE },
  time: { fontSize: scale(36) },
  winner: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: space.edge },
  facts: { flex: 1, gap: space.tight },
});
