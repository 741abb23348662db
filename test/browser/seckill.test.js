import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a guest subscribes, is there when the sale opens, wins a place and pays the deposit", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, pay } = handOf(page);
  const inPop = (text) => page.getByRole("dialog").getByText(text, { exact: true }).last().tap();
  const { salesOf } = await import("../../service/books/offersOnSale.ts");
  const { now } = await import("../../service/clock.ts");
  /** Moves the phone's and the service's clock to one moment. */
  const goTo = async (moment) => {
    await app.moveAhead(moment - now());
    await page.clock.setSystemTime(moment);
  };
  const coming = () => salesOf("flash").find(({ place }) => place === 0);
  await goTo(coming().endsAt + 1000);
  const { activityId, sku, beginsAt, deposit, model } = coming();
  const ids = { activityId, applyId: activityId, goodsSkuId: sku.id };

  await openScene(page, "SecKillNewCarDetail", ids);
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
  await goTo(now() + 1000);
  const picture = page.waitForResponse(/captcha-api/);
  await shown().getByText(`￥${deposit}`).tap();
  const letters = [...(await (await picture).text()).matchAll(/>(\w)<\/text>/g)].map(([, letter]) => letter);
  await page.getByPlaceholder("请输入图形验证码").fill(letters.join(""));
  await inPop("确定");

  await fill("请输入上牌人姓名", "林晓");
  await fill("请输入手机号码", "13900139000");
  await press("请输入身份证号码");
  for (const key of [..."44010619920308002X", "确定"]) await inPop(key);
  await press("提交订单");
  await see("vu收银台");
  await page.locator("[data-scene=SecKillNewCarDetail]").getByText("已抢1件").waitFor({ state: "attached" });
  await pay();
  await press("查看订单");
  await see(model.name, sku.exterior, "林晓");
  expect(faults).toEqual([]);
});
