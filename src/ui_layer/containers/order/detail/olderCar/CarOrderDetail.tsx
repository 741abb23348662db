/*
 * Assembles the detail screen of a car order from its sections and supplies OrderScreen with the
 * content, the bottom bar and the handlers behind that bar. A tap travels from CarOrderBar through
 * the actions to operations.current, which pays, cancels, refunds, reviews or removes. When the
 * time for payment runs out, the bar calls onRefresh.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { OrderScreen } from "@components/order/OrderScreen";
import { inOlderCarDetail } from "@components/order/operationManners";
import { HelperUtils } from "@globals";
import { offerHotline } from "../newCar";
import { CodeSection, isHandedOver } from "../sections";
import { type CarOrderActions, CarOrderBar } from "./CarOrderBar";
import { CarOrderContractView, CarOrderDetailHeader } from "./CarOrderHead";
import { CarSection } from "./CarSection";
import { AmountSection, SettlementSection } from "./Settlement";

/** A new car's order as the sale modes show it: with its history, and the way back to the car's page. */
export default class CarOrderDetail extends OrderScreen {
  protected readonly manner = inOlderCarDetail;
  protected override readonly logTitle = "response--------";

  /**
   * Arrow functions keep `this` bound to the screen when the bar calls them. Each reads
   * operations.current at the moment of the tap, and an empty ref makes the tap do nothing.
   */
  private readonly actions: CarOrderActions = {
    立即付款: (order) => {
      // Stands before uploadAction, so a tap that is turned down here is not uploaded either.
      if (!HelperUtils.checkQuick()) return;
      HelperUtils.uploadAction(100);
      this.operations.current?.pay(order);
    },
    取消订单: (order) => {
      HelperUtils.uploadAction(99);
      this.operations.current?.cancel(order);
    },
    // Without a contract no refund is started from here and offerHotline is called instead. That
    // is where the button leads in the delivery and signing statuses, which show it only when
    // isGenEContract is false.
    申请退款: (order) => (order.isGenEContract ? this.operations.current?.refundCar(order) : offerHotline()),
    评价晒单: (order) => this.operations.current?.review(order),
    删除订单: (order) => this.operations.current?.remove(order),
  };

  protected renderDetail(order: OrderDetail) {
    return (
      <>
        <CarOrderDetailHeader data={order} />
        {!isHandedOver(order) && <CodeSection order={order} />}
        <CarOrderContractView data={order} />
        <CarSection order={order} />
        <SettlementSection order={order} />
        <AmountSection order={order} />
        <GuessYouLikeStrip typeCode={3} />
      </>
    );
  }

  protected renderBottom(order: OrderDetail) {
    // A falsy isVisibled hides the whole bar, whatever buttons the status would allow.
    return (
      order.isVisibled && <CarOrderBar order={order} actions={this.actions} onPayTimeEnd={this.onRefresh} />
    );
  }
}
