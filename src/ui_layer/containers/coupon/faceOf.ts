/*
 * Turns a coupon into the props that its card shows, the same way for each caller.
 */
import { isPlatformCoupon } from "@app/services/coupon/coupons";
import type { CouponCardProps } from "@components/coupon/CouponCard";
import { givenText, type Id } from "@globals";

interface Coupon {
  name: string;
  merchantId?: Id;
  startTime?: string | undefined;
  endTime?: string | undefined;
}

type Face = Pick<CouponCardProps, "tone" | "scope" | "name" | "dates">;

/** What the cards of the wallet and of the pickers read alike. */
export function faceOf(coupon: Coupon, usable: boolean): Face {
  // Worked out for unusable coupons too: they turn grey but still say who issued them. A missing
  // start or end leaves its side of the dash empty.
  const issuer = isPlatformCoupon(coupon) ? "platform" : "shop";
  return {
    tone: usable ? issuer : "grey",
    scope: issuer === "platform" ? "平台专用" : "店铺专用",
    name: givenText(coupon.name),
    dates: `限${coupon.startTime ?? ""}--${coupon.endTime ?? ""}使用`,
  };
}
