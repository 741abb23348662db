import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("the items that the car-life tab counts are booked with one more, paid, and stand in the order", async () => {
  const { faults, shown, press, fill, see, tab, pay, signIn } = await app.phone();
  await signIn();
  await see("驰岳X5");
  await tab("养车");
  await press("您有3项需要保养");

  await see("您的爱车有 3 项需要保养", "¥ 386.00");
  await press("雨刮片");
  await see("为您节省:¥178.00");
  await press("费用明细");
  await see("雨刮片 无骨静音 一对", "保养优惠券");
  await press("选时段");

  await see("davo养车（天河店）", "用券可抵扣50元");
  await shown().getByRole("tab").nth(2).tap();
  await shown().getByLabel("更多时段").first().tap();
  await shown().getByLabel("下单 14:00-15:00").first().tap();

  await see("已选4项", "到店保养券");
  const time = await shown()
    .getByText(/14:00-15:00/)
    .textContent();
  await fill("请输入联系人", "林晓");
  await fill("请输入联系电话", "13900139000");
  await press("去支付");
  await see("vu收银台");
  await pay();
  await press("查看订单");
  await see("davo养车（天河店）", time, "机油 全合成 5W-30 4L", "更换雨刮片");
  expect(faults).toEqual([]);
});

it.each([
  ["an advert's package", "大保养", []],
  ["packages of one's own choice", "自选套餐", ["选择时段"]],
])("%s: from the car-life tab through the cart to the paid order", async (_, entry, steps) => {
  const { page, faults, shown, press, see, tab, pay, signIn } = await app.phone();
  await signIn();
  await see("驰岳X5");
  await tab("养车");
  await shown().getByLabel("单面喷漆").scrollIntoViewIfNeeded();
  await shown().getByLabel(entry).tap();
  for (const step of steps) await press(step);

  await page.locator("[data-scene=SelectTime]").getByRole("tab").nth(2).tap();
  await shown().getByLabel("下单 10:00-11:00").tap();
  await see("陈伟", "13800138000", "粤A8K62Q");
  await press("去支付");
  await pay();
  await press("查看订单");
  await see("10:00-11:00", "机油 全合成 5W-30 4L", "更换空调滤清器");
  expect(faults).toEqual([]);
});
