/*
 * Draws a mock-up of price inquiries, one sample for each state, made from fixed values when the
 * module loads. All tabs share the same rows and the same `row`, so a filter whose name is not in
 * STATES leaves the list empty.
 */
import { SampleLine, SampleTabs, sample, thrice } from "./SampleTabs";

/**
 * The order counts, as a state's place decides which prices its sample has: "等待二次报价" at place 2
 * has a first offer and a favourite price, but no second offer.
 */
const STATES = ["等待报价", "等待到店", "等待二次报价", "已到店"];

/** Each state has one price more than the one before. */
const inquiries = STATES.map((orderType, step) => ({
  ...sample,
  orderType,
  customName: "陈先生",
  customNum: "13800138000",
  benefit: "¥2000",
  firstOffer: step >= 1 ? "¥259000" : "",
  favPrice: step >= 2 ? "¥209000" : "",
  secondOffer: step >= 3 ? "¥219000" : "",
}));

/**
 * An empty amount gives an empty text, label and all, which SampleLine then leaves out.
 */
const price = (label: string, amount: string) => amount && `${label} ${amount}`;

/**
 * For "等待报价" only "优惠 ¥2000" stands beside the deadline: the two upper prices are dropped, and
 * `trim` removes the space after the missing first offer.
 */
const row = (inquiry: (typeof inquiries)[number]) => (
  <>
    <SampleLine left={`询价单号 ${inquiry.orderNum}`} right={[inquiry.orderType]} red />
    <SampleLine left={`会员信息 ${inquiry.customName}`} right={[inquiry.customNum]} />
    <SampleLine left={inquiry.carType} />
    <SampleLine
      left={`报价截止时间\n${inquiry.orderDate} ${inquiry.orderTime}`}
      right={[
        price("二次报价", inquiry.secondOffer),
        price("心仪价", inquiry.favPrice),
        `${price("一次报价", inquiry.firstOffer)} ${price("优惠", inquiry.benefit)}`.trim(),
      ]}
    />
  </>
);

const TABS = [
  { name: "待处理订单", filters: ["全部待处理订单", ...STATES] },
  { name: "已失效订单", filters: ["全部已失效订单", "错过报价", "订单关闭"] },
  { name: "已成交订单", filters: ["全部已成交订单"] },
].map((tab) => ({ ...tab, rows: thrice(inquiries), row }));

/** A mock-up of a dealer's price inquiries. */
export default function NewCartEnquiryPage() {
  return <SampleTabs tabs={TABS} />;
}
