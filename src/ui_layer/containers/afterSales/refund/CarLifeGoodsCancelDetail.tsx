/*
 * Loads one refund and shows its state, its buttons, its goods and its amounts. The time running
 * out, an action by button and a withdrawal all lead to the same reload, so the page is redrawn
 * from fetched data and not patched by hand. Going back may skip scenes to reach the order that
 * the user came from.
 */
import type { RefundDetail } from "@app/services/order/RefundModel";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { backTo, givenId, type Id, space } from "@globals";
import { toastFailure } from "@platform/Load";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { fetchRefund } from "../refundApi";
import { RefundAmounts, RefundGoods, RefundParticulars } from "./detailSections";
import { RefundButtons } from "./RefundButtons";
import { RefundHeader } from "./RefundHeader";
import { RefundScreen, type WayBack } from "./RefundScreen";
import { actionsOf } from "./refundRules";
import { Withdrawal } from "./Withdrawal";

export interface RefundDetailParams extends WayBack {
  returnId: Id;
  serverType?: number | undefined;
}

const ORDER_DETAILS = { 1: "CarLifeGoodsOrderDetail", 2: "OrderDetailServer" } as const;

/** One refund: how it stands, what it covers, and what comes back. */
export default class CarLifeGoodsCancelDetail extends RefundScreen<RefundDetailParams> {
  private readonly refund = this.opensWith(() => fetchRefund(givenId(this.props.returnId)), {
    ofUser: true,
    // The reasons for withdrawing are fetched only if this refund can be withdrawn. The Withdrawal
    // stands outside Loaded in `render`, so its reference doesn't wait for the refund's data.
    onData: (refund) => {
      if (actionsOf(refund).includes("withdraw")) this.withdrawal.current?.getCancelApplyReasons();
    },
    tell: toastFailure,
  });

  /** Past the application, if that lies between. */
  protected override leave(): void {
    // With `fromOrderDetail` 1 or 2 the matching order scene is tried first. For another value, or
    // if `backTo` doesn't succeed, just this scene closes, so the user always gets away.
    const opener = this.props.fromOrderDetail;
    const isBack = (opener === 1 || opener === 2) && backTo(ORDER_DETAILS[opener]);
    if (!isBack) this.closeScene();
  }

  private page = (refund: RefundDetail) => (
    <Scroll contentStyle={look.content}>
      <RefundHeader refund={refund} timeOverCallBack={this.refund.load} />
      <RefundButtons
        refund={refund}
        sendBackText="填写物流信息"
        cancelBtnPress={this.withdraw}
        callBack={this.refund.load}
      />
      <RefundGoods refund={refund} />
      <RefundParticulars refund={refund} />
      <RefundAmounts refund={refund} />
    </Scroll>
  );

  override render() {
    return (
      <TitledPage title="退款/售后详情" pressLeft={this.popToBack}>
        <Loaded from={this.refund}>{this.page}</Loaded>
        <Withdrawal ref={this.withdrawal} noReasons="请重新请求" onChanged={this.refund.load} />
      </TitledPage>
    );
  }
}

const look = styles({ content: { paddingBottom: space.edge } });
