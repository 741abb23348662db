import { accountPictures } from "@assets/account";
import { globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface SettingRowProps {
  icon?: string;
  title: string;
  onPress: () => void;
}

/** A line that leads to another screen. */
export const SettingRow = ({ icon, title, onPress }: SettingRowProps) => (
  <Touch style={look.row} feedback="underlay" onPress={onPress}>
    {icon && <Icon source={icon} size={scale(66)} color={themeColor} />}
    <Text style={look.title}>{title}</Text>
    <Icon source={accountPictures.next} size={scale(56)} color={fColorUnable} />
  </Touch>
);

/** Lines that belong together; hairlines part them. */
export const SettingGroup = ({ children }: { children: ReactNode }) => (
  <Box style={look.group}>{children}</Box>
);

const { h170, f48, themeColor, fColorNormal, fColorUnable } = globalstyles;
const look = styles({
  group: { gap: hairline, backgroundColor: "#e3e3e3" },
  row: {
    height: h170,
    padding: `0 ${scale(50)}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: scale(36),
    backgroundColor: "#ffffff",
  },
  title: { flex: 1, fontSize: f48, color: fColorNormal },
});
