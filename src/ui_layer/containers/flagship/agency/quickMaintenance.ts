import { askYearCard, userYearCarInfo } from "@app/services/user/yearCard";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { HelperUtils, openScene } from "@globals";
import { events } from "@platform/events";
import type { Stop } from "@platform/stop";

const yearCardId = () =>
  HelperUtils.isLogin() && userYearCarInfo.hasCard ? userYearCarInfo.defalutCard?.id : undefined;

/** Sees to it that the user's year card is known by the time he books. */
export function keepYearCardKnown(): Stop {
  if (!yearCardId()) askYearCard();
  return events.on("HAS_LOGIN_NOTIFY", () => void askYearCard());
}

interface Visit {
  cityName: string | undefined;
  fromAgencyDetail?: true;
}

/** Books a maintenance at the dealer's, on the user's year card where the dealer takes it. */
export function openQuickMaintenance({ id, name }: AgencyInfo, takesYearCard: boolean, visit: Visit): void {
  const annualcardId = yearCardId();
  // Where nobody has said whether he holds a card, the next page asks again.
  const mayHoldCard = annualcardId || (HelperUtils.isLogin() && userYearCarInfo.hasCard === undefined);
  openScene("BeforeMainterance", {
    merchantId: id,
    title: name,
    ...visit,
    ...(takesYearCard && mayHoldCard && { annualcardId, shopHaveYearCard: true }),
  });
}
