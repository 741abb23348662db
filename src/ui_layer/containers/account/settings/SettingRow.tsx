/*
 * Draws one pressable settings line: an optional icon, the title and an arrow, with `onPress` left
 * to the caller.
 */
import { accountPictures } from "@assets/account";
import { globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface SettingRowProps {
  /**
   * Without it no space is kept free, and the title starts at the row's left padding.
   */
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

/**
 * The component above reads these constants when it draws, by which time the module has run.
 * `look` uses them at once, so it has to come after them.
 */
const { h170, f48, themeColor, fColorNormal, fColorUnable } = globalstyles;
const look = styles({
  row: {
    height: h170,
    padding: `0 ${scale(50)}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: scale(36),
    borderBottom: `${hairline}px solid #e3e3e3`,
    backgroundColor: "#ffffff",
  },
  title: { flex: 1, fontSize: f48, color: fColorNormal },
});
