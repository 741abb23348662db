/*
 * Draws the page of a coupon order, from its status and store down to the price and the
 * recommendations. BaseOrderDetailPage runs the page, and renderDetail turns the loaded order into
 * sections, leaving out the store, the contact and the recommendations where the order has no data
 * for them. Services varies with the order type in how it lets the user reach the merchant.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderType } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { BaseOrderDetailPage } from "@components/order/BaseOrderDetailPage";
import { ContactCallRow, ContactMerchantButton } from "@components/order/contactButtons";
import { DetailBlock, SectionTitleCell } from "@components/order/detailRows";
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
  StoreCell,
  VirtualLines,
} from "./sections";

/** The recommendations for each service. */
const TYPE_CODES: Partial<Record<number, number>> = {
  [OrderType.CAR_LIFE_MAINTAIN]: 0,
  [OrderType.CAR_LIFE_SPRAY]: 1,
  [OrderType.CAR_LIFE_WASH_CAR]: 2,
};

/** A coupon for a store's service, redeemed there by its code. */
export default class CarLifeVitualCouponOrderDetail extends BaseOrderDetailPage {
  /**
   * A missing isVisibled counts as false, so the bottom shows for those orders that ask for it.
   */
  protected override showBottom({ isVisibled }: OrderDetail) {
    return !!isVisibled;
  }

  protected renderDetail(order: OrderDetail) {
    // Without reserve info both values are undefined and the person section is left out; one of
    // the two is enough to show it.
    const { contactName, contactPhone } = order.orderExtendInfo?.reserveInfo ?? {};
    // A type outside the table gives undefined and no recommendations. The check below must
    // compare with undefined, because the code for CAR_LIFE_MAINTAIN is 0 and a plain truth test
    // would drop it.
    const typeCode = TYPE_CODES[order.type ?? 0];
    return (
      <>
        <StatusSection order={order}>
          {order.performMerchant?.address && <StoreCell order={order} />}
        </StatusSection>
        <CodeSection order={order} />
        <Services order={order} />
        {(contactName || contactPhone) && (
          <PersonSection infoMap={{ 姓名: contactName, 手机: contactPhone }} />
        )}
        <NumberSection number={order.id}>
          <InvoiceRows order={order} />
        </NumberSection>
        <PriceSection order={order} due={GOODS_DUE} withPoints />
        {typeCode !== undefined && <GuessYouLikeStrip typeCode={typeCode} />}
      </>
    );
  }
}

function Services({ order }: OfOrder) {
  // A coupon of this type gets a call row with the merchant's phone below the lines; the other
  // types get the contact button in the title instead.
  const ofOtherIssuer = order.type === OrderType.CAR_LIFE_THIRD_COUPON;
  const chat = chatSubjectOf(order);
  return (
    <DetailBlock>
      <SectionTitleCell
        icon={OrderIcons.od_title_1}
        title="服务项目"
        rightButton={!ofOtherIssuer && <ContactMerchantButton {...chat} />}
      />
      <VirtualLines order={order} />
      {ofOtherIssuer && <ContactCallRow {...chat} phoneNumber={order.performMerchant?.phone} />}
    </DetailBlock>
  );
}
