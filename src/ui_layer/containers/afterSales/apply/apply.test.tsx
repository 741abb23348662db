/*
 * Tests the refund application at two levels. The first cases call the pure functions with small
 * hand-made orders and check amounts and codes. The others draw the scenes against the demo
 * service, tap through them as a user would and compare the requests that went out. `bend` and
 * `hold` change or delay the service's answers, which is how failures, lost answers and
 * overlapping requests are staged. Each test starts with the demo user signed in.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { detailOf } from "@service/data/orders/answer";
import { demoOrderId } from "@service/data/orders/demo";
import { orderById } from "@service/data/orders/orders";
import { ok, refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { albumHolds } from "@test/photos";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { doubleTap } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";
import { firstEntries, refundableAmount, requestOf } from "./application";

beforeEach(signInDemoUser);

/**
 * Throws on an unknown order, so a wrong name fails here and not later as an empty form.
 */
function demoOrder(name: Parameters<typeof demoOrderId>[0]): OrderDetail {
  const user = demoUser();
  const order = orderById(user, demoOrderId(name));
  if (!order) throw new Error(`no order "${name}"`);
  return detailOf(user, order);
}

/**
 * Opens the form for all items of the order unless `more` replaces them.
 */
async function drawForm(name: Parameters<typeof demoOrderId>[0], more = {}) {
  const orderData = demoOrder(name);
  const form = await drawScene("CarLifeGoodsApplyRefund", { orderData, items: orderData.items, ...more });
  // Waits for the answer to appear before tapping it, because the reasons may have to load first.
  const choose = async (row: string, answer: string) => {
    await form.tap(row);
    await form.shows(answer);
    await form.tap(answer);
  };
  return { ...form, choose };
}

// `sent` lists the goods state, the service type and the type of the request. The amounts differ
// by the freight share: 50 / 3 = 16.66 after the cut, and 9 / 3 = 3 more makes 19.66.
it.each([
  { status: 30, chosen: {}, amount: 19.66, sent: [1, 2, 6] },
  { status: 200, chosen: { serviceType: 1 }, amount: 16.66, sent: [2, 1, 2] },
  { status: 200, chosen: { serviceType: 2 }, amount: 19.66, sent: [2, 2, 6] },
  { status: 31, chosen: { goodsState: 1 }, amount: 19.66, sent: [1, 2, 6] },
  { status: 31, chosen: { goodsState: 2, serviceType: 1 }, amount: 16.66, sent: [2, 1, 2] },
])(
  "in status $status with $chosen one piece of three comes to $amount",
  ({ status, chosen, amount, sent }) => {
    const items = [{ id: 7, dealAmount: 50, freight: 9, quantity: 3, canReturnquantity: 1 }];
    const params = { orderData: { status }, items };
    const entries = { ...firstEntries(params), ...chosen };
    const request = requestOf(params, entries, []);
    expect(refundableAmount(params, entries)).toBe(amount);
    expect(request.items).toEqual([{ orderItemId: 7, returnAmount: amount, quantity: 1 }]);
    expect([request.goodsReceiveStatus, request.serviceType, request.type]).toEqual(sent);
  },
);

// 50 and 30.5 make 80.5. The freight of 5 isn't added, and the third item, with nothing left to
// return, is dropped from both the sum and the request.
it("refunds a service as a whole, without what an earlier refund has taken", () => {
  const items = [
    { dealAmount: 50, freight: 5 },
    { dealAmount: 30.5 },
    { dealAmount: 9, canReturnquantity: 0 },
  ];
  const params = { orderData: { status: 60, items }, isSevers: true };
  expect(refundableAmount(params, firstEntries(params))).toBe(80.5);
  expect(requestOf(params, firstEntries(params), []).items).toHaveLength(2);
});

