import { SessionStore } from "@network/SessionStore";
import { UserAddressService } from "@network/UserAddressService";
import { events } from "@platform/events";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { announceCartCount } from "./cartCount";
import { followUser } from "./followUser";

const hasContact = () => vi.waitFor(async () => expect((await UserAddressService.getAddress()).code).toBe(0));

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  SessionStore.clearLoginInfo();
});
afterEach(() => vi.useRealTimers());

it("asks nothing for a guest, and fetches contact and address of one who signs in", async () => {
  const sent = watchRequests();
  onTestFinished(followUser());
  await announceCartCount();
  await vi.advanceTimersByTimeAsync(2000);
  expect(sent).toEqual([]);

  signInDemoUser();
  events.emit("HAS_LOGIN_NOTIFY", {});
  await vi.advanceTimersByTimeAsync(1000);
  await hasContact();
});

it("fetches them at the start when the last run could not", async () => {
  signInDemoUser();
  onTestFinished(followUser());
  await vi.advanceTimersByTimeAsync(1000);
  await hasContact();
});
