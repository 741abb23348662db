/*
 * Checks that forThisUser restores a stored session before asking, skips guests and drops an
 * answer whose session changed meanwhile.
 */
import { setUser } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { expect, test, vi } from "vitest";
import { forThisUser } from "./forThisUser";

const answer = { code: "0000", data: 1 };

test("waits for the sign-in of the last run, and asks nothing about a guest", async () => {
  SessionStore.saveToken("kept");
  setUser({});
  const ask = vi.fn().mockResolvedValue(answer);
  expect(await forThisUser(ask)).toBe(answer);

  SessionStore.clearLoginInfo();
  // The count is still 1 from the first call: ask did not run for the guest.
  expect([await forThisUser(ask), ask.mock.calls.length]).toEqual([undefined, 1]);
});

test("keeps back what was asked about a former user", async () => {
  SessionStore.saveLoginInfo({ token: "first" });
  const late = forThisUser(async () => {
    SessionStore.saveLoginInfo({ token: "second" });
    return answer;
  });
  expect(await late).toBeUndefined();
});
