/*
 * Draws a one-line label just above a touched point, keeps it within the width of the screen and
 * lets its small tip go on pointing at the touch.
 */
import { deviceWidth, f36, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface PriceBubbleProps {
  text: string;
  /** The touch that it points at, in the window. */
  x: number;
  y: number;
  onPress: () => void;
}

const FONT = Math.max(11, f36);
const TIP = 6;

export function PriceBubble({ text, x, y, onPress }: PriceBubbleProps) {
  // One font size per character, plus 10. At size 11, 8 characters give 98; for a touch at x 20
  // the left edge would be -29 and becomes 0, and the tip's own left becomes 20 - 0 - 3 = 17, so
  // it stays centred on the touch.
  const width = text.length * FONT + 10;
  const left = Math.min(Math.max(0, x - width / 2), deviceWidth - width);
  return (
    <Touch style={[look.bubble, { left, top: y - Math.max(30, scale(95)), width }]} onPress={onPress}>
      <Text lines={1} style={look.text}>
        {text}
      </Text>
      <Box style={[look.tip, { left: x - left - TIP / 2 }]} />
    </Touch>
  );
}

const look = styles({
  bubble: {
    position: "absolute",
    zIndex: 1,
    height: 24,
    justifyContent: "center",
    borderRadius: 12,
    background: ground.dark,
    animation: "appear .15s",
  },
  text: { fontSize: FONT, color: ink.onColour, textAlign: "center" },
  tip: {
    position: "absolute",
    bottom: -TIP / 2,
    width: TIP,
    height: TIP,
    transform: "rotate(45deg)",
    background: ground.dark,
  },
});
