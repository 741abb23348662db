/*
 * Takes the SMS code that the user types, and lets the registration go on once the service accepts
 * it. The number and `jumpType` arrive as props: the number fills the note, both code rows and the
 * check, and the pair goes on to UserRegisterPassword. The phonecode row can call back to bring up
 * a captcha row in the same form.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { wrongSmsCode } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage, FormNote } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { HelperUtils, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";

interface UserRegisterCodeParams {
  /** The number that the first step has accepted. */
  mobile: string;
  /**
   * Not read here, just passed on; the password step uses it to choose what follows the sign-in.
   */
  jumpType: number;
}

/** The second step: the code that was sent to the number, as soon as the step opens. */
export default class UserRegisterCode extends Screen<UserRegisterCodeParams, { showVerifyView: boolean }> {
  override state = { showVerifyView: false };

  private updateVerifyCode = async ({ phonecode }: Entries) => {
    if (!HelperUtils.checkQuick()) return;
    HelperUtils.uploadAction(135);
    const { mobile, jumpType } = this.props;
    // The button is live from three characters on, so the real check happens here, before a
    // request goes out.
    const wrong = wrongSmsCode(phonecode);
    if (wrong) return HelperUtils.alert(wrong);
    const answer = await this.answer(AccountApi.checkSmsCode(mobile, phonecode));
    // Whatever the failure, an outage included, the user reads the same words and stays on this
    // step.
    if (isSuccess(answer)) openScene("UserRegisterPassword", { mobile, jumpType });
    else HelperUtils.alert("验证码错误,请重新输入");
  };

  override render() {
    const { mobile } = this.props;
    return (
      <AccountPage title="用户注册" step={2}>
        <FormNote>验证码已发送到手机号: {mobile}</FormNote>
        <AccountForm
          rows={{
            code: this.state.showVerifyView && { _phoneNum: mobile },
            phonecode: {
              _placeholder: "请输入短信验证码",
              hideBottomBorder: true,
              phoneNumType: "register",
              phoneNum: mobile,
              getNum: true,
              // The next draw adds the `code` row, which gets the same number as the SMS.
              showCode: () => this.setState({ showVerifyView: true }),
            },
            agreement: { fixed: true },
          }}
          enabled={({ phonecode }) => phonecode.length >= 3}
          submitText="提交验证码"
          onSubmit={this.updateVerifyCode}
        />
      </AccountPage>
    );
  }
}
