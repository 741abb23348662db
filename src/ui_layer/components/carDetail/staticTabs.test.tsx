/*
 * Draws two tabs of the car detail page and checks their text and pictures, then redraws them with
 * other props to see what disappears. It also walks through all question lists to hold them to one
 * answer per question.
 */
import { draw } from "@test/draw";
import { expect, it } from "vitest";
import { FixedPriceCarInfo } from "./FixedPriceCarInfo";
import { NewCarFaqTab } from "./NewCarFaqTab";
import { newCarQuestions } from "./newCarQuestions";

it("describes the sale, the activity and the car, each only when there is something to show", async () => {
  // The middle image has no address and the last repeats the first, which covers the placeholder
  // and a duplicate. Neither may be dropped or moved.
  const images = [{ url: "/1.png" }, {}, { url: "/1.png" }];
  const view = await draw(<FixedPriceCarInfo buyType={4} descImgList={images} htmlData="<p>全景天窗</p>" />);
  const pictures = () => [...view.place.querySelectorAll("img")].map((image) => image.getAttribute("src"));
  expect(view.text()).toBe("竞拍流程说明活动说明车型特点");
  expect(pictures()).toEqual([
    expect.stringContaining("/source/static/uiImg/ui/jingpai_02.png"),
    "/1.png",
    expect.stringContaining("/none.png"),
    "/1.png",
  ]);
  expect(view.place.querySelector("iframe")?.srcdoc).toContain("全景天窗");

  // No buy type and empty HTML: only the car's heading stays, and the two images still passed draw
  // no picture.
  await view.redraw(<FixedPriceCarInfo descImgList={images.slice(1)} htmlData="" />);
  expect(view.text()).toBe("车型特点");
  expect([pictures(), view.place.querySelector("iframe")]).toEqual([[], null]);
});

it("answers by the first sale mode that is set, and the same question always alike", async () => {
  // With both modes set the group-buy question must appear, so `isGroupBuy` goes before
  // `isAuction`, whatever the order of the props.
  const { text, redraw } = await draw(<NewCarFaqTab isAuction isGroupBuy />);
  expect(text()).toContain("怎样才算成团？");
  await redraw(<NewCarFaqTab />);
  expect(text()).toContain("付了定金后不买了，定金会退吗？");

  const answers = new Map<string, string>();
  for (const { q, a } of Object.values(newCarQuestions).flat()) {
    // A question met for the first time is compared with itself and passes; a repeated one is
    // compared with the answer stored before.
    expect(answers.get(q) ?? a).toBe(a);
    answers.set(q, a);
  }
});
