import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("adds a car through the picker, completes it, and always keeps a current one", async () => {
  await app.bend();
  const { faults, shown, press, see, answer, back, signIn } = await app.phone();
  const rowOf = (model) => shown().getByRole("listitem").filter({ hasText: model });
  const onRow = (model, action) => rowOf(model).getByText(action, { exact: true }).tap();

  await signIn();
  await see("驰岳X5");
  await press("我的爱车");
  await see("安澜L7");

  await press("添加爱车");
  await press("诺瑞克");
  await press("诺瑞克N60");
  await press("2024 款");
  await press("诺瑞克N60 2024款 2.0T 豪华型");
  await see("诺瑞克N60");
  await rowOf("诺瑞克").getByText("已设为默认").waitFor();

  await onRow("诺瑞克", "编辑");
  await shown().getByLabel("车牌号码").fill("8K62Q");
  await press("编辑");
  for (const key of ["3", "0", "5", "确定"]) await press(key);
  await see("305km");
  await back();

  await onRow("安澜", "设为默认");
  await rowOf("安澜").getByText("已设为默认").waitFor();
  await onRow("安澜", "删除");
  await press("确定删除");
  await answer("确定");
  await onRow("驰岳", "删除");
  await press("确定删除");
  await see("删除成功");
  await rowOf("驰岳").waitFor({ state: "detached" });
  await back();
  await see("安澜L7", "28400km");

  await press("我的爱车");
  await onRow("诺瑞克", "编辑");
  await see("305km");
  await expect.poll(() => shown().getByLabel("车牌号码").inputValue()).toBe("8K62Q");
  expect(faults).toEqual([]);
});
