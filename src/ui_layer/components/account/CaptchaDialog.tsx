/*
 * Checks a typed captcha with the service before handing it on. A tap on the right button sends
 * the text; acceptance passes it to `sureAction`, while refusal shows a message and loads a new
 * picture through the ref. The dialog doesn't close itself, and `mobile` serves only the picture,
 * not the check.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { f48, f50, globalstyles, HelperUtils, scale, themeColor } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { createRef } from "react";
import { CaptchaImage } from "./CaptchaImage";

export interface CaptchaDialogProps {
  mobile: string;
  cancleAction: () => void;
  /** Hears the captcha that the service has accepted. */
  sureAction: (captcha: string) => void;
}

/** Asks for a captcha over its parent, which takes it away again. */
export class CaptchaDialog extends Screen<CaptchaDialogProps, { captcha: string }> {
  override state = { captcha: "" };
  private readonly picture = createRef<CaptchaImage>();

  /**
   * Has to stand above `tapSureButton`: fields are set in order, and `onceFor` is handed this
   * function while the object is being built.
   */
  private typed = () => [this.state.captcha];

  private tapSureButton = this.onceFor(this.typed, async () => {
    // Kept from before the wait, so that `sureAction` gets the text that was checked even if the
    // user has typed on: "abcd" stays "abcd".
    const { captcha } = this.state;
    const answer = await this.unlessReplaced(AccountApi.checkCaptcha(captcha));
    // Without an answer nothing is said and the picture stays, as this is no refusal.
    if (!answer) return;
    if (isSuccess(answer)) {
      this.props.sureAction(captcha);
      return;
    }
    HelperUtils.alert("验证失败");
    this.picture.current?.refresh();
  });

  override render() {
    const { mobile, cancleAction } = this.props;
    return (
      <Box style={look.ground}>
        <Box style={look.box} role="dialog">
          <Text style={look.title}>点击图片刷新验证码</Text>
          <Box style={look.line}>
            <TextField
              value={this.state.captcha}
              onChangeText={(captcha) => this.setState({ captcha })}
              maxLength={6}
              placeholder="请输入图形验证码"
              style={look.field}
            />
            <CaptchaImage ref={this.picture} mobile={mobile} />
          </Box>
          <DialogButtons
            left={{ text: "取消", onPress: cancleAction }}
            right={{ text: "确定", onPress: this.tapSureButton, textStyle: look.sure }}
          />
        </Box>
      </Box>
    );
  }
}

const { fColorNormal } = globalstyles;
/**
 * The field's line is 860 units wide in a box of 1000, so its automatic side margins come to 70
 * each.
 */
const look = styles({
  ground: { position: "absolute", inset: 0, backgroundColor: "rgba(0,0,0,.1)" },
  box: {
    alignSelf: "center",
    width: scale(1000),
    marginTop: scale(570),
    borderRadius: 4,
    backgroundColor: "#ffffff",
  },
  title: { padding: `${scale(60)}px 0`, fontSize: f50, textAlign: "center", color: fColorNormal },
  line: {
    width: scale(860),
    height: scale(104),
    margin: `0 auto ${scale(60)}px`,
    ...inRow,
    border: "1px solid rgb(240,240,240)",
  },
  field: { flex: 1, paddingLeft: scale(30), fontSize: f48 },
  sure: { color: themeColor },
});
