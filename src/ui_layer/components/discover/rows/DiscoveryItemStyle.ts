import { ground, ink, scale, space, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { inRow, styles } from "@platform/view/styles";

/** The look that all rows of articles share. */
export const DiscoveryItemStyle = styles({
  card: { padding: space.edge, gap: scale(28), background: ground.card },
  parted: { marginTop: scale(20) },
  sideBySide: { minHeight: scale(420), flexDirection: "row", gap: scale(36) },
  words: { flex: 1, minWidth: 0, justifyContent: "space-between" },
  title: { fontSize: scale(52), lineHeight: scale(76), fontWeight: "bold", color: ink.main },
  picture: { width: scale(370), height: scale(320), borderRadius: scale(16) },
  bigPicture: { height: scale(450), borderRadius: scale(16) },
  strip: { flexDirection: "row", gap: scale(20) },
  inStrip: { flex: 1 },
  line: { ...inRow, gap: space.near },
  rest: { flex: 1, minWidth: 0 },
  note: { fontSize: scale(38), color: ink.note },
  advert: {
    minWidth: scale(84),
    padding: "0 3px",
    border: `${hairline}px solid ${ink.note}`,
    borderRadius: 2,
    fontSize: 11,
    lineHeight: 14,
    textAlign: "center",
    color: ink.note,
    background: "rgba(255,255,255,.85)",
  },
  sourceBox: {
    minHeight: scale(120),
    overflow: "hidden",
    border: `1px solid ${themeColor}`,
    borderRadius: 3,
  },
  sourceLine: { ...inRow, flex: "1 0 auto", padding: "1px 4px", gap: 3, fontSize: 11, color: ink.red },
  onRed: { color: ink.onColour, background: ground.red },
});
