import { f40, f44, ground, ink, space, stroke } from "@globals";
import { inRow, styles } from "@platform/view/styles";

/** What the rows of a dealer's news and cars have in common. */
export const rowLook = styles({
  row: {
    minHeight: 44,
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    gap: space.near,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f44, color: ink.main },
  wide: { flex: 1 },
  /** In brackets, whose blank halves reach into the room around it. */
  tag: { margin: "0 -6px", fontSize: f44, whiteSpace: "nowrap", color: ink.red },
  note: { fontSize: f40, color: ink.note },
  price: { fontSize: f44, fontWeight: 600, color: ink.red },
});
