/*
 * Draws one lottery stage as a large featured card inside a titled showcase. `tag` picks the
 * heading, the star badge and the form of the countdown, while the stage's status picks the facts
 * below the name. Both the card and the button of a running stage hand the same stage to
 * `onPress`. The end of a countdown reaches the owner through `onRefresh`.
 */
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { icons } from "@assets/icons";
import { FeaturedCar } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { Showcase } from "@components/newCar/channel/sections";
import { scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { DrawCountdown, Fact, SharesLeft, type StageProps, statusOf } from "./lotteryParts";

/**
 * The keys are the permitted values of `tag`, so a new heading also widens that type. `Status`
 * gives any tag other than "recommend" the long form of the countdown.
 */
const HEADS = {
  recommend: { title: "爆款推荐", tone: "orange" },
  lottery: { title: "最新揭晓", tone: "night" },
} as const;

interface LotteryStageCardProps extends StageProps {
  /** The recommended stage, or the latest draw. */
  tag: keyof typeof HEADS;
}

export function LotteryStageCard(props: LotteryStageCardProps) {
  const { lottery, tag, onPress } = props;
  return (
    <Showcase {...HEADS[tag]}>
      <FeaturedCar
        picture={lottery.imgUrl}
        name={lottery.skuName}
        note={lottery.subText}
        badge={
          tag === "lottery" && (
            <Icon source={icons.favorite} size={scale(90)} color="#ffb400" style={look.star} />
          )
        }
        onPress={() => onPress(lottery)}
      >
        <Status {...props} />
      </FeaturedCar>
    </Showcase>
  );
}

function Status({ lottery, tag, onPress, onRefresh }: LotteryStageCardProps) {
  const { totalNumber = 0, lotteryInfo } = lottery;
  // This only describes the countdown. Its timer starts when a case below returns it, so the other
  // statuses run none.
  const countdown = <DrawCountdown lottery={lottery} onRefresh={onRefresh} />;
  switch (statusOf(lottery)) {
    case LotteryStatus.DUO_BAO_IN_PROGRESS:
      return (
        <>
          <Fact label="总需人次:" plain>
            {totalNumber}
          </Fact>
          <SharesLeft lottery={lottery} />
          <Pill onPress={() => onPress(lottery)}>
            <PillText>{"立即参与>"}</PillText>
          </Pill>
        </>
      );
    case LotteryStatus.DUO_BAO_IN_COUNT_DOWN:
      // The recommended card shows the bare countdown; the latest draw puts the total above it and
      // lets the countdown wrap in a row.
      if (tag === "recommend") return countdown;
      return (
        <>
          <Fact label="总需人次">
            <Text style={look.total}>{totalNumber}</Text>
          </Fact>
          <Box style={look.row}>{countdown}</Box>
        </>
      );
    // The six facts fill a grid of two columns in order, label then value, so they must stay in
    // pairs. An empty label lets a value stand alone in its cell, and a missing `joinAmount` reads
    // as "0人次".
    case LotteryStatus.DUO_BAO_IS_UNVEILED:
      return (
        <Box style={look.winner}>
          <Fact label="获得者:" />
          <Fact label="">{lotteryInfo?.customerName}</Fact>
          <Fact label="本期参与:" />
          <Fact label={`${lotteryInfo?.joinAmount ?? 0}人次`} />
          <Fact label="幸运号码:" />
          <Fact label="">{lotteryInfo?.lotteryNumber}</Fact>
        </Box>
      );
    // A status without a case leaves the card with its picture and name only.
    default:
      return null;
  }
}

const look = styles({
  star: { position: "absolute", top: 0, left: 0 },
  total: { marginLeft: space.tight, fontSize: scale(62) },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.tight },
  winner: {
    display: "grid",
    gridTemplateColumns: "auto minmax(0, 1fr)",
    gap: `${scale(6)}px ${space.near}px`,
  },
});
