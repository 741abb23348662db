// An auction's deposit and its pick-up form return to where they were begun.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { backTo, openScene } from "@globals";
import type { NoDetails } from "@network/events";
import { events } from "@platform/events";

declare module "@platform/events" {
  interface EventPayloads {
    /** The user comes back to his auctions. */
    GO_TO_MYAUCTION: NoDetails;
    /** The user comes back to the lot. */
    GO_TO_BID: NoDetails;
  }
}

const LIST = "MyAuction";
const LOT = "AuctionNewCarDetail";

function backToList(): boolean {
  events.emit("GO_TO_MYAUCTION", {});
  return backTo(LIST);
}

function backToLot(): boolean {
  events.emit("GO_TO_BID", {});
  return backTo(LOT);
}

/** The user has paid, or has won, after he had left: what he looks at now doesn't know of it. */
export function refreshAuctions(): void {
  events.emit("GO_TO_MYAUCTION", {});
  events.emit("GO_TO_BID", {});
}

/** False: there is no such place to go back to. */
export const backToAuction = ({ from }: Pick<CashierOrder, "from">): boolean =>
  from === LIST ? backToList() : from === LOT && backToLot();

/** False, as above. */
export function goToBid({ from, activityId }: CashierOrder): boolean {
  if (from !== LIST) return from === LOT && backToLot();
  if (!activityId) {
    events.emit("GO_TO_MYAUCTION", {});
    return backToLot();
  }
  return backToList() && openScene(LOT, { activityId });
}

export function viewAuctions({ from }: CashierOrder): void {
  // Past the form of the deposit.
  if (from === LOT) backToLot();
  if (from !== LIST || !backToList()) openScene(LIST);
}

export function leaveDeposit({ from }: CashierOrder): void {
  if (from === LIST || from === LOT) backTo(from);
  if (from === LOT) openScene(LIST);
}
