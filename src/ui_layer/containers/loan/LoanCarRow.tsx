/*
 * Draws the car of a loan application as a row with the picture at the left and the plan above the
 * car's name. The texts and the picture's address go through givenText before they are shown. The
 * row keeps no state, and each of its three values may be missing.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { f40, f46, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * Without a loadName the plan's line is left out and the car's name moves up, while the name's own
 * line is drawn even when empty.
 */
interface LoanCarInfo {
  /** The placeholder stands in for a missing one. */
  carImage?: string | undefined;
  /** The plan's line. */
  loadName?: string | undefined;
  carName?: string | undefined;
}

/** The car of an application with its plan. Children stand below the two lines. */
export const LoanCarRow = ({ carInfo, children }: { carInfo: LoanCarInfo; children?: ReactNode }) => (
  <Box style={look.row}>
    <GoodsPicture uri={givenText(carInfo.carImage)} style={look.picture} />
    <Box style={look.lines}>
      {carInfo.loadName && <Text style={look.plan}>{givenText(carInfo.loadName)}</Text>}
      <Text lines={2} style={look.car}>
        {givenText(carInfo.carName)}
      </Text>
      {children}
    </Box>
  </Box>
);

/**
 * The picture has a fixed size, 300 by 240 before scaling, and the lines take the width that is
 * left.
 */
const look = styles({
  row: {
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    gap: scale(36),
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  picture: { width: scale(300), height: scale(240), borderRadius: 4 },
  lines: { flex: 1, gap: space.tight },
  plan: { fontSize: f46, fontWeight: 600, color: ink.main },
  car: { fontSize: f40, color: ink.second },
});
