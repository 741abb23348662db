/*
 * Drives the purchase loan form through its drawn scene: the tests tap and type by visible text,
 * then check the messages, the router and the bodies sent to `insertApply`. `groupBuy` makes
 * parameters from a sale in the wanted state, and `open` lays them over the recorded ones. Sign-in
 * and changed answers are set up before `open`, because the form asks for the last application as
 * soon as it is there.
 */
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { salesOf } from "@service/data/carSales/offersOnSale";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import records from "@test/scenes/loan.json";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

async function open(params = {}) {
  const sent = watchRequests();
  const scene = await drawScene("CommitLoanReqOld", { ...records.CommitLoanReqOld, ...params });
  return { ...scene, applications: () => bodiesTo(sent, "insertApply") };
}

/**
 * The terms come back in the last check of the running sale: a `rate` of 40 and a `year` of 5 read
 * 首付40%5年还清.
 */
function groupBuy(state: "running" | "over") {
  const sale = salesOf("group").find((one) => one.state === state);
  const carData = { specificationMap: { exterior_color: "珍珠白" } };
  return {
    loanData: { platform: 508, applyType: 2, rate: 40, year: 5 },
    orderData: {
      goodsSkuId: sale?.sku.id,
      groupBuyApplyId: sale?.activityId,
      merchantId: sale?.seller.id,
      addressObj: { id: 7, address: { address: "新街2号" } },
      carData,
      totalPrice: sale?.price,
    },
  };
}

it("leads a guest to sign in before any check", async () => {
  const { tap } = await open();
  await tap("确认");
  expect(router.shown?.key).toBe("UserLogin");
});

it("asks for career, housing and social security in turn, and ends in the group's order form", async () => {
  signInDemoUser();
  // Job 7 lies beyond the six careers, so `entriesOf` drops the whole record, name included. That
  // is why the first complaint is about an empty form.
  bend({ path: "findUserInfo", data: { linkman: "陈伟", jobId: 7 } });
  const params = groupBuy("running");
  const { tap, fill, told, shows, applications } = await open(params);
  await tap("确认");
  expect(await told()).toBe("填写的内容不能空");
  await fill({ 请输入您的姓名: "林晓", 请输入您的手机号码: "13900139000" });
  await tap("请输入您的身份证号");
  for (const key of [..."44010619920308002X", "确定"]) await tap(key);
  // Each row holds the expected message, then the taps that cure it. The picks are fourth, third
  // and second in their lists, hence the codes 4, 3 and 2 in the body.
  for (const [message, ...taps] of [
    ["请选择您的职业", "您的职业", "个体户"],
    ["请选择您的房产状况", "房产状况", "租赁"],
    ["请选择是否缴纳社保", "否"],
  ]) {
    await tap("确认");
    expect(await told()).toBe(message);
    for (const text of taps) await tap(text);
  }
  await tap("确认");
  await shows("您的申请已成功！");
  expect(applications()).toMatchObject([
    {
      jobId: 4,
      houseType: 3,
      socialSecurity: 2,
      addressId: 7,
      address: "新街2号",
      platForm: 508,
      applyId: params.orderData.groupBuyApplyId,
    },
  ]);
  // The form itself has left the stack, so going back from the success page cannot send it again.
  expect(router.stack.map(({ key }) => key)).toEqual(["Opener", "CommitSuccessPage"]);

  const opened = catchOpenings();
  await tap("订单结算");
  expect(opened.mock.lastCall).toMatchObject([
    "GroupPurchase",
    {
      loanApplyNum: 880_102,
      data: { isLorn: true, buyWay: "分期：首付40%5年还清", carInfo: { appearance: "珍珠白" } },
    },
  ]);
});

it("tells of a sale that is over, and frees the button", async () => {
  signInDemoUser();
  const { tap, told, shows, text } = await open(groupBuy("over"));
  await shows("白领", "自有分期");
  await tap("确认");
  expect(await told()).toBe("商品已下架，请重新选择新的商品！");
  expect(text()).not.toContain("请求中");
});

it("goes on with the application that was taken though its answer was lost", async () => {
  signInDemoUser();
  // The application is recorded before the 500 goes out. One body in the end shows that it was
  // found again and not sent twice.
  bend({ path: "insertApply", actsFirst: true, status: 500 });
  const { tap, shows, applications } = await open(groupBuy("running"));
  await shows("白领", "自有分期");
  await tap("确认");
  await shows("您的申请已成功！");
  expect([applications().length, router.shown?.params.loanApplyNum]).toEqual([1, 880_102]);
});

it("opens nothing after the user has left", async () => {
  signInDemoUser();
  // Without job and housing codes `entriesOf` takes 1 for both, which gives 公务员 and 自有全款.
  bend({
    path: "findUserInfo",
    data: { linkman: "陈伟", mobile: "13800138000", carId: "440106920308002", socialSecurity: 1 },
  });
  const release = hold({ path: "insertApply" });
  const { tap, shows, applications } = await open();
  await shows("公务员", "自有全款");
  await tap("确认");
  // The request has to be out before the scene is popped, and its answer is released only
  // afterwards.
  await vi.waitFor(() => expect(applications()).toHaveLength(1));
  await settle(() => router.pop());
  await settle(release);
  expect(router.shown?.key).toBe("Opener");
});
