/*
 * Shows the shop, the order's lines and the buyer's remark in one block. GoodsSection hands the
 * order and the refund ways down to Line, which settles the price shown and where a press leads,
 * and from there to RefundRow, which turns the line's flags into buttons. The refund ways come
 * from the page, so nothing about a running refund is kept here.
 */
import type { OrderItem } from "@app/services/order/OrderDetail";
import { OrderType, operations } from "@app/services/order/OrderModel";
import { OrderIcons } from "@assets/order";
import { CommonStyle } from "@components/order/CommonStyle";
import { ContactMerchantButton } from "@components/order/contactButtons";
import { DetailBlock, RightArrow, SectionTitleCell } from "@components/order/detailRows";
import { OrderGoodsItemRow, openGoodsOf } from "@components/order/OrderGoodsItemRow";
import { ink, openScene, scale, space, stroke } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type GoodsOrder, openGroupOffer } from "./groupPurchase";
import type { RefundWays } from "./refunds";
import { chatSubjectOf } from "./sections";

interface GoodsSectionProps {
  order: GoodsOrder;
  /**
   * Made by the page and shared with its own refund button.
   */
  refunds: RefundWays;
}
/**
 * A line travels with its order, because applying for a refund needs both.
 */
type LineProps = GoodsSectionProps & { line: OrderItem };

/** The shop, what was bought there, and the buyer's message to it. */
export const GoodsSection = ({ order, refunds }: GoodsSectionProps) => (
  <DetailBlock>
    <SectionTitleCell
      icon={OrderIcons.shop}
      title={order.merchant?.name}
      rightButton={<ContactMerchantButton {...chatSubjectOf(order)} />}
    />
    <Box role="list">
      {listOf(order.items).map((line, place) => (
        <Box key={line.id ?? place} role="listitem" style={look.ruled}>
          <Line order={order} line={line} refunds={refunds} />
        </Box>
      ))}
    </Box>
    {order.remark && <RemarkRow remark={order.remark} />}
  </DetailBlock>
);

/**
 * allowedBy names the flag on a line that brings up the button. The constant typing keeps those
 * names literal, so that line[allowedBy] is checked against OrderItem. The order here is the order
 * on screen: with both flags set, 申请售后 stands before 退款.
 */
const APPLICATIONS = [
  { allowedBy: "goodsCanApplyReturn", text: "申请售后", title: operations.RETURN_GOODS.desc },
  { allowedBy: "goodsCanApplyRefund", text: "退款", title: operations.REFUND.desc },
] as const;

function Line({ order, line, refunds }: LineProps) {
  const { type, group, orderAmount } = order;
  // A year card shows what the order cost, put into a copy so that the loaded line stays
  // unchanged: a line priced 100 in an order of 80 goes to the row with 80.
  const isCard = type === OrderType.CAR_LIFE_YEAR_CARD;
  // A group purchase opens its offer rather than the goods. The function isn't handed to a year
  // card outside a group, whose row therefore gets no press.
  const open = () => (group ? openGroupOffer(group) : openGoodsOf(line, order.merchant?.id));
  // A description of earlier returns or one flag is enough for the row; without either, the goods
  // row gets no children that matter.
  const hasRefundRow = line.returnDesc || APPLICATIONS.some(({ allowedBy }) => line[allowedBy]);
  return (
    <OrderGoodsItemRow
      item={isCard ? { ...line, salePrice: orderAmount } : line}
      orderType={type}
      paymentMethodId={order.paymentMethodId}
      showPrice={isCard}
      onItemPress={isCard && !group ? undefined : open}
    >
      {hasRefundRow && <RefundRow order={order} line={line} refunds={refunds} />}
    </OrderGoodsItemRow>
  );
}

/**
 * The records and the buttons can stand side by side: a line with a returnDesc and
 * goodsCanApplyRefund shows the entry to its records and then 退款. The button's text and the title
 * handed to applyForLine are separate values; the title is the description of the operation.
 */
const RefundRow = ({ order, line, refunds }: LineProps) => (
  <>
    {line.returnDesc && (
      <Touch style={[look.entry, look.records]} onPress={() => refunds.showRecordsOf(line)}>
        <Text lines={2} style={look.recordsText}>
          {line.returnDesc}
        </Text>
        <RightArrow />
      </Touch>
    )}
    {APPLICATIONS.filter(({ allowedBy }) => line[allowedBy]).map(({ text, title }) => (
      <Touch key={text} style={look.entry} onPress={() => refunds.applyForLine(order, line, title)}>
        <Text style={look.apply}>{text}</Text>
      </Touch>
    ))}
  </>
);

/**
 * Cuts the remark to one line here but passes it whole to the scene, which has no other source for
 * it.
 */
const RemarkRow = ({ remark }: { remark: string }) => (
  <Touch
    style={[CommonStyle.row, look.ruled]}
    feedback="underlay"
    onPress={() => openScene("CarLifeGoodsOrderDetailRemark", { remark })}
  >
    <Icon source={OrderIcons.ob_comment} size={scale(58)} color={ink.red} />
    <Box style={look.remark}>
      <Text style={look.remarkTitle}>买家留言</Text>
      <Text lines={1} style={look.remarkText}>
        {remark}
      </Text>
    </Box>
    <RightArrow />
  </Touch>
);

/**
 * pointerEvents keeps an entry open to presses even inside a parent that has switched them off.
 * The minWidth of 0 on records lets a long description shrink and wrap within two lines instead of
 * pushing the buttons aside.
 */
const look = styles({
  ruled: { borderTop: CommonStyle.hairline },
  entry: { ...inRow, pointerEvents: "auto" },
  records: { flex: 1, minWidth: 0 },
  recordsText: { flexShrink: 1, fontSize: scale(40), color: ink.orange },
  apply: {
    minWidth: scale(220),
    padding: `${scale(12)}px ${space.block}px`,
    border: `1px solid ${stroke.outline}`,
    borderRadius: scale(50),
    fontSize: scale(40),
    color: ink.main,
    textAlign: "center",
  },
  remark: { flex: 1, padding: `${space.block}px 0`, gap: space.tight },
  remarkTitle: { fontSize: scale(42), color: ink.main },
  remarkText: { fontSize: scale(40), color: ink.note },
});
