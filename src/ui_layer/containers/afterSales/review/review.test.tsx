/*
 * Plays the review scene from the first tap to the body that reaches the service, with a demo user
 * signed in before each test. The service's next answers are bent or held back before the tap that
 * asks for them. What counts in the end is the bodies sent, the toasts shown and how often the
 * orders are told of a change.
 */
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { pressBack } from "@platform/backKey";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { demoOrderId } from "@service/data/orders/demo";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { albumHolds } from "@test/photos";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

/**
 * The placeholder of the words' input, by which `fill` finds it. It must stay the same as in the
 * editor.
 */
const WORDS = "写下购买体会和使用感受来帮助其他小伙伴~";

beforeEach(signInDemoUser);

/**
 * Builds a new object at each call, so a second call with the same arguments can show that the
 * scene left the first draft as it was.
 */
const draftOf = (name: Parameters<typeof demoOrderId>[0], orderType: number, ...ids: number[]) => ({
  orderId: demoOrderId(name),
  orderType,
  skus: ids.map((orderItemId) => ({ orderItemId, goodsImageUrl: { uri: "goods.svg" } })),
});

// Three taps, but two bodies and one event: the first try is refused, the second is taken, and the
// third ends in the success message without a further request.
it("sends a service's one score at every try, once taken no more, and leaves the draft alone", async () => {
  const sent = watchRequests();
  const orderChanged = vi.fn();
  // `events.on` returns the function that ends the listening, so no listener is left over for the
  // next test.
  onTestFinished(events.on(OrderDeviceEventKey, orderChanged));
  bend({ path: "comment-mapi/add", refuse: refuse("9999", "系统繁忙"), times: 1 });
  const orderData = draftOf("doneWash", 8, 1001, 1002);
  const { tap, shows } = await drawScene("GoodsAssessDetail", { orderData });
  await tap("服务满意度1星");
  for (const told of ["系统繁忙", "评价成功", "评价成功"]) {
    await tap("提交评价");
    await shows(told);
  }
  // A service's star goes into `serviceScore`, and its lines carry 0. The one star tapped
  // therefore shows as `serviceScore: 1` beside two lines with `commentScore: 0`.
  const skus = [1001, 1002].map((orderItemId) => ({ orderItemId, commentScore: 0 }));
  const review = { ...orderData, serviceScore: 1, skus };
  expect(bodiesTo(sent, "comment-mapi/add")).toEqual([review, review]);
  expect(orderData).toEqual(draftOf("doneWash", 8, 1001, 1002));
  expect(orderChanged).toHaveBeenCalledOnce();
});

it("sends goods' scores, cleaned words and the photos that were kept", async () => {
  const sent = watchRequests();
  const orderData = draftOf("receivedGoods", 7, 401);
  const { tap, fill, shows, place } = await drawScene("GoodsAssessDetail", { orderData });
  // The first text has nine characters, one below the least. The second has exactly ten, so it
  // passes the length check and fails on its ASCII comma.
  const refused = { 只有九个字的一句话: "评价请至少输入10个字", "十个字的话,带了逗号": "不可输入特殊字符" };
  for (const [text, told] of Object.entries(refused)) {
    await fill({ [WORDS]: text });
    await tap("提交评价");
    await shows(told);
  }
  // The outer spaces go and the emoji turns into a space, which leaves exactly ten characters. The
  // full-width comma is not a forbidden one.
  await fill({ [WORDS]: " 坐着很舒服，😀也透气 " });
  await tap("商品满意度4星");
  await tap("物流速度2星");
  // Each photo must be on the page before the next is picked, so that the answers "a", "b" and "c"
  // land in this order.
  for (const [at, data] of ["a", "b", "c"].entries()) {
    albumHolds(data);
    bend({ path: "uploadImage", data, times: 1 });
    await tap("添加照片");
    await tap("相册选择");
    await expect.poll(() => place.querySelector(`[aria-label=查看第${at + 1}张照片]`)).not.toBeNull();
  }
  // Takes "b" out of "a", "b", "c", hence the "a,c" expected below.
  await tap("查看第2张照片");
  await expect.poll(() => place.querySelector("[aria-label=删除]")).not.toBeNull();
  await tap("删除");
  await tap("提交评价");
  await shows("评价成功");
  const line = {
    orderItemId: 401,
    commentScore: 4,
    commentContent: "坐着很舒服， 也透气",
    commentImage: "a,c",
  };
  // The service's stars weren't touched and stay at the 5 they start with. The delivery score is
  // sent because the order is one of shipped goods.
  expect(bodiesTo(sent, "comment-mapi/add")).toEqual([
    { ...orderData, serviceScore: 5, logisticsScore: 2, skus: [line] },
  ]);
});

it.each([
  ["was lost", { status: 500 }],
  ["doesn't say so", { data: null }],
])("finds out that a review was taken though its answer %s", async (_, fault) => {
  const orderChanged = vi.fn();
  onTestFinished(events.on(OrderDeviceEventKey, orderChanged));
  // The service takes the review before its answer is spoilt, so the order itself has to show that
  // it was taken.
  bend({ path: "comment-mapi/add", actsFirst: true, ...fault });
  const { tap, shows } = await drawScene("GoodsAssessDetail", { orderData: draftOf("doneWash", 8, 1001) });
  await tap("提交评价");
  await shows("评价成功");
  expect(orderChanged).toHaveBeenCalledOnce();
});

it("lets the back key pass when the review hangs, and tells the orders after it was left", async () => {
  const orderChanged = vi.fn();
  onTestFinished(events.on(OrderDeviceEventKey, orderChanged));
  const release = hold({ path: "comment-mapi/add" });
  const { tap, place } = await drawScene("GoodsAssessDetail", { orderData: draftOf("doneWash", 8, 1001) });
  // Stopped before the tap, so that the wait begun by the tap moves on with `pass` and not with
  // the real clock.
  stopTimers();
  await tap("提交评价");
  expect(place.querySelector("[aria-label=加载中]")).not.toBeNull();
  expect(pressBack(), "the key is caught").toBe(true);
  await pass(4000);
  expect(pressBack(), "the key is caught").toBe(false);
  // The scene is gone before the answer comes. The event must still go out, because the order has
  // changed all the same.
  await settle(() => router.pop());
  release();
  await expect.poll(() => orderChanged).toHaveBeenCalledOnce();
});
