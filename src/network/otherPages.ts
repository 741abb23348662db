// Links that open in a browser's tabs make several pages of one phone: who signs in or out on one does so on all.
import { setUser, User } from "@globals";
import { onAppState } from "@platform/device";
import { events } from "@platform/events";
import { type Stop, stopAll } from "@platform/stop";
import { siteTexts } from "@platform/storage/siteTexts";
import { unchanged } from "@platform/unchanged";
import { pageOwner } from "@platform/web/pageOwner";
import { SessionKeyValueStore, SessionStore } from "./SessionStore";

/** Changes whenever the device holds another sign-in, or none. */
export const SIGN_IN_MARK = "signIn";
const marksOfDevice = () => ({ signIn: siteTexts.get(SIGN_IN_MARK), owner: pageOwner() });
/** What this page stands for. */
let marks = marksOfDevice();
/** What the device held at the last look: maybe older than this page's own token, which a full phone has refused. */
let seenToken = "";

/** Tells the other pages of this one's sign-ins and sign-outs, and hears of theirs. */
export const shareSignIn = (): Stop =>
  stopAll(
    events.on("userChanged", ({ elsewhere }) => void (elsewhere || tell())),
    siteTexts.onChange(SIGN_IN_MARK, follow),
    // A page that the phone has put to sleep hears nothing.
    onAppState((state) => void (state === "active" && follow())),
  );

/** The others look at the device, so it must hold all of it. */
async function tell(): Promise<void> {
  await SessionKeyValueStore.written();
  siteTexts.set(SIGN_IN_MARK, String(Math.random()));
  marks = marksOfDevice();
}

/** Does as if what another page has done to the sign-in had happened here. */
export async function follow(): Promise<void> {
  const now = marksOfDevice();
  const isSameUser = unchanged(SessionStore.session);
  const held = User.token;
  const { token, ticket } = await SessionStore.lookUp();
  const ownTicket = await SessionStore.getTGT();
  if (!isSameUser()) return;
  if (now.signIn !== siteTexts.get(SIGN_IN_MARK)) return follow();

  const isRenewed = token !== "" && token !== seenToken && ticket !== "" && ticket === ownTicket;
  seenToken = token;
  if (now.signIn !== marks.signIn) {
    const formerLeft = now.owner !== marks.owner;
    marks = now;
    SessionStore.takeOver({ token, ticket, formerLeft });
  } else if (isRenewed && held && held === User.token) {
    // Which has voided the token that this page holds.
    setUser({ token });
  }
}
