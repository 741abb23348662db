/*
 * Checks the card faces and the three screens that list or show cards, against the demo service
 * and with the demo user signed in before each test. Some tests replace or hold back the card
 * answer, and others watch the requests to see which card was made the default.
 */
import { currentYearCardId } from "@app/services/user/yearCard";
import { YearCardFace } from "@components/yearcard/CardFace";
import { scale } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ok, refuse } from "@service/types";
import { draw, settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";

const SUB = "8600320250602002";
/**
 * Gives the card ids of the setDefault requests in the order sent. A url ending in
 * "setDefault?cardId=12" splits into two pieces and yields "12"; other urls have no second piece
 * and add nothing.
 */
const defaultsIn = (sent: { url: string }[]) =>
  sent.flatMap(({ url }) => url.split("setDefault?cardId=")[1] ?? []);

beforeEach(signInDemoUser);

// With type 0 the end is cut to its day, while type 2 says only that the card has expired. The
// last card has neither a kind nor an end, and must still draw the year card's picture.
it.each([
  [
    { annualcarCard: { type: 3 }, id: 7, validityEndTime: "2018-05-31 23:59:59" },
    0,
    "card-sub",
    /^7.*2018-05-31到期$/,
  ],
  [{ annualcarCard: { type: 3 }, validityEndTime: "2018-05-31 23:59:59" }, 2, "card-expired", /\s已到期$/],
  [{ id: 7 }, 0, "card-year", /^免费剩余保养次数 到期$/],
])("the face of %j with type %i", async (card, type, picture, text) => {
  const face = await draw(<YearCardFace cardDetail={card} type={type} />);
  expect(face.place.querySelector("img")?.src).toContain(picture);
  expect(face.text()).toMatch(text);
});

it("swiping shows the next card's terms, and leaving makes it the default card", async () => {
  const heard = vi.fn();
  onTestFinished(events.on("UPDATE_YEARCARD", heard));
  const page = await drawScene("MyCardDetail");
  await page.shows("服务码：", "全年免费基础保养", "一年内最多三次");
  const strip = page.place.querySelector(".sideways");
  // The strip is moved first and the event sent by hand afterwards, so that whoever hears it reads
  // the new offset.
  strip?.scrollTo({ left: scale(600) });
  await settle(() => strip?.dispatchEvent(new Event("scroll")));
  await page.shows("超值小保养权益及活动规则", "180天");
  expect(page.text()).not.toContain("服务码");

  await page.tap("返回");
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());
  // Opened anew, the screen must start on the second card without a swipe, which shows that the
  // new default was kept.
  await settle(() => router.push("MyCardDetail", {}));
  await page.shows("超值小保养权益及活动规则");
});

it("the twelfth card stays the default one", async () => {
  // Places count from 0, so place 11 is the card with id 12, the only one with isCheck set.
  const cards = Array.from({ length: 14 }, (_, place) => ({ id: place + 1, isCheck: place === 11 }));
  bend({ path: "myCardList", refuse: ok(cards) });
  const sent = watchRequests();
  const page = await drawScene("MyCardDetail");
  await page.shows("年卡权益");
  await page.tap("返回");
  expect(defaultsIn(sent)).toEqual(["12"]);
});

it("before the cards have come nothing is booked or sent", async () => {
  // The cards are held back until the test ends, so both taps meet a screen without them. Booking
  // must open nothing, which is why one step back already leads to the opener.
  onTestFinished(hold({ path: "myCardList" }));
  const sent = watchRequests();
  const page = await drawScene("MyCardDetail");
  await page.tap("预约保养");
  await page.tap("返回");
  expect([router.shown?.key, defaultsIn(sent)]).toEqual(["Opener", []]);
});

it("a picked card is handed back, and marked when the list opens again", async () => {
  const callBack = vi.fn();
  const page = await drawScene("MyCardList", { id: "8600120250318001", callBack });
  const marked = () => page.place.querySelector("[aria-checked=true]")?.textContent;
  await page.shows(SUB);
  // Nothing has been picked yet, so the mark comes from the id in the params.
  expect(marked()).toContain("davo养车年卡");
  await page.tap(SUB);
  // One call with one argument reads as [[SUB]] in the mock's record.
  expect([callBack.mock.calls, currentYearCardId, router.shown?.key]).toEqual([[[SUB]], SUB, "Opener"]);

  // The params name the first card again, but the stored pick goes before them.
  await settle(() => router.push("MyCardList", { id: "8600120250318001" }));
  await vi.waitFor(() => expect(marked()).toContain(SUB));
});

// The first code stands for an empty list and brings the screen's own text; the second is a
// failure and brings the server's message.
it.each([
  [refuse("CLMAN3004", "没有"), "暂无过期保养卡"],
  [refuse("9999", "系统繁忙"), "系统繁忙"],
])("the expired cards tell an empty list from a failure", async (answer, text) => {
  bend({ path: "myCardList", refuse: answer });
  await (await drawScene("HistoryCardList")).shows(text);
});
