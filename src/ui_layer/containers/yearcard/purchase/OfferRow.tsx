/*
 * Draws one offer as a card that can be ticked, in the colour of its deal. The row keeps no state:
 * `CardPurchase` decides whether it is selected and what a press does. Texts and prices come from
 * the offer, with the deal's name for a card that has none of its own.
 */
import { PriceText } from "@components/prices/PriceText";
import { Mark } from "@components/yearcard/CardFace";
import type { YearCardSku } from "@components/yearcard/records";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CardDeal } from "./CardDeal";

interface OfferRowProps {
  offer: YearCardSku;
  /**
   * Narrowed to the two fields that are drawn, so the row doesn't depend on the deal's questions
   * and checks.
   */
  deal: Pick<CardDeal, "cardName" | "colour">;
  /**
   * Shown as a checkbox, not a radio button, because a second press takes the pick back.
   */
  selected: boolean;
  onPress: () => void;
}

/**
 * The selected card gets its ring from a shadow, which takes no room in the layout, so the rows
 * don't shift when the pick changes. A missing price is drawn as "0".
 */
export const OfferRow = ({ offer, deal, selected, onPress }: OfferRowProps) => (
  <Touch
    role="checkbox"
    checked={selected}
    style={[look.card, { borderColor: deal.colour }, selected && { boxShadow: `0 0 0 1px ${deal.colour}` }]}
    onPress={onPress}
  >
    <Box style={look.head}>
      <Text style={look.name}>{offer.skuName || deal.cardName}</Text>
      <PriceText yuan={offer.price || "0"} asGiven sign="￥" p={84} w="b" />
      <PriceText yuan={offer.nominalValue || "0"} asGiven sign="￥" p={40} line />
    </Box>
    <Box style={look.body}>
      <Mark colour={selected ? deal.colour : undefined} />
      <Text style={look.description}>{offer.discription}</Text>
    </Box>
  </Touch>
);

/**
 * The border's colour is left out here, as it comes from the deal in `OfferRow`.
 */
const look = styles({
  card: {
    margin: `${space.block}px ${space.edge}px 0`,
    padding: `${space.block}px ${scale(40)}px ${scale(44)}px`,
    gap: space.near,
    borderTopWidth: scale(14),
    borderTopStyle: "solid",
    borderRadius: scale(24),
    background: ground.card,
  },
  head: { flexDirection: "row", alignItems: "baseline", gap: space.near },
  name: { flex: 1, fontSize: scale(52), fontWeight: 600, color: ink.main },
  body: { ...inRow, gap: space.block },
  description: { flex: 1, fontSize: scale(40), lineHeight: "1.5em", color: ink.second },
});
