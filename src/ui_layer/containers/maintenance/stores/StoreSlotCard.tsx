/*
 * Draws one store with its price and bookable slots, and folds a long list of slots to its first
 * rows. The slots arrive already filtered by the page, and a tap on one goes back through buyFun
 * together with the store. Folding is the card's own state, which starts from down and returns to
 * it when the day or the store record changes.
 */
import { isDealerStore } from "@app/services/city/ServiceStore";
import type { Day } from "@app/services/times";
import { icons } from "@assets/icons";
import type { BookingSlot } from "@components/maintenance/slots";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { StoreSummary } from "@components/serviceStore/StoreSummary";
import { centsOf, f36, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useEffect, useState } from "react";
import { SLOT_ROW_HEIGHT, SlotRow } from "../slots/SlotRow";
import type { PerformStore } from "./stores";

interface StoreSlotCardProps {
  merchatdata: PerformStore;
  slots: readonly BookingSlot[];
  /** Another day folds the card as it started. */
  day: Day;
  /** It starts folded. */
  down: boolean;
  buyFun: (store: PerformStore, slot: BookingSlot) => void;
}

/**
 * A store with this many slots or fewer shows them all and gets no button to unfold.
 */
const FOLDED_ROWS = 4;

/** A store with the slots that can be booked there. */
export function StoreSlotCard({ merchatdata: store, slots, day, down, buyFun }: StoreSlotCardProps) {
  // useState reads down at the first drawing only; the effect below carries later changes over.
  const [folded, setFolded] = useState(down);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day or record starts anew
  useEffect(() => setFolded(down), [down, day, store]);
  // Of 13 slots a folded card shows 4. The box's height is counted from these rows, so the two
  // have to change together.
  const shown = folded ? slots.slice(0, FOLDED_ROWS) : slots;
  // A store without isRecommend gets no tag, since Number(undefined) is NaN and NaN > 0 is false.
  return (
    <Box style={look.card}>
      <StoreSummary store={store} isDealer={isDealerStore(store)} distanceSign="<">
        {Number(store.isRecommend) > 0 && <Text style={[look.tag, look.recommended]}>推荐</Text>}
        {centsOf(store.recommendCoupon) > 0 && (
          <Text style={look.tag}>{`用券可抵扣${store.recommendCoupon}元`}</Text>
        )}
      </StoreSummary>
      <Box style={[look.slots, { height: shown.length * SLOT_ROW_HEIGHT }]}>
        {shown.map((slot) => (
          <SlotRow key={slot} slot={slot} onBook={() => buyFun(store, slot)}>
            <PriceText yuan={store.totalPrice ?? 0} sign={SPACED} small />
          </SlotRow>
        ))}
      </Box>
      {slots.length > FOLDED_ROWS && (
        <Touch style={look.fold} label={folded ? "更多时段" : "收起"} onPress={() => setFolded(!folded)}>
          <Icon source={folded ? icons.down : icons.up} size={18} color={ink.note} />
        </Touch>
      )}
    </Box>
  );
}

/**
 * The height can glide because it is given as a number; CSS does not animate towards an automatic
 * height by default. The hidden overflow clips new rows until the box has grown.
 */
const look = styles({
  card: { marginTop: space.block, background: ground.card },
  tag: {
    padding: "1px 5px",
    borderRadius: 3,
    fontSize: f36,
    color: ink.red,
    background: ground.redTint,
  },
  recommended: { color: ink.onColour, background: ground.red },
  slots: { overflow: "hidden", transition: "height 200ms" },
  fold: { height: 44, ...centred, borderTop: `1px solid ${stroke.divider}` },
});
