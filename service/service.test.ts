/*
 * Sends made-up requests straight to `answer`, with no server or network between, and checks the
 * reply or what the service remembers in `state`. Delays and token lifetimes pass by moving a
 * clock, so no test waits for them in real time. The route table is checked as plain data, without
 * calling a handler.
 */
import { expect, it, vi } from "vitest";
import { answer, routes, unknownRequests } from ".";
import { HOUR, moveAhead } from "./clock";
import { bend } from "./control";
import { signIn, state } from "./state";

const ask = async (method: "GET" | "POST", path: string, body = {}, token?: string) =>
  answer({ method, path, body, query: new URLSearchParams(), headers: { token } });

it("has no route twice", () => {
  // Parameter names are dropped, so `/car/:id` and `/car/:no` count as the same route.
  const names = routes.map(({ method, parts }) => `${method} ${parts.join("/").replace(/:\w+/g, ":")}`);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

it("refuses a path that it doesn't know, and names it", async () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  expect((await ask("GET", "/life-main-mapp/misspelt")).body).toMatchObject({ success: false });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("GET /life-main-mapp/misspelt"));
  expect(unknownRequests).toEqual(["GET /life-main-mapp/misspelt"]);
});

it.each([
  [{ silent: true }, 1, "nothing"],
  [{ actsFirst: true, silent: true }, 2, "nothing"],
  [{ actsFirst: true, status: 504 }, 2, 504],
  [{ actsFirst: true, delayMs: 500 }, 2, 200],
])("bent by %j, has %i users after a registration and answers %s", async (how, users, status) => {
  vi.useFakeTimers();
  bend({ path: "register", ...how });
  let answered: unknown = "nothing";
  const newcomer = { mobile: "13900139000", password: "second_1" };
  // Not awaited: a silent answer never settles, and waiting for it would hang the test.
  ask("POST", "/customer-main-mapp/register-mapi/register", newcomer).then((one) => {
    answered = one.status;
  });
  // Advancing by 0 lets pending promises run but ends no 500 ms delay, so `known` tells whether
  // the user was added before the answer came.
  await vi.advanceTimersByTimeAsync(0);
  const known = state.users.length;
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect([known, answered]).toEqual([users, status]);
});

it("lets a token run out when its clock is moved ahead", async () => {
  const [token] = state.users.map((user) => signIn(user).token);
  const askCars = async () => (await ask("GET", "/customer-main-mapp/mycar-mapi/list", {}, token)).body;
  expect(await askCars()).toMatchObject({ success: true });
  // A token lasts two hours, so three put it past its end.
  moveAhead(3 * HOUR);
  expect(await askCars()).toMatchObject({ code: "APBAE3003" });
});
