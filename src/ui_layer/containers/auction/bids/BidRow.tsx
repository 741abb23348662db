/*
 * Draws the bids' table: one row for a bid, and a row of heads above. Both take their columns from
 * the same styles, which keeps them in line. Whether a bid leads is for the caller to say, as the
 * row compares no amounts.
 */
import { f36, f40, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { AuctionBid } from "../auction";
import { Yuan } from "../parts";

/**
 * A bid has no id, so its three fields together serve as one. Bids that are equal in all three
 * would share a key.
 */
export const bidKey = ({ bidAmount, mobile, createTime }: AuctionBid) =>
  `${bidAmount} ${mobile} ${createTime}`;

export const BidRow = ({ bid, leads }: { bid: AuctionBid; leads: boolean }) => (
  <Box style={look.row}>
    <Box style={look.state}>
      <Text style={[look.pill, leads && look.leading]}>{leads ? "领先" : "出局"}</Text>
    </Box>
    <Text style={[look.text, look.bidder]}>{bid.mobile}</Text>
    <Box style={look.amount}>
      <Yuan amount={bid.bidAmount} p={44} fcNum={leads ? 0 : 1} w={leads ? "b" : undefined} />
    </Box>
    <Text style={[look.text, look.time]}>{bid.createTime}</Text>
  </Box>
);

/**
 * The last head names its styles the other way round from the rows: `text` comes second and wins,
 * so the head takes the size and colour of the other heads and keeps the right alignment of its
 * column.
 */
export const BidColumns = () => (
  <Box style={[look.row, look.heads]}>
    <Text style={[look.text, look.state]}>状态</Text>
    <Text style={[look.text, look.bidder]}>竞拍人</Text>
    <Text style={[look.text, look.amount]}>出价</Text>
    <Text style={[look.time, look.text]}>时间</Text>
  </Box>
);

/**
 * The three flexible columns share what the state leaves over: 335px beside it and the gaps become
 * 110, 100 and 125px.
 */
const look = styles({
  row: {
    minHeight: 40,
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.near,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  heads: { background: ground.page },
  text: { fontSize: f40, fontVariantNumeric: "tabular-nums", color: ink.second },
  state: { minWidth: 40, alignItems: "flex-start" },
  bidder: { flex: 1.1 },
  amount: { flex: 1 },
  time: { flex: 1.25, fontSize: f36, textAlign: "right", color: ink.note },
  pill: {
    padding: "1px 7px",
    borderRadius: 10,
    fontSize: f36,
    whiteSpace: "nowrap",
    color: ink.second,
    background: stroke.divider,
  },
  leading: { color: ink.onColour, background: ground.red },
});
