import { icons } from "@assets/icons";
import { webIcons } from "@assets/web";
import { widgetPictures } from "@assets/widgets";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar, type TitleBarProps } from "@components/bars/TitleBar";
import { globalstyles, phoneBars, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

export interface PageBarProps extends Omit<TitleBarProps, "rightButton"> {
  /** Shows the share button. */
  onShare?: (() => void) | false | undefined;
  /** Shows a button that closes the page, beside the one that goes back in it. */
  onClose?: (() => void) | false | undefined;
}

/** The title bar above a web page. Without a title there is only room for the phone's status bar. */
export function PageBar({ onShare, onClose, ...bar }: PageBarProps) {
  if (bar.title === undefined) return <Box style={look.statusBar} />;
  const back = onClose && (
    <Box style={look.left}>
      <LeftButton label="返回" icon={widgetPictures.backIcon} onPress={bar.pressLeft} />
      <LeftButton label="关闭" icon={webIcons.close} onPress={onClose} />
    </Box>
  );
  const share = onShare && <BarButton label="分享" icon={icons.share} onPress={onShare} />;
  return <TitleBar {...bar} leftButton={back || undefined} rightButton={share} />;
}

interface LeftButtonProps {
  label: string;
  icon: string;
  onPress: (() => void) | undefined;
}

const LeftButton = ({ label, icon, onPress }: LeftButtonProps) => (
  <Touch style={look.button} label={label} hitSlop={6} onPress={onPress}>
    <Icon source={icon} size={scale(58)} color={fColorNormal} />
  </Touch>
);

const { fColorNormal } = globalstyles;
const look = styles({
  statusBar: { height: phoneBars.top },
  left: { flexDirection: "row", marginLeft: scale(24) },
  button: { padding: `0 ${scale(26)}px` },
});
