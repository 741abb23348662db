/*
 * Draws loading, failure and waiting views one at a time and checks what a user would see, tap or
 * wait for. Most tests draw a view, change it by a redraw, a ref method, a DOM event or elapsed
 * time, and then read the text or the DOM again. Calls that change state from outside React's own
 * events go through settle, so that the check after them reads the updated DOM. Tests that depend
 * on a delay take over the timers before they draw.
 */
import { widgetPictures } from "@assets/widgets";
import { Badge } from "@components/basics/Badge";
import { ListStatusFooter } from "@components/lists/ListStatusFooter";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { pressBack } from "@platform/backKey";
import { RootLayer } from "@platform/overlay/rootLayer";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { Coming } from "./Coming";
import { GifLoadingModal } from "./GifLoadingModal";
import { LoadingErrorView } from "./LoadingErrorView";
import { NetFailure } from "./NetFailure";
import { SpinnerOverlay } from "./SpinnerOverlay";

// The mock returns nothing and the taps are awaited one after the other, so the single call shows
// that the view itself ignores the second tap, without a promise to wait on.
it("loads again once for a double tap on a failure", async () => {
  const onReload = vi.fn();
  const { tap } = await draw(<NetFailure onReload={onReload} />);
  await tap("重新加载");
  await tap("重新加载");
  expect(onReload).toHaveBeenCalledTimes(1);
});

it("shows that it loads before it shows an error, and nothing otherwise", async () => {
  const view = await draw(<LoadingErrorView loading iserror />);
  // expect.anything() matches neither null nor undefined, so this fails when no progressbar is
  // drawn. With both flags set the error text has to stay away, which is why the text is compared
  // too.
  expect([view.text(), view.place.querySelector("[role=progressbar]")]).toEqual(["", expect.anything()]);
  await view.redraw(<LoadingErrorView iserror />);
  expect(view.text()).toBe("网络状态待提升，请重试");
  await view.redraw(<LoadingErrorView />);
  expect(view.place.innerHTML).toBe("");
});

it("keeps the rest of a page out of sight for four seconds at most, also what joins it later", async () => {
  // Runs before the draw so that a timer started on mounting is already one that pass can move.
  // The two steps, 3900 and 100, add up to 4000 ms and pin the limit from both sides.
  stopTimers();
  const { place } = await draw(<Coming />);
  await pass(3900);
  expect(place.querySelector(".coming")).not.toBeNull();
  await pass(100);
  expect(place.querySelector(".coming")).toBeNull();
});

it("follows the list through its pages", async () => {
  const footer = createRef<ListStatusFooter>();
  const { text } = await draw(<ListStatusFooter ref={footer} />);
  // The rows run in order on one mounted footer, so each starts from the state the row before it
  // left. The repeated error row checks that the same report twice keeps its text, and the step
  // from no more to loading that the end of a list can be left again.
  const steps: [loading: boolean, noMore: boolean, loadError: boolean, text: string][] = [
    [true, false, false, "正在加载中..."],
    [false, false, true, "加载出错"],
    [false, false, true, "加载出错"],
    [false, true, false, "抱歉没有更多内容"],
    [true, false, false, "正在加载中..."],
    [false, false, false, ""],
  ];
  for (const [loading, noMore, loadError, shown] of steps) {
    await settle(() => footer.current?.updateState(loading, noMore, loadError));
    expect(text()).toBe(shown);
  }
});

