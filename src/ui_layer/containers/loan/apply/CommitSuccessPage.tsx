/*
 * Confirms that the loan is applied for and sends the buyer on to the order form that fits his
 * purchase, passing along the application's number, his name and his phone.
 */
import { resultPictures } from "@assets/loan/results";
import { groupDraftOnLoan } from "@components/groupBuy/draft";
import { ResultPage } from "@components/states/ResultPage";
import { type Id, openScene } from "@globals";
import { LoanApplyType } from "../LoanApplyType";
import type { LoanPurchase } from "./purchase";

interface CommitSuccessParams extends LoanPurchase {
  loanApplyNum: Id;
  userName: string;
  userPhone: string;
}

function settle(params: CommitSuccessParams) {
  const { orderData = {}, loanData = {}, brandId, coupons, loanApplyNum, userName, userPhone } = params;
  const applied = { loanApplyNum, userName, userPhone };
  // Only the group form needs its draft rebuilt; `BookOrder` takes the order and loan data as they
  // are. Without `loanData` the type is undefined, so `BookOrder` opens as well.
  if (loanData.applyType === LoanApplyType.GROUP_BUY)
    openScene("GroupPurchase", { data: groupDraftOnLoan(orderData, loanData, brandId), ...applied });
  else openScene("BookOrder", { orderData, loanData, brandId, availableCoupons: coupons, ...applied });
}

/** The loan of a purchase is applied for; the order is still to be placed. */
export default function CommitSuccessPage(params: CommitSuccessParams) {
  return (
    <ResultPage
      title="申请成功"
      picture={resultPictures.sent}
      lines={["您的申请已成功！", "因线下办理按揭尚需订单信息，请完成您的订单结算"]}
      mainButton={{ text: "订单结算", onPress: () => settle(params) }}
      notice="注意：davo不会以订单异常，系统升级为由，要求您点击任何链接进行退款操作。"
    />
  );
}
