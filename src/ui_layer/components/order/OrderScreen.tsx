/*
 * The common frame for pages that show one order. On mount it loads the order for the user and
 * starts listening for order changes and finished payments, both of which load it again.
 * Subclasses supply the `manner` and draw the detail and the bottom part; their buttons reach the
 * dialogs through the `operations` ref. A change made there closes the page.
 */
import type { PayCompleteEvent } from "@app/services/order/CashierOrder";
import { askOrder } from "@app/services/order/OrderApi";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import type { OrderDetailParams } from "@app/services/order/OrderRouting";
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, LogInfo, phoneBars, strings } from "@globals";
import { dataOf, recordOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import { OrderOperations, type OrderOperationsProps } from "./OrderOperations";
import type { OperationManner } from "./operationManners";

/** A screen of one order. It loads the order, keeps it up to date, and holds what its buttons do. */
export abstract class OrderScreen extends Screen<OrderDetailParams> {
  /**
   * 0 stands for a missing number.
   */
  protected readonly orderNum = givenId(this.props.orderNum) ?? 0;
  /**
   * The arrow puts the call off until loading, so an overridden `fetchDetailData` finds the fields
   * of its subclass already set.
   */
  protected readonly order = this.loads(() => this.fetchDetailData());
  protected readonly operations = createRef<OrderOperations>();

  protected abstract readonly manner: OperationManner;
  protected readonly logTitle: string = "==== 订单详情";
  /** Doesn't wait for the opening transition. */
  protected readonly loadsAtOnce: boolean = false;
  /**
   * Left undefined, operations that `OrderOperations` doesn't know have no effect.
   */
  protected readonly onOther?: OrderOperationsProps["onOther"];

  /**
   * Called only with a loaded order, so subclasses needn't deal with loading or failure.
   */
  protected abstract renderDetail(order: OrderDetail): ReactNode;
  protected abstract renderBottom(order: OrderDetail): ReactNode;

  override componentDidMount() {
    const begin = () => this.forUser(this.order);
    // Read on mount rather than in the constructor, where a subclass's value wouldn't be set yet.
    if (this.loadsAtOnce) begin();
    else this.whenIdle(begin);
    this.listen(OrderDeviceEventKey, this.onRefresh);
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", this.paymentEnded);
  }

  /** What is shown stays until the answer has come. */
  protected onRefresh = (): void => void this.order.load();

  private paymentEnded = ({ order: { targetId } }: PayCompleteEvent) => {
    const { id, tradeCode } = this.order.data ?? {};
    // Compared as strings, since an id may come as a number or as text. Before the order has
    // loaded, `id` and `tradeCode` are undefined and only the page's own number can match.
    // Payments for other orders are ignored.
    if ([String(this.orderNum), id, tradeCode].includes(String(targetId))) this.onRefresh();
  };

  /**
   * The number asked for serves as `tradeCode` unless the answer brings its own, which is spread
   * later and wins.
   */
  protected async fetchDetailData(): Promise<OrderDetail> {
    const answer = await askOrder(this.orderNum);
    // The record holds names and ID-card numbers.
    LogInfo(this.logTitle, this.orderNum, answer.code);
    // He may have come by the number that it shares with others.
    return { tradeCode: String(this.orderNum), ...recordOf(dataOf(answer)) };
  }

  /**
   * `OrderOperations` stands outside `Loaded`, so its dialogs don't depend on the state of
   * loading.
   */
  override render() {
    return (
      <TitledPage title={strings("orderdetal")}>
        <Loaded from={this.order}>
          {(order) => (
            <>
              <Scroll>{this.renderDetail(order)}</Scroll>
              <Box style={look.foot}>{this.renderBottom(order)}</Box>
            </>
          )}
        </Loaded>
        <OrderOperations
          ref={this.operations}
          manner={this.manner}
          orderData={this.props.orderData}
          onChanged={this.closeScene}
          onOther={this.onOther}
        />
      </TitledPage>
    );
  }
}

/**
 * The padding keeps the buttons above the phone's bottom bar, and the background fills the strip
 * behind it.
 */
const look = styles({ foot: { paddingBottom: phoneBars.bottom, background: ground.card } });
