import { HelperUtils, openScene } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { router } from "@platform/router/Router";
import type { Stop } from "@platform/stop";
import { askYearCard, forgetYearCards, userYearCarInfo } from "../user/yearCard";
import type { JumpRecord } from "./JumpRecord";
import type { Step } from "./jumpTargets";
import type { Sender } from "./openTarget";
import { addHandler, removeHandler } from "./PageJumpRegistry";

const openMaintenance = () => openScene("BeforeMainterance", {});

/** Who holds a card sees it, others what the record offers. */
async function openYearCard(record: JumpRecord, { open }: Sender): Promise<void> {
  const offer = () => open("CommonWebView", record);
  if (!HelperUtils.isLogin()) {
    offer();
    return;
  }
  const tappedOn = router.shown?.id;
  const answer = await askYearCard();
  // Meanwhile the user may have gone on, or an earlier tap has opened the card.
  if (!answer || router.shown?.id !== tappedOn) return;
  if (!isSuccess(answer)) {
    const message = messageOf(answer);
    if (message) showToast(message);
    return;
  }
  const { hasCard, defalutCard } = userYearCarInfo;
  if (hasCard && defalutCard) openScene("MyCardDetail", { id: defalutCard.id });
  else offer();
}

const entries: Readonly<Record<string, Step>> = { "1501": openMaintenance, "3010": openYearCard };

/**
 * Takes over the jumps into car life that need a decision before a screen opens. No card of a user who has
 * left must decide for the next one.
 */
export function takeCarLifeEntries(): Stop {
  for (const [pageId, step] of Object.entries(entries)) addHandler(pageId, step);
  const stop = events.on("HAS_LOGOUT_NOTIFY", forgetYearCards);
  return () => {
    stop();
    Object.keys(entries).forEach(removeHandler);
  };
}
