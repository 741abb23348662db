/*
 * Lays out up to two tappable captions side by side and hands each press to that button's own
 * callback. Nothing here closes the dialog, so that is left to the callbacks.
 */
import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import { textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface DialogButton {
  text: string;
  onPress: () => void;
  style?: Style;
  textStyle?: Style;
}

interface DialogButtonsProps {
  /** Either may be missing; the other then takes the whole row. */
  left?: DialogButton | false | undefined;
  right?: DialogButton | false | undefined;
  style?: Style;
}

/** The row of two buttons at the foot of a dialog, equal unless one text needs more. */
export function DialogButtons({ left, right, style }: DialogButtonsProps) {
  // The left half gets its divider only when there is a right one, and its own style comes after,
  // so a caller can override that line.
  return (
    <Box style={[look.row, style]}>
      {left && <Half {...left} style={[right && look.divided, left.style]} />}
      {right && <Half {...right} />}
    </Box>
  );
}

/**
 * Both halves have flex 1 and share the row evenly; the fit-content minimum keeps a half from
 * shrinking below its single line of text.
 */
function Half({ text, onPress, style, textStyle }: DialogButton) {
  return (
    <Touch style={[look.button, style]} onPress={onPress}>
      <Text lines={1} style={[look.text, textStyle]}>
        {text}
      </Text>
    </Touch>
  );
}

const LINE = `${CommonStyleConstants.borderWidth}px solid ${CommonStyleConstants.borderLightColor}`;
const look = styles({
  row: { height: 50, flexDirection: "row", borderTop: LINE },
  button: { flex: 1, minWidth: "fit-content", padding: "0 8px", ...centred },
  divided: { borderRight: LINE },
  text: { fontSize: 16, color: textNormal },
});
