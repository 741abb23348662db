/*
 * Tries the coupon rules on the demo user's wallet with purchases from two merchants. The last
 * test marks coupons and moves the clock, so it must stay last.
 */
import { expect, it } from "vitest";
import { DAY, moveAhead } from "../../clock";
import type { User } from "../../state";
import { couponShare, type Purchase, whyNotUsable } from "./pricing";
import { giveBack, markUsed } from "./wallet";

const user: User = { id: "10001", mobile: "", password: "", nickname: "" };
/**
 * A code is its kind's code followed by 7001 plus the place in demoCoupons, so reordering that
 * list breaks these.
 */
const [PLATFORM_30, ALONE_50, SHOP_20, OTHER_SHOP_5] = ["PT0307001", "PT0507002", "ZY0207003", "TH0057004"];
const buying = (atShop: number, atOtherShop: number): Purchase => ({
  use: "goods",
  parts: [
    { merchantId: 11, amount: atShop },
    { merchantId: "12", amount: atOtherShop },
  ],
});
const offered = (purchase: Purchase) =>
  couponShare(user, purchase).availableCoupons.map(({ couponCode }) => couponCode);

it("counts only a shop's own goods for its coupon, and takes off no more than they cost", () => {
  // 198 + 3 = 201 reaches the platform coupon's 199, but 198 alone misses the shop coupon's 199.
  // The 5 yuan coupon can take only 3, hence 33 below.
  expect(offered(buying(198, 3))).toEqual([PLATFORM_30, OTHER_SHOP_5]);
  expect(couponShare(user, buying(198, 3), [PLATFORM_30, OTHER_SHOP_5, SHOP_20])).toMatchObject({
    usedCouponCodes: [PLATFORM_30, OTHER_SHOP_5],
    couponAmount: 33,
  });
});

it.each([
  [[PLATFORM_30, SHOP_20, OTHER_SHOP_5], undefined],
  [[ALONE_50, SHOP_20], "所选优惠券不能同时使用"],
  [[PLATFORM_30, ALONE_50], "同类优惠券每单限用一张"],
  [["XC0107005"], "优惠券已失效或不满足使用条件"],
])("judges %j", (codes, why) => {
  expect(whyNotUsable(user, buying(500, 10), codes)).toBe(why);
});

it("offers nothing that is used or over", () => {
  markUsed(user, [PLATFORM_30, SHOP_20]);
  giveBack(user, [SHOP_20]);
  // Five days on, the coupons received 28 and 27 days ago have outlived their 30 days, while
  // SHOP_20, received 3 days ago, still holds.
  moveAhead(5 * DAY);
  expect(offered(buying(500, 10))).toEqual([SHOP_20]);
});
