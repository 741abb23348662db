/*
 * Offers two sections, platform coupons under 0 and shop coupons under 1, whose marks are
 * recomputed together by the helpers of `sectionChoice`. The sections in the state are marked
 * copies, so the opener's coupons stay as given and the new marks travel through the callback.
 */
import type { CouponSections, CouponWholeUseParams } from "@app/services/coupon/couponUse";
import { callGiven, givenList } from "@globals";
import { CouponPicker, type PickerFace } from "./CouponPicker";
import type { Confirmed } from "./confirmations";
import { checkEvent, chosenOf, firstChoice } from "./sectionChoice";

/** The platform's coupons and the shops': one of each, unless they exclude each other. */
export default class CouponWholeUsePage extends CouponPicker<
  CouponWholeUseParams,
  { sections: CouponSections }
> {
  override state = {
    sections: firstChoice({ 0: givenList(this.props.coupons?.[0]), 1: givenList(this.props.coupons?.[1]) }),
  };

  override componentDidMount() {
    this.onBack(this.leave);
  }

  protected override leave = (): void => {
    // Tells the opener that the user left without a new confirmation; a confirmed choice closes
    // the scene directly and skips this.
    callGiven(this.props.pressLeft);
    this.closeScene();
  };

  protected get codes(): string[] {
    const chosen = Object.values(chosenOf(this.state.sections));
    // A section without a choice adds nothing, and a code chosen in both is sent once.
    return [...new Set(chosen.flatMap((coupon) => coupon?.couponCode ?? []))];
  }

  protected get face(): PickerFace {
    const { 0: platform, 1: shop } = this.state.sections;
    return {
      title: `使用优惠券(可用券${platform.length + shop.length}张)`,
      button: "确认",
      sections: [
        { key: "平台券", items: platform },
        { key: "店铺券", items: shop },
      ],
    };
  }

  protected checkboxPress(checked: boolean, couponCode: string): void {
    this.setState(({ sections }) => ({ sections: checkEvent(sections, checked, couponCode) }));
  }

  protected handBack({ by, result }: Confirmed): void {
    // A pricing brings the marked sections along for the opener to show.
    this.tell(result, by === "pricing" ? this.state.sections : true);
  }
}
