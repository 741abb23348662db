// What the auction page hands to the deposit, the pick-up form, the chat and the share panel.
import { ChatService } from "@app/services/ChatService";
import { AuctionStatus } from "@app/services/newCar/saleStates";
import type { ShareObject } from "@app/services/ShareService";
import { Cnf, HelperUtils, openScene, settings } from "@globals";
import { addressOf } from "@network/address";
import type { AuctionCaller } from "../auction";
import { carInfoOf } from "../car";
import { openDepositCashier } from "../requests";
import type { Lot } from "./lot";

const { NotStart } = AuctionStatus;

/**
 * The checks run in order: an auction not yet started is refused before anybody is asked to sign
 * in, and contact details matter only for a signed-in user. A missing status counts as not
 * started.
 */
export function register({ detail, item, car, pictures, deposit }: Lot, from: AuctionCaller): void {
  // checkDeposit fills these in only for an unpaid deposit; without both of them the user goes to
  // AuctionServicePage instead of straight to the cashier.
  const { linkman, mobile } = deposit;
  if ((detail.status ?? NotStart) === NotStart) HelperUtils.alert("活动未开始，暂不能报名！");
  else if (!HelperUtils.isLogin()) openScene("UserLogin");
  else if (linkman && mobile)
    openDepositCashier({ targetId: item.id, fee: item.deposit, linkman, mobile, from });
  else
    openScene("AuctionServicePage", {
      hasButton: true,
      deposit: item.deposit,
      itemId: item.id,
      carInfo: carInfoOf(car, pictures),
      from: "AuctionNewCarDetail",
    });
}

export function gotoSubmitOrder({ activityId, detail, item, car, pictures }: Lot, from: AuctionCaller): void {
  // A press that checkQuick turns down opens nothing.
  if (!HelperUtils.checkQuick()) return;
  // Missing prices go on as 0 and a missing contract flag as false; `orderPrice` below carries the
  // item's deposit, not the winning price.
  const { winPrice, endPrice, isGenEContract = false, merchantId } = detail;
  openScene("SubmitOrder", {
    carInfo: { ...carInfoOf(car, pictures), brandId: item.brandId ?? 0 },
    orderData: {
      totalPrice: winPrice ?? 0,
      orderPrice: item.deposit ?? 0,
      endPrice: endPrice ?? 0,
      isGenEContract,
      from,
    },
    merchantId,
    auctionId: activityId,
  });
}

/**
 * Without a merchant the chat is opened with 0 in its place.
 */
export const contact = ({ item, detail }: Lot): void =>
  ChatService.openChatWithGoodId(item.skuId, detail.merchantId ?? 0, "auction");

/**
 * The first picture of the lot serves as thumbnail; a lot without pictures gets a fixed one from
 * the picture host.
 */
export const shareObjOf = ({ activityId, detail, pictures }: Lot): ShareObject => ({
  title: detail.name,
  tagName: "TagName",
  description: "买车竟然还有这种操作? 不玩虚的快来拍吧！",
  url: addressOf(`${Cnf.SHARE_DOMAIN}/auction/auction_product_details.html`, { activityId }),
  thumbImage: pictures[0] ?? `${settings.pictureHost}/none.png`,
});
