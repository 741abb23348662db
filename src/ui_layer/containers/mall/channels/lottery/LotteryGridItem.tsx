/*
 * Draws one lottery stage as a pressable card with a picture, a name and a status block at the
 * bottom. The block is chosen by `statusOf`, and the card keeps no state of its own. A press hands
 * the whole stage to `onPress`, while `onRefresh` only passes through to the countdown.
 */
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { Card, CarName } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { ground, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { DrawCountdown, Fact, SharesLeft, type StageProps, statusOf } from "./lotteryParts";

/** A stage as a cell of two columns. */
export function LotteryGridItem({ style, ...props }: StageProps & { style?: Style }) {
  const { lottery, onPress } = props;
  return (
    <Card style={[look.cell, style]} onPress={() => onPress(lottery)}>
      <Picture source={lottery.imgUrl} fit="contain" style={look.picture} />
      <CarName name={lottery.skuName} note={lottery.subText} lines={2} />
      <Box style={look.status}>
        <Status {...props} />
      </Box>
    </Card>
  );
}

function Status({ lottery, onRefresh }: StageProps) {
  switch (statusOf(lottery)) {
    // The pill has no handler of its own, because the card around it already takes the press.
    case LotteryStatus.DUO_BAO_IN_PROGRESS:
      return (
        <>
          <SharesLeft lottery={lottery} />
          <Pill style={look.join}>
            <PillText>立即参与</PillText>
          </Pill>
        </>
      );
    case LotteryStatus.DUO_BAO_IN_COUNT_DOWN:
      return <DrawCountdown lottery={lottery} onRefresh={onRefresh} />;
    // Labels are drawn even when `lotteryInfo` lacks the name or number. A missing `joinNumber`
    // reads as "本期参与: 0人次".
    case LotteryStatus.DUO_BAO_IS_UNVEILED:
      return (
        <>
          <Fact label="获奖者: ">{lottery.lotteryInfo?.customerName}</Fact>
          <Fact label={`本期参与: ${lottery.joinNumber ?? 0}人次`} />
          <Fact label="幸运号码: ">{lottery.lotteryInfo?.lotteryNumber}</Fact>
        </>
      );
    // An unknown status leaves the block empty; `minHeight` still keeps the cell as tall as its
    // neighbours' minimum.
    default:
      return null;
  }
}

const look = styles({
  cell: { minHeight: scale(788), gap: space.tight, padding: scale(40), background: ground.card },
  picture: { width: scale(431), height: scale(285), alignSelf: "center" },
  status: { marginTop: "auto", gap: space.tight + 1 },
  join: { alignSelf: "stretch", justifyContent: "center" },
});
