import type { Amount, Id } from "@globals";

/** A plan as the buyer has read it: the parameters of `CommitLoanReq`. Amounts are yuan. */
export interface LoanApplyDraft {
  /** The down payment in per cent. */
  rate: string;
  year: number;
  /** The finance company, or its plan. */
  platForm: Id | undefined;
  /** The down payment. */
  scalePrice: Amount;
  /** What is lent. */
  loadPrice: Amount;
  carPrice: Amount;
  monthPrice: Amount;
  goodsSkuid: Id | undefined;
  productId: Id;
  totalPayment: Amount;
  carUrl: string | undefined;
  /** The model's name. */
  carDes: string;
  /** The car's and the plan's line on the form. */
  carStr: string;
  carPriStr: string;
}
