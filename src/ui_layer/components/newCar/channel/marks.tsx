import { PriceText } from "@components/prices/PriceText";
import { type Amount, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface OfferPriceProps {
  /** In units of ten thousand yuan, written as given. */
  price: Amount;
  /** Struck through; left out where there is none. */
  guide?: Amount;
  sign?: string;
  /** Design font size of the price. */
  size?: number;
  /** On a dark ground. */
  white?: boolean;
  style?: Style;
}

/** A price beside the guide price, which goes below where the room is narrow. */
export function OfferPrice({ price, guide, sign = "￥", size = 56, white, style }: OfferPriceProps) {
  const pen = white ? { fcNum: -1, containerStyle: look.white } : {};
  return (
    <Box style={[look.prices, style]}>
      <PriceText wan={price} asGiven sign={sign} p={size} w="b" {...pen} />
      {guide !== undefined && <PriceText wan={guide} asGiven sign={sign} p={36} line {...pen} />}
    </Box>
  );
}

interface PillProps {
  /** Without it the pill only shows what a tap on its card does. */
  onPress?: (() => void) | undefined;
  tone?: keyof typeof tones;
  style?: Style;
  children: ReactNode;
}

/** A small round label or button. Icons among its children take its colour. */
export function Pill({ onPress, tone = "red", style, children }: PillProps) {
  const Frame = onPress ? Touch : Box;
  return (
    <Frame style={[look.pill, tones[tone], style]} {...(onPress && { onPress: () => onPress() })}>
      {children}
    </Frame>
  );
}

export const PillText = ({ children }: { children: ReactNode }) => (
  <Text lines={1} style={look.pillText}>
    {children}
  </Text>
);

/** A round stamp over a card's picture, such as "已结束". */
export const Stamp = ({
  text,
  color = ink.second,
  style,
}: {
  text: string;
  color?: string;
  style?: Style;
}) => (
  <Box style={[look.stamp, style, { color }]}>
    <Text style={look.stampText}>{text}</Text>
  </Box>
);

const tones = styles({
  red: { background: ground.red, color: ink.onColour },
  orange: { background: ground.orange, color: ink.onColour },
  tint: { background: ground.redTint, color: ink.red },
  outline: { boxShadow: `inset 0 0 0 1px ${ink.red}`, color: ink.red },
  white: { background: ground.card, color: ink.orange },
});

const look = styles({
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: space.near },
  white: { color: ink.onColour },
  pill: {
    maxWidth: "100%",
    alignSelf: "flex-start",
    ...inRow,
    gap: scale(8),
    padding: `${scale(12)}px ${scale(30)}px`,
    borderRadius: 99,
  },
  pillText: { flexShrink: 1, fontSize: scale(38), fontWeight: 500, color: "inherit" },
  stamp: {
    position: "absolute",
    top: space.edge,
    right: space.edge,
    width: scale(240),
    height: scale(240),
    ...centred,
    border: "4px double",
    borderRadius: "50%",
    background: "rgba(255, 255, 255, 0.88)",
    transform: "rotate(-16deg)",
  },
  stampText: { fontSize: scale(44), fontWeight: "bold", whiteSpace: "nowrap", color: "inherit" },
});
