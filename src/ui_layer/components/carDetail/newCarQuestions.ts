/*
 * Holds the questions and answers about a new car, one list for each way of selling it. Entries
 * that several lists share are constants, so one edit changes the answer wherever it appears,
 * while entries that belong to one list are written inside it. The order in an array is the order
 * on the screen. `satisfies` checks every entry but keeps the exact keys in the type, so a
 * misspelt sale mode fails to compile.
 */
import type { FaqEntry } from "./QuestionList";

// The same question has the same answer however a car is sold.
const handOver: FaqEntry = {
  q: "在4S店提车吗？",
  a: "是的。请选择提车城市和4S店，车辆在您选定的4S店交付。",
};
/**
 * Stands in every list but `isFixedPrice`.
 */
const insuranceAndPlates: FaqEntry = {
  q: "保险和上牌必须在店内办理吗？",
  a: "各家4S店的要求可能不同，请在付款前向所选的4S店确认，也可以联系在线客服帮您了解。",
};
const reminder: FaqEntry = {
  q: "预约限时抢购后，会有短信提醒吗？",
  a: "开售前会通过短信等方式通知您，请填写常用的手机号码。",
};
/**
 * Shared by `isFloor` and `isSecKill`; the other three lists leave it out.
 */
const withoutDeposit: FaqEntry = {
  q: "只留下联系方式，不付定金可以吗？",
  a: "留下联系方式只表示预约，不会为您保留车辆或价格；确定购买时仍需提交订单并支付定金。",
};
/**
 * Together with `afterSales` this closes all five lists, so a question about one sale mode belongs
 * before the two.
 */
const priceAndFees: FaqEntry = {
  q: "页面上的价格包含哪些费用？",
  a: "除页面另有说明外，展示的是裸车价。购置税、车船税、保险和上牌等费用另计，以订单为准。",
};
/**
 * The last entry of every list.
 */
const afterSales: FaqEntry = {
  q: "售后服务由谁提供？",
  a: "保修以厂家的政策为准，具体内容请查看随车的保修手册，也可以向交车的4S店咨询。",
};

/** What buyers ask, by how the page sells its car. */
export const newCarQuestions = {
  isFixedPrice: [
    handOver,
    {
      q: "付了定金后不买了，定金会退吗？",
      a: "签订购车合同前可以在订单中申请取消。已付款的订单需要平台审核，定金按审核结果处理。",
    },
    {
      q: "付款后多久可以提车？",
      a: "提车时间取决于车型的库存和4S店的安排，付款后请留意订单状态，或向4S店确认。",
    },
    priceAndFees,
    afterSales,
  ],
  isFloor: [
    {
      q: "询底价为什么要先付定金？",
      a: "定金用来表明您的购车意向，支付后4S店会根据您的询价单报价。",
    },
    handOver,
    insuranceAndPlates,
    reminder,
    withoutDeposit,
    priceAndFees,
    afterSales,
  ],
  isGroupBuy: [
    {
      q: "参加团购为什么要先付定金？",
      a: "定金用来确认您参团，支付成功后才算参团成功。",
    },
    handOver,
    insuranceAndPlates,
    {
      q: "怎样才算成团？",
      a: "活动时间内，参团人数达到页面标明的人数即成团。还差几人可以在活动页面查看。",
    },
    {
      q: "团购的定金会退吗？",
      a: "未成团或取消团购单时，定金按活动页面和团购单的说明处理，有疑问可以联系在线客服。",
    },
    {
      q: "成团后会有短信通知吗？",
      a: "是否成团以“我的团购”中的状态为准，请不要只依靠短信。",
    },
    priceAndFees,
    afterSales,
  ],
  isSecKill: [
    {
      q: "限时抢购为什么要先付定金？",
      a: "抢购的车辆数量有限，定金用来确认您的订单，尾款到店支付。",
    },
    handOver,
    insuranceAndPlates,
    reminder,
    withoutDeposit,
    priceAndFees,
    afterSales,
  ],
  isAuction: [
    {
      q: "参加竞拍为什么要先交保证金？",
      a: "保证金用来确认您的竞拍资格，交纳后即可出价。",
    },
    handOver,
    insuranceAndPlates,
    {
      q: "竞拍保证金会退还吗？",
      a: "未中拍的，竞拍结束后原路退还；中拍的，自动转为购车定金。中拍后逾期不操作，将扣除保证金。",
    },
    {
      q: "竞拍成功后，什么时候付余款？",
      a: "中拍后请及时补充提车信息并提交订单，尾款到店支付。",
    },
    {
      q: "可以随意出价吗？",
      a: "首次出价不能低于起拍价，之后须高于当前价格，并按页面标明的幅度加价。出价后不能撤回。",
    },
    {
      q: "可以同时参加其他竞拍吗？",
      a: "可以，每件拍品需要分别交纳保证金。",
    },
    {
      q: "怎样知道自己是否中拍？",
      a: "竞拍结束后，可以在拍品页面或“我的竞拍”中查看结果。",
    },
    priceAndFees,
    afterSales,
  ],
} satisfies Record<string, FaqEntry[]>;
