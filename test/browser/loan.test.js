import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";

const app = runningApp();

/** The demo user at his phone. */
async function buyer() {
  const hand = await app.phone();
  const { shown, see } = hand;
  await hand.signIn();
  await see("云车主");
  return {
    ...hand,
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
  };
}

it("a buyer finds a car by his budget, compares, applies, and books with exactly that plan", async () => {
  const { faults, shown, press, see, tab, goHome, pay, slideTo, enterOwner } = await buyer();
  await tab("首页");
  await press("汽车分期");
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
  await enterOwner();
  await press("提交订单");
  await pay();
  await press("查看订单");
  await see("分期：首付50%，2年还清", "2,644.43");

  await goHome();
  await tab("我的");
  await press("我的分期");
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
  const { page, faults, shown, press, see, slideTo, enterOwner } = await buyer();
  const { salesOf } = await import("@service/data/carSales/offersOnSale.ts");
  const { offerById } = await import("@service/data/carSales/offers.ts");
  const { plansFor } = await import("@service/data/loans/plans.ts");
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
  await enterOwner();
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
