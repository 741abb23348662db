/*
 * Checks what the browse history keeps, what it removes and to whom it shows a visit, with only
 * the date faked. The customer id in SessionStore decides which shelf a call works on, so the
 * tests sign customers in and out by changing that id.
 */
import { SessionStore } from "@network/SessionStore";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BrowseHistoryStore as history, type Visit } from "./BrowseHistoryStore";

const car = (productId: number, more: Partial<Visit> = {}): Visit => ({ pageId: "0903", productId, ...more });
const goods = (goodsId: number, merchantId: number): Visit => ({ pageId: "1803", goodsId, merchantId });
/**
 * The zone is written out, so the expected day does not depend on the machine's own.
 */
const at = (time: string) => vi.setSystemTime(new Date(`${time}+08:00`));

beforeEach(async () => {
  // Timers other than the date stay real, so asynchronous work in the store can go on.
  vi.useFakeTimers({ toFake: ["Date"] });
  // This comes before the removal because removeAllList empties only the current customer's shelf,
  // here the guest's. The shelves of named customers are left alone.
  SessionStore.saveCustomerId("");
  await Promise.all([history.removeAllList("NEWCAR"), history.removeAllList("CARLIFE")]);
});
afterEach(() => {
  vi.useRealTimers();
});

test("a second visit takes the place of the first, and goods of two merchants stand side by side", async () => {
  at("2026-03-07T23:59:00");
  history.saveHistory("NEWCAR", car(7));
  // Only two minutes later, but past midnight in China, so the record's date has to change from
  // 3月7日 to 3月8日.
  at("2026-03-08T00:01:00");
  const again = car(7, { pageId: "0803", fixedprice: 12.98 });
  history.saveHistory("NEWCAR", again);
  history.saveHistory("CARLIFE", goods(123, 45));
  history.saveHistory("CARLIFE", goods(123, 46));

  const stamp = { id: 7, date: "3月8日", timeStamp: Date.now(), goodsState: "", activityType: "" };
  expect(await history.getNewCarList()).toEqual([
    { pageId: "0803", productId: 7, fixedprice: 12.98, ...stamp },
  ]);
  // saveHistory writes the stamp into the very object it was given, so the caller's visit carries
  // the id and date too.
  expect(again).toMatchObject({ id: 7, date: "3月8日" });
  // The id joins goods and merchant: 123 and 45 give "12345", 123 and 46 give "12346".
  expect((await history.getCarLifeList()).map(({ id }) => id)).toEqual(["12345", "12346"]);
  expect(await history.getAllBrowseCount()).toBe(3);
});

test("only what is named goes", async () => {
  for (const id of [1, 2, 3]) history.saveHistory("NEWCAR", car(id));
  history.saveHistory("CARLIFE", goods(1, 1));
  history.removeList("NEWCAR", 2);
  // No record has the id 9; removing it must leave the others as they are.
  history.removeList("NEWCAR", 9);
  expect((await history.getNewCarList()).map(({ id }) => id)).toEqual([1, 3]);
  history.removeAllList("NEWCAR");
  expect([await history.getNewCarList(), await history.getAllBrowseCount()]).toEqual([[], 1]);
});

test("a customer finds what he looked at, also before he signed in, and nobody else does", async () => {
  await history.saveHistory("NEWCAR", car(1));
  SessionStore.saveCustomerId("10001");
  await history.saveHistory("NEWCAR", car(2));
  // Reading as a customer moves the guest's visits to his own shelf. That makes two here, and
  // leaves nothing for the guest or for customer 10002 below.
  expect(await history.getAllBrowseCount()).toBe(2);

  SessionStore.saveCustomerId("");
  expect(await history.getAllBrowseCount()).toBe(0);
  SessionStore.saveCustomerId("10002");
  expect(await history.getAllBrowseCount()).toBe(0);

  SessionStore.saveCustomerId("10001");
  expect((await history.getNewCarList()).map(({ id }) => id).sort()).toEqual([1, 2]);
  // The setup before each test does not reach this customer's shelf, so the test empties it
  // itself.
  await history.removeAllList("NEWCAR");
});
