/*
 * Takes the new password twice, sends it with the SMS code and, on success, ends the session and
 * leaves the password steps. `wrongPair` judges the entries before anything is sent. A refusal
 * keeps the user on the form with both entries still usable for another try.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { isPassword, PASSWORD_RULE } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { backTo, HelperUtils } from "@globals";
import { isSuccess } from "@network/envelope";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { countStep } from "./countStep";

interface ForgetPasswordStep3Params {
  mobile: string;
  /** The SMS code that the second step has accepted. */
  verificationCode: string;
  fromController?: string | undefined;
}

/** The last step: the new password, twice. It signs the user out. */
export default class ForgetPasswordStep3 extends Screen<ForgetPasswordStep3Params> {
  private submit = async ({ password1, password2 }: Entries) => {
    // Drops a second press that follows too quickly, before it is counted or sent.
    if (!HelperUtils.checkQuick()) return;
    const { mobile, verificationCode, fromController } = this.props;
    countStep(152, fromController);
    const wrong = wrongPair(password1, password2);
    if (wrong) return HelperUtils.alert(wrong);
    const request = AccountApi.updatePassword(mobile, password1, verificationCode);
    const answer = await this.answer(request);
    // One refusal has its own message, for a password equal to the old one; the service's text
    // goes first if it has any.
    if (isSuccess(answer)) this.finish();
    else if (answer.code === "APCSC12506") HelperUtils.alert(answer.msg || "不可相同于旧密码，请重新输入");
    else HelperUtils.alert("重设密码失败");
  };

  /**
   * The login data goes before the notice, so that listeners find the user signed out already.
   */
  private finish() {
    HelperUtils.alert("密码更新成功,请重新登录");
    SessionStore.clearLoginInfo();
    events.emit("HAS_LOGOUT_NOTIFY", {});
    // Without an opener the user returns to a waiting sign-in screen, if `backTo` finds one. With
    // an opener, as from "UserSetting", it isn't tried and the way leads to "MainScreen".
    const signInWaits = !this.props.fromController && backTo("UserLogin");
    if (!signInWaits) backTo("MainScreen");
  }

  /**
   * Stands in for the plain back press of the title bar; the scene closes only once the user
   * agrees.
   */
  private askToLeave = () =>
    HelperUtils.confirmToLeave({ message: "放弃重置密码?", sureAction: this.closeScene });

  override render() {
    return (
      <AccountPage title="设置新密码" pressLeft={this.askToLeave}>
        <AccountForm
          rows={{
            password1: { _placeholder: "请输入新密码", autoFocus: true, isNew: true },
            password2: { _placeholder: "请再次输入新密码", isNew: true },
          }}
          enabled={({ password1, password2 }) => password1 !== "" && password2 !== ""}
          submitText="提 交"
          onSubmit={this.submit}
        />
      </AccountPage>
    );
  }
}

/**
 * Gives the message to show, or undefined for a good pair. Equal entries are held against the
 * rule; for different ones a blank entry brings the rule, and two filled ones the note that they
 * differ.
 */
function wrongPair(password: string, again: string): string | undefined {
  if (password === again) return isPassword(password) ? undefined : PASSWORD_RULE;
  return password.trim() && again.trim() ? "两次密码输入不一致,请重新输入" : PASSWORD_RULE;
}
