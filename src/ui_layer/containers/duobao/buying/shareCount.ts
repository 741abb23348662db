import type { LotteryStage } from "../lottery";

/** How many more shares this account may hold. */
const allowanceOf = ({ upperLimit, myJoinCount }: LotteryStage): number =>
  typeof upperLimit === "number" && typeof myJoinCount === "number"
    ? Math.max(0, upperLimit - myJoinCount)
    : Number.POSITIVE_INFINITY;

/** The most shares that the user can buy now. */
export const maximumOf = (stage: LotteryStage): number =>
  Math.min(stage.remainsNumber ?? 0, allowanceOf(stage));

/** In coins. */
export const costOf = ({ cardinalNumber }: LotteryStage, count: number): number =>
  count * (cardinalNumber ?? 0);

/** Why so many shares can't be bought; nothing when they can. */
export function objectionTo(count: number, stage: LotteryStage): string | undefined {
  const allowance = allowanceOf(stage);
  if (count === 0) return "参与人次不能为0";
  if (count > (stage.remainsNumber ?? 0)) return "参与人次数不能大于剩余人次";
  if (count > allowance)
    return `本期夺宝同一用户参加的次数限制为${stage.upperLimit}人次，您还可以参加${allowance}人次`;
  return undefined;
}
