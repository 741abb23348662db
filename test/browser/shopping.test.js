/*
 * Walks through shopping as a user does, from the search for goods to a refund, and checks the
 * cart's touch menu, its layout after a deletion and a shared link. The long test is one chain:
 * its cart, order and refund each build on the step before, so a step can't be moved or left out
 * alone. Waiting for the merchant or the platform is replaced by moving the clock ahead.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";

const app = runningApp();

it("a guest finds goods, picks a variant, signs in and pays; he receives them, reviews them and wins a refund", async () => {
  const { page, faults, shown, press, fill, see, back, goHome, tab, inSheet, closed, pay, signInWhenAsked } =
    await app.phone();

  await tab("养车");
  await press("全部商品");
  await press("请输入商品名称");
  // The search field may have either role, so both are accepted.
  await shown().getByRole("searchbox").or(shown().getByRole("textbox")).fill("座垫");
  await page.keyboard.press("Enter");
  await press("四季通用透气座垫");
  await press("立即购买");
  await inSheet("雾霾蓝");
  await inSheet("加入购物车");

  await signInWhenAsked();
  await see("商品详情");
  // The sign-in interrupted the first attempt, so the goods are put into the cart once more.
  await press("加入购物车");
  await inSheet("加入购物车");
  await page.getByText("添加购物车成功！").waitFor();
  await press("购物车");
  await shown().getByLabel("选择全合成机油 5W-30").tap();
  await see("510.15");
  await press("结算(2)");

  // 510.15 less 50.00 gives 460.15, so the 26.85 is already taken off in the cart's sum.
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
  // The chosen coupon replaces the 50.00 instead of adding to it: 510.15 - 30.00 = 480.15.
  await see("-¥30.00", "¥480.15");
  await press("提交订单");

  await see("vu收银台", "480.15");
  await pay();
  await press("查看订单");
  await see("雾霾蓝", "车载香薰", "新港东路1088号6楼前台", "广州云驰科技有限公司", "480.15");

  await goHome();
  await tab("我的");
  // Has to come before the list is opened, so that the order is found there as shipped.
  app.moveAhead(61_000);
  await press("待收货");
  await shown()
    .getByLabel(/透气座垫/)
    .locator("visible=true")
    .first()
    .tap();
  await see("商户已发货", "480.15");
  await press("确认收货");
  // The button and its confirmation bear the same words. Waiting for the question makes the second
  // press meet the dialog.
  await see("确认收货?");
  await press("确认收货");

  await closed("CarLifeGoodsOrderDetail");
  await tab("全部");
  // A locator searches anew at each use, so this one still finds the order after the review has
  // changed the list.
  const order = shown().locator(".row:visible").filter({ hasText: "480.15" });
  await order.getByText("评价晒单").tap();
  await shown().getByPlaceholder("写下购买体会").first().fill("颜色和图片一样，坐久了也不闷");
  await press("提交评价");
  await closed("GoodsAssessDetail");

  await order.getByLabel(/透气座垫/).tap();
  await see("交易完成");
  const cover = shown().getByRole("listitem").filter({ hasText: "透气座垫" });
  await cover.getByText("申请售后").tap();
  for (const step of ["服务类型", "仅退款", "退款原因", "商品有质量问题", "提交申请"]) await press(step);
  await see("待商户处理");
  app.moveAhead(60_000);
  await back();
  await cover.getByText("待客户处理").tap();
  await see("商户拒绝了您的申请");
  await press("申请仲裁");
  await fill("请填写具体申请原因", "缝线开了");
  await press("提交");
  await see("待平台仲裁");
  app.moveAhead(120_000);
  await back();
  await cover.getByText("退款成功").tap();
  // Less than the 480.15 paid, because the cushion alone is returned and the order held another
  // article too.
  await see("款项已原路退回", "透气座垫", "427.4", "商品有质量问题");
  expect(faults).toEqual([]);
}, 240_000);

it("the menu of a long-pressed cart line outlasts the lifting of the finger", async () => {
  await app.bend();
  const { page, shown, press, see, signIn } = await app.phone();
  await signIn();
  await press("购物车");
  const name = shown().getByText("全合成机油 5W-30");
  // Hovering scrolls the line into view, which `boundingBox` alone would not do.
  await name.hover();
  const { x, y } = await name.boundingBox();

  // A `tap` would lift the finger at once. Separate touch events leave it down until the menu has
  // appeared.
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

it("what is left in a cart moves up to where the deleted goods stood", async () => {
  await app.bend();
  const { shown, press, see, inSheet, signIn } = await app.phone();
  const topOf = async (merchant) => (await shown().getByText(merchant).boundingBox()).y;
  await signIn();
  await press("购物车");
  await see("加油漏斗");
  const top = await topOf("davo自营旗舰店");
  await press("全选");
  // After everything has been selected, this tap takes one line out again, and that line survives
  // the deletion.
  await shown().getByLabel("选择车载香薰").tap();
  await press("编辑");
  await press("删除");
  await inSheet("确定");
  // Asks until the list has settled. With 0 digits, the two heights may differ by less than half a
  // pixel.
  await expect.poll(() => topOf("天河车品生活馆")).toBeCloseTo(top, 0);
});

it("a shared link shows the goods to somebody without the app", async () => {
  const { page } = await app.phone();
  await page.goto(`${app.pages}/car_goods_details/car_goods_details.html?m=11&g=80002`);
  await page.getByText("高清夜视行车记录仪").waitFor();
});
