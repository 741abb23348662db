// The sections that several detail screens show.
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { orderStatus, UNPAID_STATUSES } from "@app/services/order/OrderModel";
import { getTrackingMessage } from "@app/services/order/OrderStatusTexts";
import { OrderIcons } from "@assets/order";
import { CopyButton } from "@components/order/CopyButton";
import type { ChatSubject } from "@components/order/contactButtons";
import { DetailBlock, InfoTextRows, OrderTrackingRow, SectionTitleCell } from "@components/order/detailRows";
import { OrderGoodsItemRow, openGoodsOf } from "@components/order/OrderGoodsItemRow";
import { PriceSummary } from "@components/order/PriceSummary";
import { StoreContactCell } from "@components/order/StoreContactCell";
import { QrTarget, qrPictureOf, StoreQrCodeView } from "@components/order/StoreQrCodeView";
import { codeOf, type Id, scale } from "@globals";
import { listOf } from "@network/read";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

export interface OfOrder {
  order: OrderDetail;
}

export const firstLineOf = ({ items }: OrderDetail): OrderItem | undefined => listOf(items)[0];

/** A chat with the seller is about the order's first line. */
export function chatSubjectOf(order: OrderDetail): ChatSubject {
  const { skuId = 0, salePrice = 0 } = firstLineOf(order) ?? {};
  return { goodsSkuId: skuId, mid: order.merchant?.id, price: salePrice };
}

/** Where the order stands, under the place that it goes to. */
export const StatusSection = ({ order, children }: OfOrder & { children?: ReactNode }) => (
  <DetailBlock>
    {children}
    <OrderTrackingRow
      icon={OrderIcons.progress}
      status={getTrackingMessage(order.status)}
      orderNum={order.id}
    />
  </DetailBlock>
);

interface StoreCellProps extends OfOrder {
  /** Stands in for a distance that is not known. */
  unknownDistance?: 0 | "";
}

/** The store that the user comes to. */
export const StoreCell = ({
  order: { type, performMerchant: store },
  unknownDistance = 0,
}: StoreCellProps) => (
  <StoreContactCell
    type={type}
    contacts={store?.name}
    phoneNum={store?.phone}
    address={store?.address?.address}
    naviDistance={store?.address?.distance ?? unknownDistance}
    needBaiduNav
  />
);

/** A car that has been handed over needs no code any more. */
export const isHandedOver = ({ status }: OrderDetail): boolean => status === orderStatus.DONE_GET_CAR;

export const CodeSection = ({ order: { id = "", verifyCode } }: OfOrder) =>
  verifyCode && (
    <DetailBlock>
      <StoreQrCodeView source={qrPictureOf(QrTarget.ORDER, id)} verifyCode={verifyCode} />
    </DetailBlock>
  );

/** The lines of virtual goods. They are pieces of one article, so each leads to the first one's page. */
export function VirtualLines({ order }: OfOrder) {
  const lines = listOf(order.items);
  return lines.map((item, place) => (
    <OrderGoodsItemRow
      key={item.id ?? place}
      item={item}
      orderType={order.type}
      paymentMethodId={order.paymentMethodId}
      onItemPress={() => openGoodsOf(lines[0] ?? item, order.merchant?.id)}
    />
  ));
}

export const PersonSection = ({ infoMap }: { infoMap: Record<string, string | undefined> }) => (
  <DetailBlock>
    <SectionTitleCell icon={OrderIcons.od_title_2} title="个人信息" />
    <InfoTextRows infoMap={infoMap} />
  </DetailBlock>
);

export const NumberSection = ({ number, children }: { number: Id | undefined; children: ReactNode }) => (
  <DetailBlock>
    <SectionTitleCell
      title={`订单号: ${number ?? ""}`}
      titleStyle={look.number}
      rightButton={<CopyButton content={number} />}
    />
    {children}
  </DetailBlock>
);

/** `onlyWhole`: an invoice without its title or content counts as none. */
export function InvoiceRows({ order, onlyWhole }: OfOrder & { onlyWhole?: boolean }) {
  const invoice = order.orderExtendInfo?.invoiceInfo;
  if (!invoice || (onlyWhole && !(invoice.invoiceTitle && invoice.invoiceDetail))) return null;
  return (
    <InfoTextRows
      infoMap={{
        发票类型: invoice.invoiceType === "0" ? "纸质发票" : "电子发票",
        发票抬头: invoice.invoiceTitle,
        发票内容: invoice.invoiceDetail,
      }}
    />
  );
}

/** What a screen calls an amount that was not paid, and in which statuses. */
export interface Due {
  label: string;
  statuses: readonly number[];
}
export const GOODS_DUE: Due = { label: "应付款", statuses: [orderStatus.WAIT_PAY, orderStatus.DONE_CANCEL] };
export const SERVICE_DUE: Due = { label: "需付款", statuses: UNPAID_STATUSES };

export const isDue = ({ status }: OrderDetail, { statuses }: Due): boolean =>
  statuses.includes(codeOf(status));
export const totalLabelOf = (order: OrderDetail, due: Due): string =>
  isDue(order, due) ? due.label : "实付款";

export const PriceSection = ({ order, due, withPoints }: OfOrder & { due: Due; withPoints?: boolean }) => (
  <DetailBlock>
    <PriceSummary
      basePrice={order.productsAmount ?? ("productsAmount" in order ? null : 0)}
      expressPrice={order.freight}
      discountPrice={order.discountAmount}
      pointPrice={withPoints ? order.pointAmount : 0}
      totalPriceDesc={totalLabelOf(order, due)}
      totalPrice={order.orderAmount}
    />
  </DetailBlock>
);

const look = styles({ number: { fontSize: scale(40), fontWeight: 400 } });
