/*
 * Checks order tracking at two levels. The first two tables call `mergeTimeline` and
 * `splitAtPhone` directly. The later tests draw a scene as the demo user set up by `beforeEach`,
 * and first hold or bend one of its two requests where the case needs it late, failed or filled
 * with chosen traces.
 */
import { openOutside } from "@platform/links";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { drawScene } from "@test/drawScene";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";
import { mergeTimeline, splitAtPhone } from "./timeline";

// Keeps the rest of the module real and replaces only `openOutside`, so that a tap on a phone
// number can be checked without leaving the page.
vi.mock(import("@platform/links"), async (load) => ({ ...(await load()), openOutside: vi.fn(() => true) }));
beforeEach(signInDemoUser);

const orderNum = demoOrderId("shippedGoods");

it.each([
  ["", ""],
  ["支付成功 提交订单", "甲 乙 支付成功 提交订单"],
  ["卖家发货 支付成功", "甲 乙 卖家发货 支付成功"],
  ["交易完成 卖家发货 支付成功 提交订单", "交易完成 甲 乙 卖家发货 支付成功"],
  ["提交订单 支付成功 卖家发货", "提交订单 支付成功 甲 乙"],
])("merges two traces into the steps %j", (names, merged) => {
  // `match` gives null for the empty string, so the first row merges two traces with no steps and
  // expects nothing back.
  const steps = (names.match(/\S+/g) ?? []).map((desc) => ({ desc }));
  const timeline = mergeTimeline(steps, [{ acceptStation: "甲" }, { acceptStation: "乙" }]);
  expect(timeline.map(({ desc, acceptStation }) => desc ?? acceptStation).join(" ")).toBe(merged);
});

it.each([
  ["网点020-38001234，派件员19912345678", "19912345678", 2],
  ["电话0757-86000123-12", "0757-86000123", 2],
  ["请拨38001234或38001234，单号9938001234000", "38001234", 3],
  ["运单713800138000123已揽收", undefined, 1],
  ["运单YC12345678已揽收", undefined, 1],
])("finds in %s the phone %s", (text, phone, pieces) => {
  // The counts are those of the text around the phone: two finds leave three pieces, and a phone
  // at the very end still leaves two. Digits inside a longer run, as in 9938001234000, do not
  // count as a find.
  const found = splitAtPhone(text);
  expect([found.phone, found.pieces.length]).toEqual([phone, pieces]);
});

it("follows a parcel and calls its courier", async () => {
  const { shows, text, tap } = await drawScene("OrderFallow", { orderNum });
  await shows("运单号：", "物流公司：", "提交订单");
  expect(text()).toMatch(/正在为您派送.*已揽收.*卖家发货.*支付成功/);
  await tap("19900000128");
  expect(openOutside).toHaveBeenCalledWith("tel:19900000128");
});

it("shows the order's steps while the courier is late", async () => {
  // Has to stand before the scene is drawn, or the courier's answer could arrive before the steps
  // are checked alone.
  const release = hold({ path: "logistics-mapi" });
  const { shows } = await drawScene("OrderFallow", { orderNum });
  await shows(`订单号：${orderNum}`, "卖家发货");
  release();
  await shows("运单号：", "已揽收");
});

it.each([
  ["shippedGoods", "运单号："],
  ["paidGoods", "订单跟踪加载失败"],
] as const)("without the steps of %s it shows %s", async (order, shown) => {
  bend({ path: "orderTrack", status: 500 });
  const { shows, text } = await drawScene("OrderFallow", { orderNum: demoOrderId(order) });
  await shows(shown, "网络异常");
  expect(text()).not.toContain("已揽收");
});

const taken = { acceptStation: "已揽收", acceptTime: "2026-03-01 09:00:00" };
const signed = { acceptStation: "已签收", acceptTime: "2026-03-02 08:00:00" };

it.each([
  [taken, signed],
  [signed, taken],
  [{ acceptStation: "已揽收" }, signed],
])("heads the courier's own list with its newest trace: %j, %j", async (...tracesInfos) => {
  // The signed trace must come first whether it was sent first or last, and also when the other
  // has no time.
  bend({ path: "logistics-mapi", data: { shipperName: "雁程速运", tracesInfos } });
  const { shows } = await drawScene("ExpressInfo", { orderId: orderNum });
  await shows("雁程速运", "物流跟踪已签收", "已揽收");
});
