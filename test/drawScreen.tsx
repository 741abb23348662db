import { RootLayer } from "@platform/overlay/rootLayer";
import { SceneContext, type SceneHandle } from "@platform/router/SceneContext";
import type { ReactNode } from "react";
import { vi } from "vitest";
import { draw, settle, write } from "./draw";

/** Draws a screen as a scene with alerts and toasts, and lets the test use it as a user does. */
export async function drawScreen(view: ReactNode) {
  const close = vi.fn();
  const scene: SceneHandle = { key: "", close, isShown: () => true, overlay: () => null };
  const screen = await draw(
    <>
      <SceneContext value={scene}>{view}</SceneContext>
      <RootLayer />
    </>,
  );
  return {
    ...asUser(screen),
    /** Hears when the screen closes itself. */
    closeScene: close,
  };
}

/** Adds forms and alerts to what a test can do with a drawn view. */
export function asUser(screen: Awaited<ReturnType<typeof draw>>) {
  return {
    ...screen,
    /** Fills in fields by their placeholders. */
    async fill(entries: Record<string, string>) {
      for (const [placeholder, text] of Object.entries(entries)) {
        const field = screen.place.querySelector<HTMLInputElement>(`[placeholder="${placeholder}"]`);
        if (!field) throw new Error(`no field "${placeholder}"`);
        await write(field, text);
      }
    },
    /** What the app tells the user next; the alert is answered by its last button. */
    async told(): Promise<string | null> {
      const box = await vi.waitFor(async () => {
        await settle();
        const shown = screen.place.querySelector("[role=alertdialog]");
        if (!shown) throw new Error("the app tells nothing");
        return shown;
      });
      await settle(() => [...box.querySelectorAll<HTMLElement>("[role=button]")].at(-1)?.click());
      return box.getAttribute("aria-label");
    },
  };
}
