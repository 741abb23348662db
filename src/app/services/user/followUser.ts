import "./notices";
import { closeScenesOfUser, HelperUtils } from "@globals";
import { follow, shareSignIn } from "@network/otherPages";
import { restoreUser } from "@network/restoreUser";
import { SessionStore } from "@network/SessionStore";
import { UserAddressService } from "@network/UserAddressService";
import { clock } from "@platform/clock";
import { type EventName, events } from "@platform/events";
import { type Stop, stopAll } from "@platform/stop";
import { changePageOwner } from "@platform/web/pageOwner";
import { forgetSearches } from "../search/searchHistory";
import { announceCartCount, forgetCartCount } from "./cartCount";
import { cacheCustomerInfo } from "./customer";
import { forgetYearCards } from "./yearCard";

/** By then the services know of the change too. */
const SIGNED_IN_MS = 1000;
const EDITED_MS = 500;

/** Keeps what the phone holds of the user true, whichever screens have been opened. */
export const followUser = (): Stop =>
  stopAll(
    events.on("HAS_LOGIN_NOTIFY", forgetUser),
    events.on("HAS_LOGOUT_NOTIFY", forgetUser),
    events.on("userChanged", ({ formerLeft, elsewhere }) => {
      if (formerLeft) closeScenesOfUser();
      if (formerLeft && !elsewhere) clearDevice();
    }),
    shareSignIn(),
    after("HAS_LOGIN_NOTIFY", SIGNED_IN_MS, fetchUser),
    after("YJ_UPDATE_USER_INFO_NOTIFY", EDITED_MS, cacheCustomerInfo),
    clock.after(SIGNED_IN_MS, catchUp),
  );

function after(notice: EventName, ms: number, run: () => void): Stop {
  let stopWaiting: Stop | undefined;
  const stopHearing = events.on(notice, () => {
    stopWaiting?.();
    stopWaiting = clock.after(ms, run);
  });
  return stopAll(stopHearing, () => stopWaiting?.());
}

/** The store empties its slices itself. */
function forgetUser(): void {
  forgetYearCards();
  forgetCartCount();
}

function clearDevice(): void {
  forgetSearches();
  changePageOwner();
}

/** Order forms start with the contact and the address. */
function fetchUser(): void {
  if (!HelperUtils.isLogin()) return;
  cacheCustomerInfo();
  UserAddressService.updateCacheAddressList();
  announceCartCount();
}

/** The run in which the user signed in may have ended, or been offline, before it had them. */
async function catchUp(): Promise<void> {
  await restoreUser();
  await follow();
  if (!(await SessionStore.getCustInfo())) fetchUser();
}
