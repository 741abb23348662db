/*
 * Shows the user's orders in tabs, one list for each order type, and carries out the operations
 * pressed on their rows. A press travels up from a row through `opratePress` to the one
 * OrderOperations that stands beside the tabs. The lists learn of a change through the `changes`
 * number handed down to them, which makes the shown one load again.
 */
import { UNPAID } from "@app/services/order/OrderApi";
import { OrderDeviceEventKey, pay_time_end } from "@app/services/order/OrderModel";
import { TitledPage } from "@components/bars/TitledPage";
import { OrderOperations } from "@components/order/OrderOperations";
import type { OpratePress } from "@components/order/OrderRow";
import { inList } from "@components/order/operationManners";
import { TabPages } from "@components/tabs/TabPages";
import { givenText, type Id } from "@globals";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { OrderTabList } from "./OrderTabList";

const TABS = [
  { title: "全部", orderType: 0 },
  { title: "待服务", orderType: 3 },
  { title: "待付款", orderType: UNPAID },
  { title: "待收货", orderType: 5 },
  { title: "待评价", orderType: 6 },
];

/** The user's orders of every kind. `index` names the tab that is shown first. */
export default class MyCarOrderPage extends Screen<{ index?: Id }, { changes: number }> {
  /**
   * Only the fact that the number differs matters to the lists, not its value.
   */
  override state = { changes: 0 };
  private readonly operations = createRef<OrderOperations>();

  override componentDidMount() {
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", this.refreshPage);
    this.listen(OrderDeviceEventKey, this.refreshPage);
  }

  /**
   * An arrow function, since it is handed to `listen` on its own and must keep `this`. The updater
   * form counts two events in one batch as two.
   */
  private refreshPage = () => this.setState(({ changes }) => ({ changes: changes + 1 }));

  /**
   * `pay_time_end` only has the lists loaded again. Every other operation goes to OrderOperations,
   * and is dropped while that is not mounted.
   */
  private opratePress: OpratePress = (operation, order) =>
    operation === pay_time_end ? this.refreshPage() : this.operations.current?.press(operation, order);

  override render() {
    return (
      <TitledPage title="我的订单">
        <TabPages
          tabs={TABS}
          fullLine
          firstPage={Number.parseInt(givenText(this.props.index) ?? "0", 10)}
          page={({ orderType }, shown) => (
            <OrderTabList
              orderType={orderType}
              shown={shown}
              changes={this.state.changes}
              opratePress={this.opratePress}
            />
          )}
        />
        <OrderOperations ref={this.operations} manner={inList} />
      </TitledPage>
    );
  }
}
