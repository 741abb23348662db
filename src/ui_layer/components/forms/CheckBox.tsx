import { widgetPictures } from "@assets/widgets";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { inRow, type Style, styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { Toggle } from "./Toggle";
import { useFromProps } from "./useFromProps";

interface CheckBoxProps {
  checked?: boolean;
  /** Hears the new state; a true answer keeps the shown one until the screen hands over another. */
  onChange?: (checked: boolean) => unknown;
  checkedImage?: PictureSource;
  uncheckedImage?: PictureSource;
  checkboxStyle?: Style;
  containerStyle?: Style;
  underlayColor?: string;
  /** What a screen reader says of the box. */
  label?: string;
  /** Words beside the box, which a tap ticks it by too. */
  children?: ReactNode;
}

export function CheckBox(props: CheckBoxProps) {
  const { onChange, checkboxStyle = look.box, containerStyle = look.container } = props;
  const { checkedImage = widgetPictures.checked, uncheckedImage = widgetPictures.unchecked } = props;
  const [on, show] = useFromProps(props, ({ checked = false }) => checked);
  return (
    <Toggle
      on={on}
      show={show}
      onToggle={(next) => (onChange ? onChange(next) : true)}
      feedback="underlay"
      underlayColor={props.underlayColor ?? "transparent"}
      hitSlop={16}
      label={props.label}
    >
      <Box style={containerStyle}>
        <Picture source={on ? checkedImage : uncheckedImage} style={checkboxStyle} />
        {props.children}
      </Box>
    </Toggle>
  );
}
/** @public */
export default CheckBox;

const look = styles({
  box: { width: 15, height: 15 },
  container: { ...inRow, marginBottom: 5 },
});
