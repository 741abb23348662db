/*
 * Lays out one list row: picture, name, whatever the caller inserts, then the price above the
 * count. Price and count are dropped independently of each other, so the same row serves lists
 * with and without figures. A missing icon is replaced by the placeholder picture.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { type Amount, f40, f44, givenText, ground, ink, scale, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * Only an undefined `price` hides the figure; any other falsy value reaches PriceText as 0.
 */
export interface PartLine {
  icon: string | undefined;
  name: string | undefined;
  /** Both are left out where a card pays. */
  price?: Amount;
  /**
   * Zero is still shown, as x0; only undefined hides it.
   */
  count?: number | undefined;
}

interface MaintainPartCellProps extends PartLine {
  sign?: string;
  /** Stands before the price: a button. */
  children?: ReactNode;
}

/** A part, a labour or a package in a list. */
export const MaintainPartCell = ({
  icon,
  name,
  price,
  count,
  sign = SPACED,
  children,
}: MaintainPartCellProps) => (
  <Box style={look.cell}>
    <Picture source={givenText(icon) || placeholderPicture} style={look.picture} />
    <Text lines={2} style={look.name}>
      {givenText(name)}
    </Text>
    {children}
    <Box style={look.figures}>
      {price !== undefined && <PriceText yuan={price || 0} sign={sign} p={44} fcNum={1} />}
      {count !== undefined && <Text style={look.count}>{`x${count}`}</Text>}
    </Box>
  </Box>
);

/**
 * The dividing line is on top of each cell, so stacked rows are separated without a line under the
 * last one.
 */
const look = styles({
  cell: {
    padding: `${space.near}px ${space.edge}px`,
    ...inRow,
    gap: space.block,
    borderTop: `${hairline}px solid ${stroke.divider}`,
    background: ground.inset,
  },
  picture: { width: scale(130), height: scale(130), borderRadius: 4 },
  name: { flex: 1, fontSize: f44, color: ink.main },
  figures: { alignItems: "flex-end" },
  count: { fontSize: f40, color: ink.note },
});
