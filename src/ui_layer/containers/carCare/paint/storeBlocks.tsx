/*
 * Provides the frame around a choice of stores, the line that takes the place of an empty choice,
 * and the notes on price and distance for a store. They are plain functions of their props, and
 * the caller puts them together. storeNotes is called with a store and returns a fragment, so the
 * layout of the notes is up to whatever holds them.
 */
import type { ServiceStore } from "@app/services/city/ServiceStore";
import { checkoutIcons } from "@assets/checkout";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { rowText } from "@components/rows/InfoRow";
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { givenText, ink, scale } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

/**
 * Both the city and the stores are owned by the caller: onCity only reports the press, and
 * children are drawn as they come.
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
        <RowArrow size={15} />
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

/** A store's price for the chosen panels, and how far it is. */
export const storeNotes = ({ totalPrice, distance }: ServiceStore) => (
  <>
    <PriceText yuan={totalPrice ?? 0} asGiven sign={SPACED} p={46} w="b" />
    {givenText(distance) && <Text>{distance}KM</Text>}
  </>
);

/**
 * The link colour is put on NoStores only when it has an onPress, so a line that leads nowhere
 * keeps the plain hint look.
 */
const look = styles({
  city: { alignSelf: "stretch", ...inRow, gap: 2 },
  none: { padding: scale(110), alignItems: "center" },
  link: { color: ink.link },
});
