/*
 * Shows a dealer's online cars as a block, asking for no more than LIMIT of them, with a header
 * that leads to the full list.
 */
import { icons } from "@assets/icons";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { openScene } from "@globals";
import { AgencyController } from "../AgencyController";
import { DealerBlock } from "../DealerBlock";
import { OnlineBuyRow } from "./OnlineBuyRow";

const LIMIT = 5;

/** The first of the cars that a dealer sells online. */
export const AgencyOnlineBuyCarList = ({ agencyInfo }: { agencyInfo: AgencyInfo }) => (
  <DealerBlock
    read={() => AgencyController.getOnlineBuyCars(agencyInfo, LIMIT)}
    header={{
      title: "在线购车",
      icon: icons.cart,
      // The whole record is passed on, since the full list asks for its cars with it too.
      onMore: () => openScene("AgencyOnlineBuyMoreCarList", { agencyInfo }),
    }}
    row={(item) => <OnlineBuyRow item={item} merchantId={agencyInfo.id} />}
  />
);
