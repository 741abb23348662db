import { icons } from "@assets/icons";
import { f48, fc1, fc2, globalstyles, lightLine, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface LinkRowProps {
  icon?: string;
  /** The address of a picture, in place of an icon. */
  picture?: string | undefined;
  label: string;
  value?: string;
  /** Without it the row only tells. */
  onPress?: () => void;
  /** Stands after the value. */
  children?: ReactNode;
}

const LONG = 18;

/** A line that tells something, and may lead to where it is changed. */
export const LinkRow = ({ icon, picture, label, value = "", onPress, children }: LinkRowProps) => (
  <Touch style={look.row} feedback="underlay" disabled={!onPress} onPress={onPress}>
    {icon && <Icon source={icon} size={scale(62)} color={themeColor} />}
    {picture && <Picture source={picture} fit="contain" style={look.picture} />}
    <Text style={[look.label, !value && look.wide]} lines={2}>
      {label}
    </Text>
    <Text
      style={[look.value, value.length > LONG && look.long, !onPress && value !== "" && look.alone]}
      lines={2}
    >
      {value}
    </Text>
    {children}
    {onPress && <Icon source={icons.next} size={scale(50)} color={fColorUnable} />}
  </Touch>
);

/** Lines that belong together. */
export const RowGroup = ({ children }: { children: ReactNode }) => <Box style={look.group}>{children}</Box>;

const { fColorUnable } = globalstyles;
const look = styles({
  group: { gap: 1, background: lightLine },
  row: {
    height: Math.max(44, scale(170)),
    padding: `0 ${scale(36)}px 0 ${scale(50)}px`,
    ...inRow,
    gap: scale(30),
    background: "#fff",
  },
  picture: { width: scale(68), height: scale(68) },
  label: { flexShrink: 0, fontSize: f48, color: fc1 },
  wide: { flexShrink: 1 },
  value: { flex: 1, fontSize: f48, color: fc2, textAlign: "right" },
  long: { textAlign: "left" },
  /** In line with the values that an arrow follows. */
  alone: { marginRight: scale(80) },
});
