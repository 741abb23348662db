/*
 * Runs a coupon choice from tick to result for its two subclasses, which supply the face, the
 * codes, what a tick does and what is handed back. Ticks go through `tick` to `checkboxPress`; the
 * button sends `codes` to the `confirmation` for the shopping type. A refusal with a text is
 * alerted and leaves the picker open, while a confirmed result goes to `handBack` before the scene
 * closes. The pending promise is kept in `confirming`, which blocks ticks meanwhile and lets a
 * late answer be dealt with after unmounting.
 */
import type { CouponOrder, CouponSections } from "@app/services/coupon/couponUse";
import { PRICING_FAILED } from "@app/services/coupon/pricing";
import { TitleBar } from "@components/bars/TitleBar";
import { MainButton } from "@components/buttons/MainButton";
import { callGiven, f46, HelperUtils, ink, LogErr, space } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import type { Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { SelectableCoupon } from "@store/slices/buycar";
import { CouponEmptyView, CouponList, couponLook } from "../CouponList";
import { type Confirmation, type Confirmed, confirmationOf, type Refused } from "./confirmations";
import { SelectableCouponCell } from "./SelectableCouponCell";

interface PickerParams extends CouponOrder {
  /** Each picker's own parameters say which result goes with which shopping type. */
  callback?(result: Confirmed["result"], more?: true | CouponSections): void;
}

export interface PickerFace {
  title: string;
  button: string;
  /** A key is its section's heading. */
  sections: Section<SelectableCoupon>[];
}

/** What both pickers are: coupons to tick, and a button that confirms the choice and hands it back. */
export abstract class CouponPicker<P extends PickerParams, State> extends Screen<P, State> {
  /**
   * Set from the press of the button until its outcome is taken up.
   */
  private confirming: ReturnType<Confirmation> | undefined;

  protected abstract get face(): PickerFace;
  protected abstract get codes(): string[];
  protected abstract checkboxPress(checked: boolean, couponCode: string): void;
  protected abstract handBack(confirmed: Confirmed): void;

  /** The order is made from the coupons that the service holds: the opener shows what has become of a choice. */
  override componentWillUnmount() {
    super.componentWillUnmount();
    // After a normal close `confirming` is already undefined, so nothing is handed back twice. Of
    // the late results only a pricing is delivered; one by ticking or checking is dropped.
    this.confirming?.then((late) => {
      if ("refusal" in late) late.refusal && showToast(late.refusal);
      else if (late.by === "pricing") this.handBack(late);
    });
  }

  protected get confirmation(): Confirmation {
    return confirmationOf(this.props.shoppingType);
  }

  protected tell(...told: Parameters<NonNullable<PickerParams["callback"]>>): void {
    const { callback }: PickerParams = this.props;
    callGiven(callback, ...told);
  }

  protected leave = (): void => this.closeScene();

  /** What is handed back must be what was priced. */
  private tick = (checked: boolean, couponCode: string) => {
    if (!this.confirming) this.checkboxPress(checked, couponCode);
  };

  private onSubmit = async () => {
    // `broken` turns a rejection into a refusal, so neither this method nor the unmount handler
    // needs a catch of its own.
    this.confirming = this.confirmation(this.props, this.codes).catch(broken);
    const outcome = await this.answer(this.confirming);
    // Cleared before `handBack` and `closeScene`, or unmounting would deliver the same pricing
    // again. After a refusal this also lets ticks through again.
    this.confirming = undefined;
    if ("refusal" in outcome) return outcome.refusal && HelperUtils.alert(outcome.refusal);
    // Without a callback a pricing has no receiver, and the picker stays open.
    if (outcome.by === "pricing" && !this.props.callback) return;
    this.handBack(outcome);
    this.closeScene();
    return STAY_BUSY;
  };

  override render() {
    const { title, button } = this.face;
    // An empty section goes together with its heading. With none left, the button goes too.
    const sections = this.face.sections.filter(({ items }) => items.length > 0);
    return (
      <Box style={couponLook.page}>
        <TitleBar title={title} pressLeft={this.leave} />
        <CouponList
          sections={sections}
          sectionHeader={({ key }) => key && <Text style={look.heading}>{key}</Text>}
          rowKey={({ couponCode }) => couponCode}
          row={(coupon) => (
            <SelectableCouponCell data={coupon} enabled={coupon.enabled} checkboxPress={this.tick} />
          )}
          empty={<CouponEmptyView context="没有可用优惠券" />}
        />
        {sections.length > 0 && <MainButton pinned text={button} onPress={this.onSubmit} />}
      </Box>
    );
  }
}

function broken(error: unknown): Refused {
  LogErr("CouponPicker", error);
  return { refusal: PRICING_FAILED };
}

const look = styles({
  heading: {
    display: "block",
    padding: `${space.edge}px ${space.edge}px 0`,
    fontSize: f46,
    fontWeight: 600,
    color: ink.main,
  },
});
