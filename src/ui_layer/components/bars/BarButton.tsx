/*
 * Draws a pressable icon for a title bar; as the icon has no text, `label` is what names the
 * button.
 */
import { ink } from "@globals";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

interface BarButtonProps {
  icon: string;
  label: string;
  onPress: () => void;
}

/** An icon at the right end of a title bar. */
export const BarButton = ({ icon, label, onPress }: BarButtonProps) => (
  <Touch style={look.button} label={label} onPress={onPress}>
    <Icon source={icon} size={20} color={ink.main} />
  </Touch>
);

/**
 * The pressable square is larger than the icon of 20 centred in it, which makes it easier to hit.
 */
const look = styles({ button: { width: 44, height: 44, ...centred } });
