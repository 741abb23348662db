/*
 * Looks up one auction by `activityId` and hands it to `showCover`, which draws its picture, price
 * line and button, or shows `msg` when the answer lacks `success` or data.
 */
import { jumpButton, showCover } from "/cover.js";
import { askService, fields } from "/parts.js";

/**
 * The lot's `status` is the index here, so the order matters: status 1 reads 当前价.
 */
const PRICE_BY_STATUS = ["起拍价", "当前价", "成交价", "最高出价"];

const { activityId = "" } = fields;
const { success, data, msg } = await askService("/ncar-bid-mapp/bid-mapi/info", { activityId });

showCover(success && data, msg, (lot) => ({
  picture: JSON.parse(lot.auctionItem.extraInfo).imgUrl[0],
  name: lot.name,
  words: `${PRICE_BY_STATUS[lot.status]} ¥${lot.highestPrice.toLocaleString("zh-CN")}，已有${lot.bidAmount}次出价。`,
  buttons: [jumpButton("去竞拍", { pageId: "1203", activityId })],
}));
