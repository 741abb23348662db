/*
 * Lets a finger drag a row of five cards and, on release, slides the row for half a second. One
 * number in the state, the row's position, drives the drawing: it moves the row, and poseOf turns
 * it into the size and shift of each card. The labels are a window cut from the list at
 * construction, so dragging moves the cards but brings no new labels. Fixed lines are drawn on top
 * for comparison.
 */
import { givenText, scale } from "@globals";
import { clock } from "@platform/clock";
import { hairline } from "@platform/device";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { watchDrags } from "@platform/view/drag";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { common } from "../looks";
import { CENTRE, GAP, getSerialItem, MIDDLE, OVERHANG, poseOf, SIDE, START } from "./cardRow";

const DEFAULT_LABELS = Array.from({ length: 11 }, (_, place) => `第${place}张`);
const COLOURS = ["green", "orange", "red", "orange"];
const SLOTS = [0, 1, 2, 3, 4];
const TOP = 200;
const SLIDE_MS = 500;
const FRAME_MS = 16;

/**
 * Maps 0 to 1 onto 0 to 1, slow at both ends: 0.25 gives about 0.15.
 */
const easeInOut = (part: number) => (1 - Math.cos(Math.PI * part)) / 2;

/** A row of cards to drag, under lines to check a carousel's geometry by. */
export default class ScrollTest2 extends Screen<{ datas?: string[] }, { position: number }> {
  override state = { position: START };
  private readonly labels = Array.isArray(this.props.datas)
    ? this.props.datas.map((label) => givenText(label) ?? "")
    : DEFAULT_LABELS;
  /**
   * Has to come after labels, which it reads while the fields are set up. With the default labels
   * the window is 10, 0, <1>, 2, 3; an empty list gives blank labels, with the mark alone in the
   * middle.
   */
  private readonly shown = getSerialItem(this.labels, this.labels.length > 1 ? 1 : 0);
  private readonly page = createRef<HTMLDivElement>();
  /** Where the row stood when the finger came down. */
  private base: number | undefined;
  private stopSliding: Stop | undefined;

  override componentDidMount() {
    if (this.page.current)
      this.until(watchDrags(this.page.current, "x", { move: this.move, end: this.release }));
  }

  /**
   * The distance counts from where the drag began, not from the last move, so the base is set once
   * per drag. A slide still running is stopped first, or its next frame would overwrite the
   * position.
   */
  private move = (distance: number) => {
    this.stopSliding?.();
    this.base ??= this.state.position;
    this.setState({ position: this.base + distance });
  };

  /** Frame by frame: the cards' sizes bend on the way, which a transition of the browser would skip. */
  private release = (distance: number) => {
    // A release without a move before it finds no base and starts from the present position.
    const { base = this.state.position } = this;
    const began = clock.now();
    this.base = undefined;
    this.stopSliding = this.every(FRAME_MS, () => {
      const part = Math.min(1, (clock.now() - began) / SLIDE_MS);
      // Runs from base + distance through base to base - distance. With base -300 and distance 40
      // that is -260 at the start, -300 halfway and -340 at the end.
      this.setState({ position: base + distance * (1 - 2 * easeInOut(part)) });
      if (part === 1) this.stopSliding?.();
    });
  };

  override render() {
    const { position } = this.state;
    return (
      <Box ref={this.page} style={[common.page, look.page]}>
        <Box style={[look.row, { transform: `translateX(${position}px)` }]}>
          {SLOTS.map((slot) => (
            <Card key={slot} slot={slot} position={position} label={this.shown[slot]} />
          ))}
        </Box>
        <GuideLines />
      </Box>
    );
  }
}

/**
 * The pose holds factors on the slot's own size, CENTRE for the middle and SIDE for the others.
 * The shift stands before the scale in the transform, so it isn't multiplied by it.
 */
function Card({ slot, position, label }: { slot: number; position: number; label: string | undefined }) {
  const { width, height, shift } = poseOf(slot, position);
  const own = {
    background: COLOURS[slot % COLOURS.length],
    transform: `translateX(${shift}px) scale(${width}, ${height})`,
  };
  return (
    <Box style={[look.card, slot === MIDDLE ? CENTRE : SIDE, own]}>
      <Text style={look.label}>{label}</Text>
    </Box>
  );
}

/**
 * Visible width of a neighbour at START. If scale left the numbers as they are on a screen 750
 * wide, it would be (750 - 560 - 60) / 2 = 65, and the middle card would begin at 65 + 30 = 95.
 */
const NEIGHBOUR_END = SIDE.width - OVERHANG;

const GuideLines = () => (
  <>
    <Box style={[look.upright, look.middle]} />
    {[NEIGHBOUR_END, NEIGHBOUR_END + GAP].flatMap((inset) =>
      ["left", "right"].map((edge) => <Box key={edge + inset} style={[look.upright, { [edge]: inset }]} />),
    )}
    {[TOP, TOP + (CENTRE.height - SIDE.height) / 2].map((top) => (
      <Box key={top} style={[look.level, { top }]} />
    ))}
  </>
);

const look = styles({
  page: { position: "relative", paddingTop: TOP, overflow: "hidden" },
  row: inRow,
  card: { flexShrink: 0, marginLeft: GAP, ...centred },
  label: { fontSize: scale(60), fontWeight: "bold", color: "black" },
  upright: { position: "absolute", top: 0, bottom: 0, width: hairline, background: "red" },
  middle: { left: "50%", background: "black" },
  level: { position: "absolute", left: 0, right: 0, height: hairline, background: "red" },
});
