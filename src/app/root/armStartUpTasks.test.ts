/*
 * Checks the delayed start-up work through its requests: a transport that notes method and path
 * before passing each request to the in-process service. startApp plays one run of the app on fake
 * time, and what one run stores decides what the next one asks for.
 */
import { STORAGE } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { events } from "@platform/events";
import { setTransport } from "@platform/transport";
import { bend } from "@service/control";
import { inProcess } from "@test/inProcess";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { armStartUpTasks } from "./armStartUpTasks";

const NOW = new Date("2026-03-04T05:06:07+08:00");
const MINUTE = 60_000;
let asked: string[];

beforeEach(() => {
  // The clock starts 30 seconds early, so the tasks begin exactly at NOW and the stored times can
  // be compared to the second.
  vi.useFakeTimers({ now: NOW.getTime() - 30_000 });
  asked = [];
  setTransport((request) => {
    asked.push(`${request.method} ${new URL(request.url).pathname}`);
    return inProcess(request);
  });
});
afterEach(() => {
  vi.useRealTimers();
});

async function startApp() {
  const stop = armStartUpTasks();
  await vi.advanceTimersByTimeAsync(29_999);
  expect(asked).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  // Fake time doesn't finish the dynamic import of the tasks, so it is awaited before the clock
  // moves on for their requests.
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(1000);
  stop();
  return asked;
}

const POST = "POST /common-main-mapp/appinfo-mapi/loginfo";
const news = (since: string) => `GET /common-main-mapp/headlines-mapi/headlines/checknews/${since}`;

it("asks for news since the last start", async () => {
  const told: boolean[] = [];
  events.on("YJ_CHECK_NEWS", (some) => told.push(some));
  await STORAGE.remove({ key: "CHECKTIMEKEY" });
  expect(await startApp()).not.toContainEqual(expect.stringContaining("checknews"));
  expect(await STORAGE.load({ key: "CHECKTIMEKEY" })).toBe("20260304050607");
  // startApp expects an empty list until its 30 seconds are over, so the first run's requests must
  // go.
  asked = [];
  expect(await startApp()).toContain(news("20260304050607"));
  expect(told).toEqual([true]);
});

it.each([
  [71 * MINUTE, false],
  [72 * MINUTE, true],
])("describes the device every 72 minutes: %i ms", async (passed, posts) => {
  const stamp = NOW.getTime() - passed;
  await SettingStorage.set("UPLOAD_DEVICE_INFO", stamp);
  bend({ path: "loginfo", status: 500 });
  expect((await startApp()).includes(POST)).toBe(posts);
  const kept = await SettingStorage.get("UPLOAD_DEVICE_INFO");
  // The stamp is replaced even though the service answers 500, so a failed post also starts a new
  // 72 minutes.
  expect(kept === stamp).toBe(!posts);
});
