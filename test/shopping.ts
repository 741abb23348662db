import { router } from "@platform/router/Router";
import type { TransportRequest } from "@platform/transport";
import { expect, vi } from "vitest";
import { state, type User } from "../service/state";
import { settle } from "./draw";

export function demoUser(): User {
  const [user] = state.users;
  if (!user) throw new Error("the service has no user");
  return user;
}

/** The JSON bodies that were sent to a path. */
export const bodiesTo = (sent: readonly TransportRequest[], path: string) =>
  sent.filter(({ url }) => url.endsWith(path)).map(({ body }) => JSON.parse(String(body)));

/** Waits until this scene is the shown one, and answers what it was opened with. */
export const arrivalAt = (key: string) =>
  vi.waitFor(async () => {
    await settle();
    expect(router.shown?.key).toBe(key);
    return router.shown?.params ?? {};
  });
