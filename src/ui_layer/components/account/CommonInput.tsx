import { accountPictures } from "@assets/account";
import { MOBILE } from "@components/forms/spellings";
import { Screen } from "@platform/Screen";
import { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { AccountRow, type AccountRowProps, rowField } from "./AccountRow";

export interface CommonInputProps extends AccountRowProps {
  text: string;
  /** Takes the focus when its screen has opened. */
  autoFocus?: boolean;
  editable?: boolean;
}

/** The phone number. */
export class CommonInput extends Screen<CommonInputProps> {
  private readonly field = createRef<TextField>();

  override componentDidMount() {
    const { text, autoFocus, _getValue, _viewId } = this.props;
    // The form learns a number that its opener has filled in.
    if (text) _getValue(text, _viewId);
    if (autoFocus) this.whenIdle(this.setfocus);
  }

  setfocus = () => this.field.current?.focus();

  override render() {
    const { text, editable = true, hideBottomBorder } = this.props;
    const { _getValue, _viewId, _placeholder = "请输入手机号码" } = this.props;
    return (
      <AccountRow icon={accountPictures.phone} hideBottomBorder={hideBottomBorder}>
        <TextField
          {...MOBILE}
          ref={this.field}
          value={text}
          onChangeText={(typed) => _getValue(typed, _viewId)}
          editable={editable}
          placeholder={_placeholder}
          style={rowField}
        />
      </AccountRow>
    );
  }
}
