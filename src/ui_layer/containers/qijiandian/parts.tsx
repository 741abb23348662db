/*
 * Small pieces for the catalogue's pages: a button to a series' pictures, a price in red and an
 * inquiry button. The pictures button draws nothing for a count of 0 or undefined, and places
 * itself absolutely, so it belongs inside the box of the picture it lies on. The inquiry button
 * knows no target: what is asked, and for whom, is up to the caller's onPress.
 */
import { catalogueIcons } from "@assets/qijiandian";
import { PriceText } from "@components/prices/PriceText";
import { wanText } from "@components/prices/wan";
import { type Amount, f40, f44, ground, type Id, ink, openScene, scale, space, stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** Lies in the lower right corner of a car's picture, and opens all pictures of its series. */
export const PicturesButton = ({ carSerialId, count = 0 }: { carSerialId: Id; count: number | undefined }) =>
  count > 0 && (
    <Touch style={look.pictures} hitSlop={10} onPress={() => openScene("AssemPicsView", { carSerialId })}>
      <Icon source={catalogueIcons.pictures} size={15} color={ink.second} />
      <Text style={look.count}>{count}张</Text>
    </Touch>
  );

/** A price in units of ten thousand yuan, its figures larger than the words around them. */
export const WanPrice = ({ label, yuan, style }: { label: string; yuan: Amount; style?: Style }) => (
  <PriceText
    inline
    wan={wanText(yuan)}
    sign={label}
    containerStyle={[look.price, style]}
    figureStyle={look.figures}
  />
);

/** Asks for the price of one model, or of one dealer. */
export const InquiryButton = ({ onPress }: { onPress: () => void }) => (
  <Touch style={[rowButton.button, look.inquiry]} onPress={onPress}>
    <Text style={rowButton.text}>询底价</Text>
  </Touch>
);

/**
 * Shared by buttons that stand side by side in a row. The minimum height never falls below 32,
 * also where the scaled 110 would be smaller on a narrow screen.
 */
export const rowButton = styles({
  row: { padding: `0 ${space.edge}px ${scale(44)}px`, flexDirection: "row", gap: space.block },
  button: {
    width: scale(340),
    minHeight: Math.max(32, scale(110)),
    ...inRow,
    justifyContent: "center",
    gap: space.tight,
    border: `1px solid ${stroke.divider}`,
    borderRadius: 4,
  },
  text: { fontSize: f44, color: ink.orange },
});

/**
 * The inquiry style is listed after rowButton.button and so replaces only its border colour, while
 * the width and radius of the border stay.
 */
const look = styles({
  pictures: {
    position: "absolute",
    right: scale(50),
    bottom: scale(50),
    minHeight: scale(80),
    padding: `0 ${space.block}px`,
    ...inRow,
    gap: 4,
    border: "1px solid #ccc",
    borderRadius: scale(50),
    background: "rgba(255,255,255,.85)",
  },
  count: { fontSize: f40, color: ink.second },
  price: { fontSize: f40, whiteSpace: "nowrap", color: ink.red },
  figures: { fontSize: scale(60), fontWeight: "bold" },
  inquiry: { flex: 1, borderColor: "#ffe3bd", background: ground.orangeTint },
});
