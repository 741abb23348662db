import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { PRICING_FAILED } from "@app/services/coupon/pricing";
import { billIn, codesIn, payableIn } from "@app/services/order/settlement";
import { givenList } from "@globals";
import { type ApiEnvelope, isDone, isLost } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import type { Host } from "@platform/Sending";
import { unchanged } from "@platform/unchanged";

export const GOODS_CHANGED = "商品信息已更新，请确认后再提交";

/** The screen that shows a bill. */
export interface Checkout extends Host {
  /** Goes on only while the screen is open. */
  answer<T>(answer: Promise<T>): Promise<T>;
}

/** Nothing once another choice has been made. */
export type Priced = Promise<ApiEnvelope<CouponPricingResult> | undefined>;

/**
 * What a checkout shows, from its opening to the order:
 *
 * 1. It opens with the bill that the purchase began with.
 * 2. The buyer picks coupons: either the picker hands back their bill (`choose`), or it is asked for (`use`).
 * 3. He taps, and `confirmBill` asks what an order would cost him now. Only "asShown" is ordered.
 *
 * A refusal changes nothing that he has chosen: he hears its words, and the next tap asks again. A coupon comes off
 * when the service no longer offers it. A new sum, also a lower one, waits for another tap.
 *
 * `ShownSettlement` is the bill of what the service holds, `GoodsSettlement` adds the delivery address, and `JobBill`
 * prices a choice of maintenance items. `test/checkouts.test.tsx` walks through all checkouts.
 */
export abstract class ShownBill {
  data: CouponPricingResult;
  /** The coupons that the buyer wants; the bill may not know of them yet. */
  codes: string[];
  /** The bill is for coupons that he has picked himself. */
  isChosen = false;
  /** Coupons are being priced. */
  pricing = false;
  private hasPicked = false;

  constructor(
    data: CouponPricingResult,
    protected readonly checkout: Checkout,
  ) {
    // A picker writes its ticks into them, and the same settlement may be opened once more.
    const availableCoupons = givenList(data.availableCoupons).map((coupon) => ({ ...coupon }));
    this.data = { ...data, availableCoupons };
    this.codes = codesIn(data);
  }

  /** Answers the bill with these coupons in place of all others. The service may hold it for the order. */
  protected abstract replaceCoupons(codes: readonly string[]): Priced;

  /** What the buyer sees, as a text to compare. */
  protected get view(): string {
    return billIn(this.data);
  }

  take(answered: CouponPricingResult): void {
    this.data = billAfter(this.data, answered);
    this.isChosen = this.hasPicked;
    this.checkout.forceUpdate();
  }

  /** What a coupon picker hands back. */
  choose = (pricing: CouponPricingResult): void => {
    this.hasPicked = true;
    this.codes = codesIn(pricing);
    this.take(pricing);
  };

  /** For a picker that hands back its coupons alone. */
  use(codes: string[]): void {
    this.hasPicked = true;
    this.codes = codes;
    this.price();
  }

  /** Goes before each order. All but "asShown" was told, and waits for another tap. */
  async confirmBill(): Promise<"asShown" | "changed" | "failed"> {
    const seen = this.view;
    const seenCodes = codesIn(this.data);
    await this.checkout.answer(this.settled());
    const isAnswered = this.view !== seen || (await this.askAnew());
    // Coupons that nobody has picked or seen hold up an order for one tap: he has heard of them, and sees his bill.
    if (!isAnswered && !this.hasPicked) this.codes = this.codes.filter((code) => seenCodes.includes(code));
    if (!isAnswered) return "failed";
    if (this.view === seen) return "asShown";
    showToast(GOODS_CHANGED);
    return "changed";
  }

  /** Waits for the buyer's choices that are on their way. */
  protected async settled(): Promise<void> {}

  /** An order could be for something else than the bill, or spend coupons. */
  protected get mayDiffer(): boolean {
    return codesIn(this.data).length > 0;
  }

  /**
   * Asks what the service would order. True: it has said, or the order itself has the last word. False: the buyer has
   * been told why not.
   */
  protected askAnew(): Promise<boolean> {
    return this.price();
  }

  /** Asks for the bill with the coupons that he wants. */
  protected async price(): Promise<boolean> {
    const { codes } = this;
    const isSameChoice = unchanged(() => this.codes);
    this.showPricing(true);
    const answer = await this.checkout.answer(this.replaceCoupons(codes));
    this.showPricing(false);
    if (!answer || !isSameChoice()) return false;
    if (isDone(answer) && billAfter(this.data, answer.data).settlementAmount !== undefined) {
      this.take(answer.data);
      return true;
    }
    // Who uses none needs no pricing: the order itself has the last word.
    if (codes.length === 0 && !this.mayDiffer) return true;
    const { code, msg = PRICING_FAILED } = isDone(answer) ? { code: answer.code } : answer;
    const isSpent = !isLost(answer) && (await this.dropSpent());
    toastRefusal({ code, msg: isSpent ? `${msg}，${GOODS_CHANGED}` : msg });
    return false;
  }

  /** The coupons that he wants, as far as the service still offers them. */
  protected offeredIn({ availableCoupons }: CouponPricingResult): string[] {
    const offered = givenList(availableCoupons).map(({ couponCode }) => couponCode);
    return this.codes.filter((code) => offered.includes(code));
  }

  /** A refusal may be about the coupons, or a busy moment: what the service offers tells. */
  private async dropSpent(): Promise<boolean> {
    const answer = this.codes.length > 0 && (await this.checkout.answer(this.replaceCoupons([])));
    if (!answer || !isDone(answer)) return false;
    const { data = {} } = answer;
    const left = this.offeredIn(data);
    // A bill without goods says nothing of coupons either.
    if (left.length === this.codes.length || !(data.availableCoupons || data.cartTmerchantList)) return false;
    this.codes = left;
    this.take(data);
    return true;
  }

  private showPricing(pricing: boolean): void {
    this.pricing = pricing;
    this.checkout.forceUpdate();
  }
}

/** The amounts are as answered, 0 where they are missing. Lists, goods and their sum stay unless others come. */
function billAfter(former: CouponPricingResult, answered: CouponPricingResult = {}): CouponPricingResult {
  const brought = Object.entries(answered).filter(([, value]) => value !== undefined);
  const amounts = { couponAmount: 0, totalDiscount: 0, freight: 0, settlementAmount: undefined };
  const promotions = answered.cartTmerchantList && { promotionAmount: 0 };
  const bill = { ...former, ...amounts, ...promotions, ...Object.fromEntries(brought) };
  return { ...bill, settlementAmount: payableIn(bill) };
}
