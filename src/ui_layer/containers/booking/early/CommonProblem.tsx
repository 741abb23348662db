/*
 * Passes a fixed set of questions and answers, along with the caller's refreshView, to the shared
 * QuestionList; nothing is loaded.
 */
import { type FaqEntry, QuestionList, type QuestionListProps } from "@components/carDetail/QuestionList";

const QUESTIONS: readonly FaqEntry[] = [
  {
    q: "提交订单后可以稍后再付款吗？",
    a: "可以。需支付定金的订单请在提交后24小时内完成付款，逾期未付款的订单将自动取消。",
  },
  {
    q: "付款后还可以取消订单吗？",
    a: "签订购车合同之前都可以取消订单。已付款的订单申请取消后，需等待平台审核。",
  },
  {
    q: "下单时间和付款时间分别指什么？",
    a: "下单时间是您确认并提交订单的时间；付款时间是您的款项到达平台的时间。",
  },
];

/** Questions about new-car orders and their payment. */
export default function CommonProblem({ refreshView }: Pick<QuestionListProps, "refreshView">) {
  return <QuestionList questions={QUESTIONS} refreshView={refreshView} />;
}
