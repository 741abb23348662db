/*
 * Checks the loan entrance from its adverts and its budgets, each followed to the scene it opens.
 * The second test makes the adverts fail, to show that the budgets don't depend on them.
 */
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { expect, it } from "vitest";

it("asks for its adverts without a token, and leads from a brand to its series", async () => {
  const sent = watchRequests();
  const { tap, shows, text } = await drawScene("LoanMainScreen");
  await shows("森陆", "更多");
  expect(text()).not.toContain("诺瑞克");
  // The empty object lets a missing request fail at the checks below and not while it is taken
  // apart.
  const { url = "", headers } = sent.find(({ url }) => url.includes("MA-JRS")) ?? {};
  expect(decodeURI(url)).toContain(
    "?cityName=广州市&isCache=2&channel=NCAR_WEIXIN&apCode=MA-JRS-07&apCode=MA-JRS-06",
  );
  expect(headers).not.toHaveProperty("token");
  await tap("云棹");
  await shows("选择车型", "云棹E5");
  expect(router.shown?.params).toMatchObject({
    brandName: "云棹",
    brandLogo: expect.stringContaining("yunzhao"),
  });
});

it("opens the finder with a budget, also when the adverts can't be had", async () => {
  bend({ path: "getAdvPositionInfoNew", status: 500 });
  const { tap, shows } = await drawScene("LoanMainScreen");
  await shows("3-5千", "热门车型");
  await tap("月供3-5千");
  await shows("按预算贷车", "参考价：");
  // The terms have no row on the entrance, yet must reach the finder with the other lists.
  expect(router.shown?.params).toMatchObject({ clickItemMonthPay: 2, periods: { 0: { name: "12期" } } });
});
