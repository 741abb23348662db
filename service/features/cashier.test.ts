/*
 * Tests paying for an order from the payment request to the notification that completes it, by
 * calling the server's answer function directly. Each test starts with a new payment request for
 * the same unpaid demo order.
 */
import { isRecord } from "@globals";
import { beforeEach, expect, it } from "vitest";
import { HOUR, moveAhead } from "../clock";
import { demoOrderId } from "../data/orders/demo";
import { orderById } from "../data/orders/orders";
import { paymentAddress } from "../data/orders/payments";
import { answer } from "../index";
import { issueToken, type User } from "../state";

const userOf = (id: string): User => ({ id, mobile: "", password: "", nickname: "" });
const [owner, stranger] = [userOf("10001"), userOf("10002")];
const targetId = demoOrderId("unpaidGoods");

/**
 * A body that isn't a record becomes {}, so the expectation on its message fails instead of the
 * access throwing. Without a user no token is sent, as in the notify calls.
 */
async function ask(method: "GET" | "POST", path: string, user?: User, body = {}) {
  const { pathname, searchParams: query } = new URL(paymentAddress(path));
  const headers = { token: user && issueToken(user).token };
  const answered = await answer({ method, path: pathname, query, headers, body });
  return isRecord(answered.body) ? answered.body : {};
}

let requestId = "";
beforeEach(async () => {
  const { data } = await ask("POST", "createPayment", owner, { targetId, type: "7" });
  // Fails at once if no request was created, before a test runs with a useless id.
  requestId = isRecord(data) ? String(data.requestId) : expect.fail();
});

it("takes the order's amount and no other, and only once", async () => {
  const prepay = (fee: string) => ask("GET", `prepay/wechat?requestId=${requestId}&fee=${fee}`, owner);
  expect((await prepay("0.01")).msg).toBe("支付金额与订单不符");
  // The status is read after prepay has finished and is still 1: only the notification marks the
  // order as paid.
  expect([(await prepay("379")).data, orderById(owner, targetId)?.status]).toMatchObject([
    { amount: 379 },
    1,
  ]);
  expect((await ask("POST", `notify/${requestId}`)).success).toBe(true);
  expect(orderById(owner, targetId)?.status).toBe(30);
  expect((await ask("POST", `notify/${requestId}`)).msg).toBe("该订单已支付，请勿重复支付");
});

it("takes nothing for another user's order, or for one that has run out meanwhile", async () => {
  expect((await ask("POST", "createPayment", stranger, { targetId, type: 7 })).msg).toBe("订单不存在");
  expect((await ask("GET", `prepay/wechat?requestId=${requestId}`, stranger)).msg).toBe("支付请求不存在");
  // The request was made before the clock moves, so the order runs out between request and
  // notification.
  moveAhead(25 * HOUR);
  expect((await ask("POST", `notify/${requestId}`)).msg).toBe("订单已取消，无法支付");
});
