/*
 * Draws one order of a new car in a group and carries out what its status allows. An unpaid order
 * can be paid or cancelled, one in bargaining can be shared with friends, and others have no
 * buttons. Payment and a tap on a paid order both end in `bargain`, which opens the bargaining
 * with the data from `group`. The row itself keeps no state and reads the order from its props at
 * each use, so a reloaded list takes effect at once.
 */
import { changeOrder } from "@app/services/order/OrderApi";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import type { ShareObject } from "@app/services/ShareService";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, f36, givenList, HelperUtils, type Id, ink, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess, wordless } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { type SentList, textsOf } from "@network/read";
import { alertRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import {
  bargainShareOf,
  checkPurchasePaid,
  INVITE_CLICK,
  openBargaining,
  type SharedGroup,
} from "../bargaining";
import { type CardButton, PurchaseCard } from "./PurchaseCard";

/**
 * Statuses are texts here: `open` compares them strictly, and they key the table of buttons.
 */
const UNPAID = "1";
const BARGAINING = "2";
const CLICKS = { pay: 90, cancel: 91 };

export interface GroupBuyOrder {
  orderId?: Id;
  status?: string;
  statusName?: string;
  offerShop?: { name?: string };
  activityApplyId?: Id;
  activitySku?: {
    goodsSkuId?: Id;
    goodsName?: string;
    goodsImg?: SentList<string>;
    spec?: SentList<{ exteriorColor?: string; interiorColor?: string }>;
  };
  depositPrice?: Amount;
  bargainPrice?: Amount;
}

/**
 * Shared by the rows of both tabs; the one for car goods adds `onPaid`.
 */
export interface RowProps<Order> {
  order: Order;
  onShare: (card: ShareObject) => void;
  /** The list may have changed. */
  reload: () => void;
}

/** The order of a new car in a group. */
export class NewCarRow extends Screen<RowProps<GroupBuyOrder>> {
  /**
   * Gathers what bargaining and sharing need from the order and its sku. The picture is the first
   * of the goods' pictures, or undefined when there are none.
   */
  private get group(): SharedGroup {
    const { activityApplyId, bargainPrice, activitySku } = this.props.order;
    const { goodsSkuId, goodsName, goodsImg } = activitySku ?? {};
    return { activityApplyId, goodsSkuId, goodsName, bargainPrice, picture: textsOf(goodsImg)[0] };
  }

  private bargain = () => openBargaining(this.group, this.props.reload);

  /**
   * An order known to be in bargaining goes straight there. For any other status the service is
   * asked whether it was paid, since the list may be behind.
   */
  private open = this.once(async () => {
    const { activityApplyId, goodsSkuId } = this.group;
    const ids = { activityApplyId, goodsSkuId };
    if (this.props.order.status === BARGAINING) return this.bargain();
    const paid = await this.unlessReplaced(checkPurchasePaid(ids));
    if (paid) this.bargain();
    else if (paid === false) openScene("GroupPurchaseDetail", ids);
  });

  /**
   * The fee is the deposit, not the price of the car. Once it is paid the user goes on to the
   * bargaining without another tap.
   */
  private pay = () => {
    HelperUtils.uploadAction(CLICKS.pay);
    const { orderId: targetId, depositPrice: fee } = this.props.order;
    openCashier({ targetId, fee, type: String(OrderType.NEW_CAR_GROUP_BUY) }, { onPaid: this.bargain });
  };

  /**
   * Nothing is cancelled yet: `cancel` runs only when the user agrees to the question.
   */
  private askToCancel = () => {
    HelperUtils.uploadAction(CLICKS.cancel);
    HelperUtils.confirmToLeave({ title: "确定取消团购单?", message: "", sureAction: this.cancel });
  };

  private cancel = this.once(async () => {
    // The service knows the order's id as `groupBuyCode` on this endpoint.
    const { orderId: groupBuyCode } = this.props.order;
    const address = addressOf(ApiEndpoints.CANCLE_GROUP_ORDER, { groupBuyCode });
    const answer = await changeOrder(HttpClient.getOnce(address));
    // A refusal ends the method here, so the user sees either the failure or the success, not
    // both. The order stays as it was and can be cancelled again.
    if (!isSuccess(answer)) return alertRefusal(wordless(answer), "取消团购单失败");
    HelperUtils.alert("取消团购单成功");
  });

  private invite = () => {
    HelperUtils.uploadAction(INVITE_CLICK);
    this.props.onShare(bargainShareOf(this.group));
  };

  /**
   * Must stay below `askToCancel`, `pay` and `invite`: class fields are set from top to bottom,
   * and above them these handlers would still be undefined.
   */
  private readonly buttons: Partial<Record<string, CardButton[]>> = {
    [UNPAID]: [
      { text: "取消订单", plain: true, onPress: this.askToCancel },
      { text: "立即付款", onPress: this.pay },
    ],
    [BARGAINING]: [{ text: "邀请好友砍价", onPress: this.invite }],
  };

  override render() {
    const { status, statusName, offerShop, activitySku, depositPrice } = this.props.order;
    // Both colours are read from the first entry of `spec`; without one the labels stand alone.
    const [colours] = givenList(activitySku?.spec);
    // Undefined for a status without buttons. That also sets the colour of the status: red while
    // there is something to do, a quieter one otherwise.
    const buttons = this.buttons[String(status)];
    return (
      <PurchaseCard
        seller={offerShop?.name}
        status={{ text: statusName, color: buttons ? ink.red : ink.second }}
        picture={this.group.picture}
        name={activitySku?.goodsName}
        buttons={buttons ?? []}
        onPress={this.open}
      >
        <Text style={look.colour}>外观颜色：{colours?.exteriorColor}</Text>
        <Text style={look.colour}>内饰颜色：{colours?.interiorColor}</Text>
        <PriceText text="定金" sign="￥" yuan={depositPrice} asGiven w="b" />
      </PurchaseCard>
    );
  }
}

const look = styles({ colour: { fontSize: f36, color: ink.note } });
