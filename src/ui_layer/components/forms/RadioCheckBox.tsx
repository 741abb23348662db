/*
 * Draws a picture and a label as one touch area that a tap can turn on but not off. `Toggle` turns
 * the tap into a question to `onChange`, and `useFromProps` holds the answer until the owner draws
 * again and `checked` decides.
 */
import { widgetPictures } from "@assets/widgets";
import { f46, ink, m50, scale } from "@globals";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Toggle } from "./Toggle";
import { useFromProps } from "./useFromProps";

interface RadioCheckBoxProps {
  checked?: boolean;
  /** Hears a tap on the unchecked box; a true answer leaves it unchecked. */
  onChange?: (checked: boolean) => unknown;
  label?: string;
  labelBefore?: boolean;
  checkedImage?: PictureSource;
  uncheckedImage?: PictureSource;
  labelStyle?: Style;
  checkboxStyle?: Style;
  containerStyle?: Style;
  underlayColor?: string;
}

/** A box that the user can only check; its owner unchecks it. */
export function RadioCheckBox(props: RadioCheckBoxProps) {
  const { onChange, label = "", labelBefore, underlayColor = "transparent" } = props;
  const { checkedImage = widgetPictures.checked, uncheckedImage = widgetPictures.unchecked } = props;
  const [on, show] = useFromProps(props, ({ checked = false }) => checked);
  // `Toggle` keeps the state on a true answer, so a checked box ignores the tap and one without
  // `onChange` stays unchecked. Otherwise the owner's own answer counts.
  return (
    <Toggle
      role="radio"
      on={on}
      show={show}
      onToggle={() => on || !onChange || onChange(true)}
      feedback="underlay"
      underlayColor={underlayColor}
      style={[look.row, labelBefore && look.reversed, props.containerStyle]}
    >
      <Picture source={on ? checkedImage : uncheckedImage} style={[look.box, props.checkboxStyle]} />
      <Text style={[look.label, props.labelStyle]}>{label}</Text>
    </Toggle>
  );
}
/** @public */
export default RadioCheckBox;

/**
 * A reversed row begins at the right edge, so `flex-end` is what keeps label and box at the left.
 */
const look = styles({
  row: { minWidth: 44, minHeight: 44, ...inRow, gap: scale(20) },
  reversed: { flexDirection: "row-reverse", justifyContent: "flex-end" },
  box: { width: m50, height: m50 },
  label: { fontSize: f46, color: ink.main },
});
