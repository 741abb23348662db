/*
 * Arranges the page of a store service order out of shared sections and answers the base page's
 * questions about refunds. The booking block, the items and the price are all drawn from the one
 * order handed to renderDetail, so nothing is kept here between loads. Applying for a refund and
 * looking one up both go through a single refunds object made with the page.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { type Operation, operations } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ContactCallRow } from "@components/order/contactButtons";
import { DetailBlock, SectionTitleCell } from "@components/order/detailRows";
import { ReturnTo, refundWays } from "./refunds";
import { ServiceItems } from "./ServiceItems";
import {
  CodeSection,
  chatSubjectOf,
  firstLineOf,
  InvoiceRows,
  isHandedOver,
  NumberSection,
  PriceSection,
  SERVICE_DUE,
  StatusSection,
  StoreCell,
} from "./sections";

/** A wash, a maintenance or a paint job at a store. */
export default class OrderDetailServer extends BaseOrderDetailPage {
  /**
   * Field initialisers of a subclass run after the base constructor, so onRefresh, if the base
   * sets it there, is ready to be passed on.
   */
  private readonly refunds = refundWays(ReturnTo.SERVICE_DETAIL, this.onRefresh);

  /**
   * The right to apply wins over a refund already under way. Otherwise a first line with
   * returnDesc "退款中" gives REFUND_DETAIL, and an order with no lines or an empty returnDesc gives
   * no button.
   */
  protected override refundButtonOf(order: OrderDetail): Operation | undefined {
    if (order.isCanApplyRefund) return operations.REFUND;
    return firstLineOf(order)?.returnDesc ? operations.REFUND_DETAIL : undefined;
  }

  protected override onPressRefund(order: OrderDetail) {
    this.refunds.applyForOrder(order);
  }

  protected override onPressCheckRefundDetail(order: OrderDetail) {
    this.refunds.showRecordsOf(firstLineOf(order));
  }

  protected renderDetail(order: OrderDetail) {
    const { performMerchant: store, orderExtendInfo } = order;
    return (
      <>
        <StatusSection order={order}>{store?.address && <StoreCell order={order} />}</StatusSection>
        {!isHandedOver(order) && <CodeSection order={order} />}
        <DetailBlock>
          <SectionTitleCell
            icon={OrderIcons.booking}
            title="预约时间"
            rightButton={orderExtendInfo?.reserveInfo?.reserveTime}
          />
          <ContactCallRow {...chatSubjectOf(order)} phoneNumber={store?.phone} />
        </DetailBlock>
        <ServiceItems order={order} />
        <NumberSection number={order.id}>
          <InvoiceRows order={order} onlyWhole />
        </NumberSection>
        <PriceSection order={order} due={SERVICE_DUE} />
      </>
    );
  }
}
