/*
 * Draws the band under the pictures: prices on the left, and on the right the group's size, its
 * progress and the time left. The three parts read the same record but judge it separately, prices
 * by the bargained amount, progress by the places, time by the status. When the countdown runs
 * out, onTimeEnd tells the owner, which can then load a record with the next status.
 */
import { ProgressBar } from "@components/basics/ProgressBar";
import { GroupBuyActivityStatus, type NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { PriceText } from "@components/prices/PriceText";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { amountOf, f36, f44, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { groupPriceOf } from "./handOvers";

/**
 * These serve as bounds too, not just as names: TimeLeft compares codes by size, so their numeric
 * order matters.
 */
const { ANNOUNCED, RUNNING, NOT_FORMED } = GroupBuyActivityStatus;
/** Yuan. Up to this the guide price is the better comparison. */
const WORTH_TELLING = 500;
/** No colour has this code, so a price takes that of the band. */
const AS_THE_BAND = { fc: -1, fcNum: -1, asGiven: true };

interface StatusBandProps {
  group: NewCarGroupBuyActivity;
  onTimeEnd: () => void;
}

/** What the car costs by now, how full the group is, and the time left. */
export const StatusBand = ({ group, onTimeEnd }: StatusBandProps) => (
  <Box style={look.band}>
    <Prices {...group} />
    <Box style={look.state}>
      <Text style={look.size}>{`${group.groupNumber ?? 0}人团`}</Text>
      <Progress {...group} />
      <TimeLeft group={group} onTimeEnd={onTimeEnd} />
    </Box>
  </Box>
);

function Prices(group: NewCarGroupBuyActivity) {
  // A missing amount counts as 0, which leads to the guide price.
  const bargained = amountOf(group.bargainPrice) ?? 0;
  // Strictly more: at exactly 500 the guide price stays. 600.8 brings the original price and the
  // tag 已砍600元, its fraction cut off rather than rounded.
  const boasts = bargained > WORTH_TELLING;
  const before = boasts
    ? { text: "原团价", wan: group.actPriceStr }
    : { text: "指导价", wan: group.activitySku?.suggestPriceStr };
  return (
    <Box style={look.prices}>
      <PriceText {...AS_THE_BAND} text="拼团价" wan={groupPriceOf(group) || undefined} p={80} w="b" />
      <Box style={look.line}>
        <PriceText {...AS_THE_BAND} {...before} p={36} line />
        {boasts && <Text style={look.tag}>{`已砍${Math.trunc(bargained)}元`}</Text>}
      </Box>
    </Box>
  );
}

/**
 * The words go by rank: no places left says 已成团, even with a joinCount of 0. Then a joinCount of 0
 * says 未成团, and only after that come the missing people.
 */
function Progress({ groupNumber, remainNumber, joinCount }: NewCarGroupBuyActivity) {
  const size = groupNumber ?? 0;
  // Without a number this is false, and no text is drawn rather than a wrong count.
  const missing = remainNumber != null && `还差${remainNumber}人`;
  const open = joinCount === 0 ? "未成团" : missing;
  // With 10 places and 2 left the bar stands at 8 of 10. An unknown remainder is taken as the
  // whole size, which leaves the bar empty.
  return (
    <Box style={look.line}>
      <ProgressBar done={size - (remainNumber ?? size)} total={size} style={look.track} />
      <Text style={look.small}>{remainNumber === 0 ? "已成团" : open}</Text>
    </Box>
  );
}

function TimeLeft({ group, onTimeEnd }: StatusBandProps) {
  const { activityStartTimeSec, activityEndTimeSec } = group;
  // A missing status becomes 0 and falls below the range, so no time is shown.
  const status = Number(group.status ?? 0);
  if (status < 1 || status > NOT_FORMED) return null;
  // Codes from 1 up to ANNOUNCED count as before the start.
  const waits = status <= ANNOUNCED;
  // An end time of 0 ends a running group at once, without starting a countdown that has nothing
  // left. A group still waiting isn't touched by it.
  if (!waits && (status !== RUNNING || activityEndTimeSec === 0))
    return <Text style={look.small}>已结束</Text>;
  // Both fields hold the seconds still to go, not a point in time: 90,061 starts as 1天1小时1分1秒.
  return (
    <CountdownTimer
      seconds={waits ? activityStartTimeSec : activityEndTimeSec}
      onTimeEnd={onTimeEnd}
      onInteral={({ days, hours, minutes, seconds }) => (
        <Text
          style={look.small}
        >{`${waits ? "距开始" : "距结束"} ${days}天${hours}小时${minutes}分${seconds}秒`}</Text>
      )}
    />
  );
}

/**
 * The clip path gives the red price block a tip 10px deep on its right edge. The prices inside
 * take their colour from that block, so changing it there changes them too.
 */
const look = styles({
  band: { flexDirection: "row", background: ground.orangeTint },
  prices: {
    flex: 1,
    padding: `${space.near}px ${space.edge}px`,
    justifyContent: "center",
    gap: 2,
    color: ink.onColour,
    background: ground.red,
    clipPath: "polygon(0 0, calc(100% - 10px) 0, 100% 50%, calc(100% - 10px) 100%, 0 100%)",
  },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.near, rowGap: 2 },
  tag: { padding: "0 6px", borderRadius: 8, fontSize: f36, color: ink.main, background: ground.amber },
  state: {
    // Wide enough for the longest time, so that the band stands still while it ticks.
    minWidth: 152,
    padding: `${space.near}px ${space.block}px ${space.near}px 0`,
    alignItems: "flex-end",
    justifyContent: "center",
    gap: 2,
  },
  size: { fontSize: f44, fontWeight: 600, color: ink.red },
  track: { width: scale(252) },
  small: { fontSize: f36, fontVariantNumeric: "tabular-nums", whiteSpace: "nowrap", color: ink.orange },
});
