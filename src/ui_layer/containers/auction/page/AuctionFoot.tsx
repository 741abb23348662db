/*
 * Chooses the bar at the foot of an auction's page. The cases are tried from top to bottom and the
 * first that fits is drawn: the winner with an order, the winner without one, the auction that is
 * over, the user who may bid, and last the one who still has to pay the deposit. The controls for
 * bidding come in as children, so this code decides when they are seen but not what they do.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { icons } from "@assets/icons";
import { DetailFootBar, type FootButton, FootIcon } from "@components/detail/DetailFootBar";
import { f44, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import type { AuctionCaller } from "../auction";
import { Yuan } from "../parts";
import { contact, gotoSubmitOrder, register } from "./handOvers";
import { AuctionDepositState, type Lot, mayClaim } from "./lot";

interface AuctionFootProps {
  lot: Lot;
  from: AuctionCaller;
  /**
   * Ends the bidding in this bar even while the loaded status still says that the auction is
   * running.
   */
  timeIsUp: boolean;
  onViewOrder: () => void;
  /** The bar of a user who may bid. */
  children: ReactNode;
}

const ENDED: FootButton = { text: "拍卖已结束", disabled: true, onPress: () => {} };

/** What the user can do now. */
export function AuctionFoot({ lot, from, timeIsUp, onViewOrder, children }: AuctionFootProps) {
  const { detail, item, deposit, outcome } = lot;
  // The winner comes before the test for the end, because his auction is over too and would
  // otherwise show nothing but 拍卖已结束.
  if (outcome?.won && deposit.state === AuctionDepositState.PayOrder)
    return <WinnerBar lot={lot} main={{ text: "竞拍成功，查看订单", onPress: onViewOrder }} />;
  if (outcome?.won) {
    // When mayClaim says no, the bar stays with its price and warning, and just the button is
    // disabled.
    const main = {
      text: "填写提车信息",
      disabled: !mayClaim(lot),
      onPress: () => gotoSubmitOrder(lot, from),
    };
    return <WinnerBar lot={lot} main={main} warning="（逾期不操作将扣除保证金）" />;
  }
  if (timeIsUp || detail.status === AuctionStatus.Finished || detail.status === AuctionStatus.Passed)
    return <ServiceBar lot={lot} main={ENDED} />;
  // The end has been ruled out above, so a paid deposit alone doesn't bring the bidding controls
  // back after it.
  if (deposit.state === AuctionDepositState.HasSubmit) return children;
  // A deposit of 0 reads ¥0, since ?? replaces only null and undefined; a missing one reads ¥--.
  const text = `报名交保证金：¥${item.deposit ?? "--"}`;
  return (
    <ServiceBar lot={lot} main={{ text, note: "（未中拍结束后退还）", onPress: () => register(lot, from) }} />
  );
}

interface BarProps {
  lot: Lot;
  main: FootButton;
}

const ServiceBar = ({ lot, main }: BarProps) => (
  <DetailFootBar main={main}>
    <Box style={look.service}>
      <FootIcon icon={icons.chat} caption="联系客服" onPress={() => contact(lot)} />
    </Box>
  </DetailFootBar>
);

const WinnerBar = ({ lot, main, warning }: BarProps & { warning?: string }) => (
  <DetailFootBar main={main}>
    <Box style={look.deal}>
      <Box style={look.line}>
        <Text style={look.label}>成交价：</Text>
        <Yuan amount={lot.detail.winPrice ?? 0} p={58} w="b" />
      </Box>
      {warning && <Text style={look.warning}>{warning}</Text>}
    </Box>
  </DetailFootBar>
);

const look = styles({
  service: { width: scale(300) },
  deal: { width: "52%", ...centred },
  line: { flexDirection: "row", alignItems: "baseline" },
  label: { fontSize: f44, color: ink.main },
  warning: { fontSize: 11, color: ink.second },
});
