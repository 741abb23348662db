import { f46, HelperUtils, textNormal } from "@globals";
import { type Style, styles } from "@platform/view/styles";
import { TextField, type TextFieldProps } from "@platform/view/TextField";
import { Component } from "react";

interface EntryFieldProps {
  /** What stands in it when the field is first shown. */
  value: string | undefined;
  /** Takes what was typed, or answers what is wrong with it. */
  take: (text: string) => string | undefined;
  placeholder: string;
  maxLength: number;
  label: string;
  /** Counted when the field is entered. */
  clickCode?: number;
  keyboard?: TextFieldProps["keyboard"];
  selectOnFocus?: boolean;
  style?: Style;
}

/** A field in an `InfoRow` that is saved when it is left, without its blanks. What is refused is told and dropped. */
export class EntryField extends Component<EntryFieldProps, { text: string }> {
  override state = { text: this.props.value ?? "" };
  private typed = false;

  private change = (text: string) => {
    this.typed = true;
    this.setState({ text });
  };

  private leave = (text: string) => {
    if (!this.typed) return;
    const entry = text.replace(/\s/g, "");
    const complaint = this.props.take(entry);
    this.setState({ text: complaint ? "" : entry });
    if (!complaint) return;
    this.typed = false;
    HelperUtils.alert(complaint);
  };

  override render() {
    const {
      placeholder,
      maxLength,
      label,
      clickCode,
      keyboard = "text",
      selectOnFocus = false,
      style,
    } = this.props;
    return (
      <TextField
        style={[look.field, style]}
        value={this.state.text}
        placeholder={placeholder}
        maxLength={maxLength}
        keyboard={keyboard}
        label={label}
        selectOnFocus={selectOnFocus}
        onFocus={() => clickCode !== undefined && HelperUtils.uploadAction(clickCode)}
        onChangeText={this.change}
        onBlur={this.leave}
      />
    );
  }
}

const look = styles({
  field: { flex: 1, alignSelf: "stretch", fontSize: f46, color: textNormal, textAlign: "right" },
});
