/*
 * Drives the enquiry forms against a simulated service, once for a single given dealer and
 * otherwise for a list of dealers with checkboxes. A test first sets how the service will answer
 * with `bend` or `hold`, then fills and taps the form as a user would. The outcome is read from
 * the visible text, from the recorded request bodies or from the leads that the service has
 * stored. The order matters: a request must be bent or held before the tap that sends it.
 */
import { LOST_AFTER_MS } from "@platform/patience";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { allLeads } from "@service/data/carSales/leads";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { pass, stopTimers } from "@test/time";
import { afterEach, beforeEach, expect, it, vi } from "vitest";

// Vitest lifts this mock above the imports, so the screens find the fixed position from their
// first use.
vi.mock("@platform/position", () => ({
  currentPosition: async () => ({ longitude: 113.3, latitude: 23.1 }),
}));

beforeEach(() => void allowQuickTaps());
afterEach(() => void vi.restoreAllMocks());

/**
 * The label has a non-breaking space between its two characters; an ordinary space would be a
 * different string.
 */
const SUBMIT = "提\u00a0交";
const LIST = "merchantApi/list";
const car = {
  carBrand: { id: 1, name: "安澜" },
  carSerial: { id: 302, name: "安澜L7" },
  carModel: { id: 30201, name: "舒适型" },
};
const contact = { 请输入您的姓名: "林晓", 请输入您的手机号码: "13900139000" };
const askOne = () =>
  drawScene("AgencyEnquiryContainer", { ...car, agencyInfo: { id: 27846111, name: "白云店" } });

// The name is checked first: with both fields empty just the name is asked for. A single blank
// passes as a name, so the second row gets as far as the phone. The third number has eleven digits
// but begins with 2.
it.each([
  ["", "", "请输入您的姓名"],
  [" ", "", "请输入您的手机"],
  ["林晓", "23900139000", "请输入正确的手机号码"],
])("refuses the name '%s' with the phone '%s'", async (name, phone, message) => {
  const form = await askOne();
  await form.fill({ 请输入您的姓名: name, 请输入您的手机号码: phone });
  await form.tap(SUBMIT);
  expect(form.place.querySelector("[role=status]")?.textContent).toBe(message);
  expect(allLeads()).toEqual([]);
});

it("keeps the form after a refusal, then sends the changed model once; an answer without data is a success", async () => {
  const sent = watchRequests();
  const form = await askOne();
  await form.fill(contact);
  // One refusal is set up, so the first save fails and the next one can go through with the same
  // name and phone still in the form.
  bend({ path: "merchantApi/save", refuse: refuse("9999", "系统繁忙"), times: 1 });
  await form.tap(SUBMIT);
  await form.shows('"系统繁忙"');

  const other = "安澜L7 2025款 2.0T 豪华型";
  await form.tap("舒适型");
  await form.shows(other);
  await form.tap(other);
  // The answer is kept back so that the second tap falls while the first save is still under way.
  const release = hold({ path: "merchantApi/save", data: null });
  await form.tap(SUBMIT);
  await form.tap(SUBMIT);
  release();
  await form.shows("提交成功");
  expect(router.stack).toHaveLength(1);
  // `slice(1)` drops the refused save. The exact match on what remains shows that the two taps
  // sent one request, with model 30202 in place of the 30201 that the form was opened with.
  expect(bodiesTo(sent, "save").slice(1)).toEqual([
    {
      brandId: 1,
      brandName: "安澜",
      carModelId: 30202,
      carModelName: other,
      carSerialId: 302,
      carSerialName: "安澜L7",
      linkman: "林晓",
      mobile: "13900139000",
      merchantIds: [27846111],
      merchantNames: ["白云店"],
      channel: "DODU_DIZ",
    },
  ]);
});