it("applies once, for the ticked lines and the counted pieces, after all questions are answered", async () => {
  const sent = watchRequests();
  const backSuccessFunc = vi.fn();
  const orderData = demoOrder("shippedGoods");
  const { tap, told, shows, text, place } = await drawScene("CarLifeGoodsOrderBatchRefund", {
    orderData,
    backSuccessFunc,
  });
  // Nothing is ticked yet, so the disabled button must not open the form.
  await tap("确定");
  await tap("全选");
  // Ticking all and then taking away the first and third lines leaves the second. The single
  // checked box also shows that the one for all has gone off.
  await tap(orderData.items?.[0]?.skuName ?? "");
  await tap(orderData.items?.[2]?.skuName ?? "");
  expect(place.querySelectorAll("[aria-checked=true]")).toHaveLength(1);
  await tap("确定");
  await shows("可退金额：￥158");
  // The count starts at its most, two pieces for 158. The first tap can't raise it, the second
  // brings it to one, and the third can't go below that.
  for (const sign of ["增加", "减少", "减少"]) await tap(sign);
  // The bracket that follows the amount proves that it ends at 79 and isn't the start of a longer
  // number.
  expect(text()).toContain("可退金额：￥79（");

  // The order matters: each submission names the first question still open, and the service type
  // is asked only after the goods count as received. For the reason the sheet is merely closed,
  // which answers its ticked first row.
  for (const [row, answer] of Object.entries({
    货物状态: "已收到货",
    服务类型: "退货退款",
    退款原因: "关闭",
  })) {
    await tap("提交申请");
    expect(await told()).toBe(`请选择${row}`);
    await tap(row);
    await tap(answer);
  }
  // Holds the answer back so that the second tap falls while the first application is still on its
  // way.
  const release = hold({ path: "addReturn" });
  await tap("提交申请");
  await tap("提交申请");
  release();
  await shows("待商户处理", "退款原因：不想要了", "实际应退¥ 79.00");
  // An expected array must match in length too, so this also proves that just one application went
  // out.
  expect(bodiesTo(sent, "addReturn")).toMatchObject([
    { serviceType: 1, imgUrls: "", items: [{ orderItemId: 202, returnAmount: 79, quantity: 1 }] },
  ]);
  expect(backSuccessFunc).toHaveBeenCalledOnce();
});

it("applies for each line of an order by itself, also while another one's answer hangs", async () => {
  const sent = watchRequests();
  const [first, , last] = demoOrder("shippedGoods").items ?? [];
  const form = await drawForm("shippedGoods", { items: [first] });
  const apply = async (item = first) => {
    // Goes back to the opener before each application, so that every one gets a fresh form.
    await settle(() => router.popTo("Opener"));
    // A form that is still leaving would take the taps.
    await vi.waitFor(() => settle(() => expect(form.text()).not.toContain("提交申请")));
    await settle(() =>
      router.push("CarLifeGoodsApplyRefund", { orderData: demoOrder("shippedGoods"), items: [item] }),
    );
    await form.choose("货物状态", "未收到货");
    await form.choose("退款原因", "不想要了");
    await form.tap("提交申请");
  };
  // The first application hangs and later fails with a 500, while the second is already through.
  const release = hold({ path: "addReturn", status: 500, times: 1 });
  await apply(first);
  await apply(last);
  await form.shows("待商户处理");
  await settle(release);
  // The refund that has come since is not his.
  await apply(first);
  await form.shows("待商户处理");
  // Three sendings in this order show that neither the other line's refund nor the late failure
  // kept the first line from being sent again.
  expect(bodiesTo(sent, "addReturn").map(({ items }) => items[0].orderItemId)).toEqual(
    [first, last, first].map((line) => line?.id),
  );
});

it("loads the reasons again at each tap, once for a double one, and can be sent again after a refusal", async () => {
  const sent = watchRequests();
  // The load on opening fails, so the form starts without reasons; the first application is
  // refused with an empty message, which brings up the form's own text.
  bend(
    { path: "cancelReason", status: 500, times: 1 },
    { path: "addReturn", refuse: refuse("9", ""), times: 1 },
  );
  const { choose, tap, shows, told, place } = await drawForm("paidGoods");
  // This answer never comes.
  hold({ path: "cancelReason", times: 1 });
  // Looks the element up by hand, because a double tap needs the element itself and not its text.
  const [row] = [...place.querySelectorAll(".touch")].filter((one) => one.textContent?.includes("退款原因"));
  await doubleTap(row);
  await choose("退款原因", "商家迟迟未发货");
  // One request on opening, one for the double tap and one for the tap after it.
  expect(sent.filter(({ url }) => url.includes("cancelReason"))).toHaveLength(3);
  await tap("提交申请");
  await shows("提交失败，请新提交！");
  await told();
  // The refusal was set for one time only, so the same form now succeeds without being filled in
  // again.
  await tap("提交申请");
  await expect.poll(() => router.shown?.key).toBe("CarLifeGoodsCancelDetail");
});

