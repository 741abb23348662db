/*
 * Draws a controlled row for a phone number. The text comes in as a prop and an edit goes out
 * through _getValue with _viewId, so the owner must store it and hand it back for it to show.
 */
import { accountPictures } from "@assets/account";
import { MOBILE } from "@components/forms/spellings";
import { TextField } from "@platform/view/TextField";
import { Component } from "react";
import { AccountRow, type AccountRowProps, rowField } from "./AccountRow";

export interface CommonInputProps extends AccountRowProps {
  text: string;
  autoFocus?: boolean;
  editable?: boolean;
}

/** The phone number. */
export class CommonInput extends Component<CommonInputProps> {
  override componentDidMount() {
    // Runs once, on mount; a text that the owner changes later is not reported back to it.
    const { text, _getValue, _viewId } = this.props;
    // The form learns a number that its opener has filled in.
    if (text) _getValue(text, _viewId);
  }

  override render() {
    const { text, autoFocus, editable = true, hideBottomBorder } = this.props;
    const { _getValue, _viewId, _placeholder = "请输入手机号码" } = this.props;
    return (
      <AccountRow icon={accountPictures.phone} hideBottomBorder={hideBottomBorder}>
        <TextField
          {...MOBILE}
          autoFocus={autoFocus}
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
