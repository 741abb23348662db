/*
 * Runs help tasks through their life on a clock that the tests move themselves: won by simulated
 * friends, seeded for the demo user, or run out. Nothing happens in the background, so results
 * show only when orders or tasks are read after the clock has moved.
 */
import { orderStatus } from "@app/services/order/OrderModel";
import { OFFERS } from "@test/features/help";
import { demoUser } from "@test/signIn";
import { expect, test } from "vitest";
import { HOUR, moveAhead } from "../../clock";
import { ordersOf } from "../orders/orders";
import { helpOfferById } from "./offers";
import { goingTaskOf, helpTask, launchTask, piecesLeft, shareTask, TaskStatus, tasksOf } from "./tasks";

/**
 * Only launches. Without `shareTask` no simulated friend ever comes.
 */
function launched(applyId: number, quantity = 1) {
  const offer = helpOfferById(applyId);
  const goods = offer?.product.skus[0];
  if (!offer || !goods) throw new Error("no such offer");
  return launchTask(demoUser(), { offer, goods, quantity, terms: { type: 7 } });
}

// Two pieces at 9.9 make 19.8 to pay; a total of 0 skips payment and waits for delivery.
test.each([
  [OFFERS.perfume, 0, orderStatus.WAIT_DELIVERY],
  [OFFERS.seatCover, 19.8, orderStatus.WAIT_PAY],
])("with the last friend offer %i is one order of %d yuan", (applyId, orderAmount, status) => {
  const before = ordersOf(demoUser()).length;
  shareTask(launched(applyId, 2));
  // Ample time: even 12 friends, one every 7 seconds, need only 84 seconds.
  moveAhead(120_000);
  expect(ordersOf(demoUser())[0]).toMatchObject({ orderAmount, status, items: [{ quantity: 2 }] });
  expect(ordersOf(demoUser())).toHaveLength(before + 1);
});

test("the demo user has a task in each status, and each one won has its order at the help price", () => {
  const tasks = tasksOf(demoUser());
  expect(tasks.map(({ status }) => status).sort()).toEqual([1, 2, 3, 5, 6, 7]);
  const won = tasks.filter(({ status }) => [2, 5, 6].includes(status));
  expect(won.map(({ orderId }) => ordersOf(demoUser()).find(({ id }) => id === orderId))).toMatchObject(
    won.map(({ offer, goods }) => ({ orderAmount: offer.finalAmount, items: [{ skuId: goods.skuId }] })),
  );
});

test("a task that nobody has heard of runs out, and gives its pieces back", () => {
  const task = launched(OFFERS.childSeat);
  expect([helpTask(task, "a"), helpTask(task, "a")]).toEqual([undefined, "您已经助力过啦"]);
  // The going task holds one of the quota of 5.
  expect(piecesLeft(task.offer, task.goods)).toBe(4);
  moveAhead(25 * HOUR);
  expect(tasksOf(demoUser())[0]).toMatchObject({ status: TaskStatus.TIMED_OUT, friends: [{ visitor: "a" }] });
  // `helpTask` does not look at the clock; the read through `tasksOf` above has already ended the
  // task.
  expect(helpTask(task, "b")).toBe("该助力已结束");
  expect([goingTaskOf(demoUser(), task.offer), piecesLeft(task.offer, task.goods)]).toEqual([undefined, 5]);
});
