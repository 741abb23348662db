/*
 * Draws the store choice of a paint booking: a titled section with a link to change the city, a
 * line for when there are no stores, and a sideways strip of store tiles. StoreSection only frames
 * its children, so the caller decides whether NoStores or StoreStrip goes inside. No state is kept
 * here: the chosen id comes in from above, and a tap hands the picked store back up. The tiles
 * take their look from the one style table at the end.
 */
import { type ServiceStore, storePictureOf } from "@app/services/city/ServiceStore";
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { givenText, globalstyles, ground, type Id, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { isSame } from "./offer";

/**
 * The section has no idea what it contains. A press on the city name only calls onCity; the name
 * changes when the caller passes another cityName.
 */
interface StoreSectionProps {
  cityName: string;
  onCity: () => void;
  children: ReactNode;
}

export const StoreSection = ({ cityName, onCity, children }: StoreSectionProps) => (
  <Section
    title="选择门店"
    icon={checkoutIcons.shop}
    end={
      <Touch style={look.city} onPress={onCity}>
        <Icon source={checkoutIcons.place} size={15} color={ink.second} />
        <Text style={rowText.fact}>{cityName}</Text>
        <Icon source={icons.next} size={15} color={ink.note} />
      </Touch>
    }
  >
    {children}
  </Section>
);

/** Stands in for the stores, and may lead to what would bring them. */
export const NoStores = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Touch style={look.none} disabled={!onPress} onPress={onPress}>
    <Text style={[rowText.hint, onPress && look.link]}>{text}</Text>
  </Touch>
);

/**
 * The choice belongs to the caller. onPick receives the whole store, while the mark follows
 * chosenId, so a tap shows no change until the caller passes the new id back.
 */
interface StoreStripProps {
  stores: readonly ServiceStore[];
  chosenId: Id | undefined;
  onPick: (store: ServiceStore) => void;
}

/** The stores side by side, each with its price for the chosen panels. */
export const StoreStrip = ({ stores, chosenId, onPick }: StoreStripProps) => (
  <Scroll horizontal style={look.strip} contentStyle={look.cards}>
    {stores.map((store) => (
      <StoreTile
        key={store.id}
        store={store}
        chosen={isSame(chosenId, store.id)}
        onPress={() => onPick(store)}
      />
    ))}
  </Scroll>
);

/**
 * The tile gets a finished yes or no instead of the ids, and its onPress already has the store
 * bound in by StoreStrip.
 */
interface StoreTileProps {
  store: ServiceStore;
  chosen: boolean;
  onPress: () => void;
}

/**
 * The chosen look is listed after the card's own, so its border colour and background replace the
 * plain ones. Where givenText yields null or undefined for the total, the tile shows ¥ 0 instead
 * of leaving the price out. A distance without text drops its line altogether.
 */
const StoreTile = ({ store, chosen, onPress }: StoreTileProps) => (
  <Touch style={[look.card, chosen && look.chosen]} role="radio" checked={chosen} onPress={onPress}>
    <Picture source={storePictureOf(store)} style={look.picture} />
    <Text lines={2} style={look.name}>
      {givenText(store.name)}
    </Text>
    <Box style={look.figures}>
      <Text style={look.price}>¥ {givenText(store.totalPrice) ?? 0}</Text>
      {givenText(store.distance) && <Text style={look.distance}>{store.distance}KM</Text>}
    </Box>
    {chosen && <Icon source={icons.done} size={20} color={ink.link} style={look.mark} />}
  </Touch>
);

const { f36, f40, f46 } = globalstyles;
/**
 * The sizes of the mark belong together: the icon is 20 wide, so left at 50% less 10px centres it,
 * and bottom -11 lets it hang about half below the card's edge. The card needs its relative
 * position for this, and the vertical padding of the cards row is the room it hangs into. Cards
 * are never narrower than 124, whatever scale gives.
 */
const look = styles({
  city: { alignSelf: "stretch", flexDirection: "row", alignItems: "center", gap: 2 },
  none: { padding: scale(110), alignItems: "center" },
  link: { color: ink.link },
  strip: { flex: "none" },
  cards: { padding: `${scale(40)}px ${space.edge}px`, flexDirection: "row", gap: space.block },
  card: {
    position: "relative",
    width: Math.max(124, scale(440)),
    padding: 6,
    gap: 6,
    border: `1px solid ${stroke.divider}`,
    borderRadius: 8,
    background: ground.card,
  },
  chosen: { borderColor: ink.link, background: "#ecf6fd" },
  picture: { width: "100%", height: scale(260), borderRadius: 4 },
  name: { flexGrow: 1, fontSize: f40, color: ink.main },
  figures: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between" },
  price: { fontSize: f46, fontWeight: 600, color: ink.red },
  distance: { fontSize: f36, color: ink.second },
  mark: {
    position: "absolute",
    left: "calc(50% - 10px)",
    bottom: -11,
    borderRadius: "50%",
    background: ground.card,
  },
});
