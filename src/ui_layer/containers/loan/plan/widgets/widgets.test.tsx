/*
 * Checks the slider's rules for placing its thumb and the pie's order, geometry and colours, both
 * through the drawn page.
 */
import { draw, settle } from "@test/draw";
import { slide, sliderOf } from "@test/features/loan";
import { createRef } from "react";
import { expect, it, vi } from "vitest";
import { LoanPieChart } from "./LoanPieChart";
import { MagnetSlider } from "./MagnetSlider";

it("the thumb starts on the last mark, tells each step, and stays until the mark moves or it is reset", async () => {
  const heard = vi.fn();
  const ref = createRef<MagnetSlider>();
  // Builds the slider with the given places marked as default; several or none may be marked.
  const marked = (...places: number[]) => (
    <MagnetSlider
      ref={ref}
      label="首付"
      sliderCallback={heard}
      dataArray={["20%", "30%", "40%", "50%"].map((name, place) => ({
        name,
        isDefault: places.includes(place),
      }))}
    />
  );
  const thumb = () => sliderOf("首付").getAttribute("aria-valuetext");
  const { redraw } = await draw(marked(0, 1));
  expect(thumb()).toBe("30%");

  await slide("首付", 2, 3);
  // The last mark is still place 1, as it was with marks 0 and 1, so the thumb stays where the
  // user left it.
  await redraw(marked(1));
  expect([heard.mock.calls, thumb()]).toEqual([[[2], [3]], "50%"]);
  // With no mark left, a reset brings back 30%, the last marked place.
  await redraw(marked());
  await settle(ref.current?.forceUpdateSlideView);
  expect(thumb()).toBe("30%");
  await redraw(marked(2));
  expect(thumb()).toBe("40%");
});

it("the pie runs clockwise from the top, larger values first, each in its entry's colour", async () => {
  const data = [{ value: 1 }, { value: 0 }, { value: "3" }];
  const { place } = await draw(<LoanPieChart data={data} colors={["red", "green", "blue", "pink"]} />);
  const slices = [...place.querySelectorAll("path")].map((slice) => [
    slice.getAttribute("fill"),
    /L(.+?)A.* 1 (.+)Z/.exec(slice.getAttribute("d") ?? "")?.slice(1),
  ]);
  // The values add up to 4, so 3 takes three quarters, from the top round to the left, and 1 the
  // last quarter. The zero gets no slice.
  expect(slices).toEqual([
    ["blue", ["0 -100", "-100 0"]],
    ["red", ["-100 0", "0 -100"]],
  ]);
});
