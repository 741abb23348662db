import { isDealerStore, type ServiceStore, storePictureOf } from "@app/services/city/ServiceStore";
import { icons } from "@assets/icons";
import { HalfTabs } from "@components/tabs/HalfTabs";
import { amountOf, givenText, globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

export const storesOfKind = <S extends ServiceStore>(stores: readonly S[], dealers: boolean): S[] =>
  stores.filter((store) => isDealerStore(store) === dealers);

interface StoreTilesProps<S> {
  stores: readonly S[];
  /** The 4S stores are shown; else the community stores. */
  dealers: boolean;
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
  const tile = (store: S) => {
    const isChosen = store.id === chosen?.id;
    const distance = amountOf(store.distance);
    return (
      <Touch
        key={store.id}
        role="radio"
        checked={isChosen}
        style={[look.tile, isChosen && look.chosen]}
        onPress={() => isChosen || onPick(store)}
      >
        <Picture source={storePictureOf(store)} style={look.picture} />
        <Text lines={2} style={look.name}>
          {givenText(store.name)}
        </Text>
        <Box style={look.notes}>
          {note && <Text>{note}</Text>}
          {distance !== undefined && <Text>{distance.toFixed(2) + unit}</Text>}
        </Box>
        {isChosen && <Icon source={icons.done} size={18} color={ground.red} style={look.mark} />}
      </Touch>
    );
  };
  return (
    <Box style={look.block}>
      <HalfTabs titles={["4S店", "社区店"]} chosen={dealers ? 0 : 1} onChoose={(tab) => onKind(tab === 0)} />
      <Scroll key={String(dealers)} horizontal style={look.row} contentStyle={look.tiles}>
        {shown.map(tile)}
      </Scroll>
      {shown.length === 0 && <Text style={look.none}>暂无可选门店</Text>}
    </Box>
  );
}

const { f36, f44 } = globalstyles;
const look = styles({
  block: { border: `1px solid ${stroke.divider}`, borderWidth: "1px 0", background: ground.card },
  row: { flex: "none" },
  tiles: { padding: space.edge, flexDirection: "row", gap: space.block },
  tile: {
    position: "relative",
    width: 132,
    padding: 6,
    gap: 5,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 8,
  },
  chosen: { borderColor: ground.red, background: ground.redTint },
  picture: { width: "100%", height: 78, borderRadius: 4 },
  name: { flexGrow: 1, fontSize: f44, color: ink.main },
  notes: { flexDirection: "row", justifyContent: "space-between", fontSize: f36, color: ink.second },
  mark: {
    position: "absolute",
    left: "calc(50% - 9px)",
    bottom: -10,
    borderRadius: 9,
    background: ground.card,
  },
  none: { paddingBottom: scale(100), fontSize: f44, color: ink.note, textAlign: "center" },
});
