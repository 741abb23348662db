/*
 * Checks how a tapped option changes the selection and how coupons are ordered, on small fixtures
 * and without a request.
 */
import { expect, test } from "vitest";
import { sortCouponsData } from "./coupons";
import { getSelectItems, type MaintenanceOption, partGroupIdsOf } from "./options";

/**
 * The item is the tens digit, so 11 and 12 are rivals for item 1.
 */
const option = (partGroupId: number, includeItemIds = ""): MaintenanceOption => ({
  itemId: Math.floor(partGroupId / 10),
  partGroupId,
  includeItemIds,
});
/**
 * These objects are shared by the lists and the selections, since getSelectItems compares options
 * by identity.
 */
const [oil, otherOil, filter, otherFilter, plugs] = [
  option(11),
  option(12, "3,2"),
  option(21),
  option(22),
  option(31),
];
const offer = {
  recommendItems: [
    [oil, otherOil],
    [filter, otherFilter],
  ],
  deepItems: [[plugs]],
};

// In the second case item 2 already has 21 chosen, yet 12 includes it, so the first option not
// chosen, 22, is added at the end. Item 3 has only 31, which is chosen already, so it adds
// nothing.
test.each([
  ["takes its rival's place and pulls in, due items first", [oil], otherOil, true, [12, 21, 31]],
  [
    "pulls in the first that is not chosen, and displaces none",
    [filter, plugs],
    otherOil,
    true,
    [21, 31, 12, 22],
  ],
  ["changes only its own list where it includes nothing", [otherOil, plugs], oil, true, [31, 11]],
  ["drops what it includes", [otherOil, otherFilter, plugs], otherOil, false, []],
])("an option %s", (_, selectItems, tapped, wanted, ids) => {
  expect(partGroupIdsOf(getSelectItems({ ...offer, selectItems }, tapped, wanted))).toEqual(ids);
});

test("the platform's coupons come first, then the higher, then the older", () => {
  const coupon = (code: string, merchantId: number, offerValue: number, approveTime: number) => ({
    code,
    name: code,
    merchantId,
    couponRuleModel: { offerValue },
    approveTime,
  });
  // The platform's coupon has the lowest value and the latest time, so only its merchantId of 0
  // can bring it to the front.
  const coupons = [
    coupon("late", 7, 20, 2),
    coupon("early", 7, 20, 1),
    coupon("high", 7, 30, 3),
    coupon("own", 0, 5, 4),
  ];
  expect(sortCouponsData(coupons).map(({ code }) => code)).toEqual(["own", "high", "early", "late"]);
});
