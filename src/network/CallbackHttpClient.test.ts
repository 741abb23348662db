/*
 * Drives the callback client against the simulated service and checks which callback hears what,
 * how many requests go out and which sign-in events are sent. `bend` changes how the service
 * answers a path, `sent` holds the requests, and `notices` the events in their order.
 */
import { events } from "@platform/events";
import { setTransport, type TransportRequest } from "@platform/transport";
import { bend } from "@service/control";
import { signIn } from "@service/state";
import { refuse, signInFirst } from "@service/types";
import { watchRequests } from "@test/requests";
import { demoUser } from "@test/signIn";
import { beforeEach, expect, test, vi } from "vitest";
import { CallbackHttpClient } from "./CallbackHttpClient";
import { LegacyAccountApi } from "./LegacyAccountApi";
import { SessionStore } from "./SessionStore";

const CONFIGS = "https://api.example/ncar-flagship-mapp/configApi/getConfigs";
let sent: TransportRequest[];
const notices: string[] = [];
// These listeners stay for the whole file, so `notices` is emptied before each test.
events.on("USER_LOGIN_NOTIFY", () => notices.push("USER_LOGIN_NOTIFY"));
events.on("HAS_LOGOUT_NOTIFY", () => notices.push("HAS_LOGOUT_NOTIFY"));

beforeEach(() => {
  sent = watchRequests();
  notices.length = 0;
  // Each test starts signed out; one that needs a session saves it itself.
  SessionStore.clearLoginInfo();
});

/** Which callback was called, and with what. */
const outcome = (url: string) =>
  new Promise<[string, unknown]>((tell) => {
    // The client returns nothing, so the promise settles with whichever callback comes first.
    CallbackHttpClient.get(
      url,
      (data) => tell(["success", data]),
      (reason) => tell(["failure", reason]),
    );
  });

// A refusal hands over its `data`, here "why", and not its message. An HTTP error has no data from
// the service, so the whole failure record arrives.
test.each([
  ["a success", {}, ["success", [{ key: "finance_visible", values: "0" }]]],
  ["a refusal", { refuse: refuse("E1", "不行", "why") }, ["failure", "why"]],
  ["an HTTP error", { status: 404 }, ["failure", { code: 404, errmsg: "服务暂不可用" }]],
])("%s reaches one callback", async (_case, how, expected) => {
  bend({ path: "getConfigs", ...how });
  expect(await outcome(CONFIGS)).toEqual(expected);
});

test("a lost network reaches the failure callback", async () => {
  const lost = new Error("offline");
  setTransport(() => Promise.reject(lost));
  // The error of the transport comes through as it is, not wrapped in a record.
  expect(await outcome(CONFIGS)).toEqual(["failure", lost]);
});

test("a refused token is renewed for the next request, not for this one", async () => {
  SessionStore.saveLoginInfo(signIn(demoUser()));
  // Refused once only: the caller's next request must find the service willing.
  bend({ path: "getConfigs", refuse: signInFirst(), times: 1 });
  // The reason is undefined because this refusal carries no data.
  expect(await outcome(CONFIGS)).toEqual(["failure", undefined]);
  // The second request is the renewal; the refused one isn't sent again.
  expect(sent).toHaveLength(2);
  expect(await outcome(CONFIGS)).toMatchObject(["success", {}]);
  // Index 2 is the caller's second try, after the refused request and the renewal. It must carry
  // another token than the first.
  expect(sent[2]?.headers.token).not.toBe(sent[0]?.headers.token);
  // A renewal that succeeds stays silent: nobody is asked to sign in.
  expect(notices).toEqual([]);
});

// Nothing is saved here that could renew the token, so the failure callback gets the sign-in
// answer in place of the refusal's data, and both events follow in this order.
test("a refused token without a ticket asks for sign-in", async () => {
  bend({ path: "getConfigs", refuse: signInFirst() });
  const refusal = { code: "APBAE3003", msg: "授权失败，请重新登录", data: {} };
  expect(await outcome(CONFIGS)).toEqual(["failure", refusal]);
  expect(notices).toEqual(["USER_LOGIN_NOTIFY", "HAS_LOGOUT_NOTIFY"]);
});

// An "&" inside a value must be escaped, in a query as in a form body: "p&q" goes out as "p%26q".
// Otherwise "admin=1" would arrive as a field of its own.
test("values can't add fields of their own", async () => {
  CallbackHttpClient.getWithParams(`${CONFIGS}?a=1`, { name: "x&admin=1" });
  LegacyAccountApi.postLoginData("138", "p&q", "1111", "1", "ios");
  // Neither call gives anything to await, so the test waits for the requests themselves.
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  expect(sent[0]?.url).toBe(`${CONFIGS}?a=1&name=x%26admin=1`);
  expect(sent[1]).toMatchObject({
    url: "https://api.yunjuchefu.example/customer-mobile-sso-app/api/login",
    body: "username=138&password=p%26q&device_id=1111&seq_num=1&channel=ios",
    headers: { "Content-Type": "application/x-www-form-urlencoded" },
  });
});
