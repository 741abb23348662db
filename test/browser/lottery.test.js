import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";

const app = runningApp();

it("a player recharges coins, buys shares, reads his numbers and claims a prize, once", async () => {
  const { page, faults, shown, press, fill, see, answer, back, tab, closed, pay, signIn } = await app.phone();
  const leave = async (key) => {
    await back();
    await closed(key);
  };
  const askFor300 = async () => {
    await press("立即夺宝");
    await shown().getByLabel("参与人次").fill("300");
    await press("立即参与");
  };

  await signIn();
  await see("驰岳X5");
  await tab("首页");
  await press("更多服务");
  await press("我的夺宝");
  await press("期号：GF300100");
  await see("您参与了12人次", /1\d\d\*{4}\d{4}/);

  await askFor300();
  await see("余额不足");
  await press("充值vu币");
  await press("100vu币");
  await press("立即支付");
  await see("vu收银台", "¥100");
  await pay();
  await page.locator("[data-scene=MyRecharge]").waitFor({ state: "detached" });

  await askFor300();
  await see("386vu币");
  await press("确认支付");
  await answer("确认");
  await page.getByRole("alertdialog", { name: "购买成功" }).getByText("确认").click();
  await see("恭喜您，参与成功");
  await press("查看夺宝号码");
  await see("您本期参与了312人次", /^100\d{5}$/);
  await leave("MyDuoBaoNumber");
  await leave("DuobaoPayResult");
  await see("您参与了312人次", "138****8000");
  await leave("MyDuoBaoDetails");

  await press("中奖记录");
  await press("期号：GF200099");
  await see("您中奖啦");
  await press("去领奖");
  await fill("请输入您的姓名", "林晓");
  await fill("请输入您的联系方式", "13900139000");
  await press("提交");
  await answer("是");
  await page.getByRole("alertdialog", { name: "提交成功" }).getByText("确定").click();
  await press("查看中奖详情");
  await see("中奖号码", "您已填写联系方式");
  await leave("MyDuoBaoNumber");
  await leave("MyDuoBaoDetails");
  await shown().getByText("去领奖").waitFor({ state: "detached" });
  await see("期号：GF200099");

  // The coins have no entry on this road.
  await openScene(page, "YJCoinManager");
  await see(/^86/, "- 300");
  expect(faults).toEqual([]);
});
