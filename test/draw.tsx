import { act, type ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { onTestFinished } from "vitest";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Draws a view for a test, and lets the test tap it and read it. */
export async function draw(view: ReactNode) {
  const place = document.body.appendChild(document.createElement("div"));
  const root = createRoot(place);
  const close = () => act(async () => root.unmount());
  // What a view still waits for must not come up in the next test.
  onTestFinished(close);
  await act(async () => root.render(view));
  return {
    place,
    text: () => place.textContent ?? "",
    redraw: (next: ReactNode) => act(async () => root.render(next)),
    close,
    /** Taps the innermost element that shows this text, or has it as its label. */
    tap: (text: string) =>
      act(async () => {
        const found = [...document.querySelectorAll<HTMLElement>("*")]
          .filter((element) => element.textContent === text || element.getAttribute("aria-label") === text)
          .at(-1);
        if (!found) throw new Error(`nothing shows "${text}"`);
        found.click();
      }),
    /** Writes a text into the first text field, in place of what stood there, and may press its enter key. */
    type: (text: string, enter = false) =>
      act(async () => {
        const field = place.querySelector("input");
        if (!field) throw new Error("nothing to type into");
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")?.set?.call(field, text);
        field.dispatchEvent(new Event("input", { bubbles: true }));
        if (enter) field.dispatchEvent(new KeyboardEvent("keydown", { key: "Enter", bubbles: true }));
      }),
  };
}

/** Runs something that changes what is drawn. */
export const settle = (run: () => unknown = () => {}) =>
  act(async () => {
    await run();
  });
