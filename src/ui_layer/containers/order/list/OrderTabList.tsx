/*
 * Loads the orders of one type page by page and opens an order when its row is tapped. `load`
 * feeds PagedList with answers, from which `rows` takes the parent orders. When to start over is
 * decided in `componentDidUpdate`, which calls `reload` on the list through its ref.
 */
import { askOrders, type OrderPage } from "@app/services/order/OrderApi";
import type { OrderDetail, ParentOrderRecord } from "@app/services/order/OrderDetail";
import { getOrderComment, gotoOrderDetail } from "@app/services/order/OrderRouting";
import { orderPictures } from "@assets/order";
import { PagedList } from "@components/lists/PagedList";
import { type OpratePress, OrderRow } from "@components/order/OrderRow";
import { EmptyListView } from "@components/states/EmptyListView";
import { isSuccess, messageOf } from "@network/envelope";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { createRef } from "react";

interface OrderTabListProps {
  /** The tab's code at the service. */
  orderType: number;
  shown: boolean;
  /** Counts the changes to the user's orders. */
  changes: number;
  opratePress: OpratePress;
}

/**
 * An order for which `getOrderComment` gives nothing is not opened: the tap has no effect.
 */
function handlerRowPress(order: OrderDetail): void {
  const draft = getOrderComment(order);
  if (draft) gotoOrderDetail(order.mallType, order.type, draft.orderId, draft);
}

/**
 * The first child order's id stands for the whole record. Without child orders, or with an empty
 * or zero id, the index takes its place.
 */
const keyOf = ({ childOrderList }: ParentOrderRecord, index: number) => childOrderList?.[0]?.id || index;

/** The orders of one tab. They are loaded anew whenever it comes into view, and after each change while it is. */
export class OrderTabList extends Screen<OrderTabListProps> {
  private readonly list = createRef<PagedList<ParentOrderRecord, OrderPage>>();

  override componentDidUpdate(before: OrderTabListProps) {
    const { shown, changes } = this.props;
    // When `changes` goes from 3 to 4, a hidden tab does nothing. It catches up once `shown` turns
    // true, so missed changes need not be remembered.
    if (shown && (!before.shown || changes !== before.changes)) this.list.current?.reload();
  }

  private load = async (page: number) => {
    // Only the first page waits for the screen to be idle; further pages are asked for at once.
    if (page === 1) await new Promise<void>((idle) => this.whenIdle(idle));
    const answer = await askOrders(this.props.orderType, page);
    // A failed answer throws only if it carries a message, and the user then gets this fixed text
    // instead of that message.
    if (!isSuccess(answer) && messageOf(answer)) throw new LoadFailure("数据加载出错，请重试!");
    return answer;
  };

  override render() {
    return (
      <PagedList<ParentOrderRecord, OrderPage>
        ref={this.list}
        ofUser
        askAgain
        load={this.load}
        rows={(page) => page.parentOrderList}
        rowKey={keyOf}
        row={(record) => (
          <OrderRow record={record} opratePress={this.props.opratePress} onOpen={handlerRowPress} />
        )}
        watch={[]}
        rowHeight={260}
        empty={<EmptyListView picture={orderPictures.emptyOrders} />}
      />
    );
  }
}
