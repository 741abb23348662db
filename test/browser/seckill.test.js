/*
 * Walks one buyer through a flash sale, from a guest's booking to the paid order. Times, names and
 * the deposit come from the service's own data, and goTo gets moments reckoned from them.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest subscribes, is there when the sale opens, wins a place and pays the deposit", async () => {
  const { page, faults, openMall, shown, press, fill, compose, see, inSheet, pay, enterOwner, goTo } =
    await app.phone();
  const { salesOf } = await import("@service/data/carSales/offersOnSale.ts");
  // A function, as the offer is looked up twice: first for its end, then anew once the clock is a
  // second past that.
  const coming = () => salesOf("flash").find(({ place }) => place === 0);
  await goTo(coming().endsAt + 1000);
  const { sku, beginsAt, deposit, model } = coming();

  await openMall("限时抢购");
  await shown().getByRole("button").filter({ hasText: model.carSerialName }).first().tap();
  await press("马上预约");
  await fill("手机号码", "13900139000");
  await press("获取验证码");
  await see("已发送验证码");
  await fill("验证码", "123456");
  await press("立即预约");
  await see("恭喜你预约成功");

  await goTo(beginsAt - 25_000);
  await see("即将开抢");
  await goTo(beginsAt + 1000);
  await press("提车城市");
  await press("请选择提车地址");
  await page
    .getByRole("dialog")
    .getByText(new RegExp(`${model.brandName}.*店`))
    .first()
    .tap();
  await page.getByRole("dialog").waitFor({ state: "detached" });
  // Listens before the tap, or the response could be gone by the time anyone waits for it.
  const picture = page.waitForResponse(/captcha-api/);
  await shown().getByText(`￥${deposit}`).tap();
  // The picture is markup with one character to a text element: ">a</text>" and ">7</text>" give
  // "a7".
  const letters = [...(await (await picture).text()).matchAll(/>(\w)<\/text>/g)].map(([, letter]) => letter);
  await compose(page.getByPlaceholder("请输入图形验证码"), letters.join(""));
  await inSheet("确定");

  await enterOwner();
  await press("提交订单");
  await see("vu收银台");
  // Being attached is enough, as the checkout may cover this scene.
  await page.locator("[data-scene=SecKillNewCarDetail]").getByText("已抢1件").waitFor({ state: "attached" });
  await pay();
  await press("查看订单");
  await see(model.name, sku.exterior, "林晓");
  expect(faults).toEqual([]);
});
