/*
 * Draws the options of one maintenance item as cards in a horizontal scroll, each working as a
 * checkbox. The row keeps no choice of its own: it compares items with selectItems to mark the
 * chosen cards, and a tap reports the option with the opposite of its present mark. The mark
 * changes when the parent passes new lists.
 */
import { icons } from "@assets/icons";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { centsOf, deviceWidth, f44, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useEffect, useRef } from "react";
import type { ItemList, MaintenanceOption } from "./options";

interface MaintainOptionRowProps {
  items: ItemList;
  selectItems: ItemList;
  refreshFun: (kind: 3, option: MaintenanceOption, wanted: boolean) => void;
}

/** The options of one item, side by side. */
export function MaintainOptionRow({ items, selectItems, refreshFun }: MaintainOptionRowProps) {
  // Empty until the scroll is mounted, hence the optional call in the effect below.
  const scroll = useRef<Scroll>(null);
  // Every answer brings new lists, with the chosen option at their start.
  useEffect(() => void (items.length > 1 && scroll.current?.scrollTo(0)), [items]);
  return (
    <Scroll ref={scroll} horizontal style={look.row} contentStyle={look.cards}>
      {items.map((option) => {
        // Compares by identity, not by partGroupId: selectItems must hold the very objects that
        // items holds, or a chosen option is drawn as unchosen.
        const chosen = selectItems.includes(option);
        // The 3 equals Refresh.OPTION in ItemsScreen. The wanted state is fixed when the row is
        // drawn, so a second tap before the next drawing reports the same wish again instead of
        // undoing it.
        const toggle = () => refreshFun(3, option, !chosen);
        return (
          <OptionCard
            key={option.partGroupId}
            option={option}
            chosen={chosen}
            toggle={toggle}
            alone={items.length === 1}
          />
        );
      })}
    </Scroll>
  );
}

/**
 * A card that stands alone takes the wide style and leaves out the group's name, as there is
 * nothing to tell it apart from.
 */
interface OptionCardProps {
  option: MaintenanceOption;
  chosen: boolean;
  alone: boolean;
  toggle: () => void;
}

function OptionCard({ option, chosen, alone, toggle }: OptionCardProps) {
  const {
    itemName,
    partGroupName,
    partGroupStandardPrice: standard,
    partGroupSellingPrice: selling,
  } = option;
  // The standard price is struck through and shown just when it is higher: 120 against 98 shows
  // both, 98 against 98 shows the selling price alone. The name is joined with a space even when
  // its second half is empty, so a lone card's text ends in one, as in the "前刹车片 " that the page's
  // test taps.
  return (
    <Touch
      role="checkbox"
      checked={chosen}
      style={[look.card, alone && look.wide, chosen && look.chosen]}
      onPress={toggle}
    >
      <Picture source={chosen ? option.itemCheckedImg : option.itemUncheckedImg} style={look.picture} />
      <Text lines={2} style={look.name}>
        {[itemName, alone ? "" : partGroupName].map(givenText).join(" ")}
      </Text>
      <Box style={look.prices}>
        {centsOf(standard) > centsOf(selling) && <PriceText yuan={standard} p={36} line />}
        <PriceText yuan={selling ?? 0} sign={SPACED} p={48} w="b" />
      </Box>
      {chosen && <Icon source={icons.check} size={14} color={ink.onColour} style={look.tick} />}
    </Touch>
  );
}

/**
 * The tick is placed absolutely in the card's corner, which needs the card's relative position;
 * the hidden overflow cuts it to the rounded edge.
 */
const look = styles({
  row: { flex: "none" },
  cards: { padding: `0 ${space.block}px ${space.near}px`, flexDirection: "row", gap: space.near },
  card: {
    position: "relative",
    width: scale(990),
    padding: `${space.near}px ${scale(60)}px ${space.near}px ${space.near}px`,
    ...inRow,
    gap: space.block,
    overflow: "hidden",
    border: `1px solid ${stroke.outline}`,
    borderRadius: 6,
    background: ground.card,
  },
  wide: { width: deviceWidth - scale(120) },
  chosen: { borderColor: ground.red, background: ground.redTint },
  picture: { width: scale(140), height: scale(140), borderRadius: 4 },
  name: { flex: 1, fontSize: f44, color: ink.main },
  prices: { alignItems: "flex-end" },
  tick: { position: "absolute", right: 0, bottom: 0, borderTopLeftRadius: 6, background: ground.red },
});
