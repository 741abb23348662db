/*
 * Draws one message with a dot before it. A plain message keeps the dot's box without its colour,
 * so its text lines up with the others.
 */
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** A message about a refund, behind a red dot unless it is `plain`. */
export const ProgressLine = ({ text, plain }: { text: string; plain?: boolean }) => (
  <Box style={look.line}>
    <Box style={[look.dot, !plain && look.red]} />
    <Text style={look.text}>{text}</Text>
  </Box>
);

/**
 * The dot's top margin is (20 - 6) / 2 = 7, which centres it on the first line even when the text
 * wraps.
 */
const LINE = 20;
const DOT = 6;
const look = styles({
  line: { flexDirection: "row", gap: space.near },
  dot: { width: DOT, height: DOT, marginTop: (LINE - DOT) / 2, borderRadius: "50%" },
  red: { background: ground.red },
  text: { flex: 1, fontSize: scale(42), lineHeight: LINE, color: ink.second },
});
