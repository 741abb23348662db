/*
 * Drives the finder and the brand scenes as a user would and checks the requests sent, the words
 * shown and the scene reached. The answers come from a simulated service, which bend makes fail or
 * empty and hold makes late. openFinder prepares the tests that start in the finder; the others
 * draw a scene or ask for cars directly.
 */
import { askForLoanCars, askForLoanOptions } from "@components/loan/loanCars";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { loanProductById, usualPlanOf } from "@service/data/loans/plans";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";
import type { LoanFinderParams } from "./choices";

/**
 * The budgets are asked for before the requests are watched, and given to the scene as the loan
 * entrance gives them.
 */
async function openFinder(params: LoanFinderParams = {}) {
  const { budgets } = await askForLoanOptions();
  const sent = watchRequests();
  const screen = await drawScene("VariedSelectForLoan", { ...budgets, ...params });
  // Looks at the last request for results, so that one sent before a tap can't satisfy the check
  // made after it. Page 1 proves that the list began anew.
  const asks = (query: object) =>
    vi.waitFor(() => expect(bodiesTo(sent, "/result").at(-1)).toMatchObject({ pageNumber: 1, ...query }));
  return { ...screen, asks };
}

// Each case has the starting parameters, the query they must lead to and the words of a filter
// cell. Place 99 lies past the list, so its bounds stay empty.
it.each<[LoanFinderParams, object, string]>([
  [{ clickItemMonthPay: 2 }, { monthPayStart: 3000, monthPayEnd: 5000, firstPayEnd: "" }, "更多筛选"],
  [{ clickItemFirstPay: 0 }, { firstPayStart: "", firstPayEnd: 30_000, pageSize: 15 }, "更多筛选"],
  [{ clickItemCarPrice: 3 }, { carPriceStart: 100_000, carPriceEnd: 150_000, carPriceName: "" }, "10-15万"],
  [{ clickItemCarPrice: 99 }, { carPriceStart: "", carPriceEnd: "" }, "不限车价"],
  [{ clickItemBrand: "一个很长的品牌" }, { brand: "一个很长的品牌" }, "一个很长..."],
])("starts with %o", async (params, query, cell) => {
  const { asks, shows } = await openFinder(params);
  await asks(query);
  await shows(cell);
});

it("finds, on all its pages, only cars whose plan has the monthly payment asked for", async () => {
  const filter = { monthPay: { priceStart: 2000, priceEnd: 3000 } };
  const pages = await Promise.all([1, 2, 3].map((page) => askForLoanCars(filter, page, 10)));
  // The payment is worked out from the product's own price, not read from the row, so the check
  // doesn't lean on the answer it tests.
  const payments = pages
    .flatMap(({ rows }) => rows)
    .map(({ productId }) => usualPlanOf(loanProductById(productId)?.price ?? 0).monthlyPay);
  // More than ten rows are needed, or a single page would hold them all.
  expect(payments.length).toBeGreaterThan(10);
  // Holds as long as three pages of ten take in all the cars found.
  expect(payments).toHaveLength(pages[0]?.total ?? 0);
  expect(payments.filter((payment) => payment < 2000 || payment > 3000)).toEqual([]);
  expect((await askForLoanCars({ ...filter, periodInt: 12 }, 1, 10)).total).toBeLessThan(payments.length);
});

it("keeps the panel open for terms, and shows nothing of a former filter's late answer", async () => {
  const { tap, asks, shows, text } = await openFinder();
  await tap("更多筛选");
  await shows("查看45个车型");
  // Holds back one answer, the one to "36期". The request after the next tap is answered at once
  // and overtakes it.
  const release = hold({ path: "index/result", times: 1 });
  await tap("36期");
  await asks({ periodInt: 36 });
  await tap("8千以上");
  await shows("弗兰诺Vento");
  const shown = text();
  await settle(release);
  await settle();
  // The whole text is compared, so the late answer may change neither the rows nor the number on
  // the button.
  expect([text(), shown.includes("安澜L7")]).toEqual([shown, false]);
  // Three chips bear this text. The expected query shows that the term's is meant: the payment
  // keeps its lower bound of 8000.
  await tap("不限");
  await asks({ periodInt: "", monthPayStart: 8000 });
});

it("sorts, and opens that panel again only at the second tap", async () => {
  const { tap, asks, text } = await openFinder();
  await tap("默认排序");
  await tap("从高到低");
  await asks({ sortOrder: "1" });
  // The cell now bears the name of the chosen order. This tap only ends its spent state; the next
  // one opens the panel.
  await tap("从高到低");
  expect(text()).not.toContain("从低到高");
  await tap("从高到低");
  expect(text()).toContain("从低到高");
});

it("comes back from the brands with the tapped one, and opens a row's plans", async () => {
  const { tap, asks, shows } = await openFinder();
  await tap("全部品牌");
  await shows("热门品牌");
  await tap("磐岳");
  await asks({ brand: "磐岳" });
  await shows("磐岳H8");
  expect(router.shown?.key).toBe("VariedSelectForLoan");
  await tap("磐岳H8");
  // The ids arrive as numbers, as the row converts them before it opens the plans.
  expect(router.shown).toMatchObject({
    key: "CommonLoanPage",
    params: { carModelId: 39701, productId: 69701 },
  });
});

it("says so when no brand has cars on a loan", async () => {
  // Lists that are there but empty must lead to the same page as no lists at all.
  bend({ path: "brandsWithFirstLetter", data: { hot: [], a: [] } });
  const { shows } = await drawScene("BrandSelectForLoan");
  await shows("请选择品牌", "暂无品牌数据");
});

it("tells under a title bar that the brands failed, and leads from a brand to its series", async () => {
  // The failure lasts for two answers; after that the brands can be had again.
  bend({ path: "brandsWithFirstLetter", status: 500, times: 2 });
  const { tap, shows } = await drawScene("BrandSelectForLoan");
  await shows("请选择品牌", "重新加载");
  await tap("重新加载");
  await shows("热门品牌");
  await tap("磐岳");
  await shows("选择车型", "磐岳H8", "磐岳P7");
});