it("opens no question over one that was tapped since", async () => {
  // Keeps the reasons on their way until the other question has been tapped.
  const release = hold({ path: "cancelReason" });
  const { tap, shows, text } = await drawForm("shippedGoods");
  await tap("退款原因");
  await tap("货物状态");
  release();
  await shows("未收到货");
  // Gives the late reasons time to open a sheet, so that their absence below means something.
  await settle();
  expect(text()).not.toContain("不想要了");
});

const LIST = "getReturnList";
/**
 * A list with some other refund in it, which must not be taken for the one just applied for.
 */
const OTHER = { returnInfoVos: [{ returnId: 5, returnStatus: 150 }] };
// `taken` says whether the service carries out the application before its answer is lost, `lists`
// how the list of refunds answers, `told` the messages of the tries that fail, in turn, and
// `sendings` how many applications go out in all. Only where the service hasn't acted may there be
// a second.
it.each([
  { taken: true, lists: [], told: [], sendings: 1 },
  {
    taken: true,
    lists: [
      { path: LIST, times: 1 },
      { path: LIST, status: 500, times: 2 },
    ],
    told: ["暂时无法确认"],
    sendings: 1,
  },
  // It acts after the app has looked.
  {
    taken: true,
    lists: [
      { path: LIST, times: 1 },
      { path: LIST, data: {}, times: 1 },
    ],
    told: ["提交失败，请新提交！"],
    sendings: 1,
  },
  // The order that the form was opened with doesn't know of this refund.
  { taken: false, lists: [{ path: LIST, data: OTHER }], told: ["提交失败，请新提交！"], sendings: 2 },
])("makes one refund though an answer is lost: $taken, $told", async ({ taken, lists, told, sendings }) => {
  const sent = watchRequests();
  bend({ path: "addReturn", actsFirst: taken, status: 500, times: 1 }, ...lists);
  const form = await drawForm("paidGoods");
  await form.choose("退款原因", "不想要了");
  for (const message of told) {
    await form.tap("提交申请");
    await form.shows(message);
    await form.told();
  }
  // The last try has to succeed in every case, whatever the earlier ones told.
  await form.tap("提交申请");
  await expect.poll(() => router.shown?.key).toBe("CarLifeGoodsCancelDetail");
  expect(bodiesTo(sent, "addReturn")).toHaveLength(sendings);
});

it("sends three vouchers at most, in their order, and no application when one has got no address", async () => {
  const sent = watchRequests();
  const { choose, tap, shows, told, place } = await drawForm("paidGoods");
  await choose("退款原因", "不想要了");
  // Offers one photo more than the limit; with three taken, the add tile is gone.
  albumHolds("a", "b", "c", "d");
  await choose("添加照片", "相册");
  expect(place.querySelector("[aria-label=添加照片]")).toBeNull();
  await tap("删除第2张照片");
  expect(await told()).toBe("确定要删除该图片?");

  // The upload succeeds but its answer holds no address. This must count as a failure and stop the
  // application.
  bend({ path: "uploadImage", refuse: ok([{}]), times: 1 });
  await tap("提交申请");
  await shows("上传图片失败！");
  expect(bodiesTo(sent, "addReturn")).toEqual([]);

  // The first photo's upload is held while the second can finish, yet the addresses are sent in
  // the order of the photos. There are two of them, as one of the three was removed.
  const release = hold({ path: "uploadImage", data: [{ oURL: "first" }], times: 1 });
  bend({ path: "uploadImage", data: [{ oURL: "second" }] });
  await tap("提交申请");
  release();
  await expect.poll(() => bodiesTo(sent, "addReturn")).toMatchObject([{ imgUrls: "first,second" }]);
});
