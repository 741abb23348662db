/*
 * Follows pictures from the gallery into the viewer and from there to saving. The first test
 * covers the index through all categories and the limit on fetching, the second the difference
 * between a resting and a moving finger.
 */
import { FileUtils } from "@app/services/FileUtils";
import { bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { expect, it, onTestFinished, vi } from "vitest";

const group = (name: string, count: number) => ({
  list: Array.from({ length: count }, (_, place) => ({ url: `/${name}${place}.jpg` })),
});

it("opens the tapped picture within the run of all categories, and fetches only near thumbnails", async () => {
  bend({
    path: "getImages",
    data: { size: 209, imgGuiseVo: group("a", 7), imgSeatVo: group("c", 2), imgDetailVo: group("d", 200) },
  });
  const gallery = await drawScene("AssemPicsView", { carSerialId: 301 });
  await gallery.shows("中控   (0张图)");
  expect(gallery.place.innerHTML).toMatch(/a0_\d+_\d+\.jpg/);
  expect(gallery.place.innerHTML).not.toContain("d199");
  await gallery.tap("座椅1");
  // The viewer's module is imported on demand, so it must have arrived before its text is looked
  // for.
  await vi.dynamicImportSettled();
  // The first seat picture follows seven others, which makes it the eighth.
  await gallery.shows("8/209");
  expect([...gallery.place.querySelectorAll("[role=heading]")].at(-1)?.textContent).toBe("座椅");
});

it("offers to save a picture that a finger rests on, not one that it swipes", async () => {
  const save = vi.spyOn(FileUtils, "saveImageToCameraRoll").mockResolvedValue("");
  const viewer = await drawScene("ImageZoomViewer", {
    datas: [{ title: "外观", urls: group("a", 2).list }],
    index: 1,
  });
  // Only these two are faked, to step over the long press without waiting for it.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const rest = (moved: number) =>
    settle(() => {
      const picture = viewer.place.querySelector("[aria-label=图片2]");
      picture?.dispatchEvent(new PointerEvent("pointerdown", { clientX: 0, clientY: 0 }));
      picture?.dispatchEvent(new PointerEvent("pointermove", { clientX: moved, clientY: 0 }));
      vi.advanceTimersByTime(600);
    });
  // A move of 40 pixels cancels the press, one of 2 does not.
  await rest(40);
  expect(viewer.text()).not.toContain("保存图片");
  await rest(2);
  await viewer.tap("保存图片");
  expect(save).toHaveBeenCalledExactlyOnceWith("/a1.jpg");
});
