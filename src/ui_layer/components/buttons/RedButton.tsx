import { globalstyles } from "@globals";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface RedButtonProps {
  text: string;
  icon?: string;
  /** Lies along the lower edge of the screen. */
  pinned?: boolean;
  /** Stands alone below a form, with rounded corners. */
  wide?: boolean;
  style?: Style;
  onPress?: () => void;
}

/** The button that a screen is there for. */
export const RedButton = ({ text, icon, pinned, wide, style, onPress }: RedButtonProps) => (
  <Touch style={[look.button, pinned && look.pinned, wide && look.wide, style]} onPress={onPress}>
    {icon && <Icon source={icon} size={20} color="#fff" />}
    <Text style={look.text}>{text}</Text>
  </Touch>
);

const HEIGHT = 44;
const PHONE_BAR = "env(safe-area-inset-bottom)";
const look = styles({
  button: {
    height: HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    background: globalstyles.themeColor,
  },
  /** The ground goes on below the phone's own bar. */
  pinned: { height: `calc(${HEIGHT}px + ${PHONE_BAR})`, paddingBottom: PHONE_BAR },
  wide: { ...globalstyles.btn2, alignSelf: "center" },
  text: { fontSize: 16, color: "#fff" },
});
