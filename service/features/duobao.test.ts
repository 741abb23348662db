import { callRoute } from "@test/callRoute";
import { demoUser } from "@test/signIn";
import { expect, it } from "vitest";
import { MINUTE, moveAhead } from "../clock";
import { type Sale, salesOf } from "../data/carSales/offersOnSale";
import { activityIdOf, findStage, stageOf } from "../data/lotteries/lotteries";
import { addCoins, balanceOf } from "../data/users/coins";
import type { User } from "../state";
import { routes } from "./duobao";

const saleAt = (place: number) => salesOf("lottery")[place] ?? expect.fail();

const post = (name: string, user: User, body: Record<string, unknown>) =>
  callRoute(routes, `oneyuanbuy-mapi/${name}`, { user, body });
const buy = (sale: Sale, number: number) =>
  post("buy", demoUser(), { activityId: activityIdOf(sale), stageId: sale.activityId, number });

it.each([
  [0, 287, "vu币余额不足"],
  [0, -5, "参与人次不正确"],
  [0, 0.5, "参与人次不正确"],
  [0, 9_999_999, "剩余人次不足"],
  [1, 101, "超出本期参与人次限制"],
])("takes no coins in stage %i for %d shares: %s", (place, count, msg) => {
  expect(buy(saleAt(place), count)).toMatchObject({ success: false, msg });
  expect([balanceOf(demoUser()), stageOf(saleAt(place), demoUser()).held]).toEqual([286, 0]);
});

it("sells each number once, draws one of them a minute after the last, and goes on to the next stage", () => {
  const sale = saleAt(0);
  expect(buy(sale, 7)).toMatchObject({ success: true });
  const { own } = stageOf(sale, demoUser());
  moveAhead(3 * MINUTE);
  expect(stageOf(sale)).toMatchObject({ status: 3, sold: sale.price, winner: undefined });
  expect(buy(sale, 1)).toMatchObject({ msg: "本期夺宝已结束" });

  moveAhead(MINUTE);
  const drawn = stageOf(sale, demoUser());
  expect([drawn.status, drawn.own]).toEqual([4, own]);
  const ends = drawn.purchases.map(({ firstNumber, count }) => firstNumber + count);
  expect(drawn.purchases.slice(1).map(({ firstNumber }) => firstNumber)).toEqual(ends.slice(0, -1));
  const { number = 0, purchase } = drawn.winner ?? {};
  expect(number - (purchase?.firstNumber ?? 0)).toBeLessThan(purchase?.count ?? 0);
  expect(findStage(activityIdOf(sale))?.activityId).toBe(sale.activityId + 1);
});

it("counts down at once when a user buys all that is left", () => {
  const sale = saleAt(4);
  addCoins(demoUser(), sale.price);
  buy(sale, sale.price - stageOf(sale).sold);
  expect(stageOf(sale)).toMatchObject({ status: 3, secondsLeft: 60 });
});

it("gives a prize to its winner only, and once", () => {
  const claim = { orderId: "40100099-u0", receiverName: "林晓", receiverPhone: "13900139000" };
  expect(post("receive/", { ...demoUser(), id: "10002" }, claim)).toMatchObject({ msg: "中奖记录不存在" });
  expect(post("receive/", demoUser(), claim)).toMatchObject({ success: true });
  expect(post("receive/", demoUser(), claim)).toMatchObject({ msg: "该奖品已领取" });
});
