import { router } from "@platform/router/Router";
import { expect, vi } from "vitest";
import { settle } from "./draw";

/** The keys of the scenes that stand over the first one. */
export const openKeys = () => router.stack.slice(1).map(({ key }) => key);

/** Waits until this scene is the shown one, and answers what it was opened with. */
export const arrivalAt = (key: string) =>
  vi.waitFor(async () => {
    await settle();
    expect(router.shown?.key).toBe(key);
    return router.shown?.params ?? {};
  });

/** Hears which scenes are asked for from now on, and opens none of them. */
export const catchOpenings = () => vi.spyOn(router, "push").mockReturnValue(true);
