/** Notices that say all by their name. */
export type NoDetails = Record<string, never>;

declare module "@platform/events" {
  interface EventPayloads {
    /** The service wants the user to sign in. */
    USER_LOGIN_NOTIFY: NoDetails;
    HAS_LOGIN_NOTIFY: {
      /** The user was signed in here, and has signed in again in another tab. */
      goesOn?: boolean;
    };
    HAS_LOGOUT_NOTIFY: NoDetails;
    /** The services no longer answer this version of the app. */
    USER_NEED_UPDATE: { msg: string };
  }
}
