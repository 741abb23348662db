/*
 * Checks that a phone number is registered and that the captcha is right, then opens the second
 * step with both. The form calls `next`, which stops at the first failure, so the captcha is not
 * sent for a number that was turned down. A wrong captcha or an unknown number also fetches a new
 * picture through the form's ref.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { MOBILE } from "@components/forms/spellings";
import { HelperUtils, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { countStep } from "./countStep";

interface ForgetPasswordParams {
  /** Stands in the field from the start on. */
  phoneNum?: string;
  /** The user knows the password, and wants another one. */
  isResetPassword?: boolean;
  /** The opener's scene key. */
  fromController?: string;
}

/** The first step to a new password: a registered number, and a captcha. */
export default class ForgetPassword extends Screen<ForgetPasswordParams> {
  private readonly form = createRef<AccountForm>();

  private refreshCaptcha = () => this.form.current?.refreshCaptcha();

  private next = async ({ mobile, code }: Entries) => {
    const { fromController } = this.props;
    // Counted before any check, so a press with a bad number counts as well.
    countStep(150, fromController);
    if (!HelperUtils.isPhoneValidate(mobile)) return HelperUtils.alert("请输入正确的手机号码");
    const phone = await this.answer(AccountApi.checkPhone(mobile));
    // A numeric code ends the step before any of the later comparisons.
    if (typeof phone.code === "number") return HelperUtils.alert("验证出错");
    // The sign-in has run out, and its screen is already up.
    if (HelperUtils.ignoreErrorCode(phone.code)) return;
    // Success is the bad case here: it means that the number isn't registered yet. Other refusals
    // that get this far go on to the captcha.
    if (isSuccess(phone)) return this.tellUnknown();
    if (isSuccess(await this.answer(AccountApi.checkCaptcha(code)))) {
      openScene("ForgetPasswordStep2", { mobilePhone: mobile, code, fromController });
      return;
    }
    HelperUtils.alert("验证码错误,请重新输入");
    this.refreshCaptcha();
  };

  /**
   * The new captcha comes only when the user presses the button of the alert.
   */
  private tellUnknown() {
    showAlert({
      title: "提示",
      message: "该手机号码还未注册，请先注册！",
      buttons: [{ text: "确定", onPress: this.refreshCaptcha }],
    });
  }

  override render() {
    // `isResetPassword` changes the title and nothing else; the checks are the same.
    const { phoneNum, isResetPassword } = this.props;
    return (
      <AccountPage title={isResetPassword ? "重置密码" : "找回密码"}>
        <AccountForm
          ref={this.form}
          rows={{ mobile: { autoFocus: true }, code: {} }}
          start={{ mobile: MOBILE.filter(String(phoneNum ?? "")) }}
          enabled={({ mobile, code }) => mobile !== "" && code !== ""}
          submitText="下一步"
          onSubmit={this.next}
        />
      </AccountPage>
    );
  }
}
