import { setCartNum } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import "@store/actions/CartActions";
import { ChatService } from "../ChatService";

/**
 * Signs the user out, whatever the services say to it. Each feature forgets its own part of the user
 * when it hears the notice.
 */
export function signOut(): void {
  // The ticket is read before it is cleared: the store serves its calls in their order.
  SessionStore.getTGT().then(endTicket);
  ChatService.logout();
  setCartNum(0);
  events.emit("YJ_CART_COUNT_CHANGED", 0);
  SessionStore.clearLoginInfo();
  events.emit("HAS_LOGOUT_NOTIFY", {});
}

/** Sent without a token: a refusal must not lead to the sign-in screen. */
function endTicket(tgt: string | null): void {
  const fields = { device_id: "1111", seq_num: "111", tgt };
  HttpClient.request(ApiEndpoints.USER_LOGOUT, "post", fields, undefined, true).catch(() => {});
}
