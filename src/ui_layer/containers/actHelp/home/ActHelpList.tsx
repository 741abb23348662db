/*
 * Lists the offers page by page under the advert and tells the owner what was tapped. The rules
 * button and the rows share one callback: the button sends just its kind, a row sends its kind and
 * itself. Without a callback the taps end here.
 */
import { PagedList } from "@components/lists/PagedList";
import { givenId } from "@globals";
import { Component, createRef } from "react";
import { getOffers, type HelpActivityGoods, type OfferPage, pagesOf } from "../requests";
import { ActHelpAdverHeader } from "./ActHelpAdverHeader";
import { GoodsRow } from "./cards";
import type { GoodsReport } from "./clicks";
import { EmptyLines, ListFoot } from "./listParts";

const ActHelpListEmptyView = () => <EmptyLines lines={["vu努力准备福利中", "请稍后再来看看~"]} />;

/** The page "今日0元领". */
export class ActHelpList extends Component<{ onClick?: (...report: GoodsReport) => void }> {
  private readonly advert = createRef<ActHelpAdverHeader>();
  /**
   * Fetching a page is also the occasion to try a failed advert again. While the header is not
   * mounted the ref is null and only the offers are requested.
   */
  private readonly fetchList = pagesOf((pageNo) => {
    this.advert.current?.retry();
    return getOffers(pageNo);
  });

  override render() {
    const { onClick } = this.props;
    // A row without an applyId is keyed by its place in the list.
    return (
      <PagedList<HelpActivityGoods, OfferPage>
        load={this.fetchList}
        rows={(page) => page.saleHelpActivityVoList}
        rowKey={({ applyId }, place) => givenId(applyId) ?? place}
        header={
          <ActHelpAdverHeader
            ref={this.advert}
            apCode="MA-ZLHD-01"
            onClick={() => onClick?.("CLICK_SHOW_RULE")}
          />
        }
        row={(row) => <GoodsRow row={row} onClick={(kind) => onClick?.(kind, row)} />}
        foot={(paging) => <ListFoot {...paging} empty={<ActHelpListEmptyView />} />}
      />
    );
  }
}
