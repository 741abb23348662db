/*
 * Draws a pressable word in the text style of a row's entry, padded at its sides by the edge
 * space, and passes taps on to `onPress`.
 */
import { rowText } from "@components/rows/InfoRow";
import { space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** A word at the end of a bar. */
export const TextButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touch style={look.button} onPress={onPress}>
    <Text style={rowText.entry}>{text}</Text>
  </Touch>
);

const look = styles({ button: { padding: `0 ${space.edge}px` } });
