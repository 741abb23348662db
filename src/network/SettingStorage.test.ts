/*
 * Runs the JSON settings and the text store through absent, partial, overlapping and unreadable
 * values. The device store is cleared before each test, so null can stand for a key never written.
 */
import { deviceStore } from "@platform/storage/deviceStore";
import { beforeEach, expect, test } from "vitest";
import { LocalKey, LocalStore } from "./LocalStore";
import { SettingStorage } from "./SettingStorage";

beforeEach(() => deviceStore.clear());

test("updates lay fields over the stored record, also when they overlap", async () => {
  expect(await SettingStorage.get("LOCATION")).toBeNull();
  // Both updates start together, but each reads and writes within one turn. The second finds code
  // 1 with the address and changes only the code; without turns both would read null and the
  // address could be lost.
  await Promise.all([
    SettingStorage.update("LOCATION", { code: 1, address: "天河路" }),
    SettingStorage.update("LOCATION", { code: 2 }),
  ]);
  expect(await SettingStorage.get("LOCATION")).toEqual({ code: 2, address: "天河路" });
});

test("what is no record replaces what is stored", async () => {
  await SettingStorage.set("UPLOAD_DEVICE_INFO", 1);
  await SettingStorage.update("UPLOAD_DEVICE_INFO", 2);
  expect(await SettingStorage.get("UPLOAD_DEVICE_INFO")).toBe(2);
});

test("unknown keys, missing values and broken texts never throw", async () => {
  // @ts-expect-error No owner has declared this key.
  expect([await SettingStorage.set("OTHER", 1), await SettingStorage.get("OTHER")]).toEqual([false, {}]);
  await SettingStorage.set("START_FLAG", { flag: "seen" });
  // @ts-expect-error Null is not a value.
  expect(await SettingStorage.set("START_FLAG", null)).toBe(false);
  expect(await SettingStorage.get("START_FLAG")).toEqual({ flag: "seen" });
  // Written past SettingStorage, so that JSON.parse throws on reading. The answer is an empty
  // record, since null means never written.
  await deviceStore.set("START_FLAG", "{broken");
  expect(await SettingStorage.get("START_FLAG")).toEqual({});
});

test("the text store tells the absent from the empty", async () => {
  expect(await LocalStore.get(LocalKey.DEV_SETTING_HTTP)).toBeNull();
  expect(await LocalStore.set(LocalKey.DEV_SETTING_HTTP, "")).toBe(" set success!");
  expect(await LocalStore.get(LocalKey.DEV_SETTING_HTTP)).toBe("");
});
