/*
 * Shows further cars as a row of cards that scrolls sideways. The strip counts its children first,
 * so an empty array leaves out the title band as well as the row. The cards are handed in as
 * children; each one takes its tap handler and a price that may be ready-made text or an element.
 */
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Children, type ReactNode } from "react";
import { cardText } from "./channel/cards";
import { TitleBand } from "./channel/sections";

/** Other cars of a sale, side by side under a title; nothing without any. */
export const CarStrip = ({ title, children }: { title: string; children: ReactNode }) =>
  Children.count(children) > 0 && (
    <>
      <TitleBand title={title} />
      <Scroll horizontal style={look.strip}>
        {children}
      </Scroll>
    </>
  );

interface CarStripCardProps {
  picture: string;
  name: string | undefined;
  /** Before the price. */
  label: string;
  /** A `PriceText`, or the price as the service has worded it. */
  price: ReactNode;
  onPress: () => void;
}

/**
 * A string price gets the small note style with the red figure style over it; anything else is
 * rendered as it stands and must bring its own style. The name is held to one line.
 */
export const CarStripCard = ({ picture, name, label, price, onPress }: CarStripCardProps) => (
  <Touch style={look.car} onPress={onPress}>
    <Picture source={picture} fit="contain" style={look.picture} />
    <Text lines={1} style={look.name}>
      {name}
    </Text>
    <Box style={look.price}>
      <Text style={cardText.note}>{label}</Text>
      {typeof price === "string" ? <Text style={[cardText.note, cardText.figure]}>{price}</Text> : price}
    </Box>
  </Touch>
);

/**
 * The strip has `flex: "none"`, so a column around it neither stretches nor squeezes it. A name
 * may be 440 design pixels wide in a card of 500.
 */
const look = styles({
  strip: { flex: "none", background: ground.card },
  car: { width: scale(500), padding: `${space.near}px 0 ${scale(50)}px`, alignItems: "center", gap: 2 },
  picture: { width: scale(400), height: scale(300) },
  price: { flexDirection: "row", alignItems: "baseline", whiteSpace: "nowrap" },
  name: { maxWidth: scale(440), fontSize: scale(42), color: ink.main },
});
