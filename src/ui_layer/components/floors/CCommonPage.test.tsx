/*
 * Tests how `CCommonPage` deals with cities, paging, failures and its stored copy. A fake
 * transport holds each page request open in `asked`, so a test decides when and in what order the
 * answers come. `show` draws the page and waits for its first request, and the tests then answer,
 * scroll or refresh and look at the text, the requests and the storage.
 */
import { cityRobot } from "@app/services/city/CityRobot";
import { STORAGE } from "@globals";
import { setTransport } from "@platform/transport";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { inProcess } from "@test/inProcess";
import { pass, stopTimers } from "@test/time";
import { createRef } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CCommonPage, type CCommonPageProps } from "./CCommonPage";

interface Asked {
  /** Page id, page and city. */
  for: string;
  answer: (page: object) => Promise<void>;
  fail: () => Promise<void>;
}
/**
 * In the order of asking, whatever the order of the answers.
 */
let asked: Asked[];

/** A page of one headline, which is enough to tell it by. */
const page = (text: string, pageSize = 1, currPage = 1) => ({
  pageSize,
  currPage,
  floors: [{ name: "C_TOPLINE_LIST", data: [{ renderData: { text } }] }],
});

beforeEach(async () => {
  asked = [];
  // The default page is stored under its id, 1001, so a copy left by another test would show up
  // here.
  await STORAGE.remove({ key: "1001" });
  // The 北京市 in the expected requests comes from this cached city.
  await cityRobot.cacheNewCarCity({ id: 2, name: "北京市" });
  setTransport((request) => {
    // Takes what lies between "cmsdata/" and the last "&", so "1001/1?cityName=北京市" ends up in
    // `for` as "1001/1 北京市". Requests without such a path go to `inProcess`.
    const [, path = ""] = /cmsdata\/(.*)&/.exec(decodeURIComponent(request.url)) ?? [];
    if (!path) return inProcess(request);
    return new Promise((done) => {
      const end = (status: number, body: object) =>
        settle(() => done({ ok: status === 200, status, text: JSON.stringify(body) }));
      asked.push({
        for: path.replace("?cityName=", " "),
        answer: (data) => end(200, { code: "0000", data }),
        // A 500 would be asked again.
        fail: () => end(404, {}),
      });
    });
  });
});
afterEach(() => vi.useRealTimers());

async function show(props: CCommonPageProps = {}) {
  const ref = createRef<CCommonPage>();
  const view = await draw(
    <Provider store={createAppStore({})}>
      <CCommonPage ref={ref} {...props} />
    </Provider>,
  );
  // Expects exactly one request, so `asked` has to be empty before each call of `show`.
  await vi.waitFor(() => expect(asked).toHaveLength(1));
  /** Scrolls the list to its end. */
  const scrollOn = async () => {
    const list = view.place.querySelector(".scroll");
    // The sizes are set by hand to stand at the very end: 1300 scrolled and 700 in view make 2000.
    for (const [name, value] of Object.entries({ clientHeight: 700, scrollHeight: 2000, scrollTop: 1300 })) {
      Object.defineProperty(list, name, { value, writable: true, configurable: true });
    }
    // The timers are stopped before the scroll event, so that `pass` can then carry the time on.
    stopTimers();
    await settle(() => list?.dispatchEvent(new Event("scroll")));
    await pass(30);
  };
  return { ...view, scrollOn, refresh: (city: string) => settle(() => ref.current?.refresh(city)) };
}
/**
 * Uses `at`, so -1 means the latest request.
 */
const nth = (place: number): Asked => {
  const question = asked.at(place);
  if (!question) throw new Error(`${place} was not asked`);
  return question;
};

it("asks for the stored city, and ignores what comes for a city that was left", async () => {
  const view = await show();
  await view.refresh("上海市");
  expect(asked.map((one) => one.for)).toEqual(["1001/1 北京市", "1001/1 上海市"]);
  // The answers come in reverse order, and the late one for the city that was left must not
  // replace the newer page.
  await nth(1).answer(page("上海车展", 3));
  await nth(0).answer(page("北京车展", 3));
  expect(view.text()).toContain("上海车展");
  await view.scrollOn();
  await view.refresh("广州市");
  // The same for a further page: this request was sent by the scroll, before the change of city.
  await nth(2).answer(page("上海第二页", 3, 2));
  await nth(3).answer(page("广州车展"));
  expect(view.text()).toMatch(/广州车展.*抱歉没有更多内容/);
  expect(view.text()).not.toContain("上海");
  expect(JSON.stringify(await STORAGE.load({ key: "1001" }))).toContain("广州车展");
});

