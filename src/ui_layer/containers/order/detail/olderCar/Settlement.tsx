/*
 * Shows the money side of a car order in two blocks: how the price splits into deposit and
 * remainder, with the loan's sums if there is a loan, and what is due or was paid together with
 * the order's log. Both blocks print their amounts through Sum, so the figures share one format.
 * The deposit in both is the order's prepaidAmount.
 */
import { orderStatus } from "@app/services/order/OrderModel";
import { StringUtil } from "@components/basics/StringUtil";
import { AmountLine, DetailBlock, DetailLines, SectionTitleCell } from "@components/order/detailRows";
import { type Amount, codeOf, ground, ink, reducedBy, scale, space } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import { loanSumsOf, wayOfBuying } from "../newCar";
import { firstLineOf, type OfOrder } from "../sections";

/** What the car costs, and how that is split. */
export function SettlementSection({ order }: OfOrder) {
  // Only the first line counts, and without lines the total is undefined.
  const total = firstLineOf(order)?.dealAmount;
  // The remainder is the total reduced by the deposit: 98,800 with a deposit of 999 leaves 97,801.
  return (
    <DetailBlock>
      <SectionTitleCell title="购车方式" rightButton={wayOfBuying(order)} />
      {order.orderExtendInfo?.loanModel && (
        <>
          <DetailLines>
            {Object.entries(loanSumsOf(order)).map(([label, amount]) => (
              <Sum key={label} label={label} amount={amount} />
            ))}
          </DetailLines>
          <Box style={look.gap} />
        </>
      )}
      <DetailLines>
        <Sum label="总价" amount={total} />
        <Sum label="定金" amount={order.prepaidAmount} />
        <Sum
          label={
            <>
              尾款<Text style={look.note}>(请到店支付尾款)</Text>
            </>
          }
          amount={reducedBy(total, order.prepaidAmount)}
        />
      </DetailLines>
    </DetailBlock>
  );
}

/** What is to be paid here, or was, and when. */
export function AmountSection({ order: { status, prepaidAmount, paidAmount, orderLog } }: OfOrder) {
  // WAIT_PAY alone counts as due, and then the deposit is shown, not the car's price. A cancelled
  // order already falls under 实付款 with its paidAmount.
  const isDue = codeOf(status) === orderStatus.WAIT_PAY;
  // Text and time together form a log entry's key, so two entries may share one of them but not
  // both.
  return (
    <DetailBlock>
      <DetailLines>
        <Sum label={isDue ? "需付款" : "实付款"} amount={isDue ? prepaidAmount : paidAmount} />
        {listOf(orderLog).map(({ desc, time }) => (
          <Text key={desc + time} style={[look.note, look.moment]}>
            {desc} : {time}
          </Text>
        ))}
      </DetailLines>
    </DetailBlock>
  );
}

/**
 * The label is a node rather than a string because the remainder's label carries a smaller note
 * inside it.
 */
const Sum = ({ label, amount }: { label: ReactNode; amount: Amount }) => (
  <AmountLine label={label}>
    <Text style={look.amount}>{StringUtil.formatPrice(amount)}</Text>
  </AmountLine>
);

const look = styles({
  amount: { fontSize: scale(46), color: ink.red },
  note: { fontSize: scale(36), color: ink.note },
  moment: { textAlign: "right" },
  gap: { height: space.near, background: ground.page },
});
