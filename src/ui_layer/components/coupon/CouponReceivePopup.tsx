/*
 * Lets the user take coupons in a bottom sheet. Opening it copies the host's coupons into state,
 * and a press on a row sends a request for that coupon. The answer's code is looked up as a pair
 * of new row state and toast, and the row is then redrawn by CouponCard in colour or grey.
 */
import { type GoodsCoupon, isPlatformCoupon } from "@app/services/coupon/coupons";
import "@app/services/user/notices";
import { chinaTime, dateOf } from "@app/services/times";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { SPACED } from "@components/prices/PriceText";
import { amountOf, codeOf, f40, HelperUtils, ink, openScene, scale, space, stroke } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { CouponCard, WALLET_GROUND } from "./CouponCard";

/**
 * Values of isReceive. Only 0 can still be taken; 1 reads 已领取 and 2 reads 已抢光. A missing value
 * counts as 0.
 */
const [OPEN, RECEIVED, GONE] = [0, 1, 2] as const;

type Outcome = readonly [isReceive: number, toast: string];
const DONE: Outcome = [RECEIVED, "优惠券领取成功"];
/** What becomes of a row that is refused, by the code of the answer. */
const REFUSALS: Readonly<Record<string, Outcome>> = {
  "0000": [OPEN, "领券失败"],
  AACOU24004: [RECEIVED, "你已领取过该优惠券,不能重复领取"],
  AACOU24005: [GONE, "优惠券已抢光"],
  AACOU24006: [OPEN, "领券失败"],
  AACOU24007: [GONE, "优惠券已抢光"],
  AACOU23001: [OPEN, "系统繁忙"],
  AACOU25006: [GONE, "优惠券已过期"],
};

/**
 * The event goes out after a failure as well, so a listener can't take it as proof of a new
 * coupon. The answer or the error still reaches the caller unchanged.
 */
const takeCoupon = (couponCode: string) =>
  HttpClient.post(ApiEndpoints.COMMODITYDETAILSCOUPON, { issueType: 1, couponCode }, true).finally(() =>
    events.emit("couponsChanged", undefined),
  );

interface CouponReceivePopupProps {
  couponsDatas?: readonly GoodsCoupon[] | undefined;
}

/** The sheet in which coupons are taken into the wallet. Opened through a reference. */
export class CouponReceivePopup extends Screen<
  CouponReceivePopupProps,
  { dataSource: readonly GoodsCoupon[] }
> {
  override state: { dataSource: readonly GoodsCoupon[] } = { dataSource: [] };
  private readonly sheet = createRef<BottomSheet>();

  /**
   * Copied at each opening: props that change while the sheet is open appear at the next show,
   * which also drops the marks that receive has set.
   */
  show = (): void => {
    this.setState({ dataSource: this.props.couponsDatas ?? [] });
    this.sheet.current?.open();
  };

  hide = (): void => this.sheet.current?.close();

  /**
   * All rows share this one wrapper, so a second press sends nothing while a request is running.
   */
  private receive = this.once(async ({ code: couponCode, isReceive = OPEN }: GoodsCoupon) => {
    // The sheet closes before the sign-in scene opens. The coupon isn't taken afterwards; that
    // needs another press.
    if (!HelperUtils.isLogin()) {
      this.hide();
      openScene("UserLogin");
      return;
    }
    // Spent rows keep their press handler, so they are turned away here.
    if (isReceive !== OPEN) return;
    const answer = await this.answer(takeCoupon(couponCode));
    // AACOU25006, for example, gives state 2 and the toast 优惠券已过期. A code that isn't listed gives
    // an empty pair, and the method ends with the row as it was.
    const [next, toast] = isSuccess(answer) ? DONE : (REFUSALS[answer.code] ?? []);
    if (!toast) return;
    showToast(toast);
    // Works on the rows held when the answer arrives, not on those of the press, and finds the row
    // by its code.
    this.setState(({ dataSource }) => ({
      dataSource: dataSource.map((row) => (row.code === couponCode ? { ...row, isReceive: next } : row)),
    }));
  });

  override render() {
    return (
      <BottomSheet ref={this.sheet} title="可用优惠券" style={look.sheet}>
        <Box style={look.list}>
          {this.state.dataSource.map((coupon) => (
            <CouponRow key={coupon.code} coupon={coupon} onPress={() => this.receive(coupon)} />
          ))}
        </Box>
      </BottomSheet>
    );
  }
}

/**
 * An open coupon is coloured by who issued it, and one that is taken or gone is grey. The least
 * order amount goes into the scope, 满0元可用 where there is none, so the card gets no threshold.
 */
function CouponRow({ coupon, onPress }: { coupon: GoodsCoupon; onPress: () => void }) {
  const { isReceive = OPEN, couponRuleModel: rule } = coupon;
  const open = isReceive === OPEN;
  const ofPlatform = isPlatformCoupon(coupon);
  return (
    <CouponCard
      tone={open ? (ofPlatform ? "platform" : "shop") : "grey"}
      sign={SPACED}
      amount={rule?.offerValue}
      scope={`满${amountOf(rule?.amountRange) ?? 0}元可用`}
      name={ofPlatform ? "平台专用" : "商户券"}
      dates={validityOf(coupon)}
    >
      <Touch style={[look.button, !open && look.spent]} feedback={open ? "dim" : "none"} onPress={onPress}>
        <Text>{isReceive === RECEIVED ? "已领取" : isReceive === GONE ? "已抢光" : "立即领取"}</Text>
      </Touch>
    </CouponCard>
  );
}

/**
 * Type 2 counts from the day of taking: 7 days reads 领取后7天内有效. Other types show their first and
 * last day.
 */
const validityOf = ({ dateType, days, startTime, endTime }: GoodsCoupon): string =>
  codeOf(dateType) === 2 ? `领取后${days ?? ""}天内有效` : `${dayOf(startTime)}--${dayOf(endTime)}`;

/**
 * The day is that of China whatever the device's time zone, without leading zeros, as in 2026.3.7.
 * A time that can't be read leaves its side of the range blank.
 */
function dayOf(time: GoodsCoupon["startTime"]): string {
  const date = dateOf(time);
  if (!date) return "";
  const { year, month, day } = chinaTime(date);
  return [year, month, day].join(".");
}

/**
 * The spent style follows button and changes colours only, so a button keeps its least size when
 * its coupon is taken.
 */
const look = styles({
  sheet: { height: scale(1440) + 57, background: WALLET_GROUND },
  list: { padding: space.edge, gap: space.block },
  button: {
    minWidth: scale(220),
    minHeight: scale(76),
    padding: "0 6px",
    ...centred,
    border: "1px solid #ff7800",
    borderRadius: scale(76),
    fontSize: f40,
    color: ink.orange,
  },
  spent: { borderColor: stroke.outline, color: ink.note },
});
