import { f48, fc1, m50 } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** The text button at the right of a title bar that begins and ends the editing. */
export const EditButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touch style={look.button} onPress={onPress}>
    <Text style={look.text}>{text}</Text>
  </Touch>
);

const look = styles({
  button: { height: 44, padding: `0 ${m50}px`, justifyContent: "center" },
  text: { fontSize: f48, color: fc1 },
});
