// What the pages of both sales show alike.
import { twoDigits } from "@app/services/times";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { GuaranteeRow } from "@components/goods/page/GuaranteeRow";
import { PriceText, type PriceTextProps } from "@components/prices/PriceText";
import type { CountdownParts } from "@components/time/countdownParts";
import { f50, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";

/**
 * The ground of the small tags below, where red letters stand on it. It is exported, so a new
 * value also reaches whatever imports it.
 */
export const YELLOW = "#fdff53";

/** "01:30:00". Days count as hours. */
export const clockText = ({ days, hours, minutes, seconds }: CountdownParts): string =>
  [days * 24 + hours, minutes, seconds].map(twoDigits).join(":");

/** A price in the colour of the text around it. */
export const InkedPrice = (price: PriceTextProps) => <PriceText fcNum={-1} {...price} />;

/**
 * It takes no props, so a page that draws it shows all four texts in this order. A promise that
 * holds for one sale alone can't go in here.
 */
export const Promises = () => <GuaranteeRow texts={["原厂配件", "品质保障", "极速物流", "优质服务"]} />;

/**
 * saleLook is declared further down. That works because it is read only when the strip is drawn,
 * after the module has run to its end.
 */
export const OtherGoods = () => (
  <Box style={saleLook.below}>
    <GuessYouLikeStrip typeCode={5} />
  </Box>
);

/**
 * Keys after the spread of inRow win over it, and those before it yield, so the order inside band
 * matters. The band grows with scale(190) but is at least 56 high, and the auto margin of bandEnd
 * pushes that block to the far end.
 */
export const saleLook = styles({
  page: { flex: 1, background: ground.page },
  below: { marginTop: space.block },
  band: {
    minHeight: Math.max(scale(190), 56),
    padding: `6px ${space.edge}px`,
    ...inRow,
    gap: space.near,
    color: ink.onColour,
    background: `linear-gradient(90deg, ${ground.red}, #c81e28)`,
  },
  bandEnd: { marginLeft: "auto", alignItems: "flex-end", gap: 3 },
  tag: {
    padding: "1px 5px",
    borderRadius: 3,
    fontSize: 11,
    fontWeight: 600,
    whiteSpace: "nowrap",
    color: ink.red,
    background: YELLOW,
  },
  head: { padding: `${scale(40)}px ${space.edge}px`, gap: space.near, background: ground.card },
  name: { fontSize: f50, lineHeight: "1.4", fontWeight: 600, color: ink.main },
  row: { borderBottom: `1px solid ${stroke.divider}`, background: ground.card },
});
