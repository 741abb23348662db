/*
 * Lets the user set a lowest and a highest price by dragging two knobs along a track. A drag
 * passes through `mover`, which checks the limits, has the track turn the position into a price,
 * stores both knobs and reports both prices. The component holds its own positions and takes none
 * from outside, so a parent puts it back by mounting a new one.
 */
import { deviceWidth, ground, HelperUtils, ink, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Grip } from "@platform/view/Grip";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useState } from "react";
import { OPEN_END, priceTrack, type SliderPrice } from "./priceTrack";

interface Knob {
  /**
   * The left edge of the knob, on the scale that `track.priceAt` reads.
   */
  x: number;
  price: SliderPrice;
}

interface PriceRangeSliderProps {
  callBack?: ((lowest: SliderPrice, highest: SliderPrice) => void) | undefined;
}

const MOVED = 117;
const MARKS = [5, 10, 15, 20, 25, 30, 35, 40, 60, 80, 100];
/**
 * Worked out once as the module loads. `FULL` and the styles below read it at that time, so it
 * must stay above them.
 */
const track = priceTrack(deviceWidth);
/**
 * These are starting places only: `mover` refuses a position equal to either end of the track.
 */
const FULL: [Knob, Knob] = [
  { x: track.start, price: 0 },
  { x: track.end, price: OPEN_END },
];

/** Two knobs that can't pass each other, for the lowest and the highest price. */
export function PriceRangeSlider({ callBack }: PriceRangeSliderProps) {
  const [[low, high], setKnobs] = useState(FULL);

  // Both limits are exclusive, and a refused position changes nothing and calls nobody back. The
  // statistic is sent before that check, so it counts refused moves too.
  const mover = (from: number, to: number, placed: (knob: Knob) => [Knob, Knob]) => (x: number) => {
    HelperUtils.uploadAction(MOVED);
    if (x <= from || x >= to) return;
    const knobs = placed({ x, price: track.priceAt(x) });
    setKnobs(knobs);
    callBack?.(knobs[0].price, knobs[1].price);
  };
  // Each knob stops a knob's width short of the other, whose position comes from the current
  // render.
  const moveLow = mover(track.start, high.x - track.knob, (knob) => [knob, high]);
  const moveHigh = mover(low.x + track.knob, track.end, (knob) => [low, knob]);

  return (
    <Box>
      <Box style={look.knobs}>
        <Box style={look.track}>
          <Box style={[look.range, { marginLeft: low.x - track.start, width: high.x - low.x }]} />
        </Box>
        <PriceSliderKnob {...low} label="最低价" callback={moveLow} />
        <PriceSliderKnob {...high} label="最高价" callback={moveHigh} />
      </Box>
      <Box style={look.marks}>
        {MARKS.map((mark) => (
          <Text key={mark} style={look.mark}>
            {mark}
          </Text>
        ))}
      </Box>
    </Box>
  );
}

/**
 * The grip is wider than the knob to give the finger room, and is centred on it: were the knob 24
 * wide, the grip of 44 would start at x - 10.
 */
const PriceSliderKnob = ({
  x,
  price,
  label,
  callback,
}: Knob & { label: string; callback: (x: number) => void }) => (
  <Grip
    style={[look.grip, { left: x + (track.knob - GRIP) / 2 }]}
    label={label}
    value={String(price)}
    x={x}
    onMove={callback}
  >
    <Text style={[look.price, price === OPEN_END && look.small]}>{price}</Text>
    <Box style={look.tip} />
  </Grip>
);

const GRIP = 44;
const ORANGE = "#ff7800";
/**
 * The 11 marks are inset by a 24th of the track length at each side. If they fill the rest, each
 * cell is a twelfth wide and the centres fall at 1/12, 2/12 and so on to 11/12.
 */
const look = styles({
  knobs: { height: GRIP, justifyContent: "flex-end" },
  track: { height: 4, margin: `0 ${track.margin}px`, borderRadius: 2, background: stroke.divider },
  range: { height: 4, borderRadius: 2, background: ORANGE },
  grip: {
    position: "absolute",
    top: 0,
    width: GRIP,
    height: GRIP,
    paddingBottom: 5,
    alignItems: "center",
    justifyContent: "flex-end",
  },
  price: {
    minWidth: track.knob,
    padding: "0 2px",
    borderRadius: 4,
    fontSize: scale(36),
    lineHeight: 22,
    textAlign: "center",
    color: ink.onColour,
    background: ground.orange,
  },
  small: { fontSize: scale(36) },
  tip: { border: "5px solid transparent", borderTopColor: ground.orange, borderBottom: "none" },
  marks: { margin: `6px ${track.margin + track.length / (2 * MARKS.length + 2)}px 0`, flexDirection: "row" },
  mark: { flex: 1, fontSize: scale(36), textAlign: "center", color: ink.note },
});
