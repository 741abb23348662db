import type { SceneRecord } from "@platform/router/Router";
import { vi } from "vitest";
import { settle } from "./draw";

/** What fills each scene. "function" stands for one, "{pages}" for the web pages' address; null leaves it out. */
export const records: Record<string, SceneRecord | null> = Object.assign(
  {},
  ...Object.values(import.meta.glob("./scenes/*.json", { eager: true, import: "default" })),
);
export const recordOf = (key: string): SceneRecord =>
  JSON.parse(JSON.stringify(records[key] ?? {}).replaceAll("{pages}", location.origin), (_name, value) =>
    value === "function" ? () => {} : value,
  );

/** Lets ten seconds pass, in which all code, answers and pictures come. */
export async function rest() {
  for (const ms of [0, 100, 400, 1500, 8000]) {
    await vi.dynamicImportSettled();
    await settle(() => vi.advanceTimersByTimeAsync(ms));
    await settle(() => {
      for (const picture of document.querySelectorAll("img")) picture.dispatchEvent(new Event("load"));
    });
  }
}
