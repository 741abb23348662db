/*
 * Shows the first coupons for some goods as chips in a row, and a tap on the row opens the sheet
 * where they are received. Both draw from one answer: the chips in its own order, the sheet sorted
 * by `bestFirst`. Row and sheet are drawn together, so the tap finds the sheet through `popup`.
 */
import { type GoodsCoupon, isPlatformCoupon } from "@app/services/coupon/coupons";
import { type GoodsIds, getGoodsCoupons } from "@app/services/goods/goodsRequests";
import { CouponReceivePopup } from "@components/coupon/CouponReceivePopup";
import { RowArrow } from "@components/rows/RowArrow";
import { Coming } from "@components/states/Coming";
import { amountOf, f36, ground, ink, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { stripLook } from "./stripLook";

const CHIPS = 3;

/**
 * Allows 50 design pixels for each character, kept between 230 and 273: 4 characters give 230, 5
 * give 250, 6 give 273.
 */
const chipWidth = (name: string) => scale(Math.min(Math.max(name.length * 50, 230), 273));
/**
 * Fractions are cut off and a missing value counts as 0, so 20.5 and 20.9 rank alike and keep the
 * order of the answer.
 */
const faceValue = ({ couponRuleModel }: GoodsCoupon) =>
  Math.trunc(amountOf(couponRuleModel?.offerValue) ?? 0);

/** The platform's first, then those of all merchants; in each part the largest first. */
const bestFirst = (one: GoodsCoupon, other: GoodsCoupon) =>
  Number(isPlatformCoupon(other)) - Number(isPlatformCoupon(one)) || faceValue(other) - faceValue(one);

/** The coupons to be had for some goods, with the sheet in which they are received. Asked for once. */
export class CouponStrip extends Screen<GoodsIds> {
  private readonly coupons = this.opensWith(() => getGoodsCoupons(this.props), { whenIdle: true });
  private readonly popup = createRef<CouponReceivePopup>();

  private couponClick = () => this.popup.current?.show();

  override render() {
    const coupons = this.coupons.data;
    if (!coupons?.length) return this.coupons.awaited && <Coming />;
    // The sheet gets a sorted copy, since `sort` works in place and would reorder the chips' list
    // as well. A platform coupon of 5 comes before a merchant's of 50: 0 - 1 is negative, so the
    // values are not compared.
    return (
      <>
        <Touch style={[stripLook.row, stripLook.lined]} onPress={this.couponClick}>
          <Text style={stripLook.label}>领券</Text>
          <Box style={look.chips}>
            {coupons.slice(0, CHIPS).map(({ code, name }) => (
              <Text key={code} lines={1} style={[look.chip, { width: chipWidth(name ?? "") }]}>
                {name}
              </Text>
            ))}
          </Box>
          {coupons.length > CHIPS && (
            <Box style={look.more}>
              <Text>更多</Text>
              <RowArrow />
            </Box>
          )}
        </Touch>
        <CouponReceivePopup ref={this.popup} couponsDatas={[...coupons].sort(bestFirst)} />
      </>
    );
  }
}

/**
 * A small circle in the card's colour at one edge, which looks punched out of the chip. The
 * notches are listed before the red because the first background layer lies on top.
 */
const notch = (at: string) => `radial-gradient(circle at ${at} 50%, ${ground.card} 3px, transparent 3.5px)`;
const look = styles({
  chips: { flex: 1, flexDirection: "row", gap: 4 },
  chip: {
    flexShrink: 1,
    padding: "2px 5px",
    borderRadius: 2,
    fontSize: f36,
    textAlign: "center",
    color: ink.onColour,
    background: `${notch("0")}, ${notch("100%")}, ${ground.red}`,
  },
  more: { ...inRow, fontSize: f36, color: ink.note },
});
