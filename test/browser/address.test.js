/*
 * Takes a newly registered user through the address book in one run: add, edit, make default,
 * delete. Helpers find a row by the name in it, fill in the text fields of the form and choose
 * from the region and street sheets. Each part builds on the addresses left by the one before.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a new user adds two addresses, changes one, makes it the default and deletes the other", async () => {
  const { page, faults, shown, press, fill, see, answer, signIn } = await app.phone();
  const rowOf = (name) => shown().getByRole("listitem").filter({ hasText: name });
  const onRow = (name, action) => rowOf(name).getByText(action, { exact: true }).tap();
  const sheet = page.getByRole("dialog");
  // Taps the choices in order, then waits until the sheet is gone, so the next step doesn't hit
  // one that is still closing.
  async function pick(row, ...choices) {
    await press(row);
    for (const choice of choices) await sheet.getByText(choice, { exact: true }).tap();
    await sheet.waitFor({ state: "detached" });
  }
  async function beginAddress(name, detail) {
    await press("+ 新建地址");
    await fill("请输入收货人姓名", name);
    await fill("请输入手机号码", "13900139000");
    await fill("请输入详细地址", detail);
  }

  // A direct call creates the user, whose address book is expected to be empty.
  await page.request.post(`${app.origin}/customer-main-mapp/register-mapi/register`, {
    data: { mobile: "13900139000", password: "second_1" },
  });
  await signIn({ mobile: "13900139000", password: "second_1" });
  await press("车主9000");
  await press("收货地址");
  await see("您还没有收货地址哦！");

  await beginAddress("王芳", "建国路88号");
  // Saving without a region brings an alert. Confirming the region sheet untouched then takes its
  // preset, 朝阳区 with 建外街道.
  await press("保存");
  await answer("确定");
  await pick("所在地区", "确定");
  await see("北京北京市朝阳区", "建外街道");
  await press("保存");
  await rowOf("王芳").getByText("北京北京市朝阳区建外街道").waitFor();

  await beginAddress("李娜", "复兴门内大街2号");
  await pick("所在地区", "西城区", "确定");
  await see("北京北京市西城区", "西长安街街道");
  await pick("街道", "金融街街道");
  await press("保存");
  await rowOf("李娜").getByText("北京北京市西城区金融街街道").waitFor();

  await onRow("李娜", "编辑");
  await fill("请输入详细地址", "月坛南街1号");
  await pick("街道", "月坛街道");
  await press("保存");
  await see("北京北京市西城区月坛街道", "月坛南街1号");

  await onRow("李娜", "设为默认");
  await page.getByText("设置成功!").waitFor();
  await onRow("王芳", "删除");
  await sheet.getByText("确定", { exact: true }).tap();
  await rowOf("王芳").waitFor({ state: "detached" });
  // isChecked() reads once, so it is polled until the list has caught up.
  await expect.poll(() => rowOf("李娜").getByRole("radio").isChecked()).toBe(true);
  expect(faults).toEqual([]);
});
