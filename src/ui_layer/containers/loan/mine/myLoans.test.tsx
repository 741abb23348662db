/*
 * Drives the loan list and both detail pages through drawn scenes against a demo service, from the
 * texts on a card to the scene that a tap opens. `bend` changes the service's answer for a path
 * and `hold` delays it; what the user reaches is read from the router. Each test starts with the
 * demo user signed in. Bookings made on other scenes are played by posting straight to the service
 * and then going back.
 */
import { back } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { router } from "@platform/router/Router";
import { type Bend, bend, hold } from "@service/control";
import { DEMO_LOAN } from "@service/data/loans/loans";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";
import { askForLoan, carLine, type LoanOrder, planLine } from "./LoanOrder";

/**
 * The four loans have consecutive ids, so their order in the demo data decides which name fits
 * which.
 */
const [GENERIC, FLASH, GROUP, BOOKED] = [DEMO_LOAN, DEMO_LOAN + 1, DEMO_LOAN + 2, DEMO_LOAN + 3];
/**
 * Part of the booking check's path, used both to bend its answer and to count its requests.
 */
const CHECK = "validationApplyGoods";

beforeEach(() => signInDemoUser());

/** The list with one of the demo user's loans. */
async function listWith(id: number, change: Partial<LoanOrder> = {}) {
  // The loan is read first and then served as the only row, so a button's text belongs to one
  // card. `change` wins over the loan's own fields.
  const loan = { ...(await askForLoan(id)), ...change };
  bend({ path: "findloanList", data: { orders: [loan] } });
  const screen = await drawScene("MyLoanList");
  await screen.shows("申请时间：");
  return { ...screen, loan };
}

/**
 * Tries again until the scene is there, as the step follows only after the checks. Parameters that
 * aren't named in `params` may have any value.
 */
const opens = (key: string, params: object) =>
  vi.waitFor(() => expect(router.shown).toMatchObject({ key, params }));

/**
 * One body serves the three booking addresses used below, which is why the same `applyId` goes in
 * under two names.
 */
async function book(id: number, address: string) {
  const { goodsSkuid: goodsSkuId, merchantId, applyId } = await askForLoan(id);
  const contractModel = { linkman: "陈伟", mobile: "13800138000", carCode: "440106199005120012" };
  const order = {
    goodsSkuId,
    merchantId,
    applyId,
    groupBuyApplyId: applyId,
    contractModel,
    loanModel: { loanApplyNum: id },
  };
  // A refused booking fails here, not later as a status that never changes.
  expect(await HttpClient.post(address, order)).toMatchObject({ code: "0000" });
}

it("writes the lines of a loan", () => {
  // 12,345 yuan are 1.2345 times ten thousand. Rate and company are absent at first, so the plan
  // falls back to 0% and leaves out the bracket.
  const loan = { id: 1, yeas: 3, carPrice: 12_345, merchantGoodsSkuVO: { name: "车" } };
  expect(carLine(loan, "name")).toBe("车（1.2345万)");
  expect(planLine(loan, "(")).toBe("首付0%3年还款");
  expect(planLine({ ...loan, reat: 30, remark: "%", name: "银行" }, "（")).toBe("首付30%3年还款（银行)");
});

it("settles a flash sale's loan over the car's price", async () => {
  const { tap, loan } = await listWith(FLASH);
  await tap("订单结算");
  const [totalPrice, orderPrice] = [Number(loan.carPrice), Number(loan.payPrice)];
  // `draftOf` must come to the same rest: the car's price less the deposit.
  const endPrice = totalPrice - orderPrice;
  const orderData = { type: 1, buyTpye: 1, totalPrice, orderPrice, endPrice, applyId: loan.applyId };
  await opens("BookOrder", {
    orderData,
    loanApplyNum: FLASH,
    isFromLoad: true,
    loanData: { rate: 30, year: 3 },
  });
});

it("settles a fixed price's loan although its coupons can't be had", async () => {
  // The check has to say yes, since the coupons are asked for only after it.
  bend({ path: "coupons", status: 500 }, { path: CHECK, data: 1 });
  // This loan is booked in the demo data. Status 1 makes it open again, or `wayToOrder` would lead
  // to its order without any check.
  const { tap } = await listWith(BOOKED, { status: 1 });
  await tap("订单结算");
  await opens("BookOrder", { orderData: { type: 2 }, availableCoupons: undefined, goodsId: 69401 });
});

it("settles a group buy's loan in the group's own form", async () => {
  const { tap, loan } = await listWith(GROUP);
  await tap("订单结算");
  const [totalPrice, deposit] = [Number(loan.carPrice), Number(loan.payPrice)];
  const data = {
    carData: { id: loan.applyId },
    isLorn: true,
    totalPrice,
    deposit,
    payment: totalPrice - deposit,
    buyWay: "分期：首付30%3年还清",
  };
  // The group's form takes the plan as a sentence and the deposit under another name, unlike
  // `BookOrder`.
  await opens("GroupPurchase", { data, loanApplyNum: GROUP });
});

