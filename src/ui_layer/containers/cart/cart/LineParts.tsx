/*
 * Draws the parts that lines of the cart share: the frame that makes their actions reachable, the
 * face with picture, name and specs, and the tick. The parts hold no state: what they show comes
 * in as props, and a press goes out through a callback or, for the picture, straight to the goods
 * page. The caller fills the space before the picture and the space below the specs.
 */
import { specTexts } from "@app/services/order/settlement";
import { LinePicture } from "@components/checkout/OrderedGoods";
import { SwipeRow, type SwipeRowProps } from "@components/lists/SwipeRow";
import { Tick } from "@components/shelf/Tick";
import { globalstyles, ground, type Id, ink, scale, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { type InvalidLine, openGoods } from "./cartLines";

/** A line offers its actions as its phone does: at a long press on Android, else behind a swipe. */
export function LineFrame({ onLongPress, children, ...swipe }: SwipeRowProps & { onLongPress: () => void }) {
  // The swipe props are dropped in this branch and onLongPress in the other, so a caller has to
  // wire its actions both ways to have them on every phone.
  if (globalstyles.isAndroid) {
    return (
      <Touch style={look.line} feedback="none" onLongPress={onLongPress}>
        {children}
      </Touch>
    );
  }
  return (
    <SwipeRow {...swipe}>
      <Box style={look.line}>{children}</Box>
    </SwipeRow>
  );
}

interface LineFaceProps {
  line: InvalidLine;
  /**
   * Passed beside the line, since an invalid line needn't name its merchant. It goes to the goods
   * page as it is, even undefined.
   */
  merchantId: Id | undefined;
  /** Before the picture. */
  lead: ReactNode;
  /**
   * Greys the picture and the name, but disables nothing: the picture still opens the goods.
   */
  pale?: boolean;
  /** Below the name and the specs. */
  children: ReactNode;
}

export const LineFace = ({ line, merchantId, lead, pale, children }: LineFaceProps) => (
  <Box style={look.face}>
    <Box style={look.lead}>{lead}</Box>
    <Touch
      style={[look.picture, pale && look.palePicture]}
      label={line.skuName ?? "商品详情"}
      onPress={() => openGoods(merchantId, line.skuId)}
    >
      <LinePicture uri={line.skuImage} />
    </Touch>
    <Box style={look.facts}>
      <Text lines={2} style={[look.name, pale && look.paleName]}>
        {line.skuName}
      </Text>
      <Text lines={1} style={look.specs}>
        {specTexts(line).join("; ")}
      </Text>
      {children}
    </Box>
  </Box>
);

interface CartTickProps {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** Shown beside the tick. */
  children?: ReactNode;
}

/**
 * The tick doesn't flip itself. A press hands over the opposite of `checked`, and the mark changes
 * once the owner passes the new value. A bare tick is small, so its touch area reaches 12 further
 * on each side; with children the content widens it already, and more could catch presses meant
 * for neighbours.
 */
export const CartTick = ({ label, checked, onChange, children }: CartTickProps) => (
  <Touch
    role="checkbox"
    label={label}
    checked={checked}
    style={look.tick}
    feedback="none"
    hitSlop={children ? 0 : 12}
    onPress={() => onChange(!checked)}
  >
    <Tick on={checked} />
    {children}
  </Touch>
);

const { f40, f44 } = globalstyles;
/**
 * Shared by the picture and the space before it, so that a tick centred there stays level with the
 * middle of the picture, however tall the facts grow.
 */
const PICTURE = scale(260);
/** Where a line's picture begins. */
export const LEAD = scale(110);
const look = styles({
  line: {
    padding: `${scale(36)}px ${space.edge}px`,
    borderBottom: `${hairline}px solid ${stroke.divider}`,
    background: ground.card,
    cursor: "default",
  },
  face: { flexDirection: "row" },
  lead: { width: LEAD, height: PICTURE, alignItems: "flex-start", justifyContent: "center" },
  picture: { height: PICTURE },
  palePicture: { filter: "grayscale(1) opacity(.6)" },
  facts: { flex: 1, marginLeft: space.block, gap: space.tight },
  name: { fontSize: f44, color: ink.main },
  paleName: { color: ink.note },
  specs: { fontSize: f40, color: ink.note },
  tick: { flexDirection: "row", alignItems: "center", gap: space.near },
});
