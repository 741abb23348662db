/*
 * Draws a password field with an eye button beside it. The password belongs to the form, which
 * gets each edit through _getValue and must hand the text back; the row itself remembers only
 * whether the password is readable.
 */
import { accountPictures } from "@assets/account";
import { globalstyles, LogInfo, scale } from "@globals";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";
import { AccountRow, type AccountRowProps, rowField } from "./AccountRow";

export interface CommonPasswordInputProps extends AccountRowProps {
  text: string;
  autoFocus?: boolean;
  /** Whether the password is being made here, or was made before. */
  isNew?: boolean;
  /** The keyboard's submit key. */
  onEndEdit?: () => void;
}

/** A password, hidden unless the eye is tapped. */
export class CommonPasswordInput extends Component<CommonPasswordInputProps, { shown: boolean }> {
  override state = { shown: false };

  /**
   * Flips the newest state rather than the one last drawn, so two taps handled in one go cancel
   * out.
   */
  touchShowPassword = () => this.setState(({ shown }) => ({ shown: !shown }));

  /**
   * Submitting is optional for the owner; without onEndEdit the key is merely logged.
   */
  private endEdit = () => {
    LogInfo("结束编辑");
    this.props.onEndEdit?.();
  };

  override render() {
    const { text, autoFocus, isNew, hideBottomBorder } = this.props;
    const { _getValue, _viewId, _placeholder = "请输入密码" } = this.props;
    // While false, the field is masked and the icon is the hidden one, but the label offers to
    // show the password: the icon tells the present state, the label what a tap will do.
    const { shown } = this.state;
    return (
      <AccountRow icon={accountPictures.password} hideBottomBorder={hideBottomBorder}>
        <TextField
          autoFocus={autoFocus}
          value={text}
          onChangeText={(typed) => _getValue(typed, _viewId)}
          maxLength={16}
          secure={!shown}
          autoComplete={isNew ? "new-password" : "current-password"}
          onSubmit={this.endEdit}
          placeholder={_placeholder}
          style={rowField}
        />
        <Touch
          style={look.eye}
          label={shown ? "隐藏密码" : "显示密码"}
          keepFocus
          onPress={this.touchShowPassword}
        >
          <Icon
            source={shown ? accountPictures.passwordShown : accountPictures.passwordHidden}
            size={scale(66)}
            color={globalstyles.fColorHolder}
          />
        </Touch>
      </AccountRow>
    );
  }
}

/**
 * The eye's touch area fills the row's height, though the icon is smaller and sits at its right
 * edge.
 */
const look = styles({
  eye: { width: "10%", alignSelf: "stretch", alignItems: "flex-end", justifyContent: "center" },
});
