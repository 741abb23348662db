/*
 * Pays through a payment app outside the page and checks what the user sees when its word, its
 * money or both fail to arrive as expected. `payer` brings a signed-in user, an entry of `roads`
 * takes him to the cashier, and `payOutside` ends the payment in the way the test names. Where the
 * money is to come late, the test takes `notifyUrl` from the payment's payload and posts to it
 * itself.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";
import { inShell, shellOf } from "./shell.js";

const app = runningApp();

/** A signed-in user whose payment app has not told the app how it ended. */
async function payer(shell) {
  await app.bend();
  const phone = await app.phone(inShell(shell));
  await phone.signIn();
  await phone.see("驰岳X5");
  return { ...phone, ...shellOf(phone.page) };
}

/** How each road leads to the cashier, and what tells the user that he has paid. */
const roads = {
  MyCarOrderPage: {
    async begin({ page, shown }) {
      await openScene(page, "MyCarOrderPage", { index: 2 });
      await shown().getByText("付款", { exact: true }).first().tap();
    },
    isPaid: ({ see }) => see("支付成功，请耐心等待商家发货！"),
  },
  JoinYearCarPage: {
    async begin({ page, press, fill }) {
      await openScene(page, "JoinYearCarPage");
      await fill("填写车牌号", "B6688K");
      await press("提交订单");
    },
    isPaid: ({ see }) => see("支付成功！"),
  },
  MyRecharge: {
    async begin({ page, press }) {
      await openScene(page, "MyRecharge");
      await press("立即支付");
    },
    // Here no message is awaited: that the scene closes is the sign of success.
    isPaid: ({ closed }) => closed("MyRecharge"),
  },
};

it.each([
  ["MyCarOrderPage", "ios", "unknown"],
  ["JoinYearCarPage", "android", "nothing"],
  ["MyRecharge", "android", "nothing"],
])("what was paid from %s is paid, though %s's payment app tells %s", async (road, os, tells) => {
  const user = await payer({ os });
  await roads[road].begin(user);
  await user.press("确认支付");
  // The payment app doesn't report success, yet the order must end as paid, so the app can't rely
  // on that report alone.
  await user.payOutside({ tells });
  await roads[road].isPaid(user);
});

it("the order's page and the list look again, though the user left before the payment had arrived", async () => {
  const user = await payer();
  const { page, shown, press, see } = user;
  await openScene(page, "MyCarOrderPage", { index: 2 });
  await shown().getByText("行车记录仪").first().tap();
  await see("取消订单");
  await press("付款");
  await press("确认支付");
  await page.waitForFunction(() => phone.payment);
  const { notifyUrl } = await page.evaluate(() => JSON.parse(phone.payment.payload));
  // The user comes back uncharged, and only the post below lets the payment arrive. This order
  // makes the page out of date when he leaves it.
  await user.payOutside({ charged: false });
  await page.request.post(notifyUrl);
  await page.evaluate(() => history.back());
  // Both scenes are looked up by their own key, so the list is checked as well as the order's page
  // that was opened from it.
  const gone = (key, text) =>
    page.locator(`[data-scene=${key}]`).getByText(text).first().waitFor({ state: "detached" });
  await gone("CarLifeGoodsOrderDetail", "取消订单");
  await gone("MyCarOrderPage", "行车记录仪");
});

it.each(["JoinYearCarPage", "MyRecharge"])("%s sells nothing more while nobody knows", async (road) => {
  const user = await payer();
  await roads[road].begin(user);
  await user.press("确认支付");
  await user.payOutside({ charged: false, tells: "unknown" });
  await user.see("支付待确认");
  // The scene that sells must have closed as well, since a form left open would let him order a
  // second time.
  await user.closed(road);
  expect(await user.shown().innerText()).not.toContain("重新支付");
});

it.each(["JoinYearCarPage", "MyRecharge"])(
  "%s sells nothing more when the payment arrives after he has left the cashier",
  async (road) => {
    const user = await payer();
    await roads[road].begin(user);
    await user.press("确认支付");
    await user.page.waitForFunction(() => phone.payment);
    const { notifyUrl } = await user.page.evaluate(() => JSON.parse(phone.payment.payload));
    await user.payOutside({ charged: false });
    await user.see("确认支付");
    await user.page.evaluate(() => history.back());
    // The cashier has to be gone before the payment is posted, or the test would show an arrival
    // that the cashier itself could still notice.
    await user.closed("ConfirmPay");
    await user.page.request.post(notifyUrl);
    // For MyRecharge this already waits for the closing. JoinYearCarPage shows a message first, so
    // its closing is checked separately below.
    await roads[road].isPaid(user);
    await user.closed(road);
  },
);

it.each(["结果未知", "付款后未返回"])(
  "the payment app that a browser stands in for offers %s",
  async (outcome) => {
    await app.bend();
    // Opened without `inShell`: the outcome is picked by its label through `pay`, with no payment
    // app to answer from outside.
    const user = await app.phone();
    await user.signIn();
    await user.see("驰岳X5");
    await roads.MyCarOrderPage.begin(user);
    await user.pay(outcome);
    await roads.MyCarOrderPage.isPaid(user);
  },
);
