/*
 * Turns a press on the picker's button into one of three purchases and renders nothing of its own.
 * The confirm handler first sorts out empty stock and guests, then sends the choice to the cart,
 * to a settlement for one buyer, or to a settlement for a group after a stock check. The sheet is
 * closed by these flows through the close function that the picker hands over. After a group
 * payment the settlement calls back, and the payer is led to his group.
 */
import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { type GroupOfferIds, groupAddress, openGroupPage } from "@app/services/goods/groupLinks";
import { type GroupOffer, withAttrs } from "@app/services/goods/groupOffer";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { currentCityName, givenId, HelperUtils, type Id, isRecord, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { afterInteractions } from "@platform/interactions";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { AddBuyCar, type CartAddItem, plainGoods } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { GoodsSku } from "@store/GoodsDetail";
import type { ReactNode } from "react";
import { alertWithBottoms } from "../offerStatus";
import { buyStyle, type Confirm } from "./GroupBuySpecPicker";
import { getShareObj } from "./shownOffer";

const { AT_ONCE } = ShoppingType;

interface PurchaseProps {
  offer: GroupOffer;
  ids: GroupOfferIds;
  sku: GoodsSku;
  buyAmount: number;
  fetchDatum: () => void;
  /** Draws the picker, whose button buys. */
  children: (confirm: Confirm) => ReactNode;
}

const bind = bindStore([], { AddBuyCar });

const checkStorage = (query: GroupOfferIds & { quantity: number }) =>
  HttpClient.get<boolean>(ApiEndpoints.CARLIVE_GROUP_PURCHASE_CHECK_STORAGE, query);

async function getGroupCode(groupJoinCode: Id): Promise<Id | undefined> {
  const address = ApiEndpoints.CARLIVE_GROUP_PURCHASE_JOIN_CODE;
  const { data } = await HttpClient.get(address, { groupJoinCode });
  return isRecord(data) ? givenId(data.groupBuyCode) : undefined;
}

class PurchaseFlows extends Screen<PurchaseProps & BoundTo<typeof bind>> {
  /**
   * Tells one purchase from another: way of buying, close function, SKU and quantity. Each opening
   * of the sheet makes a new close, so a reopened sheet counts as a different purchase, while a
   * second tap on the same one orders nothing more.
   */
  private chosen = (...opened: Parameters<Confirm>) => [...opened, this.props.sku.id, this.props.buyAmount];

  private confirm = this.onceFor(this.chosen, async (...[style, close]: Parameters<Confirm>) => {
    const inGroup = style === buyStyle.GROUP_PURCHASE_NOW;
    const isGuest = !HelperUtils.isLogin();
    const { sku, buyAmount } = this.props;
    // The order of the branches matters. With quantity 0, a guest who buys alone reads 库存不足, but a
    // guest who wants a group is sent to log in first. Group purchases also branch off before
    // checkQuick and don't pass through it.
    if (buyAmount === 0 && !(inGroup && isGuest)) showToast("库存不足");
    else if (isGuest) openScene("UserLogin");
    else if (inGroup) await this.groupPurchase(close);
    else if (HelperUtils.checkQuick()) {
      const item = { ...plainGoods({ skuId: sku.id, merchantId: sku.merchantId }), quantity: buyAmount };
      await (style === buyStyle.BUY_NOW ? this.buyAlone(item, close) : this.addToCart(item, close));
    }
  });

  private async buyAlone(item: CartAddItem, close: () => void) {
    const answer = await this.unlessReplaced(settleAtOnce(AT_ONCE, item, currentCityName));
    // Without an answer the sheet stays open and no scene follows.
    if (!answer) return;
    // Closes on a refusal as well; only a successful answer goes on to the settlement.
    close();
    if (isDone(answer)) openScene("RealgoodsSettlement", { data: answer.data, shoppingType: AT_ONCE });
  }

  private async addToCart(item: CartAddItem, close: () => void) {
    // Promise.resolve lets the action return a plain value or a promise. The sheet closes after
    // the answer, not at the press.
    await this.answer(Promise.resolve(this.props.AddBuyCar({ addItems: [item] })));
    close();
  }

  private async groupPurchase(close: () => void) {
    // Read before the wait, so the quantity checked is the quantity ordered, even if the user
    // changes it meanwhile.
    const { offer, ids, sku, buyAmount: quantity } = this.props;
    const { activityId, activityApplyId, goodsSpuId } = ids;
    const check = checkStorage({ activityApplyId: offer.id, goodsSkuId: sku.id, quantity, goodsSpuId });
    const answer = await this.unlessReplaced(check);
    if (!answer) return;
    // The service can refuse in two ways, by a failed answer or by a successful one whose data is
    // false. Either way the sheet stays open, so the user can choose again. Its own message is
    // preferred, and the fixed text stands in when there is none.
    if (!isDone(answer) || !answer.data) {
      if (!answer.msg) HelperUtils.alert("提交团购单失败");
      else if (messageOf(answer)) alertWithBottoms(answer.msg);
      return;
    }
    close();
    openScene("RealgoodsSettlement", {
      isCarLiveGroupPurchase: true,
      merchantType: offer.merchantType,
      carLiveGroupPurchaseSku: withAttrs(sku, offer.goods),
      carLiveGroupPurchaseAmount: quantity,
      data: {},
      activityId,
      activityApplyId,
      goodsSpuId,
      // The props are read when the payment is reported, so the latest offer is used, but the SKU
      // is fixed to the one that was ordered.
      paySuccess: (groupJoinCode) => paySuccess(groupJoinCode, this.props, sku),
    });
  }

  override render() {
    return this.props.children(this.confirm);
  }
}

/** Whoever has paid is shown his group, on its page or else in his list, though the offer may be over by then. */
async function paySuccess(groupJoinCode: Id, { offer, ids, fetchDatum }: PurchaseProps, sku: GoodsSku) {
  // Without a code there is no group page to open, so the payer lands in his list. That also
  // happens when the request for it fails.
  const groupCode = await getGroupCode(groupJoinCode);
  const group = { ...ids, goodsSkuId: sku.id, groupCode };
  const share = getShareObj(groupAddress(group), offer, sku);
  afterInteractions(() => {
    if (groupCode) openGroupPage(group, { barTitle: sku.name, share, justPaid: true, onClosed: fetchDatum });
    else openScene("MyGroupPurchaseList");
  });
}

/** The three ways to buy what is chosen: into the cart, alone, or in a new group. */
export const Purchase = bind<PurchaseProps>(PurchaseFlows);
