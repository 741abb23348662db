import { TitleBar } from "@components/bars/TitleBar";
import { PagedList } from "@components/lists/PagedList";
import { givenId, ground, type Id } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { AuctionBid } from "../auction";
import { askForBids, type BidPage } from "../requests";
import { BidColumns, BidRow, bidKey } from "./BidRow";

const PAGE_SIZE = 20;

/** Every bid of one auction. */
export default function BidDetailPage(params: { itemId: Id }) {
  const itemId = givenId(params.itemId) || 0;
  return (
    <Box style={look.page}>
      <TitleBar title="出价记录" noLine />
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
    </Box>
  );
}

const look = styles({ page: { flex: 1, background: ground.card } });
