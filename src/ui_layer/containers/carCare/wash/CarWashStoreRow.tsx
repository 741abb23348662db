/*
 * Draws one store of the car wash list: its summary, its washes as lines with a price and a buy
 * button, and a bar that unfolds the washes beyond the third. The only state is the store record
 * for which the row was last unfolded; comparing it with the record now given decides whether the
 * row stands open. A tap on a buy button hands the store's id and the whole wash to the parent's
 * `callback`, so the row itself sends nothing.
 */
import type { ServiceSku, ServiceStore } from "@app/services/city/ServiceStore";
import { Fold } from "@components/basics/Fold";
import { ExpandCollapseBar } from "@components/lists/ExpandCollapseBar";
import { PriceText } from "@components/prices/PriceText";
import { StoreSummary, storeNote } from "@components/serviceStore/StoreSummary";
import { f44, f46, givenList, givenText, ground, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

interface CarWashStoreRowProps {
  rowData: ServiceStore;
  /** "购买" was tapped. */
  callback: (merchantId: Id | undefined, sku: ServiceSku) => void;
  /** The row has folded its further washes away. */
  scrollto: () => void;
}

const ALWAYS_SHOWN = 3;

/** A store with its washes; all but three are folded away. */
export function CarWashStoreRow({ rowData: store, callback, scrollto }: CarWashStoreRowProps) {
  // Each load brings another record, and so folds the row again.
  const [unfoldedFor, setUnfoldedFor] = useState<ServiceStore>();
  // The comparison is by identity, not by id: a fresh record of the same store counts as folded,
  // without any effect to reset the state. The initial undefined equals no record, so a row starts
  // folded.
  const expanded = unfoldedFor === store;
  const touchCell = () => {
    // `expanded` is still the value of this render, so `scrollto` is called on folding alone and
    // not on unfolding.
    if (expanded) scrollto();
    setUnfoldedFor(expanded ? undefined : store);
  };
  // Five washes give three open lines and two inside the fold; with three or fewer, neither fold
  // nor bar is drawn.
  const lines = givenList(store.skuVos).map((sku) => (
    <WashLine key={sku.id} sku={sku} onBuy={() => callback(store.id, sku)} />
  ));
  return (
    <Box style={look.row}>
      <StoreSummary store={store} isDealer={store.merchantType === "1"}>
        <Reviews count={Number(store.positive)} />
      </StoreSummary>
      {lines.slice(0, ALWAYS_SHOWN)}
      {lines.length > ALWAYS_SHOWN && (
        <>
          <Fold open={expanded}>{lines.slice(ALWAYS_SHOWN)}</Fold>
          <Box style={look.rule} />
          <ExpandCollapseBar expanded={expanded} onPress={touchCell} />
        </>
      )}
    </Box>
  );
}

/**
 * Number turns an undefined count into NaN, which fails `count > 0` just as 0 does, so both read
 * 暂无评价 with no figure behind it.
 */
const Reviews = ({ count }: { count: number }) => (
  <Text style={storeNote}>
    {count > 0 ? "评价" : "暂无评价"}
    {count > 0 && <Text style={look.count}>{count}</Text>}
  </Text>
);

const WashLine = ({ sku, onBuy }: { sku: ServiceSku; onBuy: () => void }) => (
  <Box style={[look.rule, look.line]}>
    <Box style={look.words}>
      <Text lines={2} style={look.name}>
        {givenText(sku.name)}
      </Text>
      <PriceText yuan={givenText(sku.ecPrice)} sign="￥" asGiven w="b" containerStyle={look.price} />
    </Box>
    <Touch style={look.buy} onPress={onBuy}>
      <Text style={look.buyText}>购买</Text>
    </Touch>
  </Box>
);

const look = styles({
  row: { marginBottom: space.block, background: ground.card },
  count: { marginLeft: 2, color: ink.red },
  rule: { margin: `0 ${space.edge}px`, borderTop: `1px solid ${stroke.divider}` },
  line: { minHeight: scale(230), ...inRow, gap: space.near },
  words: { flex: 1, gap: space.tight },
  name: {
    paddingLeft: 8,
    borderLeft: `2px solid ${ground.red}`,
    fontSize: f46,
    lineHeight: Math.max(14, scale(54)),
    color: ink.main,
  },
  price: { paddingLeft: 9 },
  buy: { padding: "5px 18px", border: `1px solid ${ink.red}`, borderRadius: 20 },
  buyText: { fontSize: f44, color: ink.red },
});
