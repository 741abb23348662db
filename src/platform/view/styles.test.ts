/*
 * Checks how style records turn into class names and inline styles, reading the class rules back
 * from the document's style sheets. The sheet and its class numbers are shared by all tests here,
 * so rules are found by content or by the returned name.
 */
import { expect, it } from "vitest";
import { draw, type StyleRecord, styles } from "./styles";

const look = styles({ plain: { color: "red", lineHeight: 20 }, loud: { color: "blue", flex: 1 } });

it("draws registered records as one class each run, and loose ones over them", () => {
  const run = draw("box", [look.plain, [false, look.loud]]);
  expect(draw("box", [look.plain, look.loud])).toEqual(run);
  expect(run.style).toBeUndefined();
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]).map((rule) => rule.cssText);
  expect(rules.some((rule) => /blue/.test(rule) && /20px/.test(rule) && /flex-grow: 1/.test(rule))).toBe(
    true,
  );
});

it("lets a record win over a loose one before it", () => {
  // The loose record ends the run after `plain`, so `loud` goes inline although it is registered;
  // as a class it would lose to the inline green.
  const { className, style } = draw("box", [look.plain, { color: "green", width: 3 }, look.loud]);
  expect(style).toEqual({ color: "blue", width: "3px", flex: "1" });
  expect(className).toBe(draw("box", look.plain).className);
});

it.each<[StyleRecord, Record<string, string>]>([
  [
    { top: 4, lineHeight: 20 },
    { top: "4px", "line-height": "20px" },
  ],
  [
    { "--laneCount": 3, gridRowStart: 2 },
    { "--laneCount": "3", "grid-row-start": "2" },
  ],
  [
    // biome-ignore lint/plugin: what the layer does with it is what is tested
    { fontSize: 7.7, lineHeight: 9 },
    { "font-size": "11px", "line-height": "13px" },
  ],
  [{ fontSize: 12.5 }, { "font-size": "12.5px" }],
])("draws %j alike, registered or loose", (record, css) => {
  const loose = draw("box", record);
  const { className } = draw("box", styles({ own: { ...record } }).own);
  // The second name is the generated class; the space after it keeps `.s1` from matching `.s12`.
  const rule = [...document.styleSheets]
    .flatMap((sheet) => [...sheet.cssRules])
    .find(({ cssText }) => cssText.startsWith(`.${className.split(" ")[1]} `));
  for (const [name, value] of Object.entries(css)) expect(rule?.cssText).toContain(`${name}: ${value};`);
  // Inline names stay in camel case, so only the values are compared, in order.
  expect(Object.values(loose.style ?? {})).toEqual(Object.values(css));
  for (const names of [className, loose.className]) expect(names.includes("placed")).toBe("top" in record);
});
