/*
 * Draws a button whose words and colours follow `chosen` alone. It keeps no state, so a press
 * changes nothing until the caller passes a new value.
 */
import { f40, scale, themeColor } from "@globals";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ChooseButtonProps {
  chosen: boolean;
  onPress: () => void;
}

/** Chooses a shop, or takes the choice back. */
export const ChooseButton = ({ chosen, onPress }: ChooseButtonProps) => (
  <Touch style={[look.button, chosen && look.chosen]} hitSlop={6} onPress={onPress}>
    <Text style={[look.text, chosen && look.white]}>{chosen ? "取消选择" : "选择门店"}</Text>
  </Touch>
);

/**
 * `chosen` and `white` are applied after the base styles and override only the colours, so the
 * size stays the same in both states.
 */
const look = styles({
  button: {
    width: scale(230),
    height: scale(90),
    ...centred,
    border: `1px solid ${themeColor}`,
    borderRadius: 4,
    background: "#fff",
  },
  chosen: { background: themeColor },
  text: { fontSize: f40, color: themeColor },
  white: { color: "#fff" },
});
