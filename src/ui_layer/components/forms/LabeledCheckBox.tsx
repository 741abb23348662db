import { widgetPictures } from "@assets/widgets";
import { LogInfo } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Toggle } from "./Toggle";
import { useFromProps } from "./useFromProps";

export interface LabeledCheckBoxProps {
  checked?: boolean;
  /** Hears the state that the tap asks for, and the id. */
  onPress?: (checked: boolean, id: string | undefined) => void;
  id?: string;
  /** False: the box leaves its state to the screen. */
  unCheck?: boolean;
  label?: string;
  labelStyle?: Style;
  checkboxStyle?: Style;
  checkedImage?: PictureSource;
  uncheckedImage?: PictureSource;
}

/** A check box with its label below, and an id that it hands back. */
export function LabeledCheckBox(props: LabeledCheckBoxProps) {
  const { onPress, id, unCheck = true, label = "", labelStyle, checkboxStyle = look.box } = props;
  const { checkedImage = widgetPictures.checked, uncheckedImage = widgetPictures.unchecked } = props;
  const [on, show] = useFromProps(props, ({ checked = false }) => checked);
  const toggle = (next: boolean) => {
    if (onPress) {
      LogInfo("_checked : ", next);
      onPress(next, id);
    }
    return !unCheck;
  };
  return (
    <Toggle on={on} show={show} onToggle={toggle} feedback="none" style={look.area}>
      <Picture source={on ? checkedImage : uncheckedImage} style={checkboxStyle} />
      <Box style={look.label}>
        <Text style={[look.text, labelStyle]}>{label}</Text>
      </Box>
    </Toggle>
  );
}
/** @public */
export default LabeledCheckBox;

const look = styles({
  area: { alignItems: "center" },
  box: { width: 26, height: 26 },
  label: { margin: "0 10px" },
  text: { fontSize: 15, color: "grey" },
});
