import { useFromProps } from "@components/forms/useFromProps";
import { globalstyles, m50, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { Spinner } from "@platform/view/Spinner";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface ImageButtonProps {
  text?: string;
  /** In place of the text while the screen disables the button. */
  textDisable?: string;
  disabled?: boolean;
  /** A tap turns the button busy. Without it, a disabled button is grey. */
  btnEnable?: boolean;
  /** Gets what gives a busy button back, to be called when the request has ended. */
  onPress?: (restore: () => void) => void;
  img?: PictureSource;
  imgStyle?: Style;
  textStyle?: Style;
  textDisableStyle?: Style;
  btnStyle?: Style;
  btnDisableStyle?: Style;
  containerStyle?: Style;
  /** The background while pressed and while busy. */
  underlayColor?: string;
}

/**
 * The submit button of forms. It looks busy from the tap until it is given back or its screen is
 * drawn again, so a screen guards the request itself with `once`.
 */
export function ImageButton(props: ImageButtonProps) {
  const { text = "提交", textDisable, disabled = false, btnEnable = true, onPress } = props;
  const { img, imgStyle, textStyle, btnStyle, containerStyle, underlayColor = "#be0014" } = props;
  const [busy, setBusy] = useFromProps(props, () => false);
  const blocked = disabled || busy;
  const grey = disabled && !btnEnable;

  const press = () => {
    if (btnEnable) setBusy(true);
    onPress?.(() => setBusy(false));
  };

  return (
    <Touch
      style={[look.area, containerStyle, grey && look.grey, busy && { backgroundColor: underlayColor }]}
      feedback="underlay"
      underlayColor={underlayColor}
      disabled={blocked}
      onPress={press}
    >
      <Box style={[look.button, btnStyle, grey && [look.grey, props.btnDisableStyle]]}>
        {img && <Picture source={img} style={[look.picture, imgStyle]} />}
        {blocked && btnEnable && <Spinner color="#F8E0E0" />}
        <Text style={[look.text, textStyle, grey && [look.greyText, props.textDisableStyle]]}>
          {busy ? "请求中" : (grey && textDisable) || text}
        </Text>
      </Box>
    </Touch>
  );
}
/** @public */
export default ImageButton;

const { m10, h160, btnUnableBg, btnUnableFont } = globalstyles;
const look = styles({
  area: { borderRadius: m10, backgroundColor: themeColor, overflow: "hidden" },
  button: { height: Math.max(44, h160), flexDirection: "row", gap: 8, ...centred },
  grey: { backgroundColor: btnUnableBg },
  picture: { width: m50, height: m50 },
  text: { fontSize: 15, color: "white" },
  greyText: { color: btnUnableFont },
});
