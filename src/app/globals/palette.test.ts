/*
 * Checks the palette's promise that text can be read, by the WCAG contrast formula.
 */
import { expect, it } from "vitest";
import { ground, ink } from "./palette";

function luminance(colour: string): number {
  // The defaults only satisfy the type: three offsets always give three parts.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
/**
 * The darker colour must come first; swapped, the ratio falls below 1.
 */
const contrast = (dark: string, light: string) => (luminance(light) + 0.05) / (luminance(dark) + 0.05);

it("can be read in every ink on every ground meant for it", () => {
  const { onColour, ...inks } = ink;
  const { red, orange, dark, amber, ...lightGrounds } = ground;
  // Light grounds meet every ink but `onColour`; the strong grounds are paired by hand.
  const pairs = [
    ...Object.values(inks).flatMap((text) =>
      Object.values(lightGrounds).map((light) => [text, light] as const),
    ),
    ...[red, orange, dark].map((colour) => [colour, onColour] as const),
    [ink.main, amber] as const,
  ];
  expect(pairs.filter(([darker, lighter]) => contrast(darker, lighter) < 4.5)).toEqual([]);
});
