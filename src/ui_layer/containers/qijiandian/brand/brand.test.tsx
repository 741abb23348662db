/*
 * Draws the brand scenes against the demo service and follows them by taps, shown texts and opened
 * scenes. `bend` puts another answer in place of the service's own, while `hold` keeps one back
 * until the function it returns is run. The tests read figures and names of the demo data, such as
 * 8257 fans, so a change there shows here.
 */
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, it, vi } from "vitest";

// The signed-in user lives in a shared store and would carry over from the test that signs in to
// those after it.
beforeEach(() => SessionStore.clearLoginInfo());

it("counts one fan for two quick taps, and takes him back", async () => {
  signInDemoUser();
  const sent = watchRequests();
  const page = await drawScene("BrandDetailsList", { brandId: "3" });
  await page.shows("粉丝数: 8257");
  // With the answer held back, the second tap lands while the first request is still open. Once it
  // is released the count goes from 8257 to 8258, a single step.
  const answer = hold({ path: "followApi/follow" });
  await page.tap("关注");
  await page.tap("关注");
  await settle(answer);
  await page.shows("关注成功", "粉丝数: 8258");
  // Counted before the next tap, since the address for taking the follow back contains `followApi`
  // too.
  expect(sent.filter(({ url }) => url.includes("followApi"))).toHaveLength(1);
  await page.tap("已关注");
  await page.shows("关注已取消", "粉丝数: 8257");
});

it("fills each section from its last slot, and draws no other", async () => {
  const slot = (banner: string, code: string) => ({ banner, adPositionCodes: [code] });
  // Section 4 has two slots, so 乙 from the later code "b" counts and 甲 from "a" doesn't. Section 3
  // has a code that brings no adverts, and 5 lies outside the sections 1 to 4, so its 甲 must stay
  // away as well.
  const adPositionModel = [slot("4", "a"), slot("4", "b"), slot("3", "missing"), slot("5", "a")];
  bend({ path: "getBrandAreaByBrandId", data: [{ id: 1, name: "专区", adPositionModel }] });
  bend({
    path: "getAdvPositionInfoNew",
    data: { a: { items: [{ name: "甲" }] }, b: { items: [{ name: "乙" }] } },
  });
  const page = await drawScene("BrandDetailsList", { brandId: 3 });
  await page.shows("推荐车型");
  expect(page.place.innerHTML).toContain("乙");
  expect(page.place.innerHTML).not.toMatch(/甲|热门活动|预约试驾/);
  await page.tap("更多车型");
  // The bent area has no `brandName`, so the name handed on is its `name`, 专区.
  expect(router.shown).toMatchObject({ key: "CarModelList", params: { brandId: 3, brandName: "专区" } });
});

it("offers nothing to follow for a brand without pages", async () => {
  const page = await drawScene("BrandDetailsList", { brandId: 999 });
  expect(await page.told()).toBe("没有该品牌的车系");
  // The lookahead lets the notices 关注成功 and 关注已取消 pass, so it is the word on the button that must
  // be absent.
  expect(page.text()).not.toMatch(/粉丝数|关注(?!成功|已取消)/);
});

it("tells of a brand that has lost its pages on its own page only", async () => {
  const page = await drawScene("BrandDetailsList", { brandId: 3 });
  await page.shows("粉丝数: 8257");
  await page.tap("经销商");
  await page.shows("距离最近");
  // The brand loses its pages while the dealers' scene lies on top, and the sign-in event makes
  // the covered page ask again. With the timers stopped, `pass` moves time on by hand: 2000 ms
  // bring no dialog here, and it appears after the return.
  bend({ path: "getBrandAreaByBrandId", data: [] });
  stopTimers();
  await settle(() => events.emit("HAS_LOGIN_NOTIFY", {}));
  await pass(2000);
  // A function, so that each check looks at the page as it is then.
  const told = () => page.place.querySelector("[role=alertdialog]");
  expect(told()).toBeNull();
  await settle(() => router.pop());
  await pass(1000);
  expect(told()?.textContent).toContain("没有该品牌的车系");
});

it("narrows a brand's models to a series and widens them again", async () => {
  const page = await drawScene("CarModelList", { brandId: 3 });
  await page.shows("厂商指导价:  ¥16.48-22.08万", "已经到底");
  await page.tap("全部车型");
  await settle(() => page.place.querySelectorAll<HTMLElement>("[role=radio]")[3]?.click());
  await page.shows("驰岳T9 2025款");
  expect(page.text()).not.toContain("驰岳X5");
  await settle(() => page.place.querySelector<HTMLElement>("[role=tab]")?.click());
  await page.tap("全部");
  await page.shows("全部车型", "驰岳X5 2025款");
  await page.tap("驰岳X5 2025款 2.0T 豪华型");
  expect(router.shown?.params).toEqual({ spuId: 60102, brandId: 3 });
});

it("ends the channel with a page of one floor, and shares only when the service says so", async () => {
  // `totalPage` promises nine pages, yet a page with one floor instead of the five asked for has
  // to end the list.
  bend({ path: "getFlagShipList", data: { totalPage: 9, flagShipList: [{ brandId: 3, name: "唯一" }] } });
  bend({ path: "getConfig", data: { "flagship-share": "0" } });
  const page = await drawScene("BrandAreaPage");
  await page.shows("唯一", "已没有更多内容", "热 ");
  expect(page.place.querySelector("[aria-label=分享]")).toBeNull();
  await page.tap("全部品牌");
  await page.tap("北冕品牌旗舰店");
  await vi.waitFor(() =>
    expect(router.shown).toMatchObject({ key: "BrandDetailsList", params: { brandId: 2 } }),
  );
});
