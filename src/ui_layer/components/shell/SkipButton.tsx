/*
 * Draws the button at the top right that leaves a picture, with or without a countdown beside its
 * word. It keeps no time itself: whoever draws it passes the new seconds and acts on the press.
 */
import { f40, globalstyles, m50, scale, themeColor } from "@globals";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface SkipButtonProps {
  /** The seconds left, with the letter behind them. */
  left?: { seconds: number; unit: string };
  onPress: () => void;
}

/** Leaves a full-screen picture. */
export function SkipButton({ left, onPress }: SkipButtonProps) {
  // At zero the 0 still shows, since `left` is tested as an object and not by its seconds.
  return (
    <Touch style={look.button} hitSlop={12} label="跳过" onPress={onPress}>
      <Text style={look.text}>
        跳过
        {left && <Text style={look.seconds}> {left.seconds} </Text>}
        {left?.unit}
      </Text>
    </Touch>
  );
}

const { m60 } = globalstyles;
/**
 * The safe area's inset is added to the top margin, so that a notch doesn't cover the button.
 */
const look = styles({
  button: {
    position: "absolute",
    top: `calc(${m60}px + env(safe-area-inset-top))`,
    right: m50,
    width: scale(220),
    height: scale(90),
    borderRadius: scale(45),
    background: "rgba(0,0,0,0.2)",
    ...centred,
  },
  text: { fontSize: f40, fontWeight: 500, color: "#fff", textShadow: "0 0 3px rgba(0,0,0,.5)" },
  seconds: { color: themeColor, textShadow: "none" },
});
