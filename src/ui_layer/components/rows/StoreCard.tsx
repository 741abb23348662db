/*
 * Draws a store as a bordered card, and a list of such cards out of a load. A card has a strip
 * that picks the store and, below it, a row that wraps, where address and phone are press targets
 * of their own. The list first settles whether there is something to show: a failed load gives a
 * text that retries on a tap, a load without stores gives a plain text, and otherwise the caller's
 * function makes the content for each store. Nothing is remembered here, so the mark of the picked
 * store changes only when the caller passes another `picked`.
 */
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { f44, f46, ground, ink, scale, space, stroke } from "@globals";
import type { Load } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

/**
 * A store in a choice that is not the chosen one must pass `picked` as false. Left undefined, its
 * strip takes the role of a button and no longer that of a radio.
 */
interface StoreCardProps {
  name: string | undefined;
  address: string | undefined;
  /** Without one there is no line for it. */
  phone: string | undefined;
  /** Left out where the store is no one of a choice. */
  picked?: boolean;
  onPick: () => void;
  /** Without it the address picks the store too. */
  onAddress?: () => void;
  /**
   * Also called for an empty phone, whose line reads 暂无电话 and can still be pressed, so the handler
   * must cope with having no number.
   */
  onPhone: () => void;
}

/** A store to pick, with its address and its phone. */
export const StoreCard = ({ name, address, phone, picked, onPick, onAddress, onPhone }: StoreCardProps) => (
  <Box style={[look.store, picked && look.picked]}>
    <Touch
      style={look.strip}
      role={picked === undefined ? "button" : "radio"}
      checked={picked}
      feedback="none"
      onPress={onPick}
    >
      <Icon source={checkoutIcons.shop} size={scale(58)} color={ink.second} />
      <Text lines={2} style={look.name}>
        {name}
      </Text>
      {picked && <Icon source={icons.done} size={scale(66)} color={ink.red} />}
    </Touch>
    <Box style={look.ways}>
      {address && <Way icon={checkoutIcons.place} text={address} wide onPress={onAddress ?? onPick} />}
      {phone !== undefined && <Way icon={checkoutIcons.phone} text={phone || "暂无电话"} onPress={onPhone} />}
    </Box>
  </Box>
);

interface WayProps {
  icon: string;
  text: string;
  wide?: boolean;
  onPress: () => void;
}

/**
 * With `wide` the line grows into the space left in its row, which the address does and the phone
 * does not.
 */
const Way = ({ icon, text, wide, onPress }: WayProps) => (
  <Touch style={[look.way, wide && look.wide]} onPress={onPress}>
    <Icon source={icon} size={scale(50)} color={ink.note} />
    <Text lines={2} style={look.note}>
      {text}
    </Text>
  </Touch>
);

interface StoreCardsProps<T> {
  from: Load<T[]>;
  children: (store: T, index: number) => ReactNode;
}

/** The cards of a city's stores, or why there are none. */
export function StoreCards<T>({ from: { data, failure, load }, children }: StoreCardsProps<T>) {
  // Tested before the data, so a failure shows the retry even while `data` holds stores.
  if (failure) {
    return (
      <Touch onPress={load} style={look.status}>
        <Text style={look.note}>加载失败</Text>
        <Text style={[look.note, look.again]}>点击重试</Text>
      </Touch>
    );
  }
  // Catches both undefined data, which reads as still loading, and an empty list, which reads as
  // no store to choose.
  if (!data?.length) {
    return (
      <Box style={look.status}>
        <Text style={look.note}>{data ? "暂无可选店铺" : "vu正在努力加载中.."}</Text>
      </Box>
    );
  }
  // The caller's function makes the direct children of this list, so it has to set a `key` on what
  // it returns.
  return <Box style={look.list}>{data.map(children)}</Box>;
}

const look = styles({
  status: { padding: scale(160), alignItems: "center", gap: space.near },
  note: { flexShrink: 1, fontSize: f44, color: ink.second },
  again: { color: ink.link },
  list: { padding: `${scale(40)}px ${space.edge}px`, gap: scale(40) },
  store: {
    border: `1px solid ${stroke.divider}`,
    borderRadius: 6,
    overflow: "hidden",
    background: ground.card,
  },
  picked: { borderColor: ink.red },
  strip: {
    minHeight: Math.max(44, scale(170)),
    padding: `0 ${space.block}px`,
    ...inRow,
    gap: space.near,
    borderLeft: `3px solid ${ground.orange}`,
    background: ground.inset,
  },
  name: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.main },
  ways: { padding: `0 ${scale(40)}px`, flexDirection: "row", flexWrap: "wrap", columnGap: space.near },
  way: { minHeight: 44, maxWidth: "100%", ...inRow, gap: space.tight },
  wide: { flexGrow: 1 },
});
