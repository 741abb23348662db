import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

/** The demo user at his phone. */
async function buyer() {
  const { page, faults } = await app.phone();
  const hand = handOf(page);
  const { shown, press, fill, see } = hand;
  await press("我的");
  await hand.signIn("13800138000", "yunju2026");
  await see("云车主");
  return {
    ...{ page, faults, ...hand },
    /** Taps the track above a choice's name. */
    async slideTo(slider, name) {
      const track = shown().getByRole("slider", { name: slider });
      await track.scrollIntoViewIfNeeded();
      const [from, to] = [
        await track.boundingBox(),
        await shown().getByText(name, { exact: true }).boundingBox(),
      ];
      await track.tap({ position: { x: to.x + to.width / 2 - from.x, y: from.height / 2 } });
    },
    async register() {
      await fill("请输入上牌人姓名", "林晓");
      await fill("请输入手机号码", "13900139000");
      await press("请输入身份证号码");
      for (const key of [..."44010619920308002X", "确定"])
        await page.getByRole("dialog").getByText(key, { exact: true }).tap();
    },
  };
}

it("a buyer finds a car by his budget, compares, applies, and books with exactly that plan", async () => {
  const { page, faults, shown, press, see, back, pay, slideTo, register } = await buyer();
  await openScene(page, "LoanMainScreen");
  await press("2-3千");
  await press("安澜L5");
  await see("快禾消费金融");
  await press("更换车型");
  await press("12.08万");
  await see("120,800");

  await slideTo("首付", "50%");
  await slideTo("年限", "24期");
  await see("60,400", "明川汽车金融", "2,596");
  await press("惠泽银行");
  await see("安心长贷-惠泽银行", "6.04万", "2644.43元");
  await press("立即申请");
  await see("首付50% 2年还款（惠泽银行）");
  await expect.poll(() => shown().getByPlaceholder("请输入您的姓名").inputValue()).toBe("陈伟");
  await press("提交申请");

  await press("立即订车");
  await see("分期：首付50% 2年还清", "￥999");
  await register();
  await press("提交订单");
  await pay();
  await press("查看订单");
  await see("分期：首付50%，2年还清", "2,644.43");
  await back();

  await openScene(page, "MyLoanList");
  await press("首付50%2年还款(惠泽银行)");
  await see("分期购车明细", "已订车", "2644.43", "查看订单");
  expect(faults).toEqual([]);
});

const SALES = { flash: 3, group: 1 };
it.each([
  ["BuyItNowPage", "fixed", "提交订单"],
  ["SecKillNewCarDetail", "flash", "提交订单"],
  ["GroupPurchaseDetail", "group", "去支付"],
])("from %s a loan leads to an order with the ticked company's plan", async (scene, way, submit) => {
  const { page, faults, shown, press, see, slideTo, register } = await buyer();
  const { salesOf } = await import("../../service/books/offersOnSale.ts");
  const { offerById } = await import("../../service/books/offers.ts");
  const { plansFor } = await import("../../service/books/loanPlans.ts");
  const { id, seller, sku, price, activityId } =
    way in SALES ? salesOf(way)[SALES[way]] : offerById(way, 60201);
  const { monthlyPay } = plansFor(price, 40, 4).find(({ company }) => company.name === "恒舟金融");
  const ids = { activityId, applyId: activityId, activityApplyId: activityId };
  await openScene(page, scene, { ...ids, goodsId: id, merchantId: seller.id, goodsSkuId: sku.id });

  await press("去分期");
  await press("恒舟金融");
  await slideTo("首付", "40%");
  await slideTo("年限", "4年");
  await see(String(monthlyPay));
  await press("提交申请");
  await press("请选择提车地址");
  await page.getByRole("dialog").getByRole("radio").last().tap();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  await press("申请分期");
  await see("首付40%4年还款（恒舟金融）", "白领");
  await press("确认");

  await press("订单结算");
  await see("分期：首付40%4年还清");
  await register();
  await press(submit);
  await see("vu收银台");
  await openScene(page, "MyLoanList");
  // The newest: the other ways have left theirs below it.
  await shown().getByText("首付40%4年还款(恒舟金融)").first().tap();
  await see("分期购车明细");
  await press("查看订单");
  await see("分期：首付40%，4年还清", monthlyPay.toLocaleString("zh-CN"));
  expect(faults).toEqual([]);
});
