/*
 * Puts a bar of buttons under an order's detail, chosen by the order's mall type, type and status.
 * The model's refund entry gives way to the one that the subclass offers, if any. A tap goes with
 * its type and the order to the current operations, while `onOther` turns the refund types into
 * calls of the subclass's two handlers.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import {
  haveDeleteOprate,
  type Operation,
  type OperationSet,
  type OperationType,
  operations,
  orderDetailOperateMirror,
} from "@app/services/order/OrderModel";
import { OrderOperationBar } from "./OrderOperationBar";
import { OrderScreen } from "./OrderScreen";
import { inDetail, type OperationManner } from "./operationManners";

const { REFUND, RETURN_GOODS, REFUND_DETAIL } = operations;

/** An order's detail with the model's buttons under it. A screen draws the body, and adds its refunds. */
export abstract class BaseOrderDetailPage extends OrderScreen {
  protected readonly manner: OperationManner = inDetail;

  /**
   * Where a subclass returns false, `renderBottom` yields false too, which React draws as nothing.
   */
  protected showBottom(_order: OrderDetail): boolean {
    return true;
  }

  /** The one refund button that the order offers, in place of the model's. */
  protected refundButtonOf?(order: OrderDetail): Operation | undefined;
  protected onPressRefund?(order: OrderDetail): void;
  protected onPressCheckRefundDetail?(order: OrderDetail): void;

  protected override readonly onOther = (type: OperationType, order: OrderDetail) => {
    // Both types share one handler, which gets the order but not the type.
    if (type === REFUND.type || type === RETURN_GOODS.type) this.onPressRefund?.(order);
    if (type === REFUND_DETAIL.type) this.onPressCheckRefundDetail?.(order);
  };

  private getButtonsData(order: OrderDetail): OperationSet {
    const buttons = orderDetailOperateMirror(order.mallType, order.type, order.status);
    // Removed even when the subclass offers nothing, so an order without `refundButtonOf` shows no
    // such button.
    buttons.delete(REFUND.desc);
    const refund = this.refundButtonOf?.(order);
    return refund ? buttons.set(refund.desc, refund.type) : buttons;
  }

  protected renderBottom(order: OrderDetail) {
    return (
      this.showBottom(order) && (
        <OrderOperationBar
          operates={this.getButtonsData(order)}
          needDeleteButton={haveDeleteOprate(order.mallType, order.type, order.status)}
          timerSecond={order.payEndAtSec}
          commentStatus={order.commentStatus}
          onPayTimeEnd={this.onRefresh}
          onButtonPress={(type) => this.operations.current?.press(type, order)}
        />
      )
    );
  }
}
