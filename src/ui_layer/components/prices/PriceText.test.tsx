/*
 * Checks the text, the type sizes and the held amount of `PriceText`. The cases cover its two ways
 * of writing: `pri` has a blank after the sign and falls back to zero, while `yuan` and `wan` fall
 * back to "--".
 */
import { scale } from "@globals";
import { draw, settle } from "@test/draw";
import { createRef } from "react";
import { expect, it } from "vitest";
import { PriceText, type PriceTextProps, SPACED } from "./PriceText";

it("writes amounts", async () => {
  // The presence of the key counts, not its value: `yuan: undefined` gives "--", but no key at all
  // gives "¥ 0.00万".
  const shown: [props: PriceTextProps, text: string][] = [
    [{ pri: 3 }, "¥ 3.00万"],
    [{ pri: 12.5, small: true }, "¥ 12.50万"],
    [{ pri: 19.8765, notShowUnit: true }, "¥ 19.8765"],
    [{ pri: "0.00", text: "需支付" }, "需支付：¥ 0.00万"],
    [{}, "¥ 0.00万"],
    [{ pri: -5, small: true, notShowUnit: true }, "¥ -5.00"],
    [{ yuan: 0.1 + 0.2 }, "¥0.30"],
    [{ yuan: "-5", sign: "￥" }, "-￥5.00"],
    [{ yuan: 0 }, "¥0.00"],
    [{ yuan: undefined, text: "定金" }, "定金：--"],
    [{ wan: "面议" }, "--"],
    [{ wan: 10 }, "¥10.00万"],
    [{ wan: 12.588 }, "¥12.588万"],
    [{ wan: 12.5, asGiven: true }, "¥12.5万"],
    [{ yuan: -268, sign: SPACED }, "-¥ 268.00"],
    [{ yuan: "268,700", inline: true }, "¥268,700"],
    [{ wan: 12.5, inline: true, sign: "￥", figureStyle: { fontWeight: 700 } }, "￥12.5万"],
    [{ wan: "", inline: true }, "--"],
  ];
  const view = await draw(null);
  for (const [props, text] of shown) {
    // No case calls `setPrice`, so each redraw shows its own props alone.
    await view.redraw(<PriceText {...props} />);
    expect(view.text()).toBe(text);
  }
});

it("draws the decimals of the small variant smaller", async () => {
  const { place } = await draw(<PriceText pri={12.5} p={50} small />);
  // A piece that is not found gives NaN, which fails the comparison.
  const size = (text: string) =>
    Number.parseFloat(
      [...place.querySelectorAll("span")].find((piece) => piece.textContent === text)?.style.fontSize ?? "",
    );
  expect(size("12")).toBeCloseTo(scale(50));
  // Decimals are 10 design units smaller than the amount: 50 - 10 = 40.
  expect(size(".50")).toBeCloseTo(scale(40));
});

it("keeps an amount set by its holder", async () => {
  const price = createRef<PriceText>();
  const view = await draw(<PriceText ref={price} pri={5} />);
  await settle(() => price.current?.setPrice(8));
  // The 8 set through the ref outlasts a new `pri`.
  await view.redraw(<PriceText ref={price} pri={20} />);
  expect(view.text()).toBe("¥ 8.00万");
  // A set amount below zero is written as zero, whereas a negative `pri` keeps its minus.
  await settle(() => price.current?.setPrice(-5));
  expect(view.text()).toBe("¥ 0.00万");
});
