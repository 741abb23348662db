/** The push service's client. Without a phone shell there is none, and no message comes. */
export interface PushClient {
  /** Android's must be started. */
  start?(): void;
}

/** Keeps what iOS was handed before the app could hear it. */
export interface NetInfoSelf {
  /** The message that launched the app. */
  getRemoteMessageInfo?(): Promise<unknown>;
  getNetInfo?(): Promise<string>;
}

export interface PushNotification {
  /** The message as JSON text. */
  extras?: string;
}

declare module "./registry" {
  interface NativeModules {
    PushClient: PushClient;
    NetInfoSelf: NetInfoSelf;
  }
}
declare module "../events" {
  interface EventPayloads {
    pushMessageReceived: unknown;
    pushNotificationReceived: unknown;
    pushNotificationOpened: PushNotification;
    /** iOS reports some notifications and messages on a road of its own. */
    remoteNotificationReceived: unknown;
    remoteMessageReceived: unknown;
  }
}
