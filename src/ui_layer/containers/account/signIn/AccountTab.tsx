/*
 * Checks the entries of the password tab and hands the login request to `trySignIn`, which works
 * with the desk shared through the props. Presses with the same number are counted, and past
 * FREE_PRESSES a captcha row appears and its code must pass before the login is sent. The fields'
 * shared values and reports also go through the props.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { isPassword, wrongCaptcha, wrongPhone } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import type { Entries } from "@components/account/entries";
import { HelperUtils, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { connectionType } from "@platform/connection";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { FREE_PRESSES, type SignInTabProps } from "./SignInDesk";
import { SignInLinks, SignInTab } from "./SignInTab";
import { trySignIn } from "./trySignIn";

/** Signs in by password. */
export class AccountTab extends Screen<SignInTabProps, { count2: number }> {
  /** Presses in a row with one number. */
  override state = { count2: 1 };
  /**
   * Needed to fetch a new captcha picture from outside the form.
   */
  private readonly form = createRef<AccountForm>();

  private _normalBtnPress = async ({ mobile, code, password }: Entries) => {
    if (!HelperUtils.checkQuick()) return;
    if (connectionType() === "none") return HelperUtils.alert("网络已断开,请检查网络连接");
    HelperUtils.uploadAction(149);
    // When `repeats` answers no, yes, yes, no, the count runs 1, 2, 3, 1. It rises before the
    // entries are checked, so a press that they stop counts too.
    const count2 = this.props.repeats(mobile) ? this.state.count2 + 1 : 1;
    this.setState({ count2 });
    // Uses the new count from the local constant, since `this.state` may still hold the old one
    // after `setState`.
    const captchaDue = count2 > FREE_PRESSES;
    // The first message found wins: number, then password, then captcha. A password of the wrong
    // form gets the words for a wrong account or password, and costs no request.
    const wrong =
      wrongPhone(mobile) ??
      (isPassword(password) ? undefined : "账号或密码错误") ??
      (captchaDue ? wrongCaptcha(code) : undefined);
    if (wrong) return HelperUtils.alert(wrong);
    // A captcha that fails ends the press here, so no login request goes out.
    if (captchaDue && !(await this.checkCaptcha(code))) return;
    await trySignIn(this.props.desk, mobile, AccountApi.login(mobile, password));
  };

  /**
   * Resolves to true if the service accepts the captcha; otherwise it has told the user why before
   * it resolves to false.
   */
  private async checkCaptcha(captcha: string): Promise<boolean> {
    const answer = await this.props.desk.ask(AccountApi.checkCaptcha(captcha));
    if (isSuccess(answer)) return true;
    if (typeof answer.code === "number") HelperUtils.alert("验证失败");
    else {
      HelperUtils.alert("验证码错误");
      // After a refusal the user needs a new picture; after a numeric code the old one stays.
      this.form.current?.refreshCaptcha();
    }
    return false;
  }

  private register = () => {
    HelperUtils.uploadAction(133);
    openScene("UserRegisterPhone");
  };

  /**
   * Takes the number from the shared entries along, so the user needn't type it again.
   */
  private forgetPassword = () => {
    HelperUtils.uploadAction(132);
    openScene("ForgetPassword", { phoneNum: this.props.shared.mobile, fromController: "UserLogin" });
  };

  override render() {
    const { desk, shared, onReport } = this.props;
    const { count2 } = this.state;
    return (
      <SignInTab desk={desk}>
        <AccountForm
          ref={this.form}
          rows={{ mobile: {}, code: count2 > FREE_PRESSES && {}, password: {} }}
          shared={shared}
          onReport={onReport}
          enabled={({ mobile, code, password }) =>
            mobile !== "" && password !== "" && (count2 <= FREE_PRESSES || code !== "")
          }
          submitText="登 录"
          onSubmit={this._normalBtnPress}
          coversWhileBusy
        >
          <SignInLinks
            links={[
              { text: "忘记密码?", onPress: this.forgetPassword },
              { text: "立即注册", onPress: this.register },
            ]}
          />
        </AccountForm>
      </SignInTab>
    );
  }
}
