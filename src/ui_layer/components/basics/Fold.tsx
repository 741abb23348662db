/*
 * Animates a grid row between 1fr and 0fr, so no height has to be measured; the children stay
 * mounted while folded.
 */
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import type { ReactNode } from "react";

/** Grows to the height of its content, and shrinks to nothing. */
export const Fold = ({ open, style, children }: { open: boolean; style?: Style; children: ReactNode }) => (
  <Box style={[look.fold, !open && look.folded, style]}>
    <Box style={look.content}>{children}</Box>
  </Box>
);

/**
 * `minHeight: 0` lets the row shrink below its content, and `hidden` keeps folded controls out of
 * the focus order.
 */
const look = styles({
  fold: { display: "grid", gridTemplateRows: "1fr", transition: "grid-template-rows .2s, visibility .2s" },
  folded: { gridTemplateRows: "0fr", visibility: "hidden" },
  content: { minHeight: 0, overflow: "hidden" },
});
