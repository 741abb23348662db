/*
 * Composes a cover of 900 by 600 as one SVG string: sky, sun, cloud and hills in the colours of a
 * landscape, then the road, then the finished SVG of a car nested on top. Later shapes cover
 * earlier ones, so their order matters.
 */
import { inTurn } from "../lists";

/** The sky from top to horizon, the sun, far and near hills, and the road. */
const LANDSCAPES = [
  ["#6cc3ee", "#e3f5fd", "#ffffff", "#a5d3e8", "#63b79a", "#5a616b"],
  ["#ff9a5a", "#ffe6b8", "#fffaf5", "#f2a878", "#c9785a", "#5b4a4a"],
  ["#2f3b63", "#e79a8c", "#ffe6b8", "#6d6490", "#3f4570", "#2b2f36"],
  ["#a9dcd0", "#fffaf5", "#ffd9a0", "#9cc9b4", "#4fa583", "#666d78"],
  ["#b9c8e6", "#f6eef0", "#ffffff", "#c5cde0", "#8e9cbd", "#4a5160"],
];

/** An article's cover: a car's drawing on a road, in one of the landscapes. */
export function drawCover(landscape: number, car: string): string {
  const [top, horizon, sun, far, near, road] = inTurn(LANDSCAPES, landscape);
  // Odd landscapes are mirrored by x = 900 - x, which moves the sun from 700 to 200. Road and car
  // stay outside this group, so the car keeps its direction.
  const mirrored = landscape % 2 ? ' transform="matrix(-1 0 0 1 900 0)"' : "";
  // Only the first "<svg" of the car gets a place and size; its own viewBox then scales it into
  // that box.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 600">
<linearGradient id="cover-sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".65" stop-color="${horizon}"/></linearGradient>
<rect width="900" height="600" fill="url(#cover-sky)"/><g${mirrored}>
<circle cx="700" cy="170" r="96" fill="${sun}" opacity=".25"/><circle cx="700" cy="170" r="52" fill="${sun}"/>
<path d="M110 150h170a20 20 0 0 0-34-26 38 38 0 0 0-70-8 30 30 0 0 0-66 34z" fill="#fff" opacity=".6"/>
<path d="M0 290l130-92 96 62 124-84 170 128 130-66 120 52 130-74v200H0z" fill="${far}"/>
<path d="M0 330q150-70 320-10t330 0 250-8v110H0z" fill="${near}"/></g>
<path d="M0 392h900v208H0z" fill="${road}"/><path d="M0 398h900" stroke="#fff" stroke-width="5" opacity=".5"/>
<path d="M0 545h900" stroke="#fff" stroke-width="8" stroke-dasharray="90 70" opacity=".7"/>
${car.replace("<svg", '<svg x="120" y="152" width="660" height="352"')}</svg>`;
}
