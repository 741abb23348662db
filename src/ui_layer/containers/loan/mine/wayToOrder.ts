// The one way from a loan to its order, for the list and for both detail pages.

import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import { DraftType, type NewCarOrderDraft } from "@components/booking/draft";
import { askForCoupons } from "@components/booking/fixedPrice";
import { groupDraftOnLoan } from "@components/groupBuy/draft";
import { amountOf, codeOf, HelperUtils, openScene, reducedBy } from "@globals";
import { isSuccess } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { canBeBooked, checkBooking, REFUSALS } from "../bookingCheck";
import { LoanApplyType } from "../LoanApplyType";
import { isBooked, isGeneric, type LoanOrder } from "./LoanOrder";

/**
 * `coupons` is passed for fixed price loans only; the other kinds leave it out.
 */
export type JumpBookOrder = (loan: LoanOrder, coupons?: NewCarCoupon[] | undefined) => void;

/**
 * Each kind of loan reads its own option: `checked` counts for a generic loan, `bookOrder` for a
 * flash sale or a fixed price.
 */
export interface WayOptions {
  /** The booking check of a generic loan has said yes already. */
  checked?: boolean;
  /**
   * Undefined is allowed and means the default, so a page can pass on a parameter it may not have.
   */
  bookOrder?: JumpBookOrder | undefined;
}

/** Asks what must be known, and answers the step to take: its screen takes it unless the user has left. */
export async function wayToOrder(loan: LoanOrder, options: WayOptions = {}): Promise<() => void> {
  // This comes first, so a booked loan leads to its order without a request, whatever its type and
  // options.
  if (isBooked(loan)) return () => openScene("CarOrderDetail", { orderNum: loan.orderId });
  return isGeneric(loan) ? wayOfGeneric(loan, options) : wayOfSale(loan, options);
}

async function wayOfGeneric({ id }: LoanOrder, { checked }: WayOptions): Promise<() => void> {
  // Undefined stands for a check that was skipped, which the next line counts as a yes.
  const check = checked ? undefined : await checkBooking(id);
  if (!check || canBeBooked(check)) return () => openScene("BookOrderForLoan", { applyId: id });
  // A successful answer can still mean no, and then the stock is the reason. Otherwise the code is
  // looked up, and one without an entry falls through to the toast.
  const why = isSuccess(check) ? "该车型暂无库存" : REFUSALS.get(check.code);
  return () => (why ? HelperUtils.alert(why) : toastRefusal(check));
}

/**
 * Runs the check on every call, unlike the generic way. Its exits are ordered: refusal, no car,
 * group buy, flash sale, and last the fixed price with its coupons.
 */
async function wayOfSale(loan: LoanOrder, { bookOrder = jumpBookOrder }: WayOptions): Promise<() => void> {
  const check = await checkBooking(loan.id);
  // A refusal must be handled before `data` is read, or it could be told as a car that is off
  // sale.
  if (!isSuccess(check)) return () => toastRefusal(check);
  if (!check.data) return () => HelperUtils.alert("商品已下架，请重新选择新的商品");
  const type = codeOf(loan.applyType);
  // A group buy has its own form, so it leaves before `bookOrder` and ignores one that was passed
  // in.
  if (type === LoanApplyType.GROUP_BUY) return () => jumpGroupPurchase(loan);
  if (type !== LoanApplyType.FIXED_PRICE) return () => bookOrder(loan);
  // Coupons that can't be had don't stop the booking; the form then opens with undefined in their
  // place.
  const coupons = await askForCoupons(
    loan.merchantGoodsSkuVO?.goodsId ?? "",
    loan.merchantId,
    loan.goodsSkuid,
  );
  return () => bookOrder(loan, coupons);
}

/**
 * The common ground of both forms: `BookOrder` gets this draft as it is, and the group's form is
 * built on top of it.
 */
function draftOf(loan: LoanOrder): NewCarOrderDraft {
  const { activityId, applyId, merchantId, cityId, isGenEContract } = loan;
  const { productName, url, address = "", addressId = 0, specificationMap } = loan.merchantGoodsSkuVO ?? {};
  // An amount that can't be read becomes undefined here and 0 in the draft. With a price of
  // 120,000 and a deposit of 5,000, `endPrice` is 115,000; without a readable deposit it is 0.
  const [totalPrice, orderPrice] = [loan.carPrice, loan.payPrice].map(amountOf);
  return {
    type: codeOf(loan.applyType) === LoanApplyType.FLASH_SALE ? DraftType.FLASH_SALE : DraftType.LOAN,
    name: productName || "",
    image: url || "",
    buyTpye: 1,
    totalPrice: totalPrice ?? 0,
    orderPrice: orderPrice ?? 0,
    endPrice: orderPrice === undefined ? 0 : reducedBy(totalPrice, orderPrice),
    selectCarColor: specificationMap?.exterior_color || "",
    selectCarPrColor: specificationMap?.interior_color || "",
    activityId,
    applyId,
    merchantId,
    cityId,
    isGenEContract,
    goodsSkuId: loan.goodsSkuid || 0,
    addressObj: { address: { address }, name: address, id: addressId },
  };
}

/**
 * The loan's own `id` goes out as `loanApplyNum`, while `applyId` inside the draft is that of the
 * sale. Mixing them up would tie the order to the wrong record.
 */
export const jumpBookOrder: JumpBookOrder = (loan, availableCoupons) =>
  openScene("BookOrder", {
    orderData: draftOf(loan),
    loanData: { rate: loan.reat ?? "%", year: loan.yeas },
    brandId: loan.branid,
    isFromLoad: true,
    availableCoupons,
    loanApplyNum: loan.id,
    goodsId: loan.merchantGoodsSkuVO?.goodsId,
    mid: loan.merchantId,
    skuId: loan.goodsSkuid,
  });

function jumpGroupPurchase(loan: LoanOrder): void {
  const { url, addressId } = loan.merchantGoodsSkuVO ?? {};
  const activitySku = { goodsSkuId: loan.goodsSkuid, isGenEContract: loan.isGenEContract };
  const carData = { id: loan.applyId, activitySku, goodImages: [url] };
  // The spread comes first, so `carData` and `merchantShopId` are added to the draft and would win
  // over fields of the same name.
  const draft = { ...draftOf(loan), carData, merchantShopId: addressId };
  const data = groupDraftOnLoan(draft, { rate: loan.reat, year: loan.yeas }, loan.branid);
  openScene("GroupPurchase", { data, loanApplyNum: loan.id });
}
