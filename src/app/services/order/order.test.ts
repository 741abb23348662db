/*
 * Pins what the order helpers derive from channel, type and status: buttons, status words and the
 * detail scene. It also covers the draft of a review and the question asked before a receipt, for
 * which each case sets its own answer about refunds.
 */
import { bend } from "@service/control";
import { catchOpenings } from "@test/navigation";
import { signInDemoUser } from "@test/signIn";
import { describe, expect, it } from "vitest";
import { getButtons, orderDetailOperateMirror, orderListOperateMirror } from "./OrderModel";
import { getOrderComment, gotoOrderDetail } from "./OrderRouting";
import { getStatusMessage } from "./OrderStatusTexts";
import { checkReceiptGoodRefundStatus } from "./ReceiptRefundCheck";

describe("the buttons of an order", () => {
  // The last two columns are the labels in the list and on the detail page, in their order. The
  // type counts as a number here: 7 at status 31 has buttons, "7" has none.
  it.each([
    ["2", 7, 1, "取消订单 付款", "取消订单 付款"],
    ["2", 7, 31, "再次购买 查看物流 确认收货", "查看物流 确认收货"],
    ["2", 7, 200, "查看物流 评价晒单 再次购买", "再次购买"],
    ["2", 9, 1, "付款", "取消订单 付款"],
    ["2", 19, 200, "评价晒单", "评价晒单"],
    ["2", 21, 1, "付款", "付款"],
    ["2", 21, 200, "", ""],
    ["1", 7, 2, "", "申请退款"],
    ["2", "7", 31, "", ""],
    [1, 2, 1, "", ""],
  ])("channel %j, type %j, status %j", (channel, type, status, inList, inDetail) => {
    const texts = [orderListOperateMirror, orderDetailOperateMirror].map((mirror) =>
      [...mirror(channel, type, status).keys()].join(" "),
    );
    expect(texts).toEqual([inList, inDetail]);
  });

  it("are a new set each time, and none for an empty list", () => {
    // Changes one returned map and asks again: a shared map would carry the added button over to
    // later orders.
    orderDetailOperateMirror("2", 7, 30).set("申请退款", 3);
    expect([...orderDetailOperateMirror("2", 7, 30)]).toEqual([["再次购买", 10]]);
    expect(getButtons([])).toBeNull();
  });
});

// Status 99 gives different words for canceling 1 and 0, so the status alone doesn't decide.
it.each([
  [1, 99, "您的退款申请已提交。"],
  [3, 201, "您已取消订单"],
  [0, 99, "订单跟踪状态"],
])("words canceling %j at status %j", (canceling, status, message) => {
  expect(getStatusMessage(canceling, status)).toBe(message);
});

// Numbers and texts lead to different places: 2 with 8 to OrderDetailServer, "2" with "8" to
// OrderDetailBreakRules. Where the scene is undefined, nothing may open.
it.each([
  [1, 7, "OrderDetailNewCar"],
  [2, 8, "OrderDetailServer"],
  ["2", 19, "CarLifeGoodsOrderDetail"],
  ["2", 21, "CarLifeGoodsOrderDetail"],
  ["2", 18, "CarLifeVitualGoodsOrderDetail"],
  ["2", 17, "CarLifeVitualCouponOrderDetail"],
  ["2", 12, "OrderDetailBreakRules"],
  ["2", "8", "OrderDetailBreakRules"],
  ["3", 7, undefined],
])("leads channel %j, type %j to its detail", (channel, type, scene) => {
  const push = catchOpenings();
  gotoOrderDetail(channel, type, "42");
  expect(push.mock.calls).toEqual(scene ? [[scene, { orderNum: "42" }]] : []);
  push.mockRestore();
});

it("drafts a review with a picture for each line, and a receiver only where there is one", () => {
  const items = [{ id: 1, skuId: 2, spuId: 3 }];
  const goods = getOrderComment({ id: "42", type: 7, items, orderReceiverModel: { receiverId: "" } });
  expect(goods?.skus).toEqual([
    { goodsImageUrl: { uri: "" }, orderItemId: 1, skuId: 2, spuId: 3, isAnonymat: 0 },
  ]);
  expect(goods).not.toHaveProperty("receiverId");
  // The same line under type 8 gets a picture of its own in place of the empty uri.
  expect(getOrderComment({ id: "42", type: 8, items })?.skus[0]?.goodsImageUrl).toContain("wash-car");
});

// The statuses count beside the type: under type 3, two refunds at 6 get the plain question, 6 and
// 1 the one about several refunds. A true `isReceipt` isn't enough either: type 1 at status 5
// still gets `cancel_action`.
it.each([
  [1, [1], true, "退款单将会自动撤销", "conformrecive_submit", ""],
  [1, [5], true, "经过平台仲裁", "cancel_action", "check_refund_detail"],
  [1, [6], true, "确认收货?", "conformrecive_submit", ""],
  [2, [2], true, "部分商品已申请退款", "conformrecive_submit", "check_refund_detail"],
  [2, [], true, "确认收货?", "conformrecive_submit", ""],
  [3, [6, 6], true, "确认收货?", "conformrecive_submit", ""],
  [3, [6, 1], true, "存在多个退款单", "conformrecive_submit", ""],
  ["3", ["6", "1"], true, "存在多个退款单", "conformrecive_submit", ""],
  [4, [6, 6], false, "不允许进行收货操作", "cancel_action", "check_refund_detail"],
])(
  "asks before a receipt: type %j, refunds %j",
  async (returnType, statuses, isReceipt, words, right, left) => {
    signInDemoUser();
    const returnList = statuses.map((status, id) => ({ id, status }));
    bend({ path: "checkReceipt", data: { returnType, returnList, isReceipt } });
    expect((await checkReceiptGoodRefundStatus({ id: "42" }))?.configs).toMatchObject({
      context: expect.stringContaining(words),
      oprateId: right,
      cancelOprateId: left,
    });
  },
);