it("fits the badge to its count, which only its holder changes", async () => {
  // Gives the elements fixed sizes to measure: 12 high, and 4 plus 6 for each character wide. "5"
  // measures 10 and "99+" measures 22; with the extra padding of 2 these are the expected 12px and
  // 24px. Since 12 is also the height, it is the longer text that shows the width following the
  // content.
  vi.spyOn(HTMLElement.prototype, "offsetHeight", "get").mockReturnValue(12);
  vi.spyOn(HTMLElement.prototype, "offsetWidth", "get").mockImplementation(function (this: HTMLElement) {
    return 4 + 6 * (this.textContent?.length ?? 0);
  });
  const badge = createRef<Badge>();
  const view = await draw(<Badge ref={badge} count={5} extraPaddingHorizontal={2} />);
  const look = () => [view.text(), (view.place.firstElementChild as HTMLElement).style.width];
  expect(look()).toEqual(["5", "12px"]);
  // A new count on a mounted badge changes nothing: the prop counts only at the start, and later
  // changes have to go through setNativeState.
  await view.redraw(<Badge ref={badge} count={7} extraPaddingHorizontal={2} />);
  expect(look()).toEqual(["5", "12px"]);
  await settle(() => badge.current?.setNativeState(100));
  expect(look()).toEqual(["99+", "24px"]);
  await settle(() => badge.current?.setNativeState(0));
  expect(view.text()).toBe("");
});

it("turns a spinner until a picture has loaded or failed, and none for a picture that is missing", async () => {
  const view = await draw(<LoadingImage source={{ uri: "/a/b.jpg" }} imgType="i400" />);
  const spinner = () => view.place.querySelector("[role=progressbar]") !== null;
  const picture = view.place.querySelector("img");
  // The first address asked for isn't the given one but a variant with two numbers before the
  // extension, so /a/b.jpg turns into something like /a/b_1_2.jpg.
  expect([spinner(), picture?.getAttribute("src")]).toEqual([true, expect.stringMatching(/b_\d+_\d+\.jpg$/)]);
  await settle(() => picture?.dispatchEvent(new Event("load")));
  expect([spinner(), view.place.querySelector("img")]).toEqual([false, picture]);
  // The smaller copy is missing, then the picture itself.
  for (const next of ["/a/b.jpg", widgetPictures.noPicture]) {
    await settle(() => view.place.querySelector("img")?.dispatchEvent(new Event("error")));
    expect(view.place.querySelector("img")?.getAttribute("src")).toBe(next);
  }
  // The new key makes React mount a fresh component, so nothing that the earlier picture loaded or
  // failed at carries over.
  await view.redraw(<LoadingImage key="missing" source={{ uri: "" }} />);
  expect(spinner()).toBe(false);
});

it("covers the screen and holds the back key while it is visible", async () => {
  const overlay = createRef<SpinnerOverlay>();
  const screen = (visible: boolean) => (
    <>
      <SpinnerOverlay ref={overlay} visible={visible} />
      <RootLayer />
    </>
  );
  const view = await draw(screen(true));
  // The text is read before the key is pressed, as array items are evaluated from left to right.
  // True from pressBack means that the overlay took the press.
  expect([view.text(), pressBack()]).toEqual(["拼命处理中...", true]);
  await settle(() => overlay.current?.hide());
  // After hide() a redraw with visible still true must not bring the overlay back. Below, the prop
  // goes to false and then to true again, and that change does show it.
  await view.redraw(screen(true));
  expect([view.text(), pressBack()]).toEqual(["", false]);
  await settle(() => overlay.current?.show());
  await view.redraw(screen(false));
  await view.redraw(screen(true));
  expect(view.text()).toBe("拼命处理中...");
});

// Each row gives a name for the title and an element to draw. The modal has no prop here to open
// it, so its ref callback does so on mounting; the optional call is needed because React passes
// null to a ref on unmounting.
it.each([
  ["spinner", <SpinnerOverlay key="spinner" visible titleHeight={0} />],
  ["picture", <GifLoadingModal key="picture" ref={(modal) => modal?.showLoading()} />],
])("frees the way back from under a %s whose answer doesn't come", async (_, overlay) => {
  stopTimers();
  await draw(overlay);
  // The press is still taken after 3000 ms and let through after 4000, so the hold ends somewhere
  // in that last second even though nobody hides the overlay.
  await pass(3000);
  expect(pressBack()).toBe(true);
  await pass(1000);
  expect(pressBack()).toBe(false);
});
