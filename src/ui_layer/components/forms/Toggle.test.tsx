/*
 * Taps check boxes and tags and reads their state from the drawn page. The cases settle who
 * decides after a tap: the answer of the listener, the widget itself or the properties handed over
 * next. A small group of chips shows how tags are kept to one choice.
 */
import { draw } from "@test/draw";
import { Component, type ReactNode } from "react";
import { expect, it, vi } from "vitest";
import { CheckBox } from "./CheckBox";
import { LabeledCheckBox } from "./LabeledCheckBox";
import { SelectableTag, type SelectableTagHandle } from "./SelectableTag";

/**
 * Finds check boxes by role, in page order. A tag without a chosen look has the role of a button
 * and would be missing here.
 */
const states = (place: HTMLElement) =>
  [...place.querySelectorAll("[role=checkbox]")].map((box) => box.getAttribute("aria-checked") === "true");

it.each([
  ["flips after its answer", <CheckBox key="" label="选" onChange={() => {}} />, true],
  ["keeps its state when the answer is true", <CheckBox key="" label="选" onChange={() => true} />, false],
  ["does nothing when nobody hears it", <CheckBox key="" label="选" />, false],
  ["flips although nobody hears it", <LabeledCheckBox key="" label="选" />, true],
  ["leaves its state to the screen", <LabeledCheckBox key="" label="选" unCheck={false} />, false],
] satisfies [string, ReactNode, boolean][])("a check box %s", async (_, box, after) => {
  const { place, tap } = await draw(box);
  await tap("选");
  expect(states(place)).toEqual([after]);
});

// The second drawing hands over `checked` as false again, which must undo what the tap showed.
it("hands the id of a coupon back, and shows what its screen says", async () => {
  const onPress = vi.fn();
  const box = (checked: boolean) => (
    <LabeledCheckBox label="选" id="C1" checked={checked} onPress={onPress} />
  );
  const { place, tap, redraw } = await draw(box(false));
  await tap("选");
  expect(onPress).toHaveBeenCalledWith(true, "C1");
  await redraw(box(false));
  expect(states(place)).toEqual([false]);
});

/** Chips of which one is chosen, as the pop-ups of goods build them. */
class Chips extends Component {
  private readonly tags: (SelectableTagHandle | null)[] = [];
  /**
   * Must match the chip that `clicked` marks in `render`, or the first choice would leave two
   * chips chosen.
   */
  private chosen = 0;
  private choose(index: number) {
    // True keeps the chosen chip on, as a second tap would otherwise turn it off. For another
    // chip, undefined lets it show itself chosen after the former one is cleared.
    if (index === this.chosen) return true;
    this.tags[this.chosen]?.setClicked(false);
    this.chosen = index;
    return undefined;
  }
  override render() {
    return ["红", "黑", "白"].map((text, index) => (
      <SelectableTag
        key={text}
        ref={(tag) => {
          this.tags[index] = tag;
        }}
        text={text}
        clicked={index === 0}
        clickedStyle={{ color: "red" }}
        onPress={() => this.choose(index)}
      />
    ));
  }
}

it("keeps one chip of a group chosen, also when the group is drawn again", async () => {
  const { place, tap, redraw } = await draw(<Chips />);
  await tap("白");
  await tap("白");
  await redraw(<Chips />);
  expect(states(place)).toEqual([false, false, true]);
});
