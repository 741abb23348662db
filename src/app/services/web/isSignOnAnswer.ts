import { ServerConfigTable, settings } from "@globals";

const MARK = "yjcf.native";

/** Whether a partner's sign-on ends here: any other page could claim that somebody has signed in. */
export function isSignOnAnswer(address: string): boolean {
  const own = [...Object.values(ServerConfigTable.KAPO_CALLBACK), settings.mobileSite];
  const { origin } = new URL(address);
  return address.includes(MARK) && own.some((host) => new URL(host).origin === origin);
}
