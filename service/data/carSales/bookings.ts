// The booking of a new car, on whichever road: stock, coupon and loan go with its order, and come back with it.
import type { NewCarOrderSubmit } from "@components/booking/order/submission";
import { now } from "../../clock";
import type { User } from "../../state";
import { type Envelope, ok, refuse } from "../../types";
import { applicationById } from "../loans/loans";
import { placeOrder } from "../orders/orders";
import { dealerById, ownShop } from "../places/dealers";
import { couponShare, type Purchase, whyNotUsable } from "../wallet/pricing";
import { giveBack, markUsed } from "../wallet/wallet";
import type { Offer } from "./offers";
import { type CarSale, carOrderOf } from "./orders";

export const SOLD_OUT = refuse("APGDS15006", "库存不足");
const refusal = (why: string) => refuse("APGDS15001", why);

export const sellerNamed = (merchantId: unknown) => dealerById(merchantId) ?? ownShop;

/** Coupons pay for the deposit, which is all that the app takes. */
export const depositPurchase = (offer: Offer, merchantId: unknown): Purchase => ({
  use: "newCar",
  parts: [{ merchantId: sellerNamed(merchantId).id, amount: offer.deposit }],
});

/** Places the unpaid order and answers its `oid`. What it costs is the book's, whatever the app has sent. */
export function bookCar(user: User, sale: CarSale, sent: Partial<NewCarOrderSubmit>): Envelope {
  const { merchantId, merchantShopId, contractModel: contract, couponCode, loanModel, isLoan } = sent;
  if (!contract?.linkman || !contract.mobile || !contract.carCode) return refusal("请填写上牌信息");

  const application = loanModel && applicationById(user, loanModel.loanApplyNum);
  const isItsCar = application?.offer.id === sale.offer.id && application.offer.way === sale.offer.way;
  if (loanModel && !isItsCar) return refusal("分期申请不存在");
  if (application?.booking) return refusal("该分期申请已订车");

  const codes = couponCode ? [couponCode] : [];
  const purchase = depositPurchase(sale.offer, merchantId);
  const unusable = whyNotUsable(user, purchase, codes);
  if (unusable) return refusal(unusable);
  if (!sale.sku.take()) return SOLD_OUT;

  const seller = sellerNamed(merchantId);
  const store = dealerById(merchantShopId) ?? seller;
  const { couponAmount } = couponShare(user, purchase, codes);
  markUsed(user, codes);
  const order = placeOrder(user, {
    ...carOrderOf(sale, { seller, store, contract, couponAmount, loan: application?.plan ?? isLoan }),
    onCancelled() {
      sale.sku.giveBack();
      giveBack(user, codes);
      if (application) application.booking = undefined;
    },
  });
  if (application) application.booking = { orderId: order.id, at: now() };
  return ok({ oid: order.id });
}
