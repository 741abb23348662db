/*
 * Draws one coupon as a card: a tinted stub with the amount and its scope, then the name,
 * threshold and dates, with a slot for the caller's own control. The tone chooses the colours of
 * strip and stub, and grey also mutes the texts. The card keeps no state and doesn't judge the
 * coupon; whether it can be used is settled by the caller through the tone.
 */
import { PriceText } from "@components/prices/PriceText";
import {
  type Amount,
  amountOf,
  f36,
  f40,
  f48,
  ground,
  ink,
  scale,
  space,
  stroke,
  themeColor,
} from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * The coupon sheet has this background too, so its cards need no covercolor.
 */
export const WALLET_GROUND = "#f0f0f0";

export interface CouponCardProps {
  /** Grey: it can't be used or had. */
  tone: "platform" | "shop" | "grey";
  amount: Amount;
  sign?: string;
  /** Under the amount. */
  scope: string;
  name: string | undefined;
  /** The least amount of an order; no line where there is none. */
  threshold?: Amount;
  dates: string;
  /**
   * A stamp also pales the amount, whatever the tone.
   */
  stamp?: string | undefined;
  /** The ground that the card stands on, which shows in its notches. */
  covercolor?: string | undefined;
  /** At the right end: a tick, a button. */
  children?: ReactNode;
}

/** A coupon, wherever one is shown. */
export function CouponCard(props: CouponCardProps) {
  // An amount that amountOf can't read is drawn as 0. The size of the figure goes by its length as
  // text: 200 has three characters and is drawn large, while 1000 and 99.5 have four and are drawn
  // smaller.
  const { tone, amount, sign = "￥", scope, name, threshold, dates, stamp, children } = props;
  // The notches are boxes painted over the card, not holes in it, so their colour has to equal the
  // ground behind.
  const notch = { background: props.covercolor ?? WALLET_GROUND };
  // False for the other tones, which leaves the style arrays below unchanged. It stands after the
  // base style so that its colour wins.
  const grey = tone === "grey" && look.greyText;
  return (
    <Box style={[look.card, strips[tone]]}>
      <Box style={[look.stub, stubs[tone]]}>
        {stamp && <Text style={look.stamp}>{stamp}</Text>}
        <Text lines={1} style={[look.amount, grey, Boolean(stamp) && look.stamped]}>
          <PriceText
            inline
            yuan={amountOf(amount) ?? 0}
            sign={sign}
            containerStyle={look.sign}
            figureStyle={String(amount).length > 3 ? look.long : look.short}
          />
        </Text>
        <Text style={[look.scope, grey]}>{scope}</Text>
        <Box style={[look.notch, look.upper, notch]} />
        <Box style={[look.notch, look.lower, notch]} />
      </Box>
      <Box style={look.body}>
        <Box style={look.head}>
          <Box style={look.words}>
            <Text lines={2} style={[look.name, grey]}>
              {name}
            </Text>
            {(amountOf(threshold) ?? 0) > 0 && (
              <Text style={[look.threshold, grey]}>金额满{threshold}可使用</Text>
            )}
          </Box>
          {children}
        </Box>
        <Text style={look.dates}>{dates}</Text>
      </Box>
    </Box>
  );
}

/**
 * Height of the coloured top border. Absolute positions count from inside the border, so the upper
 * notch is moved up by this much to begin at the card's very edge.
 */
const STRIP = 4;
/**
 * Width of a notch, which is half as high: 14 by 7. Moved 7 to the right, it straddles the edge
 * between stub and body.
 */
const NOTCH = 14;
/**
 * Keyed by tone, as are the stubs, so a new tone needs an entry in both.
 */
const strips = styles({
  platform: { borderTopColor: themeColor },
  shop: { borderTopColor: "#ff7800" },
  grey: { borderTopColor: "#cccccc" },
});
const stubs = styles({
  platform: { background: ground.redTint },
  shop: { background: ground.orangeTint },
  grey: { background: ground.inset },
});

/**
 * The stub repeats the card's radius at its lower left, where its tint would otherwise cover the
 * rounded corner. In the amount's style array stamped comes after the grey text, so a stamped
 * amount takes the paler colour on a grey card too.
 */
const look = styles({
  card: {
    minHeight: scale(300),
    flexDirection: "row",
    borderTopWidth: STRIP,
    borderTopStyle: "solid",
    borderRadius: 6,
    background: ground.card,
  },
  stub: {
    width: scale(350),
    padding: `${space.near}px 0`,
    ...centred,
    borderRight: `1px dashed ${stroke.outline}`,
    borderBottomLeftRadius: 6,
  },
  amount: { fontWeight: 700, color: ink.red },
  short: { fontSize: scale(104) },
  long: { fontSize: scale(80) },
  stamped: { color: "#cccccc" },
  sign: { fontSize: f48 },
  scope: { fontSize: f40, color: ink.second },
  stamp: {
    padding: "0 4px",
    border: `3px double ${ink.note}`,
    borderRadius: 4,
    fontSize: f36,
    fontWeight: 700,
    color: ink.note,
    transform: "rotate(-8deg)",
  },
  notch: { position: "absolute", right: -NOTCH / 2, width: NOTCH, height: NOTCH / 2 },
  upper: { top: -STRIP, borderRadius: `0 0 ${NOTCH}px ${NOTCH}px` },
  lower: { bottom: 0, borderRadius: `${NOTCH}px ${NOTCH}px 0 0` },
  body: { flex: 1, padding: `${space.block}px ${scale(36)}px`, gap: space.near },
  head: { flexGrow: 1, ...inRow, gap: space.near },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  threshold: { fontSize: f40, color: ink.second },
  dates: {
    paddingTop: space.near,
    borderTop: `1px dotted ${stroke.outline}`,
    fontSize: f36,
    color: ink.note,
  },
  greyText: { color: ink.note },
});
