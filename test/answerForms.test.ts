/*
 * Draws scenes twice, once from the service's plain answers and once with their values rewritten,
 * and expects the same text and pictures both times. shownBy resets the service, signs in and
 * draws; expectSame puts the rewrite between two such runs. Both runs start at the same fake
 * moment, so times on the screen can't make them differ.
 */
import { type Bend, bend } from "@service/control";
import { reset } from "@service/state";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { drawScene } from "./drawScene";
import { recordOf, rest } from "./sceneRecords";
import { signInDemoUser } from "./signIn";

/**
 * Matches the end of a name, in any case: asText turns an orderStatus of 3 into "3", while a
 * statusCount of 3 stays a number.
 */
const CODE = /(status|type|recommend|presentation|quantity)$/i;
const asText = (name: string, value: unknown) =>
  typeof value === "number" && CODE.test(name) ? String(value) : value;

const NOON = Date.parse("2026-06-10T12:00+08:00");
beforeAll(() => {
  // What isn't in this list, such as microtasks, stays real, so promises settle without the clock
  // being moved.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
});
afterAll(() => void vi.useRealTimers());

async function shownBy(key: string) {
  vi.setSystemTime(NOON);
  reset();
  signInDemoUser();
  const scene = await drawScene(key, recordOf(key));
  await rest();
  // The query is cut off, so pictures are compared by the address before it.
  const pictures = [...scene.place.querySelectorAll("img")].map(({ src }) => src.split("?")[0]);
  const shown = { text: scene.text(), pictures };
  await scene.close();
  return shown;
}

/** As a real service leaves out what there is none of. */
const nullForZero = (_name: string, value: unknown) => (value === 0 ? null : value);

async function expectSame(key: string, rewrite: Bend["rewrite"]) {
  // The plain result has to be taken before bend, whose rewrite would otherwise shape both runs.
  const shown = await shownBy(key);
  bend({ path: "/", rewrite });
  expect(await shownBy(key)).toEqual(shown);
}

it.each([
  "ActHelpDetail",
  "AuctionNewCarDetail",
  "BuyCar",
  "CarLifeGoodsCancelDetail",
  "CarLiveGroupPurchaseChannel",
  "CarLiveGroupPurchaseDetail",
  "CommidityList",
  "CouponManager",
  "DuobaoChannelPage",
  "FloorPriceOrderDetail",
  "GroupPurchaseDetail",
  "MyAuction",
  "MyCardList",
  "MyCardOrderList",
  "MyDuoBaoDetails",
  "MyInquiryListReact",
  "SecKillNewCarChannel",
  "SecKillNewCarDetail",
  "SelfSeverWash",
  "YJCoinManager",
  "YJHeadMainPage",
])("%s shows the same when the service sends its codes as text", (key) => expectSame(key, asText));

it.each([
  "CarLifeSecKillList",
  "CarOrderDetail",
  "FloorPriceOrderDetail",
  "MyAuction",
  "OrderDetailNewCar",
  "SecKillNewCarChannel",
  "SelfSeverWash",
])("%s shows the same when the service sends null for 0", (key) => expectSame(key, nullForZero));
