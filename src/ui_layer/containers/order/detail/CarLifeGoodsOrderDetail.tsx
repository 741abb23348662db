/*
 * Shows an order of goods or a group purchase on one page, from the receiver down to the price.
 * The isGroupPurchase prop settles how the order is fetched and in which manner its operations
 * run; after loading, order.group settles what is drawn. One set of refund ways serves both the
 * button for the whole order and the entries on its lines in GoodsSection.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { type Operation, operations } from "@app/services/order/OrderModel";
import { getTrackingMessage } from "@app/services/order/OrderStatusTexts";
import { OrderIcons } from "@assets/order";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ArrowRow, DetailBlock, openTracking } from "@components/order/detailRows";
import { inDetail } from "@components/order/operationManners";
import { StoreContactCell } from "@components/order/StoreContactCell";
import { listOf } from "@network/read";
import { GoodsSection } from "./GoodsSection";
import { asGroupPurchase, fetchGroupPurchase, type GoodsOrder } from "./groupPurchase";
import { ReturnTo, refundWays } from "./refunds";
import { type Due, GOODS_DUE, InvoiceRows, NumberSection, type OfOrder, PriceSection } from "./sections";
import { TicketRow } from "./TicketRow";

/** The status of a group purchase that was cancelled before it was paid. */
const GROUP_CANCELLED = 3;
/**
 * Built as a copy, because other screens use GOODS_DUE too and must not take on the extra status.
 */
const DUE: Due = { ...GOODS_DUE, statuses: [...GOODS_DUE.statuses, GROUP_CANCELLED] };

/** An order of goods, a year card or a fuel card; or a group purchase, found by its join code. */
export default class CarLifeGoodsOrderDetail extends BaseOrderDetailPage {
  /**
   * Reads onRefresh while the page is being built, which works because the base class is
   * constructed before this field is set.
   */
  private readonly refunds = refundWays(ReturnTo.GOODS_DETAIL, this.onRefresh);

  /**
   * Chosen once, when the page is built; fetchDetailData reads the same prop at each call, so the
   * prop has to stay the same for the life of the page.
   */
  protected override readonly manner = this.props.isGroupPurchase ? asGroupPurchase : inDetail;

  protected override fetchDetailData() {
    return this.props.isGroupPurchase ? fetchGroupPurchase(this.orderNum) : super.fetchDetailData();
  }

  /** A single refundable line has its own button. */
  protected override refundButtonOf(order: OrderDetail): Operation | undefined {
    // An order without refundable lines ends here as well; two are the least for which a button on
    // the whole order is offered.
    if (listOf(order.refundableItems).length < 2) return undefined;
    // A refund goes before a return: with both flags set, the button is REFUND.
    if (order.isCanApplyRefund) return operations.REFUND;
    return order.isCanApplyAfterSale ? operations.RETURN_GOODS : undefined;
  }

  protected override onPressRefund(order: OrderDetail) {
    this.refunds.applyForOrder(order);
  }

  /**
   * For a group purchase the tracking row can't be pressed, the number shown is the join code in
   * place of the order's id, and the ticket row is left out.
   */
  protected renderDetail(order: GoodsOrder) {
    const { group } = order;
    return (
      <>
        <DetailBlock>
          <Receiver order={order} />
          <ArrowRow
            icon={OrderIcons.progress}
            status={getTrackingMessage(order.status)}
            onItemPress={group ? undefined : () => openTracking(order.id)}
          />
        </DetailBlock>
        <GoodsSection order={order} refunds={this.refunds} />
        <NumberSection number={group ? group.groupJoinCode : order.id}>
          {!group && <TicketRow order={order} />}
          <InvoiceRows order={order} />
        </NumberSection>
        <PriceSection order={order} due={DUE} />
      </>
    );
  }
}

/**
 * Draws nothing without delivery info, which leaves the tracking row alone in its block. The parts
 * of the address are joined with nothing between them, and join turns a missing part into no text:
 * 江苏省, undefined and 中山路 give 江苏省中山路.
 */
function Receiver({ order }: OfOrder) {
  const delivery = order.orderExtendInfo?.deliveryInfo;
  if (!delivery) return null;
  const { contacts, mobileNum, provinceName, cityName, countyName, streetName, address } = delivery;
  return (
    <StoreContactCell
      type={order.type}
      contacts={contacts}
      phoneNum={mobileNum}
      address={[provinceName, cityName, countyName, streetName, address].join("")}
    />
  );
}
