/*
 * Pairs the field for a captcha's text with the picture itself. The form owns the text, while
 * CaptchaImage keeps the picture's address and is reached through a ref.
 */
import { accountPictures } from "@assets/account";
import { TextField } from "@platform/view/TextField";
import { Component, createRef } from "react";
import { AccountRow, type AccountRowProps, rowField } from "./AccountRow";
import { CaptchaImage } from "./CaptchaImage";

export interface CommonInputWithVerifyProps extends AccountRowProps {
  text: string;
  /** The number that the captcha is asked for. */
  _phoneNum: string;
}

/** The text of the captcha picture beside it. */
export class CommonInputWithVerify extends Component<CommonInputWithVerifyProps> {
  private readonly picture = createRef<CaptchaImage>();

  /**
   * Lets the owner ask for another picture, for instance after a wrong captcha. The typed text
   * stays until the owner changes it. A changed _phoneNum also reaches the picture's address with
   * the next refresh.
   */
  onReFresh = () => this.picture.current?.refresh();

  override render() {
    const { text, hideBottomBorder, _phoneNum } = this.props;
    const { _getValue, _viewId, _placeholder = "请输入图形验证码" } = this.props;
    return (
      <AccountRow icon={accountPictures.captcha} hideBottomBorder={hideBottomBorder}>
        <TextField
          value={text}
          onChangeText={(typed) => _getValue(typed, _viewId)}
          maxLength={4}
          placeholder={_placeholder}
          style={rowField}
        />
        <CaptchaImage ref={this.picture} mobile={_phoneNum} />
      </AccountRow>
    );
  }
}
