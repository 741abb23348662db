import { isRecord } from "@globals";
import { isOwnHost } from "@network/address";
import { afterInteractions } from "@platform/interactions";
import { openTarget } from "../jumps/openTarget";
import type { PageMessage } from "./readMessage";
import type { PageAction, WebPageHost } from "./WebPageHost";

/** What the app adds to a page's message, for the scenes that hand something back. */
const additions: Readonly<Record<string, (message: PageMessage, host: WebPageHost) => object>> = {
  /** Whoever leaves the cashier leaves the page as well. */
  ConfirmPay: (_message, host) => ({ clickbackFun: host.closeScene }),
  SelectBrands: ({ needParams }, host) => ({
    callBack(car: PageMessage) {
      const asked = isRecord(needParams) && Array.isArray(needParams.keys) ? needParams.keys : [];
      host.extraParams = Object.fromEntries([...asked, "id", "carSerialId"].map((key) => [key, car[key]]));
      host.refreshWeb();
    },
  }),
};

/** Opens the scene that a message names, with the message as its parameters. */
export const openPageScene: PageAction = (message, host) => {
  const key = String(message.actionName);
  const added = Object.hasOwn(additions, key) ? additions[key]?.(message, host) : {};
  if (message.closeCurrent) host.closeScene();
  afterInteractions(() => openTarget(key, { ...message, ...added }, isOwnHost));
};
