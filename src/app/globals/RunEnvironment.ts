import { pageVersion } from "@platform/device";
import { letStandInsAsk } from "@platform/native/askOutcome";
import { standInDevice } from "@platform/native/DeviceInfoModule";
import { nativeModule } from "@platform/native/registry";
import { settings } from "./settings";

type RunMode = "dev" | "uat" | "re-uat" | "pro-prod" | "prod" | "stressTest";

export interface RunEnvironment {
  /** The block of `servers` that the app starts with. */
  mode: RunMode;
  /** Developer logging. Off: nothing of the app prints to the console, and a build for "prod" knows no other mode. */
  logs: boolean;
  mockUrl: string;
  /** The over-the-air switch for logic packages. */
  codepush: boolean;
}

/** Base addresses of one run mode: no trailing slash; every path begins with one. */
export interface ServerConfig {
  /** The web pages that the app shows and shares. They are trusted: they learn the user, and make the app act. */
  SHARE_DOMAIN: string;
  /** All services but those below. */
  API_DOMAIN: string;
  /** Takes a message for each page that a user opens. */
  STATISTIC_DOMAIN: string;
  /** Binds phones to their users for push messages. */
  JPUSH_DOMAIN: string;
  /** Takes what users see, tap and search for, in batches; without an address none are sent. */
  DATA_STATISTICS?: string;
  /** Tells of newer logic packages; only a shell can install them. */
  CODE_PUSH_URL?: string;
  IOS_CODE_PUSH_KEY?: string;
  ANDROID_CODE_PUSH_KEY?: string;
}

export type ServerConfigTable = Record<RunMode, ServerConfig> & { KAPO_CALLBACK: Record<string, string> };

export const ServerConfigTable: ServerConfigTable = {
  ...settings.servers,
  KAPO_CALLBACK: settings.signOnCallbacks,
};

const isRunMode = (mode: string | undefined): mode is RunMode =>
  mode !== undefined && Object.hasOwn(settings.servers, mode);

standInDevice(pageVersion);

/** The run environment in force: the build's, with the mode that this device was switched to. */
export const RunEnvironment: RunEnvironment = { ...settings.run };

/** The build's own run environment, whatever mode the device reports. */
export const defaultRunEnv: Readonly<RunEnvironment> = { ...RunEnvironment };

const reported = nativeModule("DeviceInfoModule")?.runtimeEnv;
if (isRunMode(reported)) RunEnvironment.mode = reported;

export const MockUrl = RunEnvironment.mockUrl;

/** The server block in force. Addresses joined while modules load keep the run mode's own block. */
export let Cnf: ServerConfig = ServerConfigTable[RunEnvironment.mode];
export function setCnf(config: ServerConfig): void {
  Cnf = config;
}

export const isProdMode = (mode: string): boolean => mode === "prod" || mode === "pro-prod";
export const isProd = isProdMode(RunEnvironment.mode);

/** What users run has no menu for developers, and obeys none of its settings. */
export const isForUsers = (): boolean => isProdMode(RunEnvironment.mode) && defaultRunEnv.mode === "prod";
letStandInsAsk(!isProd);
