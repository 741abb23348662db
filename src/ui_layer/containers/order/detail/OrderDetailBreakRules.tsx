/*
 * Draws the page of a traffic-fine order: status, merchant, the paid service, numbers and price.
 * BaseOrderDetailPage loads the order, and renderDetail settles one price that both the goods row
 * and the merchant contact use. The goods row and the row below it lead to BreakRuleDetail, which
 * loads the violations by the same order number.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderIcons } from "@assets/order";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ContactMerchantButton } from "@components/order/contactButtons";
import { ArrowRow, DetailBlock, SectionTitleCell } from "@components/order/detailRows";
import { OrderGoodsItemRow } from "@components/order/OrderGoodsItemRow";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { openScene } from "@globals";
import {
  chatSubjectOf,
  firstLineOf,
  InvoiceRows,
  NumberSection,
  PriceSection,
  SERVICE_DUE,
  StatusSection,
} from "./sections";

/** Traffic fines that a merchant pays for the user, and any car-life order without a screen of its own. */
export default class OrderDetailBreakRules extends BaseOrderDetailPage {
  protected override readonly logTitle = "==== 违章查缴订单详情页";
  protected override readonly loadsAtOnce = true;

  /**
   * An arrow function, so that it keeps its page when it is handed to the two rows as a press
   * handler.
   */
  private jumpBreakRule = () => openScene("BreakRuleDetail", { orderNum: this.orderNum });

  protected renderDetail(order: OrderDetail) {
    // May be undefined for an order without lines; the goods row is then left out, and the 违章详情
    // row still leads to the violations.
    const line = firstLineOf(order);
    // Uses ||, so an amount of 0 also gives way to the line's price: 0 with a salePrice of 150
    // gives 150, and with neither the price is 0.
    const price = order.orderAmount || line?.salePrice || 0;
    return (
      <>
        <StatusSection order={order} />
        <DetailBlock>
          <SectionTitleCell
            icon={OrderIcons.shop}
            title={order.performMerchant?.name}
            rightButton={<ContactMerchantButton {...chatSubjectOf(order)} price={price} />}
          />
          {line && (
            <OrderGoodsItemRow
              item={{ ...line, salePrice: price }}
              orderType={order.type}
              showPrice
              onItemPress={this.jumpBreakRule}
            />
          )}
          <ArrowRow status="违章详情" onItemPress={this.jumpBreakRule} />
        </DetailBlock>
        <NumberSection number={order.id}>
          <InvoiceRows order={order} />
        </NumberSection>
        <PriceSection order={order} due={SERVICE_DUE} />
        <BusyIndicator busy={this.order.busy} />
      </>
    );
  }
}
