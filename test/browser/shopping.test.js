import { afterAll, beforeAll, expect, it } from "vitest";
import { startApp } from "./app.js";
import { handOf } from "./hand.js";
import { openScene } from "./phone.js";

let app;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app?.close());

it("a guest finds goods, picks a variant, signs in and checks out; the order shows what he chose", async () => {
  const { page, faults } = await app.phone();
  const { shown, press, fill, see, pay } = handOf(page);
  const inSheet = (text) => page.getByRole("dialog").getByText(text, { exact: true }).tap();

  await page.getByRole("tab", { name: "养车" }).tap();
  await press("全部商品");
  await press("内饰用品");
  await press("座垫脚垫");
  await press("四季通用透气座垫");
  await press("立即购买");
  await inSheet("雾霾蓝");
  await inSheet("加入购物车");

  await press("账号登录");
  await fill("请输入手机号码", "13800138000");
  await fill("请输入密码", "yunju2026");
  await press("登 录");
  await see("商品详情");
  await press("加入购物车");
  await inSheet("加入购物车");
  await page.getByText("添加购物车成功！").waitFor();
  await press("购物车");
  await shown().getByLabel("选择全合成机油 5W-30").tap();
  await see("510.15");
  await press("结算(2)");

  await see("共2件", "-¥26.85", "-¥50.00", "¥460.15");
  await press("陈伟");
  await press("新港东路1088号6楼前台");
  await see("填写订单", "琶洲街道");

  await press("发票信息");
  await press("纸质发票");
  await press("单位");
  await fill("请填写单位名称", "广州云驰科技有限公司");
  await fill("请填写纳税人识别码", "91440106MA59ABCD1X");
  await press("保存");
  await see("纸质（单位-广州云驰科技有限公司）");

  await press("优惠券");
  await press("车品通用满减券");
  await press("确认");
  await see("-¥30.00", "¥480.15");
  await press("提交订单");

  await see("vu收银台", "480.15");
  await pay();
  await press("查看订单");
  await see("雾霾蓝", "车载香薰", "新港东路1088号6楼前台", "广州云驰科技有限公司", "480.15");
  expect(faults).toEqual([]);
});

it("the menu of a long-pressed cart line outlasts the lifting of the finger", async () => {
  await app.bend();
  const { page } = await app.phone();
  const { shown, signIn, see } = handOf(page);
  await page.getByRole("tab", { name: "我的" }).tap();
  await signIn("13800138000", "yunju2026");
  await page.locator("[data-scene=UserLogin]").waitFor({ state: "detached" });
  await openScene(page, "BuyCar", { needBack: true });
  const name = shown().getByText("全合成机油 5W-30");
  await name.hover();
  const { x, y } = await name.boundingBox();

  const finger = await page.context().newCDPSession(page);
  await finger.send("Input.dispatchTouchEvent", {
    type: "touchStart",
    touchPoints: [{ x: x + 9, y: y + 9 }],
  });
  await see("移入收藏夹");
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  await page.getByRole("dialog").getByText("删除").click();
  await see("结算(1)");
});

it("a shared link shows the goods to somebody without the app", async () => {
  const { page } = await app.phone();
  await page.goto(`${app.pages}/car_goods_details/car_goods_details.html?m=11&g=80002`);
  await page.getByText("高清夜视行车记录仪").waitFor();
});
