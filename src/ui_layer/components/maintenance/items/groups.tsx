/*
 * Holds the parts from which the items page builds its list: a heading with a way to the manual, a
 * card for one group of rows, and the count and coupon button that fill the card's slots. They
 * keep no state; what they show and do comes in through props.
 */
import { maintenanceIcons } from "@assets/maintenance";
import { Accent } from "@components/basics/Accent";
import { f40, f44, f46, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { BarredHeading } from "../BarredHeading";
import type { ServicedCar } from "../car";

/**
 * The whole car is passed to the manual's scene.
 */
export const MaintainItemsHeading = ({ car }: { car: ServicedCar }) => (
  <BarredHeading title="请选择保养项目">
    <Touch style={look.manual} onPress={() => openScene("NSelfMainTainManual", car)}>
      <Icon source={maintenanceIcons.manual} size={16} color={ink.second} />
      <Text style={look.manualText}>保养手册</Text>
    </Touch>
  </BarredHeading>
);

/**
 * The const assertion keeps the types 1 and 2. Without it both would be plain numbers, and the
 * card's type would accept any number.
 */
export const [RECOMMENDED, DEEP] = [1, 2] as const;

interface MaintainItemGroupCardProps {
  type: typeof RECOMMENDED | typeof DEEP;
  titleV: ReactNode;
  /**
   * May be false, as the page passes it when there are no coupons; React then draws nothing.
   */
  buttonR?: ReactNode;
  itemV: ReactNode;
}

export const MaintainItemGroupCard = ({ type, titleV, buttonR, itemV }: MaintainItemGroupCardProps) => (
  <Box style={look.card}>
    <Box style={look.head}>
      <Icon
        source={type === RECOMMENDED ? maintenanceIcons.work : maintenanceIcons.deep}
        size={18}
        color={ink.red}
      />
      <Text style={look.title}>{titleV}</Text>
      {buttonR}
    </Box>
    {itemV}
  </Box>
);

/**
 * The spaces stand inside string expressions because JSX drops white space around line breaks.
 */
export const DueCount = ({ count }: { count: number }) => (
  <>
    {"您的爱车有 "}
    <Accent>{count}</Accent>
    {" 项需要保养"}
  </>
);

export const CouponButton = ({ onPress }: { onPress: () => void }) => (
  <Touch onPress={onPress}>
    <Text style={look.coupon}>优惠券</Text>
  </Touch>
);

/**
 * The title's flex of 1 takes the free width and so pushes the button to the card's far end.
 */
const look = styles({
  manual: { padding: `0 ${space.edge}px`, ...inRow, gap: 3 },
  manualText: { fontSize: f44, color: ink.second },
  card: { margin: `0 ${space.block}px ${space.block}px`, borderRadius: 8, background: ground.card },
  head: { minHeight: 46, padding: `0 ${space.block}px`, ...inRow, gap: scale(18) },
  title: { flex: 1, fontSize: f46, fontWeight: 600, color: ink.main },
  coupon: { padding: "2px 8px", borderRadius: 12, fontSize: f40, color: ink.red, background: ground.redTint },
});
