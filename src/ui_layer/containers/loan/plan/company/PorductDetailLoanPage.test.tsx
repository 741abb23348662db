/*
 * Checks the page of a single company's loan, from the ids it sends to the draft it hands over.
 * The scene is opened without params in both tests, so the page's default ids apply.
 */
import { bend } from "@service/control";
import { drawScene } from "@test/drawScene";
import { slide } from "@test/features/loan";
import { catchOpenings } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { expect, it } from "vitest";

async function open(params = {}) {
  const sent = watchRequests();
  const scene = await drawScene("PorductDetailLoanPage", params);
  await scene.shows("分期详情");
  return { ...scene, sent, opened: catchOpenings() };
}

it("applies for the company's plan on the moved terms, and for none that it doesn't offer", async () => {
  const { tap, shows, sent, opened } = await open();
  expect(bodiesTo(sent, "loanProductDetail")).toEqual([
    { productId: 9, scaleId: 2, liftId: 3, prodId: 3231 },
  ]);
  await shows("轻松车贷-云岭银行", "首付 5.09万(30%)", "x36期", "电话咨询");
  await tap("5.09万");
  await slide("期限", 3);
  await shows("暂无机构提供该方案", "月供 --x48期");
  await tap("立即申请");
  expect(opened).not.toHaveBeenCalled();

  await slide("期限", 1);
  await shows("元x24期");
  // The id stays at the 3 that the page began with; the move to two years travels in `liftName`
  // alone.
  expect(bodiesTo(sent, "loanCarDetailPlan").at(-1)).toMatchObject({
    liftId: 3,
    liftName: 2,
    scaleName: "30",
  });
  await tap("立即申请");
  // 24 × 5187.98 = 124,511.52 is the loan with its cost. The down payment of 50,940, shown as
  // 5.09万, brings it to 175,451.52.
  expect(opened.mock.lastCall?.[1]).toMatchObject({
    year: 2,
    platForm: 509,
    productId: 3231,
    carPriStr: "首付30% 2年还款（云岭银行）",
    monthPrice: 5187.98,
    totalPayment: 175_451.52,
    carPrice: 175_451.52,
    loadPrice: 124_511.52,
  });
});

// A term of "1.5" makes 18 payments: 30,000 + 18 × 1000 + 500 = 48,500, while `year` is cut to 1.
it("hands 18 months over as one year, and counts them all", async () => {
  const data = {
    carModelId: 1,
    carModelList: [{ id: "1" }],
    downPayment: 30_000,
    otherAmount: 500,
    monthAmount: 1000,
    financeScaleList: [{ id: "2", name: 30 }],
    financeLifeList: [{ id: "3", name: "1.5" }],
  };
  bend({ path: "loanProductDetail", data });
  const { tap, text, opened } = await open();
  expect(text()).toContain("1000元x18期");
  expect(text()).not.toContain("电话咨询");
  await tap("立即申请");
  expect(opened.mock.lastCall?.[1]).toMatchObject({ year: 1, totalPayment: 48_500 });
});
