/*
 * Draws a mock-up of a dealer's orders from fixed values, with no request to a service. `orderIn`
 * makes one order of each state name, `thrice` repeats the set, and SampleTabs filters the rows
 * and draws them with the `row` of their tab.
 */
import { LogInfo, stroke } from "@globals";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { SampleLine, type SampleTab, SampleTabs, sample, thrice } from "./SampleTabs";

/**
 * The name is the state without its first character: "已预约" gives "A预约".
 */
const orderIn = (orderType: string) => ({
  ...sample,
  orderType,
  customName: `A${orderType.slice(1)}`,
  phoneNum: "13800138000",
  totalPrice: "¥259000",
  finalPayment: "¥250000",
  earnest: "¥9000",
  totalPay: "¥9000",
});
type SampleOrder = ReturnType<typeof orderIn>;

const handled = (order: SampleOrder) => (
  <>
    <SampleLine left={`订单编号 ${order.orderNum}`} right={[order.orderType]} red />
    <SampleLine left={order.customName} right={[order.phoneNum]} />
    <SampleLine left={order.carType} />
    <SampleLine
      left={`下单时间 ${order.orderDate} ${order.orderTime}`}
      right={[`总价 ${order.totalPrice}`, `尾款 ${order.finalPayment}`, `订金 ${order.earnest}`]}
    />
    <SampleLine right={[`实付款 ${order.totalPay}`]} />
  </>
);

/**
 * The same lines as a handled order, with a strip below that only writes to the log when tapped.
 */
const pending = (order: SampleOrder) => (
  <>
    {handled(order)}
    <Touch style={look.strip} onPress={() => LogInfo("A sample order was tapped:", order.orderType)}>
      <SampleLine right={[order.orderType]} red />
    </Touch>
  </>
);

/**
 * A filter finds rows only if its name equals an `orderType` exactly. The first tab has 4 states
 * and so 12 rows; "待支付" has no sample and shows none.
 */
const TABS: SampleTab<SampleOrder>[] = [
  {
    name: "待处理订单",
    filters: ["全部待处理订单", "待支付", "已预约", "已接车", "已到店", "已签约"],
    rows: thrice(["已接车", "已预约", "已到店", "已签约"].map(orderIn)),
    row: pending,
  },
  {
    name: "已处理订单",
    filters: ["全部已处理订单", "已交车", "已完成", "已取消"],
    rows: thrice(["已交车", "已完成", "已取消"].map(orderIn)),
    row: handled,
  },
];

/** A mock-up of a dealer's orders. */
export default function NewCarOrderManage() {
  return <SampleTabs tabs={TABS} />;
}

const look = styles({
  strip: { minHeight: 44, justifyContent: "center", borderTop: `1px solid ${stroke.divider}` },
});
