/*
 * Steers the tip through its ref and notes the text after each step.
 */
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it } from "vitest";
import { LetterTip } from "./LetterTip";

it("shows the section under the finger until the finger leaves, and the same one again", async () => {
  const tip = createRef<LetterTip>();
  const { text } = await draw(<LetterTip ref={tip} />);
  const shown: string[] = [];
  // `undefined` stands for the finger leaving; the second "B" proves that hiding doesn't block the
  // same letter.
  for (const section of ["热门城市", "B", undefined, "B"]) {
    await settle(() => (section ? tip.current?.showLetter(section) : tip.current?.hide()));
    shown.push(text());
  }
  expect(shown).toEqual(["热", "B", "", "B"]);
});
