import type { NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import { each } from "@components/newCar/channel/sections";
import { type Amount, amountOf, f40, ink } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/** The largest first: it stays whole where its digits hold a smaller one. A zero would redden single digits. */
const figuresOf = (...amounts: Amount[]): string[] =>
  amounts
    .flatMap((amount) => amountOf(amount) || [])
    .sort((one, other) => other - one)
    .map(String);

function highlighted(text: string, [figure, ...smaller]: string[]): ReactNode {
  if (!figure) return text;
  const pieces = text.split(figure).flatMap((piece) => [
    <Text key={figure} style={look.figure}>
      {figure}
    </Text>,
    highlighted(piece, smaller),
  ]);
  return each(pieces.slice(1), (piece) => piece);
}

/** The seller's word, with the figures of the bargaining in red. */
export function SalesMessage({ salesMsgApp, bargainNumber, bargainPrice, subtract }: NewCarGroupBuyActivity) {
  if (!salesMsgApp) return null;
  const quotes = figuresOf(bargainNumber, bargainPrice).some((figure) => salesMsgApp.includes(figure));
  return (
    <Text lines={quotes ? undefined : 2} style={look.message}>
      {highlighted(salesMsgApp, quotes ? figuresOf(bargainNumber, subtract, bargainPrice) : [])}
    </Text>
  );
}

const look = styles({
  message: { flex: 1, fontSize: f40, lineHeight: "1.5", color: ink.second },
  figure: { fontWeight: 600, color: ink.red },
});
