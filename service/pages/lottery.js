/*
 * Shows one stage of a lottery for a car through `showCover`. Whether `lotteryNumber` is present
 * decides the line: the winner and the number, or the cost of a ticket and how many are left.
 */
import { jumpButton, showCover } from "/cover.js";
import { askService, fields } from "/parts.js";

const { activityId = "0", stageId = "" } = fields;
const path = `/ncar-main-mapp/oneyuanbuy-mapi/detail/${encodeURIComponent(activityId)}`;
const { data, msg } = await askService(path, { stageId });

showCover(data, msg, (stage) => {
  const { customerName, lotteryNumber } = stage.lotteryInfo;
  return {
    picture: stage.activityExtraInfo.imgUrl[0],
    name: stage.skuName,
    words: lotteryNumber
      ? `期号${stage.stageNo}已揭晓：${customerName}凭幸运号码${lotteryNumber}把车开回家。`
      : `期号${stage.stageNo}，${stage.cardinalNumber}vu币一人次，剩余${stage.remainsNumber}人次。`,
    buttons: [jumpButton("去夺宝", { pageId: "1103", lottery: { linkObj: { activityId: stage.id } } })],
  };
});
