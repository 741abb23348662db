// The sign-in screen opens over any scene when a ticket has run out, and somebody else may sign in there.
import { finishSignIn } from "@app/services/account/finishSignIn";
import { followUser } from "@app/services/user/followUser";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { hold, straighten } from "../service/control";
import { signIn, state, type User } from "../service/state";
import { settle, write } from "./draw";
import { drawScene } from "./drawScene";
import { recordOf, rest } from "./sceneRecords";
import { demoUser } from "./signIn";

const NEXT: User = { id: "20002", mobile: "13911112222", password: "", nickname: "新人" };
const PHONE = "13800138000";
const PLATE = "8K62Q";

const fields = () => [...document.querySelectorAll("input")];
const shown = () => [document.body.textContent, ...fields().map(({ value }) => value)].join(" ");

async function enter(user: User) {
  const release = hold({ path: "/" });
  await settle(() => {
    SessionStore.lapse();
    finishSignIn(signIn(user));
  });
  release();
  straighten();
  await rest();
}

async function openAsDemoUser(key: string) {
  state.users.push(NEXT);
  await enter(demoUser());
  await drawScene(key, recordOf(key));
  await rest();
}

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  return followUser();
});
afterAll(() => void vi.useRealTimers());

it.each([
  ["BookOrder", PHONE],
  ["CarSeriesInquiry", PHONE],
  ["CommitLoanReq", "440106199005120012"],
  ["InvoiceSetPage", PHONE],
  ["JoinSubCardPage", PLATE],
  ["JoinYearCarPage", PLATE],
  ["MaintainPayment", PLATE],
  ["PrintDetail", "驰岳X5"],
  ["VirtualGoodOrderConfirmPage", PHONE],
  ["WashCarOrder", PLATE],
])("%s takes back the %s that it has filled in", async (key, own) => {
  await openAsDemoUser(key);
  expect(shown()).toContain(own);
  await enter(NEXT);
  expect(shown()).not.toContain(own);
});

it("TestDrive takes back the contact of its stored form", async () => {
  await openAsDemoUser("TestDrive");
  for (const field of fields()) if (field.value === PHONE) await write(field, "13700137000");
  await settle(() => router.pop());
  await rest();
  await settle(() => router.push("TestDrive", recordOf("TestDrive")));
  await rest();
  expect(shown()).toContain("13700137000");
  await enter(NEXT);
  expect(shown()).toContain(NEXT.mobile);
});
