import { Cnf, ServerConfigTable, settings } from "@globals";

const MARK = "yjcf.native";

/** Where the partner's sign-on hands over. The table names its hosts by addresses of either scheme. */
export function signOnHost(): string | undefined {
  const api = new URL(Cnf.API_DOMAIN).host;
  return Object.entries(ServerConfigTable.KAPO_CALLBACK).find(([base]) => new URL(base).host === api)?.[1];
}

/** Whether a partner's sign-on ends here: any other page could claim that somebody has signed in. */
export function isSignOnAnswer(address: string): boolean {
  const { origin } = new URL(address);
  const own = [signOnHost(), settings.mobileSite].some((host) => host && new URL(host).origin === origin);
  return own && address.includes(MARK);
}
