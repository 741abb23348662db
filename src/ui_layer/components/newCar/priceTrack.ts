import { DESIGN_WIDTH } from "@globals";

export const OPEN_END = "100+";
/** In units of ten thousand yuan. */
export type SliderPrice = number | typeof OPEN_END;

/** The slider's measures in a window of this width. A knob's place is its left edge. */
export function priceTrack(width: number) {
  const whole = (size: number) => Math.trunc((size * width) / DESIGN_WIDTH);
  const margin = whole(85);
  const knob = whole(72);
  const length = width - 2 * margin;
  const at40 = (length * 2) / 3 + knob / 2;
  const at100 = (length * 11) / 12 + knob / 2;
  return {
    margin,
    knob,
    length,
    start: margin - knob / 2,
    end: width - margin - knob / 2,
    /** The cheap cars take two thirds of the track. */
    priceAt(x: number): SliderPrice {
      if (x >= length || x > at100) return OPEN_END;
      return Math.trunc(x <= at40 ? (40 * x) / at40 : 40 + (60 * (x - at40)) / (at100 - at40));
    },
  };
}
