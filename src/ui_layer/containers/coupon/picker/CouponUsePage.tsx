/*
 * Lets the user tick at most one coupon of a single list, while codes that belong to other lists
 * are carried along and priced with it. Ticks live in `state.codes`; the opener's own records are
 * changed only in `handBack`, so leaving without confirming keeps their old marks.
 */
import { type CouponUseParams, MAINTENANCE } from "@app/services/coupon/couponUse";
import { givenList } from "@globals";
import { CouponPicker, type PickerFace } from "./CouponPicker";
import type { Confirmation, Confirmed } from "./confirmations";

/** One list of coupons, of which the user takes one or none. */
export default class CouponUsePage extends CouponPicker<CouponUseParams, { codes: string[] }> {
  private readonly coupons = givenList(this.props.coupons);
  private readonly used = Array.isArray(this.props.usedCouponCodes) ? this.props.usedCouponCodes : [];
  private readonly marked = this.coupons
    .filter(({ selected }) => selected)
    .map(({ couponCode }) => couponCode);
  override state = { codes: [...new Set([...this.marked, ...this.used])] };

  protected get codes(): string[] {
    return this.state.codes;
  }

  protected get face(): PickerFace {
    const items = this.coupons.map((coupon) => ({
      ...coupon,
      selected: this.codes.includes(coupon.couponCode),
      enabled: true,
    }));
    return { title: "使用优惠券", button: "确定", sections: [{ key: "", items }] };
  }

  private isListed = (code: string) => this.coupons.some(({ couponCode }) => couponCode === code);

  protected checkboxPress(checked: boolean, couponCode: string): void {
    // The listed codes are dropped, so a new tick replaces the old one. With A listed and codes P
    // and A in use, ticking B gives P, B; unticking B leaves P.
    const ofOtherLists = this.used.filter((code) => !this.isListed(code));
    this.setState({ codes: checked ? [...ofOtherLists, couponCode] : ofOtherLists });
  }

  /** A maintenance booking prices the coupon by itself. */
  protected override get confirmation(): Confirmation {
    if (Number(this.props.shoppingType) !== MAINTENANCE) return super.confirmation;
    // No request is made: the result is the ticked code of this list, or undefined when none is
    // ticked.
    return async (_order, codes) => ({ by: "ticking", result: codes.find(this.isListed) });
  }

  protected handBack({ by, result }: Confirmed): void {
    // Writes the marks into the opener's records, which `face` merely copied.
    for (const coupon of this.coupons) coupon.selected = this.codes.includes(coupon.couponCode);
    if (by === "ticking") this.tell(result);
    else this.tell(result, true);
  }
}
