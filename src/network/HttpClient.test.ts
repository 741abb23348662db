import { setUserLocation, User, UserLocation } from "@globals";
import { events } from "@platform/events";
import { setTransport, type TransportRequest } from "@platform/transport";
import { bend, hold } from "@service/control";
import { signIn, state } from "@service/state";
import { refuse, signInFirst } from "@service/types";
import { inProcess } from "@test/inProcess";
import { signInElsewhere } from "@test/otherPage";
import { watchRequests } from "@test/requests";
import { demoUser } from "@test/signIn";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { ApiEndpoints } from "./ApiEndpoints";
import { HttpClient } from "./HttpClient";
import { type LoginResult, SessionStore } from "./SessionStore";

const { GETCONFIGS, MYCAR_INFO_ADD, USER_INFO } = ApiEndpoints;
let sent: TransportRequest[];
const askedToSignIn = vi.fn();
events.on("USER_LOGIN_NOTIFY", askedToSignIn);

const signInDemoUser = () => SessionStore.saveLoginInfo(signIn(demoUser()));
const addresses = () => sent.map(({ url }) => url.replace(/.*\//, ""));

beforeEach(() => {
  sent = watchRequests();
  askedToSignIn.mockClear();
  SessionStore.clearLoginInfo();
});

test("a request carries the token, the phone's details and the position", async () => {
  signInDemoUser();
  setUserLocation({ ...UserLocation, longitude: 113.5, latitude: 23.25 });
  const answer = await HttpClient.get<{ mobile: string }>(USER_INFO);

  expect(answer).toMatchObject({ code: "0000", data: { mobile: "13800138000" } });
  expect(sent[0]?.headers).toMatchObject({
    token: User.token,
    tsno: "12345678",
    os: "android",
    longitude: "113.5",
    latitude: "23.25",
    Accept: "application/json",
  });
});

test("without login check neither token nor device id leave, and refusals reject", async () => {
  signInDemoUser();
  await expect(HttpClient.get(USER_INFO, {}, 10_000, false)).rejects.toMatchObject({ code: "APBAE3003" });
  expect(Object.keys(sent[0]?.headers ?? {})).not.toContain("token");
  expect(Object.keys(sent[0]?.headers ?? {})).not.toContain("devid");
});

test("a query has its keys in order and one pair for each element of a list", async () => {
  const ids = [3, 1, 2];
  await HttpClient.get(GETCONFIGS, { name: "雷 & 凌", ids, gone: undefined, none: null });
  await HttpClient.get(`${GETCONFIGS}?`, {});
  expect(addresses()).toEqual([
    "getConfigs?ids=1&ids=2&ids=3&name=%E9%9B%B7%20%26%20%E5%87%8C&none=null",
    "getConfigs?",
  ]);
  expect(ids).toEqual([1, 2, 3]);
});

test.each([
  ["JSON", { b: 2, a: 1 }, false, '{"b":2,"a":1}', "application/json", "application/json"],
  ["nothing", undefined, false, undefined, "application/json", "application/json"],
  ["a form", { b: "2&3", a: 1 }, true, "a=1&b=2%263", "application/x-www-form-urlencoded", undefined],
  // The transport must name the boundary itself.
  ["files", new FormData(), true, expect.any(FormData), undefined, "*/*"],
])("posts %s", async (_kind, content, isFormData, body, type, accept) => {
  await HttpClient.post(MYCAR_INFO_ADD, content, isFormData);
  expect(sent[0]).toMatchObject({ method: "POST", body });
  expect(sent[0]?.headers["Content-Type"]).toBe(type);
  expect(sent[0]?.headers.Accept).toBe(accept);
});

test("requests refused together share one renewal and are sent once more", async () => {
  signInDemoUser();
  const refusedToken = User.token;
  state.tokens.clear();
  const answers = await Promise.all([HttpClient.get(USER_INFO), HttpClient.get(USER_INFO)]);

  expect(answers.map(({ code }) => code)).toEqual(["0000", "0000"]);
  expect(addresses()).toEqual(["custInfo", "custInfo", "token", "custInfo", "custInfo"]);
  expect(sent[3]?.headers.token).toBe(User.token);
  expect(User.token).not.toBe(refusedToken);
  expect(askedToSignIn).not.toHaveBeenCalled();
});

test("a refusal that comes after the renewal is sent again with the held token", async () => {
  signInDemoUser();
  state.tokens.clear();
  let requests = 0;
  let renewals = 0;
  setTransport(async (request) => {
    const isRenewal = request.url.endsWith("/token");
    // This service knows one token at a time.
    if (isRenewal) state.tokens.clear();
    renewals += Number(isRenewal);
    const turns = isRenewal ? 0 : 3 * (requests++ % 8);
    const answer = await inProcess(request);
    for (let turn = 0; turn < turns; turn += 1) await new Promise((next) => setImmediate(next));
    return answer;
  });
  const answers = await Promise.all(Array.from({ length: 8 }, () => HttpClient.get(USER_INFO)));
  expect([answers.map(({ code }) => code), renewals]).toEqual([Array(8).fill("0000"), 1]);
});

test("a second refusal reaches the caller while the ticket still holds", async () => {
  signInDemoUser();
  bend({ path: "custInfo", refuse: signInFirst() });
  expect(await HttpClient.get(USER_INFO)).toMatchObject({ code: "APBAE3003", showLoginView: false });
  expect(addresses()).toEqual(["custInfo", "token", "custInfo", "token"]);
  expect(askedToSignIn).not.toHaveBeenCalled();
});

test("a second refusal without a ticket leads to sign-in", async () => {
  expect(await HttpClient.get(USER_INFO)).toEqual({
    code: "APBAE3003",
    msg: "授权失败，请重新登录",
    data: {},
  });
  expect(addresses()).toEqual(["custInfo", "custInfo"]);
  expect(User.token).toBe("");
  expect(askedToSignIn).toHaveBeenCalledTimes(1);
});

test.each([
  ["is under way", ["addCar"]],
  ["waits for its token", ["addCar", "token"]],
])("what a former user asked for is not sent again for the next one: it %s", async (_, requests) => {
  signInDemoUser();
  const refusal = { path: "addCar", refuse: signInFirst() };
  const release = hold(requests.includes("token") ? { path: "api/token" } : refusal);
  bend(refusal);
  const answer = HttpClient.post(MYCAR_INFO_ADD, { plateNum: "粤A12345" });
  await vi.waitFor(() => expect(addresses()).toEqual(requests));
  SessionStore.clearLoginInfo();
  signInDemoUser();
  release();

  expect(await answer).toMatchObject({ code: "APBAE3003" });
  expect(addresses()).toEqual(requests);
  expect(User.token).not.toBe("");
});

test.each([
  ["somebody else", () => signIn({ ...demoUser(), id: "20002" }), { signedIn: true, formerLeft: true }],
  ["the same user again", () => signIn(demoUser()), { signedIn: true, formerLeft: false }],
  ["nobody", () => ({}), { signedIn: false, formerLeft: true }],
])("an order is not sent again when another page has signed in %s", async (_, next, change) => {
  signInDemoUser();
  const heard = vi.fn();
  onTestFinished(events.on("userChanged", heard));
  const release = hold({ path: "addCar", refuse: signInFirst() });
  const answer = HttpClient.post(MYCAR_INFO_ADD, { plateNum: "粤A12345" });
  await vi.waitFor(() => expect(addresses()).toEqual(["addCar"]));
  const result: LoginResult = next();
  await signInElsewhere(result, change.formerLeft);
  release();

  expect(await answer).toMatchObject({ code: "APBAE3003" });
  expect(addresses()).toEqual(["addCar"]);
  expect(User.token).toBe(result.token ?? "");
  expect(heard.mock.calls).toEqual([[{ ...change, elsewhere: true }]]);
  expect(await SessionStore.getTGT()).toBe(result.tgt ?? "");
});

test("an outdated app is told to update, and the caller still gets the answer", async () => {
  const toldToUpdate = vi.fn();
  events.on("USER_NEED_UPDATE", toldToUpdate);
  const refusal = refuse("APBAE3004", "请更新到最新版本");
  bend({ path: "custInfo", refuse: refusal });
  expect(await HttpClient.get(USER_INFO)).toEqual({ ...refusal, data: undefined });
  expect(toldToUpdate).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(toldToUpdate).toHaveBeenCalledExactlyOnceWith({ msg: "请更新到最新版本" }));
});

const circle: { self?: object } = {};
circle.self = circle;
const answering = (status: number, text: string) => async () => ({ ok: status === 200, status, text });

test.each([
  ["请求成功", answering(200, '{"code":"0000"}'), {}, { code: "0000" }],
  ["请求失败", answering(200, '{"code":"E1"}'), {}, { code: "E1" }],
  ["请求异常", answering(500, "服务暂不可用"), {}, { code: 500, errmsg: "服务暂不可用" }],
  ["网络异常", answering(200, "[]"), {}, { code: -1 }],
  ["网络异常", () => Promise.reject(new Error("offline")), {}, { code: -1, errmsg: "offline" }],
  ["代码异常", answering(200, '{"code":"0000"}'), circle, { code: -1 }],
])("every outcome resolves and is told to the log: %s", async (statusMsg, transport, body, outcome) => {
  const log = vi.fn();
  HttpClient.setRequestLoger(log);
  setTransport(transport);
  const answer = await HttpClient.post(MYCAR_INFO_ADD, body);
  HttpClient.setRequestLoger(undefined);

  expect(answer).toMatchObject(outcome);
  const half = {
    url: MYCAR_INFO_ADD,
    statusMsg,
    responseData: JSON.stringify(answer),
    time: expect.any(Number),
  };
  expect(log).toHaveBeenLastCalledWith(true, false, half);
  expect(log.mock.calls.map(([, isRequest]) => isRequest)).toEqual([true, false]);
});
