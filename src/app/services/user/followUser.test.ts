/*
 * Runs followUser on a fake clock and checks that contact and address get fetched after a sign-in
 * notice, after a sign-in on another page and by the catch-up at the start, but not for a guest.
 */
import { User } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { UserAddressService } from "@network/UserAddressService";
import { events } from "@platform/events";
import { signIn } from "@service/state";
import { signInElsewhere } from "@test/otherPage";
import { watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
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
  // Goes past the catch-up at 1000 ms, so a request for the guest would show, and the later fetch
  // has to come from the notice.
  await vi.advanceTimersByTimeAsync(2000);
  expect(sent).toEqual([]);

  signInDemoUser();
  events.emit("HAS_LOGIN_NOTIFY", {});
  await vi.advanceTimersByTimeAsync(1000);
  await hasContact();
});

it("takes over who has signed in on another page while this one slept", async () => {
  onTestFinished(followUser());
  const result = signIn(demoUser());
  await signInElsewhere(result);
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(User.token).toBe(result.token));
  await vi.advanceTimersByTimeAsync(1000);
  await hasContact();
});

it("fetches them at the start when the last run could not", async () => {
  // The sign-in comes before followUser listens, so the fetch is left to catchUp, which runs it
  // when getCustInfo has nothing.
  signInDemoUser();
  onTestFinished(followUser());
  await vi.advanceTimersByTimeAsync(1000);
  await hasContact();
});
