/*
 * Tests three parts of the home screens: the search header's look, the new-car header's way to the
 * results, and the live entrance. Each test draws its component, drives it by an offset, a tap or
 * a redraw, and compares what is then on show. The router starts afresh before each test.
 */
import { home_top_search_bar_ccc, home_top_search_bar_fff } from "@assets/home/TabIcons";
import { scale } from "@globals";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { ok } from "@service/types";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { HomeSearchHeader } from "./HomeSearchHeader";
import { LiveEntrance } from "./LiveEntrance";
import { NewCarTabHeader } from "./NewCarTabHeader";

beforeEach(() =>
  router.start(["MainScreen", "SearchReact", "SearchCarBrandResult"].map((key) => [key, vi.fn()])),
);

it("changes the home header's look when the page passes the mark, and draws it only then", async () => {
  const header = createRef<HomeSearchHeader>();
  const { place } = await draw(<HomeSearchHeader ref={header} keySearchWord="请输入品牌、商品名称" />);
  // Set after the first draw, so the counts below leave that one out.
  const drawing = vi.spyOn(HomeSearchHeader.prototype, "render");
  const mark = scale(200);
  // The look changes strictly beyond the mark: at `mark` itself it is still the old one. The
  // counts add up over the rows, so the 1 that stays at `mark + 900` means that no further draw
  // took place.
  for (const [offset, ground, drawn] of [
    [mark, home_top_search_bar_ccc, 0],
    [mark + 1, home_top_search_bar_fff, 1],
    [mark + 900, home_top_search_bar_fff, 1],
    [-40, home_top_search_bar_ccc, 2],
  ] as const) {
    await settle(() => header.current?.scrollviewOnScroll({ offset }));
    expect([
      place.querySelector<HTMLElement>("[style]")?.style.background,
      drawing.mock.calls.length,
    ]).toEqual([ground, drawn]);
  }
});

it.each([
  ["opens the results of a keyword that the keyword page hands back", false, "SearchCarBrandResult"],
  ["opens nothing once the header is gone", true, "SearchReact"],
])("%s", async (_, gone, shown) => {
  const header = await draw(<NewCarTabHeader />);
  await header.tap("搜索");
  const handBack = router.shown?.params.callBack as (keyword: string) => void;
  // With the timers stopped, the header can be closed between the hand-back and the opening;
  // `pass(20)` then goes beyond the 10 ms wait.
  stopTimers();
  await settle(() => handBack("驰岳"));
  if (gone) await header.close();
  await pass(20);
  expect(router.shown?.key).toBe(shown);
});

it("shows the live entrance while its advert has a picture and a target, whatever fails meanwhile", async () => {
  const answer = (advert: object) => ok({ "MA-ZBR-01": { items: [advert] } });
  const full = answer({ imgUrl: "/live.svg", jump: { pageId: "4007" } });
  // Draws the room it is given as plain text, so the number can be read back from the screen.
  const page = (footRoom = 0) => footRoom;
  const screen = await draw(<LiveEntrance>{page}</LiveEntrance>);
  // Only the second answer, which has an advert without a target, takes the entrance away. The
  // third brings it back, so that the last two can show that an empty or a failed answer leaves it
  // standing.
  for (const [refuse, shown] of [
    [full, true],
    [answer({ imgUrl: "/live.svg" }), false],
    [full, true],
    [ok({}), true],
    [{ ...full, code: "5001", data: null, success: false }, true],
  ] as const) {
    bend({ path: "getAdvPositionInfoNew", refuse, times: 1 });
    await screen.redraw(<LiveEntrance>{page}</LiveEntrance>);
    expect(screen.place.querySelector("[aria-label=直播]") !== null).toBe(shown);
    expect(Number(screen.text()) > 0, "room at the end of the list").toBe(shown);
  }
});
