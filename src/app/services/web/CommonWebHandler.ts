import { HelperUtils, isRecord, LogInfo, openScene } from "@globals";
import { openPageScene } from "./openPageScene";
import { pageActions } from "./pageActions";
import type { PageMessage } from "./readMessage";
import type { PageActions, WebPageHost } from "./WebPageHost";

/** Moves within the page itself: any page may ask for them. */
const OPEN_TO_ALL = new Set(["GoBack", "GoForward", "Reload", "setHeight", "setWebViewHeight"]);

/**
 * Carries out what a page asks for: an action of its host, else one that every page has, else the
 * opening of the scene of that name.
 */
export function handleAction(
  message: PageMessage | undefined,
  trusted: boolean,
  host: WebPageHost,
  ownActions: PageActions = {},
): void {
  const name = String(message?.actionName ?? "");
  if (!message || !name) return;
  LogInfo("h5 action", name);
  if (!trusted && !OPEN_TO_ALL.has(name)) return;
  if (trusted && isSet(message.needLogin) && !HelperUtils.isLogin()) {
    openScene("UserLogin");
    return;
  }
  if (trusted && isRecord(message.extraParams)) host.extraParams = message.extraParams;
  const actions = [ownActions, pageActions].find((table) => Object.hasOwn(table, name));
  const action = actions?.[name] ?? openPageScene;
  action(message, host);
}

/** Flags come as such, as numbers or as text. */
export const isSet = (flag: unknown): boolean => Boolean(flag) && flag !== "0" && flag !== "false";
