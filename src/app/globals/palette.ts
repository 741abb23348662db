import { scale } from "./globalstyles";

/** Colours of text. Each but `onColour` has a contrast of 4.5:1 or more on every light `ground`. */
export const ink = {
  main: "#333333",
  second: "#666666",
  /** Notes, times, hints: the lightest grey that can be read. */
  note: "#6e6e6e",
  red: "#d41c26",
  orange: "#b34f00",
  green: "#1a7a3c",
  link: "#1768c4",
  /** On `ground.red`, `ground.orange` and `ground.dark`. */
  onColour: "#ffffff",
} as const;

export const ground = {
  page: "#f3f3f3",
  card: "#ffffff",
  inset: "#f9f9f9",
  redTint: "#fff1f1",
  orangeTint: "#fff8ee",
  red: "#e0222c",
  orange: "#c45500",
  /** Under `ink.main`. For wide areas, where an orange dark enough for white text looks brown. */
  amber: "#ffbe3d",
  dark: "#2b2f36",
} as const;

/** Colours of lines: between rows, and around fields and chips. */
export const stroke = { divider: "#e8e8e8", outline: "#dbdbdb" } as const;

/** `edge` lies between content and the screen's side, `block` between cards. */
export const space = { tight: scale(12), near: scale(24), block: scale(30), edge: scale(50) } as const;
