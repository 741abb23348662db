/*
 * Runs the loader twice: the first answer has a null entry, which is skipped, and a later "0" that
 * overwrites "1"; the second has status 500 and leaves that result in place.
 */
import { netConfigs } from "@globals";
import { bend } from "@service/control";
import { expect, it } from "vitest";
import { RemoteConfigLoader } from "./RemoteConfigLoader";

it("takes the last value of a switch, and keeps the held ones when the service fails", async () => {
  const switches = [null, { key: "finance_visible", values: "1" }, { key: "finance_visible", values: "0" }];
  bend({ path: "getConfigs", data: switches, times: 1 }, { path: "getConfigs", status: 500, times: 1 });
  await RemoteConfigLoader.run();
  await RemoteConfigLoader.run();
  expect(netConfigs).toEqual({ finance_visible: "0" });
});
