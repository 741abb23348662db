/*
 * Draws an icon and a text as one touch target, both in the same colour, which is `ink.second`
 * unless the caller gives another.
 */
import { f44, ink, scale, space } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface IconButtonProps {
  icon: string;
  text: string;
  color?: string;
  onPress: () => void;
}

/** A small action at the end of a row. */
export const IconButton = ({ icon, text, color = ink.second, onPress }: IconButtonProps) => (
  <Touch style={look.button} onPress={onPress}>
    <Icon source={icon} size={scale(54)} color={color} />
    <Text style={[look.text, { color }]}>{text}</Text>
  </Touch>
);

/**
 * The minimum size keeps the button easy to hit even where icon and text are smaller.
 */
const look = styles({
  button: { minWidth: 44, minHeight: 44, ...inRow, gap: space.tight },
  text: { fontSize: f44 },
});
