import { HelperUtils, openFromOutside } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { type Stop, stopAll } from "@platform/stop";
import type { JumpRecord } from "../JumpRecord";
import { addHandler, removeHandler } from "../PageJumpRegistry";
import type { Step } from "./jumpTargets";
import { openTarget } from "./openTarget";

/** The user's year cards. */
export interface UserYearCardStatus {
  count?: number;
  hasCard?: boolean;
  defalutCard?: { id: number | string } | null;
}

/** As last asked for; unset while nobody is signed in. */
export let userYearCarInfo: UserYearCardStatus | undefined;

const openMaintenance = () => openFromOutside("BeforeMainterance", {});

/** Who holds a card sees it, others what the record offers. */
async function openYearCard(record: JumpRecord): Promise<void> {
  const offer = () => openTarget("CommonWebView", record);
  if (!HelperUtils.isLogin()) {
    offer();
    return;
  }
  const session = SessionStore.session();
  const answer = await HttpClient.get<UserYearCardStatus | null>(ApiEndpoints.GET_YEAR_CARD);
  if (session !== SessionStore.session()) return;
  if (!isSuccess(answer)) {
    const message = messageOf(answer);
    if (message) showToast(message);
    return;
  }
  userYearCarInfo = answer.data ?? {};
  const { hasCard, defalutCard } = userYearCarInfo;
  if (hasCard && defalutCard) openFromOutside("MyCardDetail", { id: defalutCard.id });
  else offer();
}

const entries: Readonly<Record<string, Step>> = { "1501": openMaintenance, "3010": openYearCard };

/** Takes over the jumps into car life that need a decision before a screen opens. */
export function takeCarLifeEntries(): Stop {
  for (const [pageId, step] of Object.entries(entries)) addHandler(pageId, step);
  return stopAll(
    () => Object.keys(entries).forEach(removeHandler),
    events.on("HAS_LOGOUT_NOTIFY", () => {
      userYearCarInfo = undefined;
    }),
  );
}
