// A user who stands before a checkout, and what he can do there.
import { cacheCustomerInfo } from "@app/services/user/customer";
import { setApp } from "@globals";
import { UserAddressService } from "@network/UserAddressService";
import { router } from "@platform/router/Router";
import { settle } from "../draw";
import { drawScene } from "../drawScene";
import { demoUser, signInDemoUser } from "../signIn";
import { allowQuickTaps } from "../taps";
import { pass } from "../time";
import type { Dice, Road } from "./checkouts";

/** Taps only what stands on the shown page. */
export function fingerOn(place: HTMLElement) {
  const all = (query: string) => [
    ...place.querySelectorAll<HTMLElement>(`[data-scene]:not([inert]) ${query}`),
  ];
  /** The order is on its way. A list's own spinner lies hidden above its rows. */
  const isCovered = () => all("[role=progressbar]").some((one) => !one.closest(".pull"));
  const tap = async (found: HTMLElement | undefined) => {
    if (isCovered()) return false;
    await settle(() => found?.click());
    await pass(20);
    return found !== undefined;
  };
  return {
    isCovered,
    text: () => place.querySelector("[data-scene]:not([inert])")?.textContent ?? "",
    tap: (text: string) =>
      tap(all("*").findLast((one) => one.textContent === text || one.getAttribute("aria-label") === text)),
    tapOneOf: (query: string, pick: Dice) => tap(pick([undefined, ...all(query)].slice(-all(query).length))),
    /** Answers the alert that has come. */
    async read() {
      const alert = place.querySelector("[role=alertdialog], [role=dialog]");
      if (alert) await tap([...alert.querySelectorAll<HTMLElement>("[role=button]")].at(-1));
    },
  };
}

/** The amount beside the button is the last one of its page. */
export const payable = (text: string) =>
  Number([...text.matchAll(/(?:应付金额|需支付|总计)[：:]\s*[¥￥]\s*([\d.]+)/g)].at(-1)?.[1]);

export async function enterShop(road: Road) {
  signInDemoUser();
  setApp({ isConnected: true });
  allowQuickTaps();
  const user = demoUser();
  await Promise.all([UserAddressService.updateCacheAddressList(), cacheCustomerInfo()]);
  const screen = await drawScene("CouponUseRegular");
  const scenes = [road.checkout, "ConfirmPay", "CouponUsePage", "CouponWholeUsePage", "AddressListPage"];
  await Promise.all(scenes.map((key) => router.prepare(key)));
  return { user, screen, finger: fingerOn(screen.place) };
}
