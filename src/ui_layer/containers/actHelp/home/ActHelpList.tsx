import { PagedList } from "@components/lists/PagedList";
import { givenId } from "@globals";
import { getOffers, type HelpActivityGoods, type OfferPage } from "../requests";
import { ActHelpAdverHeader } from "./ActHelpAdverHeader";
import { GoodsRow } from "./cards";
import type { GoodsReport } from "./clicks";
import { EmptyLines, ListFoot } from "./listParts";

const ActHelpListEmptyView = () => <EmptyLines lines={["vu努力准备福利中", "请稍后再来看看~"]} />;

/** The page "今日0元领". */
export const ActHelpList = ({ onClick }: { onClick?: (...report: GoodsReport) => void }) => (
  <PagedList<HelpActivityGoods, OfferPage>
    load={getOffers}
    rows={(page) => page.saleHelpActivityVoList}
    rowKey={({ applyId }, place) => givenId(applyId) ?? place}
    header={<ActHelpAdverHeader apCode="MA-ZLHD-01" onClick={() => onClick?.("CLICK_SHOW_RULE")} />}
    row={(row) => <GoodsRow row={row} onClick={(kind) => onClick?.(kind, row)} />}
    foot={(paging) => <ListFoot {...paging} empty={<ActHelpListEmptyView />} />}
    askAgain
  />
);
