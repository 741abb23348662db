import { f44, ink, space, stroke } from "@globals";
import { inRow, styles } from "@platform/view/styles";

/** The rows of a goods page that open a sheet. */
export const stripLook = styles({
  row: { minHeight: 46, margin: `0 ${space.edge}px`, ...inRow, gap: space.near },
  lined: { borderTop: `1px solid ${stroke.divider}` },
  label: { fontSize: f44, color: ink.note },
  text: { flex: 1, fontSize: f44, color: ink.main },
});
