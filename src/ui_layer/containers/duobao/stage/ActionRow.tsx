/*
 * Chooses the one line that tells the user where he stands in a stage, and what pressing it does.
 * The cases are tried in order and the first that fits is returned: not logged in, result to look
 * at, prize to claim, shares held, no shares. The order matters, as the claim case tests only for
 * a drawn stage and relies on the case before it having taken out the losers and the winners who
 * are done.
 */
import { LotteryStatus } from "@app/services/newCar/saleStates";
import { Accent } from "@components/basics/Accent";
import { RowArrow } from "@components/rows/RowArrow";
import { codeOf, ground, HelperUtils, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { LotteryStage } from "../lottery";
import { lotteryText } from "../parts";

interface ActionRowProps {
  carData: LotteryStage;
  /** The winner has left his contact. */
  submitted: boolean;
  onClaim: () => void;
}

/** What the stage holds for this user, and where he goes for it. */
export function ActionRow({ carData, submitted, onClaim }: ActionRowProps) {
  const { id: activityId, stageId, lotteryInfo } = carData;
  const drawn = codeOf(lotteryInfo?.status) === LotteryStatus.DUO_BAO_IS_UNVEILED;
  // A missing count is 0. One that isn't a number becomes NaN, which fits neither of the last two
  // cases, so nothing is drawn.
  const held = Number(carData.myJoinCount ?? 0);
  const showNumbers = () => openScene("MyDuoBaoNumber", { activityId, stageId, carData });

  // Comes first, as the cases below speak of the user's own shares and win.
  if (!HelperUtils.isLogin())
    return (
      <Line onPress={() => openScene("UserLogin")}>
        <Accent>登录，</Accent>以查看夺宝号码
      </Line>
    );
  // A winner gets here once his contact is left, anybody else once the stage is drawn. With `win`
  // 1, `submitted` false and the stage drawn, the next case takes over.
  if (lotteryInfo?.win ? submitted : drawn)
    return (
      <Line onPress={showNumbers}>
        <Accent>查看中奖详情</Accent>
      </Line>
    );
  if (drawn)
    return (
      <Line onPress={onClaim}>
        恭喜您，已中奖，<Accent>去领奖</Accent>
      </Line>
    );
  if (held > 0)
    return (
      <Box style={[look.row, look.parted]}>
        <Text style={lotteryText.plain}>
          您参与了<Accent>{held}</Accent>人次
        </Text>
        <Touch style={look.link} onPress={showNumbers}>
          <Text style={lotteryText.plain}>查看夺宝号码</Text>
          <RowArrow size={scale(50)} />
        </Touch>
      </Box>
    );
  return held === 0 ? (
    <Box style={look.row}>
      <Text style={lotteryText.plain}>您还没有参与本期夺宝哦</Text>
    </Box>
  ) : null;
}

/**
 * The whole line can be pressed, unlike the row of held shares, where only the link at its end
 * can.
 */
const Line = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Touch style={look.row} onPress={onPress}>
    <Text style={lotteryText.plain}>{children}</Text>
  </Touch>
);

const look = styles({
  row: {
    minHeight: 44,
    padding: `0 ${space.block}px`,
    ...inRow,
    justifyContent: "center",
    borderRadius: scale(24),
    background: ground.redTint,
  },
  parted: { justifyContent: "space-between" },
  link: { minHeight: 44, ...inRow },
});
