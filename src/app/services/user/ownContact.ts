import { givenText } from "@globals";
import { UserAddressService } from "@network/UserAddressService";
import { events } from "@platform/events";
import { type Stop, stopAll } from "@platform/stop";

/** Both are empty while none is known. */
interface OwnContact {
  name: string;
  mobile: string;
}

/**
 * Tells the contact that a form starts with, and again whenever it may have changed: the phone
 * learns it only a while after a sign-in, and forgets it with the user.
 */
export function followOwnContact(take: (contact: OwnContact) => void): Stop {
  let awaited: unknown;
  const ask = async () => {
    const question = UserAddressService.getAddress();
    awaited = question;
    const pick = await question;
    if (awaited !== question) return;
    const address = pick.code === 0 ? pick.data : undefined;
    take({ name: givenText(address?.name) ?? "", mobile: givenText(address?.mobile) ?? "" });
  };
  ask();
  return stopAll(events.on("contactStored", ask), () => {
    awaited = undefined;
  });
}
