import { expect, it, vi } from "vitest";

/** The globals of an app that starts on a phone switched to this run mode. */
async function startIn(runtimeEnv: string) {
  vi.resetModules();
  window.phoneShell = { modules: { DeviceInfoModule: { runtimeEnv } } };
  return import("./AppGlobals");
}

it.each([
  ["uat", "uat", false],
  ["pro-prod", "pro-prod", true],
  ["", "prod", true],
  ["constructor", "prod", true],
] as const)(
  "runs with the servers of the mode that the phone reports: %j",
  async (reported, mode, isProd) => {
    const app = await startIn(reported);
    expect(app.Cnf).toBe(app.ServerConfigTable[mode]);
    expect([app.RunEnvironment.mode, app.defaultRunEnv.mode, app.isProd]).toEqual([mode, "prod", isProd]);
  },
);
