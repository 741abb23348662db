/*
 * Offers one main button by the stage's status: buying before the countdown, the channel from then
 * on.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { backTo, ink, openScene, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { LotteryStage } from "../lottery";
import { lotteryText } from "../parts";

interface StageFootBarProps {
  stage: LotteryStage;
  onJoin: () => void;
  onLeave: () => void;
}

const LOTTERY_CHANNEL = 5;

/** The way to a stage's shares; once they are sold, to other stages. */
export function StageFootBar({ stage, onJoin, onLeave }: StageFootBarProps) {
  // Without a sign-in the press ends at demandSignIn, and onJoin isn't called.
  const join = () => demandSignIn() && onJoin();
  const toChannel = () => {
    // If the way back to the channel succeeds, nothing more is done. Otherwise this screen is left
    // first, and then the channel is opened on its lottery tab.
    if (backTo("NewCarChannel")) return;
    onLeave();
    openScene("NewCarChannel", { index: LOTTERY_CHANNEL });
  };
  // Statuses are compared by size, so their numeric order matters here. A stage without a status
  // counts as 0.
  if ((stage.lotteryInfo?.status ?? 0) < LotteryStatus.DUO_BAO_IN_COUNT_DOWN)
    return <DetailFootBar main={{ text: "立即夺宝", onPress: join }} />;
  return (
    <DetailFootBar main={{ text: "立即前往", onPress: toChannel }}>
      <Text style={[lotteryText.plain, look.others]}>去看看其它夺宝</Text>
    </DetailFootBar>
  );
}

const look = styles({
  others: { flex: 1.3, alignSelf: "center", paddingLeft: space.edge, color: ink.second },
});
