/*
 * Draws the number of bids and the latest rows, under a header that opens the full list for the
 * item. LiveAuction passes in the lot and whatever bids it has last received, so the block must
 * also do without them.
 */
import { RowArrow } from "@components/rows/RowArrow";
import { f46, ground, ink, openScene, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { BidRow, bidKey } from "../bids/BidRow";
import type { LatestBids } from "./live";
import type { Lot } from "./lot";

/** The latest bids, and the way to all of them. */
export function BidRecord({ lot: { detail, item }, bids }: { lot: Lot; bids: LatestBids | undefined }) {
  // Until the bids have come, or where they carry no total, the count from the loaded detail
  // stands in. A total of 0 is kept as it is, and reads as no bids yet.
  const count = bids?.count ?? detail.bidAmount;
  // Rows are drawn in the order received and the first is marked as leading, so the leading bid
  // has to come first.
  return (
    <Box style={look.block}>
      <Touch
        style={look.header}
        feedback="underlay"
        onPress={() => openScene("BidDetailPage", { itemId: item.id })}
      >
        {count ? (
          <Text style={look.title}>
            出价记录 （<Text style={look.count}>{count}</Text>次出价）
          </Text>
        ) : (
          <Text style={look.title}>出价记录 （暂无出价）</Text>
        )}
        <RowArrow />
      </Touch>
      {bids?.rows.map((bid, place) => (
        <BidRow key={bidKey(bid)} bid={bid} leads={place === 0} />
      ))}
    </Box>
  );
}

const look = styles({
  block: { marginTop: space.block, background: ground.card },
  header: { minHeight: 44, padding: `0 ${space.edge}px`, ...inRow },
  title: { flex: 1, fontSize: f46, color: ink.main },
  count: { color: ink.red },
});
