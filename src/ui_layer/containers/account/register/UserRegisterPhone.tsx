/*
 * Asks the service whether a phone number is free, and opens the code step with it if so. Each
 * other answer keeps the user here with an alert, chosen by the connection, the kind of code and
 * the service's wording. A number that is already registered also closes this screen, once the
 * user confirms.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { JUMP_TYPE_Default } from "@app/services/account/LoginController";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { HelperUtils, openScene } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { connectionType } from "@platform/connection";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";

interface UserRegisterPhoneParams {
  /** What follows the registration. */
  jumpType?: number;
}

const REGISTERED = "该手机号码已注册,请直接登录";
/**
 * Wants 已 right before the verb, or with 经 or 被 between, or else 重复. So 该用户已存在 matches by 已存在,
 * while 注册服务维护中 doesn't, as its 注册 has no 已 before it.
 */
const IS_TAKEN = /已(经|被)?(注册|存在|使用|占用|绑定)|重复/;

/** The first step of a registration: a phone number that has no account yet. */
export default class UserRegisterPhone extends Screen<UserRegisterPhoneParams> {
  private getVerifyCode = async ({ mobile }: Entries) => {
    if (!HelperUtils.checkQuick("register_verifyCode")) return;
    HelperUtils.uploadAction(134);
    // Ten characters make the button live, so 1390013900 gets this far and is refused without a
    // request.
    if (!HelperUtils.isPhoneValidate(mobile)) return HelperUtils.alert("请输入正确的手机号码");
    const answer = await this.answer(AccountApi.checkPhone(mobile));
    const { jumpType = JUMP_TYPE_Default } = this.props;
    // A lost connection and a numeric code are sorted out first, since the pattern further down is
    // meant for the service's own words.
    if (isSuccess(answer)) openScene("UserRegisterCode", { mobile, jumpType });
    else if (connectionType() === "none") HelperUtils.alert("当前已断开网络，请检查网络连接");
    else if (typeof answer.code === "number") HelperUtils.alert("验证出错");
    // Only its words tell a number that has an account from a busy moment.
    else if (IS_TAKEN.test(messageOf(answer, REGISTERED) ?? "")) this.leadToSignIn();
    else alertRefusal(answer);
  };

  /**
   * The screen closes by the button of the alert, not before, so the user has read why.
   */
  private leadToSignIn() {
    showAlert({
      title: "提示",
      message: REGISTERED,
      buttons: [{ text: "确定", onPress: this.closeScene }],
    });
  }

  override render() {
    return (
      <AccountPage title="用户注册" step={1}>
        <AccountForm
          rows={{ mobile: { hideBottomBorder: true }, agreement: {} }}
          start={{ agreement: "1" }}
          enabled={({ mobile, agreement }) => mobile.length >= 10 && agreement !== ""}
          submitText="获取验证码"
          onSubmit={this.getVerifyCode}
        />
      </AccountPage>
    );
  }
}
