/*
 * Lays out a fixed sample of the records, with no request and no state of its own. The outer tabs
 * choose between records and wins; within the records, inner tabs stand for the stages' states,
 * and only the one marked `filled` gets the sample card. The card is built from the same
 * `RecordCard` and `Shares` as the real list, so changes to those show here too.
 */
import { lotteryPictures } from "@assets/duobao";
import { widgetPictures } from "@assets/widgets";
import { BarButton } from "@components/bars/BarButton";
import { ProgressBar } from "@components/basics/ProgressBar";
import { TabPages } from "@components/tabs/TabPages";
import { back, ground, isAndroid, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Fact, lotteryText } from "../parts";
import { RecordCard, Shares } from "./recordViews";

/**
 * Has no pictures of its own, so `SampleRow` must pass one to `RecordCard`.
 */
const SAMPLE = {
  activityExtraInfo: {
    carName: "雷克萨斯 2016款 1.5T 手动",
    attrs: { exterior_color: "暗灰色", interior_color: "黑色" },
  },
};

/**
 * The bar and both share counts are fixed figures, not reckoned from one another.
 */
const SampleRow = () => (
  <RecordCard record={SAMPLE} picture={lotteryPictures.sampleCar}>
    <Fact label="期号：">GF000168</Fact>
    <ProgressBar done={1} total={5} />
    <Shares left={2700} joined={5} />
  </RecordCard>
);

const STATES = [{ title: "进行中", filled: true }, { title: "待揭晓" }, { title: "已揭晓" }];

const Records = () => (
  <TabPages
    tabs={STATES}
    ruled
    page={({ filled }) => <Box style={look.rows}>{filled && <SampleRow />}</Box>}
  />
);
const Wins = () => <Text style={[lotteryText.plain, look.wins]}>中奖纪录</Text>;

const TABS = [
  { title: "夺宝记录", Page: Records },
  { title: "中奖纪录", Page: Wins },
];

/** A sample of the lottery's records, with one made-up row. */
export default function TreasuresHistory() {
  return (
    <Box style={look.page}>
      <TabPages tabs={TABS} ruled={false} page={({ Page }) => <Page />} />
      <Box style={look.back}>
        <BarButton icon={widgetPictures.backIcon} label="返回" onPress={back} />
      </Box>
    </Box>
  );
}

/**
 * The larger of a fixed gap, which is 0 on Android, and the device's safe area. The page's padding
 * and the back button share it, so that the button lines up with the tabs.
 */
const TOP = `max(${isAndroid ? 0 : scale(70)}px, env(safe-area-inset-top))`;
const look = styles({
  page: { flex: 1, paddingTop: TOP, background: ground.card },
  rows: { flex: 1, background: ground.page },
  wins: { padding: space.edge },
  back: { position: "absolute", top: TOP, left: 0 },
});
