import { LogInfo, openFromLink, settings } from "@globals";
import { maskSecrets } from "@network/secrets";
import { clock } from "@platform/clock";
import { pageOrigin } from "@platform/device";
import { getAds } from "../adverts/adverts";
import { anybody } from "../jumps/anybody";
import type { JumpRecord } from "../jumps/JumpRecord";
import { showMainTab } from "../jumps/MainTabs";
import { jumpTo } from "../jumps/PageJumpRegistry";
import { enterLiveRoom } from "../live/enterLiveRoom";
import { readLink } from "./readLink";

/** What a link to the app begins with. The page's own host counts as well: a preview stands anywhere. */
const prefixes = new Set([
  "yjcf://url?",
  `https://${settings.linkHost}/applinks?`,
  `http://${settings.linkHost}/applinks?`,
  `${pageOrigin()}/applinks?`,
]);

/** Does what a link from outside asks for, once for every prefix found in it. */
export function handleDeepLink(link: string): void {
  LogInfo("urlurl:", maskSecrets(link));
  for (const prefix of prefixes) {
    const place = link.indexOf(prefix);
    const record = place < 0 ? undefined : readLink(link.slice(place + prefix.length));
    if (record) dispatch(record);
  }
}
/** @public */
export default handleDeepLink;

const actions: Readonly<Record<string, (record: JumpRecord) => void>> = {
  ad: ({ code, index }) => openAdvert(String(code), Number(index) || 0),
  mainScreen: ({ index }) => showMainTab(index),
  zhibo: ({ liveId, share }) => enterLiveRoom(liveId, share),
};

function dispatch(record: JumpRecord): void {
  const name = String(record.actionName ?? "");
  const action = Object.hasOwn(actions, name) ? actions[name] : undefined;
  if (action) action(record);
  else clock.frame(() => openFromLink(name, record));
}

/** Goes where an advert leads, without showing it: nobody has tapped it, so it may no more than the link. */
async function openAdvert(apCode: string, place: number): Promise<void> {
  const ads = await getAds([apCode]).catch(() => undefined);
  jumpTo(ads?.[apCode]?.items?.[place]?.jump, anybody);
}
