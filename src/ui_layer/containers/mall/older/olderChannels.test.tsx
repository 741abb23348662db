/*
 * Draws the older scenes by name and checks what taps and drags do to them. Openings are caught,
 * so a test can compare the scene and its params with what the tapped car carries.
 */
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { catchOpenings } from "@test/navigation";
import { afterEach, expect, it, vi } from "vitest";

/**
 * `which` is a further selector put straight after the role, so MARKED narrows the tabs to the
 * chosen one.
 */
const tabsOf = (place: Element, which = "") =>
  [...place.querySelectorAll(`[role=tab]${which}`)].map((tab) => tab.textContent).join(" ");
const MARKED = "[aria-selected=true]";

afterEach(() => void vi.restoreAllMocks());

it("the older mall opens its recommended car by the button alone, and the others anywhere", async () => {
  const { shows, tap } = await drawScene("BuyChannelPage");
  await shows("剩余:6辆", "品牌精选");
  const push = catchOpenings();
  // This tap is on the featured car's note and must open nothing: three taps, but two openings
  // below.
  await tap("1.5T 7挡双离合 舒适型");
  await tap("剩余:6辆");
  await tap("剩余4辆");
  expect(push.mock.calls).toEqual([
    ["BuyItNowPage", { goodsId: 60201, skuId: 16020101, merchantId: 21 }],
    ["BuyItNowPage", expect.objectContaining({ goodsId: 69901, skuId: 16990102 })],
  ]);
});

it("the older mall's strip brings a choice to the front, and folds away on a drag down the page", async () => {
  const { place, shows, tap } = await drawScene("BuyChannelPage");
  await shows("品牌精选");
  await tap("新车拍卖");
  await tap("询底价");
  // Only the newest choice stands in front; the auction, chosen before it, is back among the
  // others.
  expect(tabsOf(place)).toBe("询底价 一口价 限时抢购 新车拍卖 一元夺宝");

  const page = place.querySelector(".scroll:not(.sideways)");
  if (!page) throw new Error("nothing scrolls");
  // The page moves between the two events, as it does under a finger. A missing height becomes
  // NaN, which fails both checks below.
  const heightAfterDragTo = async (scrollTop: number) => {
    await settle(() => {
      page.dispatchEvent(new Event("touchmove"));
      page.scrollTop = scrollTop;
      page.dispatchEvent(new Event("touchend"));
    });
    return Number.parseFloat(place.querySelector<HTMLElement>("[role=tablist]")?.style.height ?? "");
  };
  expect(await heightAfterDragTo(200)).toBe(0);
  // The page is already at 200, so this drag covers 0 and the strip returns.
  expect(await heightAfterDragTo(200)).toBeGreaterThan(0);
});

it.each([
  ["FixedPriceBuyChannel", "一口价", "询底价", "询底价"],
  ["SecKillChannel", "10:00上半场", "下半场", "16:00下半场"],
])("%s moves its mark and nothing else", async (key, first, tapped, marked) => {
  const { place, tap, text } = await drawScene(key);
  const before = text();
  expect(tabsOf(place, MARKED)).toBe(first);
  await tap(tapped);
  expect(tabsOf(place, MARKED)).toBe(marked);
  expect(text()).toBe(before);
});
