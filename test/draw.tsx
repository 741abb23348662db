import { HelperUtils } from "@globals";
import { act as flush } from "preact/test-utils";
import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, onTestFinished, vi } from "vitest";

// Taken before a test can put a clock of its own in its place.
const { setImmediate: nextTurn } = globalThis;

// Each test has a guard against quick taps of its own: on a fast machine the last test's tap would still count.
const { checkQuick } = HelperUtils;
beforeEach(({ task }) => {
  vi.spyOn(HelperUtils, "checkQuick").mockImplementation((key, gap) =>
    checkQuick(task.id + (key ?? ""), gap),
  );
});

/** Runs a change, lets the promises that it began go on, and draws what has come of it. */
const act = (run: () => unknown) =>
  flush(async () => {
    await run();
    await new Promise((done) => nextTurn(done));
  });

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
    /** Taps the innermost element that shows this text, or has it as its label. Waits until there is one. */
    async tap(text: string) {
      const find = () =>
        [...document.querySelectorAll<HTMLElement>("*")]
          .filter((element) => element.textContent === text || element.getAttribute("aria-label") === text)
          .at(-1);
      const arrived = async () => {
        await settle();
        const found = find();
        if (!found) throw new Error(`nothing shows "${text}"`);
        return found;
      };
      const meant = find() ?? (await vi.waitFor(arrived));
      await act(() => meant.click());
    },
    /** Waits until all of these are shown. */
    shows: (...texts: string[]) =>
      vi.waitFor(async () => {
        await settle();
        for (const text of texts) expect(place.textContent).toContain(text);
      }),
    /** Writes a text into the first text field, in place of what stood there, and may press its enter key. */
    async type(text: string, enter = false) {
      const field = place.querySelector("input");
      if (!field) throw new Error("nothing to type into");
      await write(field, text);
      const press = new KeyboardEvent("keydown", { key: "Enter", bubbles: true });
      if (enter) await settle(() => field.dispatchEvent(press));
    },
  };
}

/** Runs something that changes what is drawn. */
export const settle = (run: () => unknown = () => {}) => act(run);

/** Writes a text into a field, in place of what stood there. */
export const write = (field: HTMLInputElement, text: string) =>
  settle(() => {
    Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), "value")?.set?.call(field, text);
    field.dispatchEvent(new Event("input", { bubbles: true }));
  });
