/*
 * Draws a centred red button with an optional picture before its text. It has no busy or disabled
 * state of its own, so guarding `onClick` against a second tap is left to the caller.
 */
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface DefaultButtonProps {
  showText?: string;
  /** Stands before the text. */
  showImage?: PictureSource;
  onClick?: () => void;
  /**
   * Goes on the outer box, while `touchStyle` and `textStyle` are laid over the built-in looks of
   * the button and its text.
   */
  btnStyle?: Style;
  touchStyle?: Style;
  textStyle?: Style;
}

/** The red button of result pages. */
export function DefaultButton(props: DefaultButtonProps) {
  const { showText, showImage, onClick, btnStyle, touchStyle, textStyle } = props;
  return (
    <Box style={btnStyle}>
      <Touch style={[look.button, touchStyle]} hitSlop={2} onPress={onClick}>
        {showImage && <Picture source={showImage} fit="contain" style={look.picture} />}
        <Text style={[look.text, textStyle]}>{showText || "默认按钮"}</Text>
      </Touch>
    </Box>
  );
}
/** @public */
export default DefaultButton;

/**
 * The height is fixed at 40, while picture and text size go through `scale`.
 */
const look = styles({
  button: {
    height: 40,
    ...inRow,
    justifyContent: "center",
    borderRadius: 5,
    backgroundColor: "#de2f51",
  },
  picture: { width: scale(60), height: scale(60) },
  text: { fontSize: scale(42), color: "white", textAlign: "center", margin: "0 10px" },
});
