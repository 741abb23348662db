import type { CommonWebView2Params } from "@components/web/CommonWebView2";
import { STORAGE } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { Component } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { shareCardOf } from "./comparisonPage";

/**
 * vi.mock is moved above the imports, so an object that its factory uses must be hoisted as well.
 */
const page = vi.hoisted(() => ({ props: {} as CommonWebView2Params, hears: vi.fn() }));
vi.mock("@components/web/CommonWebView2", () => ({
  CommonWebView2: class extends Component<CommonWebView2Params> {
    sendMessage = page.hears;
    override render() {
      // Renewed on every drawing, so the tests read the latest props, such as scrollEnabled.
      page.props = this.props;
      return "网页";
    }
  },
}));

const say = (type: string, id?: unknown) => settle(() => page.props.onMessageCarCompare?.({ type, id }));

async function open(params = {}) {
  // Two cars are ticked and 30201 is not, which tells the compared cars from the whole list.
  const data = [39401, 39001, 30201].map((id) => ({ id, name: `车${id}`, checked: id !== 30201 }));
  await STORAGE.save({ key: "YJCarPK", data });
  const screen = await drawScene("CarPkMain", params);
  await screen.shows("网页");
  return screen;
}

beforeEach(() => {
  page.hears.mockClear();
  // Otherwise the user signed in by one test would still be there in the next.
  SessionStore.clearLoginInfo();
});
afterEach(() => {
  vi.useRealTimers();
  standIn("ViewShot", undefined);
});

it.each([
  ["posts them only together with the account's", {}, ["carModelIds=39401,39001,30201,30102"]],
  ["posts nothing by anybody's link", { byLink: true }, []],
])("compares the phone's ticked cars, and %s", async (_name, params, expected) => {
  stopTimers();
  signInDemoUser();
  const sent = watchRequests();
  const posts = () =>
    sent
      .filter(({ url }) => url.includes("storeCarModelInfo"))
      .map(({ body }) => decodeURIComponent(String(body)));
  await open(params);
  // Just the ticked ones. The post below also has the unticked 30201, and 30102, which isn't in
  // the saved list.
  expect(page.props.params).toEqual({ carModelIds: "39401-39001" });
  // Time enough for a post to go out; without it the case that expects none would prove little.
  await pass(1000);
  expect(posts()).toEqual(expected);
});

it("unticks just the car that the page names, in whatever form", async () => {
  const screen = await open();
  // A message without an id must untick nothing. The next one gives as text an id that was saved
  // as a number, and has to match it.
  await say("del");
  await say("del", "39401");
  await screen.tap("参数对比");
  expect(router.shown).toMatchObject({ key: "CarPkRes", params: { ids: [39001] } });
});

it("takes one long picture at a time, of the last real height", async () => {
  const pages: string[] = [];
  const capture = async () => {
    pages.push(document.body.innerHTML);
    return "file:///long.jpg";
  };
  standIn("ViewShot", { capture });
  const screen = await open();
  // Faked only after the scene has opened. Animation frames stay real, which is why one is awaited
  // further down.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  await say("setHeight", 3200);
  // Not a number, so the 3200 told before has to stand.
  await say("screenshot", "很高");
  expect(page.props.scrollEnabled).toBe(false);
  await pass(1000);
  // Comes while the first picture is still under way. It must be dropped together with its height:
  // the one picture taken shows 3200px, and the page hears of a single end.
  await say("screenshot", 500);
  // With the 1000 ms before, this exceeds the longest wait before a capture, 4000 ms.
  await pass(5000);
  await settle(() => new Promise(requestAnimationFrame));
  await pass(0);
  expect(pages).toEqual([expect.stringContaining("height: 3200px")]);
  expect(page.hears.mock.calls).toEqual([[{ screenshot: true }]]);
  expect(page.props.scrollEnabled).toBe(true);
  await screen.shows("朋友圈");
});

it("says so where the phone can take no such picture", async () => {
  const screen = await open();
  await say("screenshot", 3200);
  await screen.shows("当前版本不支持此功能");
  expect(page.hears).toHaveBeenCalledWith({ screenshot: true });
});

it.each([
  [
    '[{"carSerialName":"甲","carModelImageUrl":"a.png"},{"carSerialName":"乙"}]',
    "甲 PK 乙，优点一目了然",
    "a.png",
  ],
  ["{坏", " PK ，优点一目了然", "/m_station/sharepic02.png"],
])("makes a card of %s", (told, description, picture) => {
  // Ids of either type are joined alike. The second case can't be parsed, so both names are empty
  // and the picture is the general one.
  expect(shareCardOf(told, [1, "2"])).toMatchObject({
    description,
    thumbImage: expect.stringContaining(picture),
    url: expect.stringMatching(/comparison_details\.html\?carModelIds=1-2$/),
  });
});
