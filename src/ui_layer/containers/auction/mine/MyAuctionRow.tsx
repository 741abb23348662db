/*
 * Draws one registration as a card and reports taps and the end of its countdown to the list. It
 * keeps no state of its own: the status text and the offered action are worked out from the row at
 * each drawing, so a replaced row changes both. The upper part of the card and the detail button
 * both report OPEN, and a second button appears only when the row has an action to offer.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { BookedCar } from "@components/booking/order/parts";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, codeOf, f40, f44, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { carInfoOf } from "../car";
import { TimeLeft, Yuan } from "../parts";
import { ACTIONS, actionOf, type DepositRow, type RowAction, statusTextOf, WON } from "./deposits";

interface MyAuctionRowProps {
  row: DepositRow;
  onAction: (action: RowAction | "OPEN") => void;
  /**
   * The card doesn't change its status when the time is up; it relies on the caller to bring a
   * fresh row.
   */
  onTimeEnd: () => void;
}

/**
 * The countdown appears only while the auction runs and endDate isn't 0 or missing. That value is
 * passed on as seconds together with asOf, the moment of the answer, because it means nothing
 * without the time it was counted from. In the band, a highestPrice of 0 gives way to the starting
 * price, and a bidAmount of 0 becomes undefined, so that someone who hasn't bid sees "--" and not
 * a price of 0.
 */
export function MyAuctionRow({ row, onAction, onTimeEnd }: MyAuctionRowProps) {
  const { carImg, carName, extcol, intcol } = carInfoOf(row.extraInfoVo);
  // Text and action are worked out separately: the text goes by status, the action by payStatus,
  // and both also look at actStatus.
  const status = statusTextOf(row);
  const action = actionOf(row);
  return (
    <Box style={look.card}>
      <Touch feedback="underlay" onPress={() => onAction("OPEN")}>
        <Box style={look.top}>
          <Text style={look.small}>订单编号： {row.id}</Text>
          <Text style={[look.status, status === WON && look.won]}>{status}</Text>
        </Box>
        <BookedCar image={carImg} name={[carName, extcol, intcol].join(" ")}>
          <Text style={look.small}>报名时间： {row.depositTime}</Text>
          <Box style={look.line}>
            <Text style={look.small}>保证金金额： </Text>
            <PriceText yuan={row.deposit} asGiven p={40} />
          </Box>
        </BookedCar>
        {codeOf(row.actStatus) === AuctionStatus.Starting && !!row.endDate && (
          <Box style={[look.line, look.time]}>
            <Text style={look.small}>结束倒计时：</Text>
            <TimeLeft seconds={row.endDate} asOf={row.asOf} onEnd={onTimeEnd} />
          </Box>
        )}
        <Box style={look.band}>
          <Price label="当前价格" amount={row.highestPrice || row.startingPrice} />
          <Price label="我的出价" amount={row.bidAmount || undefined} red />
        </Box>
      </Touch>
      <ButtonBar>
        <OrderOperationButton desc="竞拍详情" onButtonPress={() => onAction("OPEN")} />
        {action && (
          <OrderOperationButton desc={ACTIONS[action]} needHighlight onButtonPress={() => onAction(action)} />
        )}
      </ButtonBar>
    </Box>
  );
}

/**
 * A missing or zero amount takes fcNum 3 even when red is set. Otherwise red decides: a bid of
 * 90000 with red gets 0, the same amount without it gets 1.
 */
const Price = ({ label, amount, red }: { label: string; amount: Amount; red?: boolean }) => (
  <Box style={look.price}>
    <Text style={look.small}>{label}</Text>
    <Yuan amount={amount} p={52} w="b" fcNum={amount ? (red ? 0 : 1) : 3} />
  </Box>
);

const look = styles({
  card: { marginTop: space.block, background: ground.card },
  top: {
    minHeight: 42,
    padding: `0 ${space.edge}px`,
    ...inRow,
    justifyContent: "space-between",
    borderBottom: `1px solid ${stroke.divider}`,
  },
  small: { fontSize: f40, color: ink.second },
  status: { fontSize: f44, fontWeight: 600, color: ink.orange },
  won: { color: ink.red },
  line: inRow,
  time: { padding: `0 ${space.edge}px ${space.block}px`, justifyContent: "center" },
  band: { padding: `${space.near}px 0`, flexDirection: "row", background: ground.inset },
  price: { flex: 1, alignItems: "center" },
});
