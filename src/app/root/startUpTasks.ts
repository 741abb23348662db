import { chinaTime, twoDigits } from "@app/services/times";
import { LogErr, STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SettingStorage } from "@network/SettingStorage";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { NotFoundError } from "@platform/storage/expiringStore";

declare module "@platform/events" {
  interface EventPayloads {
    /** Whether there are news since the last check. */
    YJ_CHECK_NEWS: boolean;
  }
}

const DEVICE_LOG_GAP_MS = 72 * 60_000;
const CHECK_TIME = { key: "CHECKTIMEKEY" };

/** Asks for news since the last start. */
export async function checkNews(): Promise<void> {
  try {
    const since = await STORAGE.load<string>(CHECK_TIME).catch(nothingYet);
    if (since) askForNews(since);
    await STORAGE.save({ ...CHECK_TIME, data: digitsNow(), expires: null });
  } catch (error) {
    LogErr("checkNews", error);
  }
}

function nothingYet(error: unknown): undefined {
  if (!(error instanceof NotFoundError)) throw error;
}

async function askForNews(since: string): Promise<void> {
  const answer = await HttpClient.get<boolean>(addressOf(ApiEndpoints.CHECK_NEWS, since));
  if (isSuccess(answer)) events.emit("YJ_CHECK_NEWS", answer.data);
}

/** The time as fourteen digits, from the year to the second. */
function digitsNow(): string {
  const { year, month, day, hours, minutes, seconds } = chinaTime();
  return [year, month, day, hours, minutes, seconds].map(twoDigits).join("");
}

/** Tells the service about the device, which the request's headers describe. */
export async function postLogInfo(): Promise<void> {
  const last = Number(await SettingStorage.get("UPLOAD_DEVICE_INFO")) || 0;
  if (clock.now() - last < DEVICE_LOG_GAP_MS) return;
  await HttpClient.post(ApiEndpoints.POST_LOG_INFO);
  await SettingStorage.set("UPLOAD_DEVICE_INFO", clock.now());
}
