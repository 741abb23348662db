import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Ref } from "react";

interface FooterRowProps {
  text?: string | undefined;
  /** Turns a spinner before the text while more is on its way. */
  busy?: boolean;
  spinnerColor?: string;
  style?: Style;
  textStyle?: Style;
  ref?: Ref<HTMLDivElement>;
}

/** The row at the foot of a list: what is going on, or that this is all. */
export function FooterRow(props: FooterRowProps) {
  const { text, busy = false, spinnerColor = "#999999", style, textStyle, ref } = props;
  return (
    <Box ref={ref} style={[look.row, style]}>
      {busy && <Spinner color={spinnerColor} style={look.spinner} />}
      {text && <Text style={[look.text, textStyle]}>{text}</Text>}
    </Box>
  );
}

const look = styles({
  row: {
    width: "100%",
    height: scale(80),
    flexDirection: "row",
    gap: scale(30),
    ...centred,
  },
  spinner: { width: 16, height: 16 },
  text: { fontSize: scale(40), color: "#aaaaaa" },
});
