/*
 * Lists the bids of an auction page by page under fixed column heads. The rows keep the order in
 * which the service sends them, and the one at place 0 is marked as leading, so the highest bid
 * has to come first.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { givenId, type Id } from "@globals";
import type { AuctionBid } from "../auction";
import { askForBids, type BidPage } from "../requests";
import { BidColumns, BidRow, bidKey } from "./BidRow";

const PAGE_SIZE = 20;

/** Every bid of one auction. */
export default function BidDetailPage(params: { itemId: Id }) {
  // A missing id is asked for as 0.
  const itemId = givenId(params.itemId) || 0;
  return (
    <TitledPage title="出价记录" noLine white>
      <BidColumns />
      <PagedList<AuctionBid, BidPage>
        load={(pageNumber) => askForBids(itemId, { itemId, pageNumber, pageSize: PAGE_SIZE })}
        rows={({ result }) => result}
        rowKey={bidKey}
        row={(bid, place) => <BidRow bid={bid} leads={place === 0} />}
        empty="暂无出价记录"
        end={null}
        askAgain
      />
    </TitledPage>
  );
}
