/*
 * Shows the stores of one kind under a pair of tabs, or a line of text when that kind has none.
 * The parent owns both choices: a tab press goes out through `onKind`, a tile press through
 * `onPick`, and the view changes only when new props come back.
 */
import { isDealerStore, type ServiceStore } from "@app/services/city/ServiceStore";
import { StoreStrip } from "@components/serviceStore/StoreStrip";
import { HalfTabs } from "@components/tabs/HalfTabs";
import { amountOf, f44, ground, ink, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * Returns a new array in the order of the given one, which is left as it is.
 */
export const storesOfKind = <S extends ServiceStore>(stores: readonly S[], dealers: boolean): S[] =>
  stores.filter((store) => isDealerStore(store) === dealers);

interface StoreTilesProps<S> {
  stores: readonly S[];
  /** The 4S stores are shown; else the community stores. */
  dealers: boolean;
  /**
   * May be a store of the kind not shown: it is compared by id, not looked up among the tiles.
   */
  chosen: S | undefined;
  /** Behind the distance. */
  unit: string;
  /** Stands before the distance on every tile. */
  note?: ReactNode;
  onKind: (dealers: boolean) => void;
  /** Not for the chosen one. */
  onPick: (store: S) => void;
}

/** Two tabs for the kinds of stores, over those of one kind side by side. */
export function StoreTiles<S extends ServiceStore>(props: StoreTilesProps<S>) {
  const { stores, dealers, chosen, unit, note, onKind, onPick } = props;
  const shown = storesOfKind(stores, dealers);
  // The distance always gets two decimals: 3.5 with the unit "km" reads 3.50km. Where amountOf
  // gives undefined, the distance is left out and the note stands alone.
  const notes = (store: S) => {
    const distance = amountOf(store.distance);
    return (
      <>
        {note && <Text>{note}</Text>}
        {distance !== undefined && <Text>{distance.toFixed(2) + unit}</Text>}
      </>
    );
  };
  // The strip's key follows the kind, so switching tabs mounts a new StoreStrip and none of its
  // own state carries over to the other list.
  return (
    <Box style={look.block}>
      <HalfTabs titles={["4S店", "社区店"]} chosen={dealers ? 0 : 1} onChoose={(tab) => onKind(tab === 0)} />
      {shown.length > 0 ? (
        <StoreStrip
          key={String(dealers)}
          stores={shown}
          chosenId={chosen?.id}
          tone="red"
          notes={notes}
          onPick={(store) => store.id !== chosen?.id && onPick(store)}
        />
      ) : (
        <Text style={look.none}>暂无可选门店</Text>
      )}
    </Box>
  );
}

const look = styles({
  block: { border: `1px solid ${stroke.divider}`, borderWidth: "1px 0", background: ground.card },
  none: { padding: scale(110), fontSize: f44, color: ink.note, textAlign: "center" },
});
