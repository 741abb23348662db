/*
 * Lists a dealer's coupons as cards, each with a button to claim it. Whether a coupon can be
 * claimed comes from the loaded list and is not tracked here: after a claim that may have worked,
 * the button has the list loaded again and judges the outcome by its new props. A change of user
 * starts the list over. With no coupons to show, the block is empty apart from a placeholder while
 * they are awaited.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { CouponCard } from "@components/coupon/CouponCard";
import { Coming } from "@components/states/Coming";
import { codeOf, givenText, ground, HelperUtils, type Id, scale, space } from "@globals";
import { isInDoubt, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { AgencyController } from "../AgencyController";
import { PillButton } from "../PillButton";
import type { AgencyCoupon } from "../records";

const FOR_DAYS = 2;

/**
 * Code 2 with a rule model counts from the day of claiming, so 7 days give "领取后7天内有效". Otherwise
 * the two times are joined; with a rule model they are cut to ten characters, so "2025-01-01
 * 08:00:00" becomes "2025-01-01".
 */
function validityOf({ couponRuleModel, dateType, days, startTime, endTime }: AgencyCoupon): string {
  if (couponRuleModel && codeOf(dateType) === FOR_DAYS) return `领取后${givenText(days) ?? ""}天内有效`;
  const times = [startTime, endTime].map((time) => givenText(time) ?? "");
  return (couponRuleModel ? times.map((time) => time.slice(0, 10)) : times).join(" - ");
}

/** The coupons that a dealer hands out. The service tells which of them the user can still claim. */
export class AgencyCouponList extends Screen<{ mid: Id | undefined }> {
  private readonly coupons = this.opensWith(
    () => AgencyController.getAgencyCouponList({ id: this.props.mid }),
    { whenIdle: true },
  );

  override componentDidMount() {
    // What can still be claimed depends on who is signed in, so another user needs a new answer.
    this.listen("userChanged", this.coupons.restart);
  }

  override render() {
    const items = this.coupons.data ?? [];
    if (items.length === 0) return this.coupons.awaited && <Coming />;
    return (
      <Box style={look.block}>
        {items.map(({ available = false, couponModel }, place) => (
          <CouponCard
            key={couponModel?.code ?? place}
            tone={available ? "shop" : "grey"}
            sign="¥"
            amount={couponModel?.couponRuleModel?.offerValue}
            scope="店铺专用"
            name={givenText(couponModel?.name)}
            dates={couponModel ? validityOf(couponModel) : ""}
            covercolor={ground.page}
          >
            <CouponButtonRect enable={available} couponCode={couponModel?.code} onPress={this.coupons.load} />
          </CouponCard>
        ))}
      </Box>
    );
  }
}

interface CouponButtonProps {
  enable: boolean;
  couponCode: string | undefined;
  /** Once the coupon may be his: shows whether it is. The button stays busy until it is through. */
  onPress: () => Promise<void>;
}

class CouponButtonRect extends Screen<CouponButtonProps, { busy: boolean }> {
  override state = { busy: false };

  private claim = this.once(async () => {
    // Without a signed-in user the claim ends here, before the button turns busy and before
    // anything is sent.
    if (!demandSignIn()) return;
    this.setState({ busy: true });
    const code = givenText(this.props.couponCode) ?? "";
    const { claimed, mayBeHis, answer } = await this.answer(AgencyController.getCouponByUser(code));
    if (claimed && answer.data) HelperUtils.alert("领取成功");
    // Awaited while the button is still busy, so that `enable` has its new value before the
    // outcome is judged below.
    if (mayBeHis) await this.props.onPress();
    // Judged in the callback, when the new props and state are in place. If the answer leaves the
    // claim in doubt and the coupon is no longer available, it counts as taken and no refusal is
    // shown. If it is still available, the answer's message appears, or "领取失败" when it has none.
    this.setState({ busy: false }, () => {
      const isTaken = claimed || (isInDoubt(answer) && !this.props.enable);
      const refusal = !isTaken && messageOf(answer, "领取失败");
      if (refusal) showToast(refusal);
    });
  });

  override render() {
    return this.props.enable ? (
      <PillButton text="领券" busy={this.state.busy} onPress={this.claim} />
    ) : (
      <PillButton text="已领券" tone="grey" disabled onPress={this.claim} />
    );
  }
}

const look = styles({ block: { padding: `${scale(40)}px ${space.edge}px 0`, gap: space.block } });
