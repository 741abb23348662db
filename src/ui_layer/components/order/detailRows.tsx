import { icons } from "@assets/icons";
import { PriceText, type PriceTextProps } from "@components/prices/PriceText";
import { type Amount, centsOf, ground, type Id, ink, openScene, scale, space, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { CommonStyle } from "./CommonStyle";

/** A white section with the gap under it. Each row brings the line above it; the first one's is cut off. */
export const DetailBlock = ({ children }: { children: ReactNode }) => (
  <Box style={[CommonStyle.blockBackground, look.block]}>
    <Box style={look.underEdge}>{children}</Box>
  </Box>
);

interface SectionTitleCellProps {
  title?: string | undefined;
  icon?: string;
  titleStyle?: Style;
  /** A text stands there in grey. */
  rightButton?: ReactNode;
}

export const SectionTitleCell = ({ title, icon, titleStyle, rightButton }: SectionTitleCellProps) => (
  <Box style={[CommonStyle.row, look.ruled, look.titleRow]}>
    {icon && <Icon source={icon} size={scale(58)} color={ink.red} />}
    <Text lines={1} style={[look.title, titleStyle]}>
      {title}
    </Text>
    {typeof rightButton === "string" ? <Text style={look.value}>{rightButton}</Text> : rightButton}
  </Box>
);

export const RightArrow = () => (
  <Icon source={icons.next} size={scale(50)} color={ink.note} style={look.arrow} />
);

interface ArrowRowProps {
  status: string;
  icon?: string;
  showArrow?: boolean;
  onItemPress?: (() => void) | undefined;
}

export const ArrowRow = ({ status, icon, showArrow = true, onItemPress }: ArrowRowProps) => (
  <Touch
    style={[CommonStyle.row, look.ruled]}
    feedback="underlay"
    disabled={!onItemPress}
    onPress={onItemPress}
  >
    {icon && <Icon source={icon} size={scale(58)} color={ink.red} />}
    <Text style={look.status}>{status}</Text>
    {showArrow && <RightArrow />}
  </Touch>
);

export const openTracking = (orderNum: Id | undefined) => openScene("OrderFallow", { orderNum });

/** Tells where an order stands, and leads to how it got there. */
export const OrderTrackingRow = ({ orderNum, ...row }: ArrowRowProps & { orderNum: Id | undefined }) => (
  <ArrowRow onItemPress={() => openTracking(orderNum)} {...row} />
);

/** Labels with their values; what is empty is left out. */
export const InfoTextRows = ({ infoMap }: { infoMap: Record<string, Id | undefined> }) => (
  <DetailLines>
    {Object.entries(infoMap)
      .filter(([, value]) => value)
      .map(([label, value]) => (
        <InfoLine key={label} label={`${label}：`} value={value} />
      ))}
  </DetailLines>
);

/** Labels with their amounts; what is nothing is left out. */
export const PriceInfoRows = ({ infoMap }: { infoMap: Record<string, Amount> }) => (
  <DetailLines>
    {Object.entries(infoMap)
      .filter(([, amount]) => centsOf(amount) !== 0)
      .map(([label, amount]) => (
        <AmountLine key={label} label={label}>
          <Yuan amount={amount} p={40} />
        </AmountLine>
      ))}
  </DetailLines>
);

interface InfoLineProps {
  label: string;
  labelStyle?: Style;
  value: Id | undefined;
  end?: ReactNode;
}

export const InfoLine = ({ label, labelStyle, value, end }: InfoLineProps) => (
  <Box style={look.line}>
    <Text style={[look.label, labelStyle]}>{label}</Text>
    <Text style={look.entry}>{value}</Text>
    {end}
  </Box>
);

export const AmountLine = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <Box style={[look.line, look.apart]}>
    <Text style={look.label}>{label}</Text>
    {children}
  </Box>
);

/** An amount as all bills of orders and refunds write it: "¥ 12.50", with smaller cents. */
export const Yuan = ({
  amount,
  ...style
}: { amount: Amount } & Pick<PriceTextProps, "p" | "w" | "sign" | "fcNum">) => (
  <PriceText pri={yuanText(amount)} notShowUnit small p={42} fcNum={1} {...style} />
);

/** The room around a section's lines. */
export const DetailLines = ({ children }: { children: ReactNode }) => (
  <Box style={[look.rows, look.ruled]}>{children}</Box>
);

const look = styles({
  // Isolated, or its title would lie above the screen's dialogs.
  block: { overflow: "hidden", isolation: "isolate" },
  underEdge: { marginTop: -1 },
  ruled: { borderTop: CommonStyle.hairline },
  // The next row's line falls on this one.
  titleRow: { marginBottom: -1, borderBottom: CommonStyle.hairline, zIndex: 1 },
  title: { flex: 1, fontSize: scale(42), fontWeight: 600, color: ink.main },
  value: { fontSize: scale(42), color: ink.second },
  status: { flex: 1, padding: `${space.near}px 0`, fontSize: scale(44), color: ink.main },
  arrow: { marginRight: scale(-14) },
  rows: { padding: `${scale(40)}px ${space.edge}px`, gap: scale(26), background: ground.card },
  line: { flexDirection: "row", alignItems: "baseline" },
  apart: { justifyContent: "space-between", gap: space.block },
  label: { flexShrink: 0, fontSize: scale(42), color: ink.second },
  entry: { flex: 1, fontSize: scale(42), color: ink.main, overflowWrap: "anywhere" },
});
