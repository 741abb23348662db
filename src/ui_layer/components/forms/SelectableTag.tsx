import type { Style } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type Ref, useImperativeHandle, useMemo } from "react";
import { Toggle } from "./Toggle";
import { useFromProps } from "./useFromProps";

interface SelectableTagProps {
  text: string;
  clicked?: boolean;
  disabled?: boolean;
  /** Hears the new state; a true answer keeps the shown one. */
  onPress?: (clicked: boolean) => unknown;
  style?: Style;
  containerStyle?: Style;
  /** Without a chosen look the tag is a plain text button. */
  clickedStyle?: Style;
  clickedContainerStyle?: Style;
  ref?: Ref<SelectableTagHandle>;
}

export interface SelectableTagHandle {
  /** Changes the shown state, as a group does to the tag that was chosen before. */
  setClicked: (clicked: boolean) => void;
}

/** A text button with a chosen state. */
export function SelectableTag(props: SelectableTagProps) {
  const { text, clicked = false, disabled, onPress, style, containerStyle, ref } = props;
  const { clickedStyle, clickedContainerStyle } = props;
  // A tag chosen by a tap or by its group stays so while `clicked` is handed over unchanged.
  const given = useMemo(() => ({ clicked }), [clicked]);
  const [on, show] = useFromProps(given, () => clicked);
  useImperativeHandle(ref, () => ({ setClicked: show }), [show]);

  const hasChosenLook = Boolean(clickedStyle || clickedContainerStyle);
  const textStyle = on ? (clickedStyle ?? style) : (style ?? clickedStyle);
  const boxStyle = on ? (clickedContainerStyle ?? containerStyle) : (containerStyle ?? clickedContainerStyle);
  return (
    <Toggle
      on={on}
      show={show}
      onToggle={(next) => onPress?.(next) || !hasChosenLook}
      disabled={disabled}
      role={hasChosenLook ? "checkbox" : "button"}
      style={boxStyle}
    >
      <Text style={textStyle}>{text}</Text>
    </Toggle>
  );
}
/** @public */
export default SelectableTag;
