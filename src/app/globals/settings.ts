import type { RunEnvironment, ServerConfigTable } from "./RunEnvironment";

/** The build's settings: `settings/settings.json`, or the file that `YJ_SETTINGS` names. */
export interface Settings {
  run: RunEnvironment;
  servers: Omit<ServerConfigTable, "KAPO_CALLBACK">;
  /** The sign-on callback host that goes with an API base address. */
  signOnCallbacks: Record<string, string>;
  testServer: string;
  /** The groups of the customer service that answer chats about no merchant. */
  chatGroups: { production: string; other: string };
  pictureHost: string;
  appStorePage: string;
  /** The web host whose "/applinks?" addresses open the app. */
  linkHost: string;
}

declare const __SETTINGS__: Settings;
declare const __APP_VERSION__: string;

export const settings: Settings = __SETTINGS__;
export const builtVersion: string = __APP_VERSION__;
