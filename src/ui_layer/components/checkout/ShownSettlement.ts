import type { CouponOrder, CouponPricingResult } from "@app/services/coupon/couponUse";
import { PRICING_FAILED, priceWithCoupons } from "@app/services/coupon/pricing";
import { heldSettlement } from "@app/services/order/HeldSettlement";
import { billIn, codesIn, payableIn } from "@app/services/order/settlement";
import { toastRefusal } from "@app/services/refusals";
import { givenList } from "@globals";
import { isDone, isLost } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";

export const GOODS_CHANGED = "商品信息已更新，请确认后再提交";

/** The screen that shows a settlement. */
export interface Holder {
  /** Goes on only while the screen is open. */
  answer<T>(answer: Promise<T>): Promise<T>;
  redraw(): void;
}

/**
 * The settlement that a checkout shows. The order is made from the one that the service holds, which another
 * phone, the shop or a bad line may have changed: so `isHeld` goes before each order.
 */
export class ShownSettlement {
  data: CouponPricingResult;
  /** The user has confirmed a choice of coupons. */
  isChosen = false;
  /** Coupons are being priced. */
  pricing = false;
  /** The service has not taken the last choice of coupons. */
  private isRefused = false;

  constructor(
    data: CouponPricingResult,
    protected readonly purchase: CouponOrder,
    protected readonly holder: Holder,
  ) {
    // A picker writes its ticks into them, and the same settlement may be opened once more.
    const availableCoupons = givenList(data.availableCoupons).map((coupon) => ({ ...coupon }));
    this.data = { ...data, availableCoupons };
    this.held.enter();
  }

  protected order(): CouponOrder {
    return this.purchase;
  }

  protected get held() {
    return heldSettlement(this.purchase.shoppingType);
  }

  get codes(): string[] {
    return codesIn(this.data);
  }

  /** What the buyer sees, as a text to compare. */
  protected get view(): string {
    return billIn(this.data);
  }

  /** An answer tells the whole bill: what it leaves out is 0. Without goods it is about the same ones. */
  take(answered: CouponPricingResult): void {
    const cartTmerchantList = answered.cartTmerchantList ?? this.data.cartTmerchantList;
    this.data = { ...answered, cartTmerchantList, settlementAmount: payableIn(answered) };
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
    this.isRefused = !isDone(answer) && !isLost(answer);
    const isPriced = isDone(answer) && payableIn(answer.data ?? {}) !== undefined;
    if (isPriced) take(answer.data);
    else toastRefusal(isDone(answer) ? { code: answer.code } : answer, PRICING_FAILED);
    return isPriced;
  }

  private showPricing(pricing: boolean): void {
    this.pricing = pricing;
    this.holder.redraw();
  }

  /** Takes what the service would order now. False: it has failed, and the user was told. */
  protected async askAnew(): Promise<boolean> {
    if (await this.price(this.codes)) return true;
    // They are spent, or other goods don't go with them.
    if (this.isRefused && this.codes.length > 0) await this.price([]);
    return false;
  }

  /**
   * Makes sure that the service holds what the buyer sees as he taps. False: it doesn't, or a change that was on
   * its way has failed; he has been told, and taps again.
   */
  async isHeld(): Promise<boolean> {
    const { held, view: seen } = this;
    const { visit } = held;
    if (!(await this.holder.answer(held.settled()))) return false;
    if (this.view === seen && !(await this.askAnew())) return false;
    if (this.view !== seen) showToast(GOODS_CHANGED);
    // A purchase that was begun over this page meanwhile may have taken its place.
    else if (visit !== held.visit) return this.isHeld();
    return this.view === seen;
  }
}
