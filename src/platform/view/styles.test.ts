import { expect, it } from "vitest";
import { draw, styles } from "./styles";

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
  const { className, style } = draw("box", [look.plain, { color: "green", width: 3 }, look.loud]);
  expect(style).toEqual({ color: "blue", width: 3, flex: 1 });
  expect(className).toBe(draw("box", look.plain).className);
});