// The code NCTRX12004 stands here twice on purpose: a generic loan tells the text kept in
// `REFUSALS`, a sale tells the refusal's own message. A yes with the data 0 isn't a refusal, and
// each way has its own words for it.
it.each<[number, Omit<Bend, "path">, string]>([
  [GENERIC, { data: 0 }, "该车型暂无库存"],
  [GENERIC, { refuse: refuse("NCTRX12004", "") }, "sku 库存不够"],
  [GENERIC, { refuse: refuse("9999", "系统繁忙") }, "系统繁忙"],
  [GENERIC, { status: 500 }, "网络异常"],
  [FLASH, { data: 0 }, "商品已下架，请重新选择新的商品"],
  [FLASH, { refuse: refuse("NCTRX12004", "库存不足") }, "库存不足"],
])("tells why loan %i can't be settled after %o", async (id, answer, text) => {
  bend({ path: CHECK, ...answer });
  const screen = await listWith(id);
  await screen.tap("订单结算");
  await screen.shows(text);
  if (screen.text().includes("确定")) await screen.told();
  expect(router.shown?.key).toBe("MyLoanList");
});

it("checks once for two taps, and opens nothing over a scene that the user has gone on to", async () => {
  const { tap, shows } = await listWith(GENERIC);
  const sent = watchRequests();
  // With the answer held back, the second tap falls into the first one's wait.
  const release = hold({ path: CHECK });
  await tap("订单结算");
  await tap("订单结算");
  expect(sent.filter(({ url }) => url.includes(CHECK))).toHaveLength(1);
  // The status text lies in the card's touch area, so this tap opens the detail page while the
  // check is still out.
  await tap("提交成功");
  await settle(release);
  await shows("分期购车明细（仅供参考）");
  // The released check would allow the booking form, so this key shows that the list didn't take
  // its step.
  expect(router.shown?.key).toBe("MyLoanDetailPage");
});

it("shows a generic loan as booked when the user comes back, and then opens its order", async () => {
  const { tap, shows, text } = await drawScene("MyLoanDetailPage", { id: GENERIC });
  await shows("订单结算", "您的申请已提交成功");
  await tap("订单结算");
  await opens("BookOrderForLoan", { applyId: GENERIC });
  await book(GENERIC, ApiEndpoints.USER_BOOKORDER);
  // Going back is what makes the page load its loan again; the booking itself tells it nothing.
  await settle(back);
  await shows("查看订单");
  // The time must stand directly before the words, which is so in the timeline but not in the
  // status at the section's end.
  await vi.waitFor(() => expect(text()).toMatch(/\d\d:\d\d已订车/));
  await tap("查看订单");
  // The order's number is asked for anew, because it exists only since the booking.
  await opens("CarOrderDetail", { orderNum: (await askForLoan(GENERIC)).orderId });
});

// These two kinds are booked at addresses of their own, and the list has to notice either.
it.each([
  ["flash sale", FLASH, ApiEndpoints.SEC_KILL_NEW_CAR_BORDE],
  ["group buy", GROUP, ApiEndpoints.GROUPBUY_PAY],
])("lists a loan as booked when the user comes back from a %s's booking", async (_, id, address) => {
  const { shows, text } = await drawScene("MyLoanList");
  // One demo loan is booked from the start, so the count of booked texts has to rise from one to
  // two.
  await shows("查看订单");
  // A scene must lie above the list, or going back wouldn't return to it.
  await settle(() => router.push("Opener", {}));
  await book(id, address);
  await settle(back);
  await vi.waitFor(() => expect(text().match(/已订车/g)).toHaveLength(2));
});

// `askForLoan` takes a record without an id for no record at all. The title still shows, as it
// stands outside `Loaded`.
it("tells that a record without an id is no loan", async () => {
  bend({ path: "getloan", data: {} });
  const { shows } = await drawScene("MyLoanDetailPageOld", { id: BOOKED });
  await shows("分期订单详情", "数据异常");
});

it("settles a generic loan whose check was refused for a moment", async () => {
  // The one refusal is used up by the check made on opening. The page then offers the button
  // without `checked`, so the tap asks again and gets a yes.
  bend({ path: CHECK, refuse: refuse("9999", "系统繁忙"), times: 1 });
  const { tap } = await drawScene("MyLoanDetailPage", { id: GENERIC });
  await tap("订单结算");
  await opens("BookOrderForLoan", { applyId: GENERIC });
});

it("offers no settlement of a generic loan whose car can't be booked", async () => {
  bend({ path: CHECK, data: 0 });
  const { shows, text } = await drawScene("MyLoanDetailPage", { id: GENERIC });
  // Waiting for the figures first makes sure that the button is absent from a loaded page, not
  // from one still loading.
  await shows("分期总额");
  expect(text()).not.toContain("订单结算");
});
