/*
 * Checks the sum of a bill and the text of its lines. `charge` and `off` build the lines, which
 * differ in the `reduction` flag that makes `totalOf` subtract.
 */
import { costOf, yuanText } from "@globals";
import { draw } from "@test/draw";
import { expect, it } from "vitest";
import { type PriceLine, PriceLines, totalOf } from "./PriceLines";

const charge = (amount: PriceLine["amount"], label = "商品") => ({ label, amount });
const off = (amount: PriceLine["amount"], label = "优惠") => ({ label, amount, reduction: true });

// Each line is rounded before adding: 1.005 counts as 1.01, twice 2.02. Three pieces at 19.9 are
// 59.70, less 4.70 and 5 gives 50.
it.each<[string, PriceLine[], number | undefined]>([
  ["binary fractions", [charge(0.1), charge("0.2")], 0.3],
  ["each line as it is shown", [charge(1.005), charge(1.005)], 2.02],
  ["pieces, less two reductions", [charge(costOf(19.9, 3)), off(4.7), off(5)], 50],
  ["a coupon above the price", [charge(5), off(20)], 0],
  ["reductions that are none", [charge(5), off(undefined), off(-3)], 5],
  ["a charge that is unknown", [charge(5), charge(undefined)], undefined],
])("adds up to the cent: %s", (_, lines, total) => expect(totalOf(lines)).toBe(total));

it("never writes a negative zero", () => expect(yuanText(-0.001)).toBe("0.00"));

it("shows the reductions that take something off, and the sum", async () => {
  // The zero charge stays and the zero reduction goes: 99.90 + 0.00 - 10.00 = 89.90.
  const lines = [charge(99.9), charge(0, "运费"), off(0, "促销"), off("10")];
  const view = await draw(<PriceLines lines={lines} total="合计" />);
  expect(view.text()).toBe("商品¥99.90运费¥0.00优惠-¥10.00合计¥89.90");
});
