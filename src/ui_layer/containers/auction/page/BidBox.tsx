/*
 * Draws the foot bar in which a user sets his amount and bids it. It holds no state: presses go up
 * to LiveAuction, which changes the offer and passes it down again.
 */
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { PriceText } from "@components/prices/PriceText";
import { ink, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Yuan } from "../parts";
import type { Offer } from "./offer";

interface BidBoxProps {
  offer: Offer;
  step: number;
  onLower: () => void;
  onRaise: () => void;
  /** Gets the amount that is drawn. */
  onBid: (amount: number) => void;
}

/**
 * At the floor the minus sign is only dimmed, and its key still reports the press, so that the
 * owner can answer with a reason. With a floor of 50000, an amount of 50000 is dimmed and 51000 is
 * not.
 */
export const BidBox = ({ offer: { amount, floor }, step, onLower, onRaise, onBid }: BidBoxProps) => (
  <DetailFootBar main={{ text: "出价", onPress: () => onBid(amount) }}>
    <Box style={look.box}>
      <Touch style={look.key} label="减价" onPress={onLower}>
        <Text style={[look.sign, amount <= floor && look.dimmed]}>－</Text>
      </Touch>
      <Box role="status" style={look.middle}>
        <Yuan amount={amount} p={60} w="b" />
        <Text style={look.step}>
          加价幅度：
          <PriceText inline yuan={step} />
        </Text>
      </Box>
      <Touch style={look.key} label="加价" onPress={onRaise}>
        <Text style={look.sign}>＋</Text>
      </Touch>
    </Box>
  </DetailFootBar>
);

const LINE = `1px solid ${stroke.divider}`;
/**
 * The keys keep a width of at least 44 however small the scale gets: a scaled 40 becomes 44, a
 * scaled 60 stays.
 */
const look = styles({
  box: { width: scale(820), flexDirection: "row" },
  key: { width: Math.max(scale(170), 44), ...centred },
  sign: { fontSize: 20, color: "black" },
  dimmed: { color: "#cccccc" },
  middle: { flex: 1, ...centred, borderLeft: LINE, borderRight: LINE },
  step: { fontSize: 11, color: ink.second },
});