it("goes on after the last page shown when a refresh or a further page has failed", async () => {
  const view = await show();
  await nth(0).answer(page("一", 3));
  await view.scrollOn();
  await nth(1).answer(page("二", 3, 2));
  // The refresh asks for the first page again and fails, which must neither remove the two pages
  // shown nor set the paging back.
  await view.refresh("北京市");
  await nth(2).fail();
  expect(view.text()).toMatch(/一.*二/);
  await view.scrollOn();
  await nth(3).fail();
  expect(view.text()).toContain("加载出错");
  await view.scrollOn();
  await nth(4).answer(page("三", 3, 3));
  // Both requests after the refresh are for page 3: the failed one and its repeat at the next
  // scroll.
  expect(asked.slice(3).map((one) => one.for)).toEqual(["1001/3 北京市", "1001/3 北京市"]);
  expect(view.text()).toMatch(/一.*二.*三.*抱歉没有更多内容/);
});

it("never goes on with another city's floors when that city's first page was lost", async () => {
  const view = await show();
  await nth(0).answer(page("北京车展", 1));
  await view.refresh("上海市");
  await nth(1).fail();
  await view.scrollOn();
  // The first city had a single page, yet the scroll asks again, because the first page of the new
  // city is still owed.
  await nth(2).answer(page("上海车展"));
  expect(nth(2).for).toBe("1001/1 上海市");
  // The lookahead refuses 北京 anywhere in the text, so the old floors have to be gone as well.
  expect(view.text()).toMatch(/^(?!.*北京).*上海车展/);
});

it("shows the stored page while the service is silent or out of reach, else the error", async () => {
  // What is stored is the bare list of floors, without the paging around it.
  await STORAGE.save({ key: "1001", data: page("昨天").floors });
  const view = await show();
  await vi.waitFor(() => expect(view.text()).toContain("昨天"));
  await nth(0).fail();
  expect(view.text()).toContain("昨天");
  await view.close();

  await STORAGE.remove({ key: "1001" });
  // Emptied by hand, as the second `show` waits for one request again.
  asked = [];
  const bare = await show();
  await nth(0).fail();
  await bare.tap("网络状态待提升，请重试");
  await nth(1).answer(page("今天"));
  expect(bare.text()).toContain("今天");
});

it("never lets a stored page take the place of an answer", async () => {
  let readStore = (_: object) => {};
  // Reading the store stays open until `readStore` is called, which lets the answer of the service
  // arrive first.
  vi.spyOn(STORAGE, "load").mockReturnValue(new Promise((done) => (readStore = done)));
  const view = await show();
  await nth(0).answer(page("今天"));
  await settle(() => readStore(page("昨天").floors));
  expect(view.text()).toContain("今天");
});

it("takes no path of a link for a page id", async () => {
  await show({ pageId: "../../cart-mapi/clear" });
  // The given id never reaches the address; the default page is asked for instead.
  expect(nth(0).for).toBe("1001/1 北京市");
});

it.each(["answered", "stored"])(
  "shows no offers in a city without any, whose former page was %s",
  async (how) => {
    if (how === "stored") await STORAGE.save({ key: "1001", data: page("北京车展").floors });
    const view = await show();
    if (how === "answered") {
      await nth(0).answer(page("北京车展"));
      await view.refresh("拉萨市");
    }
    await vi.waitFor(() => expect(view.text()).toContain("北京车展"));
    // In the stored case this is the first request, in the answered case the second, hence -1.
    await nth(-1).answer({ pageSize: 1, currPage: 1, floors: [] });
    expect(view.text()).toBe("暂无内容");
    // The empty list replaces the stored floors, so the former offers don't return at the next
    // opening.
    expect(await STORAGE.load({ key: "1001" })).toEqual([]);
  },
);

it("keeps the shown floors and their stored copy when a first page comes empty", async () => {
  const view = await show();
  await nth(0).answer(page("今天"));
  await view.refresh("北京市");
  // Unlike the empty page in the test before, this answer carries no `pageSize` or `currPage`, and
  // so must not count as a page without offers.
  await nth(1).answer({ floors: [] });
  expect(view.text()).toContain("今天");
  expect(JSON.stringify(await STORAGE.load({ key: "1001" }))).toContain("今天");
});
