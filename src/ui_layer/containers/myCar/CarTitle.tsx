/*
 * Draws the white strip that tells which car is meant: a badge, a thin upright line, brand and
 * series over the model, and then whatever the caller passes as children. It keeps no state and
 * reads the car as it is given, so a car of which little is known can be drawn too.
 */
import { carNameOf } from "@app/services/user/carNameOf";
import { borderColor, f36, f46, globalstyles, ink, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { MyCar } from "@store/slices/mycar";
import type { ReactNode } from "react";

interface CarTitleProps {
  /**
   * A missing or empty brandImgUrl falls back to ANY_CAR, and a missing model leaves its line
   * blank.
   */
  car: Partial<MyCar>;
  /** At the right end. */
  children?: ReactNode;
}

const { imageURLPath } = globalstyles;
/** Stands in for a brand's badge. */
const ANY_CAR = `${imageURLPath}/source/static/uiImg/icon/personal/profile_my_car.png`;

/** A car of the user: brand and series over the model. */
export const CarTitle = ({ car, children }: CarTitleProps) => (
  <Box style={look.title}>
    <Picture source={car.brandImgUrl || ANY_CAR} fit="contain" style={look.badge} />
    <Box style={look.divider} />
    <Box style={look.words}>
      <Text lines={1} style={look.series}>
        {carNameOf(car, "-")}
      </Text>
      <Text lines={2} style={look.model}>
        {car.carModelName}
      </Text>
    </Box>
    {children}
  </Box>
);

/**
 * The words take all the width that is left (flex: 1), which is what pushes the children to the
 * right end.
 */
const look = styles({
  title: {
    minHeight: scale(240),
    padding: `${scale(40)}px ${scale(50)}px`,
    ...inRow,
    gap: scale(40),
    background: "#fff",
  },
  badge: { width: scale(150), height: scale(150) },
  divider: { width: 1, height: scale(120), background: borderColor },
  words: { flex: 1, gap: scale(14) },
  series: { fontSize: f46, fontWeight: 500, color: textNormal },
  model: { fontSize: f36, color: ink.note },
});
