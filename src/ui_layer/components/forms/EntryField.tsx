import { globalstyles, HelperUtils } from "@globals";
import { type Style, styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { Component } from "react";

interface EntryFieldProps {
  /** What the car has when the field is first shown. */
  value: string | undefined;
  /** Takes what was typed, or answers what is wrong with it. */
  take: (text: string) => string | undefined;
  placeholder: string;
  maxLength: number;
  label: string;
  clickCode: number;
  selectOnFocus?: boolean;
  style?: Style;
}

/** A field of the car that is saved when it is left. What the car can't take is told and dropped. */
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
    const { placeholder, maxLength, label, clickCode, selectOnFocus = false, style } = this.props;
    return (
      <TextField
        style={[look.field, style]}
        value={this.state.text}
        placeholder={placeholder}
        maxLength={maxLength}
        label={label}
        selectOnFocus={selectOnFocus}
        onFocus={() => HelperUtils.uploadAction(clickCode)}
        onChangeText={this.change}
        onBlur={this.leave}
      />
    );
  }
}

const { f46, textNormal } = globalstyles;
const look = styles({
  field: { flex: 1, alignSelf: "stretch", fontSize: f46, color: textNormal, textAlign: "right" },
});
