/*
 * Draws the dark strip for the car to be maintained, or in its place a prompt to choose one. Both
 * forms share the badge and the strip style, so swapping them keeps the ground and the minimum
 * height. Neither holds state: the car, the handlers and the mileage content come from the owner,
 * and the text style for the reading is exported for that content.
 */
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { maintenanceIcons } from "@assets/maintenance";
import { f40, f50, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Spinner } from "@platform/view/Spinner";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { ServicedCar } from "./car";
import { NIGHT } from "./NightBar";

/**
 * Falls back to the car icon when givenText yields nothing for the logo, which is also how the
 * strip without a car gets its badge.
 */
export const BrandBadge = ({ logo }: { logo?: string | undefined }) => (
  <Box style={look.badge}>
    {givenText(logo) ? (
      <Picture source={logo} fit="contain" style={look.logo} />
    ) : (
      <Icon source={checkoutIcons.car} size={scale(100)} color={ink.note} />
    )}
  </Box>
);

interface CarStripProps {
  car: ServicedCar;
  /**
   * Undefined where the car can't be changed: the names are then disabled as a button and the
   * change icon is left out.
   */
  onChange: (() => void) | undefined;
  /** The mileage. */
  children: ReactNode;
}

export const CarStrip = ({ car, onChange, children }: CarStripProps) => (
  <Box style={look.strip}>
    <BrandBadge logo={car.brandImgUrl} />
    <Touch style={look.names} disabled={!onChange} onPress={onChange}>
      <Box style={look.line}>
        <Text lines={1} style={look.brand}>
          {givenText(car.brandName)}
        </Text>
        {onChange && (
          <Icon source={maintenanceIcons.change} size={16} color={ink.onColour} label="更换车型" />
        )}
      </Box>
      <Text lines={2} style={look.note}>
        {givenText(car.carModelName)}
      </Text>
    </Touch>
    <Box style={look.mileage}>
      <Box style={look.line}>
        <Icon source={icons.mileage} size={14} color={PALE} />
        <Text style={look.note}>行驶里程</Text>
      </Box>
      {children}
    </Box>
  </Box>
);

/**
 * While busy the names box stays but is empty. Its flex still fills the middle, which keeps the
 * spinner at the right end where the arrow otherwise stands.
 */
export const NoCarStrip = ({ busy, onPress }: { busy: boolean; onPress: () => void }) => (
  <Touch style={look.strip} feedback="none" label="请选择您的爱车" disabled={busy} onPress={onPress}>
    <BrandBadge />
    <Box style={look.names}>{!busy && <Text style={look.brand}>请选择您的爱车</Text>}</Box>
    {busy ? <Spinner color={PALE} /> : <Icon source={icons.next} size={18} color={PALE} />}
  </Touch>
);

/**
 * The components read this only when they render, but `look` reads it while the module loads, so
 * it must be declared above `look`.
 */
const PALE = "#d5d8de";
/**
 * MaintainCarHeader hands this to its MileageField, so that the reading has the size and colour of
 * the brand name.
 */
export const { readingLook } = styles({
  readingLook: { fontSize: f50, fontWeight: 600, color: ink.onColour },
});
const look = styles({
  strip: {
    // Covers the seam to the bar above.
    marginTop: -1,
    minHeight: scale(270),
    padding: `${space.near}px ${space.edge}px ${scale(40)}px`,
    ...inRow,
    gap: scale(36),
    background: NIGHT,
  },
  badge: {
    width: scale(170),
    height: scale(170),
    ...centred,
    border: `1px solid ${stroke.divider}`,
    borderRadius: "50%",
    background: ground.card,
  },
  logo: { width: scale(124), height: scale(124) },
  names: { flex: 1, gap: space.tight },
  line: { ...inRow, gap: space.tight },
  brand: { flexShrink: 1, fontSize: f50, fontWeight: "bold", color: ink.onColour },
  note: { fontSize: f40, color: PALE },
  mileage: {
    minWidth: scale(310),
    paddingLeft: scale(36),
    alignItems: "center",
    gap: space.tight,
    borderLeft: "1px solid rgba(255,255,255,.25)",
  },
});
