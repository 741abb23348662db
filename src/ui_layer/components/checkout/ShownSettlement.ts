import type { CouponOrder, CouponPricingResult } from "@app/services/coupon/couponUse";
import { PRICING_FAILED, priceWithCoupons } from "@app/services/coupon/pricing";
import { couponsText, forgetHoldings, heldSettlement } from "@app/services/order/HeldSettlement";
import { codesIn, goodsIn } from "@app/services/order/settlement";
import { toastRefusal } from "@app/services/refusals";
import { amountOf, centsOf, givenList } from "@globals";
import { isDone } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";

export const GOODS_CHANGED = "商品信息已更新，请确认后再提交";

/** The screen that shows a settlement. */
export interface Holder {
  /** Goes on only while the screen is open. */
  answer<T>(answer: Promise<T>): Promise<T>;
  redraw(): void;
}

/**
 * The settlement that a checkout shows. The order is made from the one that the service holds, which a bad line
 * can leave different: so `isHeld` goes before each order.
 */
export class ShownSettlement {
  data: CouponPricingResult;
  /** The user has confirmed a choice of coupons. */
  isChosen = false;
  /** Coupons are being priced. */
  pricing = false;
  /** The service has not taken the last choice of coupons. */
  private isRefused = false;
  protected visit: number;

  constructor(
    data: CouponPricingResult,
    protected readonly purchase: CouponOrder,
    protected readonly holder: Holder,
  ) {
    // A picker writes its ticks into them, and the same settlement may be opened once more.
    const availableCoupons = givenList(data.availableCoupons).map((coupon) => ({ ...coupon }));
    this.data = { ...data, availableCoupons };
    this.visit = this.held.enter();
  }

  protected order(): CouponOrder {
    return this.purchase;
  }

  protected get held() {
    return heldSettlement(this.purchase.shoppingType);
  }

  get codes(): string[] {
    const applied = () => givenList(this.data.availableCoupons).filter(({ selected }) => selected);
    return codesIn(this.data) ?? applied().map(({ couponCode }) => couponCode);
  }

  /** What the buyer sees of it, as a text to compare. */
  get view(): string {
    return [centsOf(this.data.settlementAmount), couponsText(this.codes), goodsIn(this.data)].join(" / ");
  }

  /** What an answer leaves out stays as it is, but for the amount: that would be another order's. */
  take(answered: CouponPricingResult): void {
    const told = Object.entries(answered).filter(([, value]) => value !== undefined && value !== null);
    const { settlementAmount } = answered;
    this.data = { ...this.data, ...Object.fromEntries(told), settlementAmount };
    this.holder.redraw();
  }

  /** What a coupon picker hands back. */
  choose = (pricing: CouponPricingResult): void => {
    this.isChosen = true;
    this.take(pricing);
  };

  /** False: it has failed, and the user was told. */
  async price(codes: readonly string[], take = this.take.bind(this)): Promise<boolean> {
    this.showPricing(true);
    const answer = await this.holder.answer(priceWithCoupons(this.order(), codes));
    this.showPricing(false);
    if (!answer) return false;
    this.isRefused = !isDone(answer) && !("errmsg" in answer);
    const isPriced = isDone(answer) && amountOf(answer.data?.settlementAmount) !== undefined;
    if (isPriced) take(answer.data);
    else toastRefusal(isDone(answer) ? { code: answer.code } : answer, PRICING_FAILED);
    return isPriced;
  }

  private showPricing(pricing: boolean): void {
    this.pricing = pricing;
    this.holder.redraw();
  }

  /** Sets anew what the service may hold otherwise than it is shown. */
  protected async restore(): Promise<boolean> {
    const { goods, coupons } = this.held.holding;
    const { availableCoupons, settlementAmount } = this.data;
    const isSamePurchase = goods === goodsIn(this.data);
    // Other goods may not go with the coupons of these.
    if (goods !== undefined && !isSamePurchase) return this.price([]);
    const areSameCoupons = givenList(availableCoupons).length === 0 || coupons === couponsText(this.codes);
    const isSame = isSamePurchase && areSameCoupons && amountOf(settlementAmount) !== undefined;
    if (isSame || (await this.price(this.codes))) return true;
    // They are spent, or other goods don't go with them.
    if (this.isRefused && this.codes.length > 0) await this.price([]);
    return false;
  }

  /**
   * Makes sure that the service holds what the buyer saw when he tapped. False: it doesn't, or a change has
   * failed meanwhile; he has been told, and taps again.
   */
  async isHeld(seen = this.view): Promise<boolean> {
    const settled = () => this.holder.answer(this.held.settled());
    if (!(await settled())) return false;
    if (this.view === seen && !(await this.restore())) return false;
    if (!(await settled())) return false;
    if (this.view !== seen) {
      showToast(GOODS_CHANGED);
      return false;
    }
    forgetHoldings();
    return true;
  }
}