it("sends each ticked 4S shop's id with its own name, in the order of ticking", async () => {
  // Shops 1 and 4 share a name, so a lookup by name would mix them up; the test tells them apart
  // by address. The type comes as a number for one shop and as a string for the others.
  const shops = ["同名店", "乙店", "综合店", "同名店", "戊店"].map((name, place) => ({
    id: place + 1,
    name,
    address: `${place + 1}号`,
    merchantType: name === "综合店" ? 2 : "1",
  }));
  bend({ path: LIST, data: shops });
  const sent = watchRequests();
  const form = await drawScene("CarModelEnquiryContainer", car);
  await form.shows("戊店");
  expect(form.text()).not.toContain("综合店");
  await form.fill(contact);
  // Shops 1, 2 and 4 begin ticked. Tapping 4 unticks it, 5 is added, and 2 is taken out and added
  // again at the end, which gives 1, 5, 2.
  for (const address of ["4号", "5号", "2号", "2号"]) await form.tap(address);
  await form.tap(SUBMIT);
  await vi.waitFor(() =>
    expect(bodiesTo(sent, "save")).toMatchObject([
      { merchantIds: [1, 5, 2], merchantNames: ["同名店", "戊店", "乙店"] },
    ]),
  );
});

it("lists the dealers though the list of cities never comes", async () => {
  bend({ path: "getCityList", silent: true });
  stopTimers();
  const form = await drawScene("CarModelEnquiryContainer", car);
  await pass(1000);
  expect(form.text()).toContain("正在加载中...");
  // The time passes in separate steps, so that work begun after one wait can set its own timers
  // before the next.
  for (const ms of [LOST_AFTER_MS, 1000, LOST_AFTER_MS]) await pass(ms);
  await form.shows("4S店广州");
});

it("never asks the dealers of a former city, and the picker closes only itself", async () => {
  const form = await drawScene("AgencyListContainer", { brandId: 1 });
  await form.shows("km");
  await settle(() => router.push("CarModelEnquiryContainer", car));
  await form.shows("可选择多家经销商", "4S店广州");
  await form.fill(contact);
  async function move(from: string, to: string) {
    await form.tap(from);
    await form.shows("热门城市");
    await form.tap(to);
    await vi.waitFor(() => expect(form.text()).not.toContain("热门城市"));
  }

  // Holds the request for 北京市 while the buyer moves on to 深圳市, so its answer arrives after the
  // city has changed.
  const release = hold({ path: LIST, times: 1 });
  await move("广州市", "北京市");
  bend({ path: LIST, status: 500, times: 2 });
  await move("北京市", "深圳市");
  await form.shows("数据异常，请联系客服");
  await settle(release);
  // With the late answer in and the current city's request failed, nothing may be ticked. Had the
  // dealers of 北京市 slipped in, this tap would send an enquiry to them.
  await form.tap(SUBMIT);
  await form.shows("请至少选择一个经销商");

  await form.tap("加载出错，点击重试");
  await form.shows("4S店深圳");
  await form.tap(SUBMIT);
  await form.shows("提交成功");
  // Sorted before comparing, as this test is about which dealers were asked and not about their
  // order.
  const asked = allLeads().flatMap(({ dealers }) => dealers.map(({ id }) => id));
  expect(asked.toSorted()).toEqual([28153110, 28153111, 28153112]);
});

it("keeps the dealers that are ticked in a picked city before the user's own one is known", async () => {
  // Just the first request for cities is held; the test picks a city before that answer is let
  // through.
  const release = hold({ path: "getCityList", times: 1 });
  const sent = watchRequests();
  const form = await drawScene("CarModelEnquiryContainer", car);
  await form.tap("广州市");
  await form.shows("热门城市");
  await form.tap("深圳市");
  await form.shows("4S店深圳");
  await form.fill(contact);
  // Looks the boxes up at each call, since the list may have been drawn anew in between.
  const boxes = () => form.place.querySelectorAll<HTMLElement>("[role=checkbox]");
  await settle(() => boxes()[0]?.click());
  await settle(release);
  await form.tap(SUBMIT);
  await form.shows("提交成功");
  // The click took 28153110 out of the three that begin ticked. The late list of cities must
  // neither bring it back nor change the city.
  expect(bodiesTo(sent, "save")).toMatchObject([{ merchantIds: [28153112, 28153111] }]);
});
