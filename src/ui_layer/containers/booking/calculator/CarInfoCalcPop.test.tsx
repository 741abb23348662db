/*
 * Draws the calculator with a car of 113,000 yuan and checks the plan and the way to the loan,
 * then what a failed request tells the user. The first test holds the answer back to make choices
 * before it arrives.
 */
import { bend, hold } from "@service/control";
import { drawScreen } from "@test/drawScreen";
import { expect, it, vi } from "vitest";
import { CarInfoCalcPop } from "./CarInfoCalcPop";

const path = "priceCalculator";
const open = (onLoan = () => {}) =>
  drawScreen(
    <CarInfoCalcPop showSharePop car={{ displacement: 1.5, seat: 5, price: 113_000 }} onLoan={onLoan} />,
  );

it("shows the plan that was chosen while the answer was on its way, and leads to the loan", async () => {
  const release = hold({ path });
  const onLoan = vi.fn();
  const { tap, shows } = await open(onLoan);
  // While the answer is held, the bare price is CalcPriceList's placeholder of 120,000 and not the
  // car's 113,000.
  await shows("预计总额:¥0.00", "裸车价¥120,000.00");
  for (const choice of ["分期", "30%", "3年"]) await tap(choice);
  release();
  // 79,100 yuan over 36 months at 4.75 %.
  await shows("首付¥49,092.00", "月供¥2,361.83", "购置税¥10,000.00");
  await tap("去分期");
  expect(onLoan).toHaveBeenCalledOnce();
  // In full, 113,000 plus 15,192 of other costs makes 128,192. The down payment above holds the
  // same costs: 30 % is 33,900, plus 15,192 makes 49,092.
  await tap("全款");
  await shows("预计总额:¥128,192.00");
});

it("tells a failure in words", async () => {
  bend({ path, status: 500 });
  expect(await (await open()).told()).toBe("网络异常");
});
