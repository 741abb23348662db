import { deviceWidth, scale } from "@globals";

/** The window's width when the app started. @public */
export const screenWidth = deviceWidth;

/** Design pixels in layout units with their fraction, by the names that older styles use. @public */
export const ScreenScale = {
  exChangeWidth: scale,
  exChangeFont: scale,
  /** The height that keeps the proportions of a design box; both sides scale alike. */
  exChangeHeight: (_width: number, height: number): number => scale(height),
};
export const ScreenScaleLite = ScreenScale;
