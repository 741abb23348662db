/*
 * Fills a dealer's block with his featured series and shows a toast when the load fails with a
 * message.
 */
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { openScene } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { AgencyController } from "../AgencyController";
import { DealerBlock } from "../DealerBlock";
import { AgencyDetailExpandCarItemReact } from "./AgencyDetailExpandCarItemReact";

/** The series that a dealer features. */
export const AgencyCarList = ({ agencyInfo }: { agencyInfo: AgencyInfo }) => (
  <DealerBlock
    read={() => AgencyController.getAgencyCarList(agencyInfo, true)}
    onFailure={({ message }) => message && showToast(message)}
    header={{
      title: "主推车型",
      icon: dealerIcons.hot,
      more: "更多车型",
      // The dealer goes along, so the next screen lists the series of the same one, there with
      // `hot` false and thus all of them.
      onMore: () => openScene("AgencyCarListContainer", { agencyInfo }),
    }}
    row={(series) => <AgencyDetailExpandCarItemReact agencyInfo={agencyInfo} carSerialItem={series} />}
  />
);
