/*
 * Draws a picture of four random letters as SVG and remembers its text, so that a typed answer can
 * be checked later. drawCaptcha writes to the texts by device and isCaptcha reads them, so a
 * picture must be drawn before an answer for its device can be right.
 */
import { say } from "../say";
import { remembered } from "../state";
import type { Content } from "../types";

/** Letters and digits that nobody takes for each other. */
const LETTERS = "ACDEFHJKLMNPRTUVWXY34679";
/**
 * One ink for each of the four letters, by place.
 */
const INKS = ["#c81e28", "#1f7fb5", "#1f664c", "#854510"];

/** What the last pictures show, by device: a screen may hold more than one. */
const texts = remembered(() => ({ byDevice: new Map<string, string[]>() }));

const random = (below: number): number => Math.floor(Math.random() * below);

export function drawCaptcha(device: string): Content {
  const text = Array.from({ length: 4 }, () => LETTERS[random(LETTERS.length)]).join("");
  // Two older texts stay beside the new one: after A, B and C, drawing D leaves B, C and D.
  texts.byDevice.set(device, [...(texts.byDevice.get(device) ?? []).slice(-2), text]);
  say(`Captcha: ${text}`);
  const letters = [...text].map((letter, place) => {
    // Letters stand at x 40, 102, 164 and 226, each turned by -20 to 19 degrees.
    const turn = `translate(${40 + place * 62} 70) rotate(${random(40) - 20})`;
    return `<text transform="${turn}" fill="${INKS[place]}">${letter}</text>`;
  });
  const lines = Array.from(
    { length: 4 },
    () => `<path d="M0 ${random(100)}C90 ${random(100)} 180 ${random(100)} 270 ${random(100)}"/>`,
  );
  return {
    type: "image/svg+xml",
    text: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 270 100"><path d="M0 0H270V100H0z" fill="#f3f4f6"/><g fill="none" stroke="#9aa1ab" stroke-width="2">${lines.join("")}</g><g font-family="Georgia, serif" font-size="56" font-weight="700" text-anchor="middle">${letters.join("")}</g></svg>`,
  };
}

/**
 * The answer is raised to capitals because LETTERS has no small ones. A match doesn't use the text
 * up.
 */
export const isCaptcha = (device: string | null, text: string): boolean =>
  texts.byDevice.get(device ?? "")?.includes(text.toUpperCase()) ?? false;
