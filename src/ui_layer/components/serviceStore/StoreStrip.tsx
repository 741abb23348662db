/*
 * Draws a horizontal row of store tiles that act as radio buttons. The choice is the caller's: a
 * press passes the store to onPick, and the mark moves once the caller sends a new chosenId. The
 * caller also picks the colour of the chosen tile and fills its last line through notes, so
 * different services can share the strip.
 */
import { type ServiceStore, storePictureOf } from "@app/services/city/ServiceStore";
import { icons } from "@assets/icons";
import { f36, f40, givenText, ground, type Id, ink, sameId, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface StoreStripProps<S> {
  stores: readonly S[];
  chosenId: Id | undefined;
  /** Of the chosen tile. */
  tone: keyof typeof TONES;
  /** Spread over a tile's last line. */
  notes: (store: S) => ReactNode;
  onPick: (store: S) => void;
}

/** Stores side by side, of which one is chosen. */
export function StoreStrip<S extends ServiceStore>({
  stores,
  chosenId,
  tone,
  notes,
  onPick,
}: StoreStripProps<S>) {
  const tile = (store: S) => {
    // The mark is found by id and not by object, so it survives a reloaded list of stores.
    const chosen = sameId(chosenId, store.id);
    return (
      <Touch
        key={store.id}
        role="radio"
        checked={chosen}
        style={[look.tile, chosen && TONES[tone]]}
        onPress={() => onPick(store)}
      >
        <Picture source={storePictureOf(store)} style={look.picture} />
        <Text lines={2} style={look.name}>
          {givenText(store.name)}
        </Text>
        <Box style={look.notes}>{notes(store)}</Box>
        {chosen && <Icon source={icons.done} size={20} color={TONES[tone].borderColor} style={look.mark} />}
      </Touch>
    );
  };
  return (
    <Scroll horizontal style={look.strip} contentStyle={look.tiles}>
      {stores.map(tile)}
    </Scroll>
  );
}

/**
 * borderColor serves twice, for the border of the chosen tile and for the tick on it, so the two
 * stay in one colour. A new tone needs both fields.
 */
const TONES = {
  red: { borderColor: ground.red, background: ground.redTint },
  blue: { borderColor: ink.link, background: "#ecf6fd" },
};

/**
 * The tick is 20 wide, so a left of 50% less 10px centres it, and a bottom of -11 puts its middle
 * on the tile's lower border. Change the icon's size and both numbers must follow. The tile is
 * relative so that the tick is placed against it, and the name grows to keep the notes at the foot
 * when names differ in length.
 */
const look = styles({
  strip: { flex: "none" },
  tiles: { padding: space.edge, flexDirection: "row", gap: space.block },
  tile: {
    position: "relative",
    width: Math.max(128, scale(440)),
    padding: 6,
    gap: 6,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 8,
    background: ground.card,
  },
  picture: { width: "100%", height: scale(260), borderRadius: 4 },
  name: { flexGrow: 1, fontSize: f40, wordBreak: "keep-all", color: ink.main },
  notes: {
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "space-between",
    fontSize: f36,
    color: ink.second,
  },
  mark: {
    position: "absolute",
    left: "calc(50% - 10px)",
    bottom: -11,
    borderRadius: "50%",
    background: ground.card,
  },
});
