import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { operations } from "@app/services/order/OrderModel";
import { openRefunds } from "@app/services/order/OrderRouting";
import { openScene } from "@globals";
import { listOf } from "@network/read";

/** The detail screen that the after-sales scenes come back to. */
export const ReturnTo = { GOODS_DETAIL: 1, SERVICE_DETAIL: 2 } as const;

export type RefundWays = ReturnType<typeof refundWays>;

/** The ways from a detail screen to the after-sales scenes. Whatever happens there has it reloaded. */
export function refundWays(fromOrderDetail: (typeof ReturnTo)[keyof typeof ReturnTo], reload: () => void) {
  const wayBack = { fromOrderDetail, backBlock: reload };
  const application = { ...wayBack, backSuccessFunc: reload };
  const isSevers = fromOrderDetail === ReturnTo.SERVICE_DETAIL;
  return {
    applyForLine(orderData: OrderDetail, line: OrderItem, showTitle: string): void {
      openScene("CarLifeGoodsApplyRefund", { showTitle, items: [line], orderData, ...application });
    },

    /** Of several refundable lines the user picks first. */
    applyForOrder(orderData: OrderDetail): void {
      const items = listOf(orderData.refundableItems);
      const { desc: showTitle } = orderData.isCanApplyAfterSale ? operations.RETURN_GOODS : operations.REFUND;
      if (items.length > 1) {
        openScene("CarLifeGoodsOrderBatchRefund", { showTitle, orderData, ...application });
      } else if (items.length === 1) {
        openScene("CarLifeGoodsApplyRefund", { showTitle, items, orderData, isSevers, ...application });
      }
    },

    showRecordsOf(line: OrderItem | undefined): void {
      openRefunds(line?.orderId, line?.returnIds, wayBack);
    },
  };
}
