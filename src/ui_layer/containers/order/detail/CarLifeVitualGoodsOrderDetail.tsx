/*
 * Draws the page of an order for virtual goods: status, code, shop and lines, ticket, buyer,
 * numbers, price and recommendations. BaseOrderDetailPage runs the page, and the manner given to
 * it here changes the payment data so that paying leads back to this kind of page. Buyer shows the
 * customer's data when the order carries it.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderType } from "@app/services/order/OrderModel";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { OrderIcons } from "@assets/order";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ContactMerchantButton } from "@components/order/contactButtons";
import { DetailBlock, SectionTitleCell } from "@components/order/detailRows";
import { inDetail, type OperationManner } from "@components/order/operationManners";
import {
  CodeSection,
  chatSubjectOf,
  GOODS_DUE,
  InvoiceRows,
  NumberSection,
  type OfOrder,
  PersonSection,
  PriceSection,
  StatusSection,
  VirtualLines,
} from "./sections";
import { TicketRow } from "./TicketRow";

/** Paid as goods; this shopping type makes the pay result lead back here. */
const AS_VIRTUAL_GOODS: OperationManner = {
  ...inDetail,
  // Takes the usual payment data of a detail page and replaces two of its fields. The spread has
  // to come first, or it would put the order's own type back. The rest of inDetail stays as it is,
  // so other operations behave as on the other detail pages.
  payment: (order) => ({
    ...inDetail.payment(order),
    type: String(OrderType.CAR_LIFE_ACTUAL_GOODS),
    shoppingType: ShoppingType.VIRTUAL,
  }),
};

/** Goods that come as a code or a ticket. */
export default class CarLifeVitualGoodsOrderDetail extends BaseOrderDetailPage {
  protected override readonly manner = AS_VIRTUAL_GOODS;

  /**
   * A missing isVisibled counts as false.
   */
  protected override showBottom({ isVisibled }: OrderDetail) {
    return !!isVisibled;
  }

  protected renderDetail(order: OrderDetail) {
    // For a third-party coupon the title's right side gets false, which leaves out the contact
    // button.
    const hasChat = order.type !== OrderType.CAR_LIFE_THIRD_COUPON;
    return (
      <>
        <StatusSection order={order} />
        <CodeSection order={order} />
        <DetailBlock>
          <SectionTitleCell
            icon={OrderIcons.shop}
            title={order.merchant?.name}
            rightButton={hasChat && <ContactMerchantButton {...chatSubjectOf(order)} />}
          />
          <VirtualLines order={order} />
        </DetailBlock>
        <TicketRow order={order} alone />
        <Buyer order={order} />
        <NumberSection number={order.id}>
          <InvoiceRows order={order} />
        </NumberSection>
        <PriceSection order={order} due={GOODS_DUE} withPoints />
        <GuessYouLikeStrip typeCode={5} />
      </>
    );
  }
}

/**
 * Without customer info the section is left out whole. With it the five entries are handed on as
 * they are, so one that the order lacks arrives at PersonSection as undefined.
 */
function Buyer({ order }: OfOrder) {
  const buyer = order.orderExtendInfo?.customerInfoModel;
  if (!buyer) return null;
  return (
    <PersonSection
      infoMap={{
        姓名: buyer.customerName,
        手机: buyer.mobile,
        联系地址: buyer.address,
        我的爱车: buyer.carModelName,
        行驶里程: buyer.prevMaintailMileage,
      }}
    />
  );
}
